/*
 * Fixes the points of the four rows, their maxima and the limits between the tiers. Two builders
 * give known starting points: newcomer has little more than a name, complete has a full profile
 * and is verified. Points are listed in the order profile, stats, trust, activity.
 */
import { userOf } from '@tests/people';
import { computeKorvelPulse, getPulseBreakdown, type PulseActivity, type PulseTier } from './pulse';

/** Unverified, and with a name alone: a tenth of the profile. */
const newcomer = (stored = {}) =>
  userOf('player', { city: '', is_verified: false, verification_status: 'PENDING', ...stored });

const FILLED = { position: 'Ailier', category: 'U17', level: 'R1', bio: 'Rapide', highlight_video_urls: ['v'] };
const complete = (season_stats: object) => userOf('player', { avatar_url: 'a', profile: { ...FILLED, season_stats } });

// A tenth of the profile gives 0.45 × 10 = 4.5, rounded to 5; season stats raise that row to 9.
// One convocation, two applications and three events earn 2 + 6 + 6 = 14.
test.each<[object, PulseActivity | undefined, number[], number]>([
  [{}, undefined, [5, 0, 0, 0], 5],
  [{ is_verified: true }, {}, [5, 0, 12, 0], 17],
  [{ verification_status: 'NOT_REQUIRED' }, {}, [5, 0, 12, 0], 17],
  [{}, { pendingConvocations: 1, applicationsCount: 2, upcomingEvents: 3 }, [5, 0, 0, 14], 19],
  [{ profile: { season_stats: { matches: 1, goals: 2, assists: 4 } } }, {}, [9, 16, 0, 0], 25],
  [{ profile: { season_stats: { matches: 'beaucoup', goals: -9, assists: 1 } } }, {}, [9, 2, 0, 0], 11],
])('a newcomer with %j and %j earns %j', (stored, activity, points, score) => {
  expect(getPulseBreakdown(newcomer(stored), activity).map(row => row.points)).toEqual(points);
  expect(computeKorvelPulse(newcomer(stored), activity).score).toBe(score);
});

test('every row stops at its maximum, and the score at 100', () => {
  // The stats would give 20 + 15 + 6 = 41 and are cut to 25. The rows then add up to 110, which
  // the score cuts to 100.
  const star = complete({ matches: 10, goals: 5, assists: 3 });
  const busy = { pendingConvocations: 5, applicationsCount: 4, upcomingEvents: 6 };
  expect(getPulseBreakdown(star, busy).map(row => `${row.key} ${row.points}/${row.maxPoints}`)).toEqual([
    'profile 45/45',
    'stats 25/25',
    'trust 12/12',
    'activity 28/28',
  ]);
  expect(computeKorvelPulse(star, busy)).toMatchObject({ score: 100, tier: 'elite' });
});

// Scores lie on both sides of each limit. For 80 it is 45 + 23 + 12; for 34, twenty matches stop
// at 25 beside 9 for the profile.
test.each<[number, PulseTier, string, ReturnType<typeof userOf>]>([
  [80, 'elite', 'Profil élite', complete({ matches: 10, goals: 1 })],
  [79, 'pro', 'Très visible', complete({ matches: 11 })],
  [60, 'pro', 'Très visible', complete({ goals: 1 })],
  [59, 'rising', 'En forme', complete({ matches: 1 })],
  [35, 'rising', 'En forme', newcomer({ is_verified: true, profile: { season_stats: { matches: 7 } } })],
  [34, 'starter', 'En progression', newcomer({ profile: { season_stats: { matches: 20 } } })],
])('a score of %i is %s', (score, tier, label, user) =>
  expect(computeKorvelPulse(user)).toMatchObject({ score, tier, label }),
);
