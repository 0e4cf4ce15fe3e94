/*
 * Pins down the plain rules behind the directory: scouting scores, comparison rows, the talent
 * radar, badges, endorsements, block order and staff filters. None of it needs a screen or a
 * backend, since people are built in memory. Two helpers make players from the same defaults, one
 * as the full account and one as the public view of it.
 */
import { userOf } from '@tests/people';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import { scorePlayerForScouting, sortPlayersByScouting } from '@/core/scoring/scoutingScore';
import { buildTalentRadar } from '@/core/scoring/talentRadar';
import { metricRows } from './players/compareMetrics';
import { pulseProxies } from './players/pulseProxies';
import { moveBlock } from './profiles/blockOrder';
import { canEndorse } from './profiles/endorsementRules';
import { computePlayerBadges } from './profiles/playerBadges';
import { filterStaff, nextStaffValue, staffValues } from './staff/staffFilters';

const coach = userOf('coach', { city: 'Lyon', profile: { level: 'R1', club_id: 'lyon' } });
/**
 * The profile is spread last, so it has to be given as the second argument; one inside over would
 * be replaced.
 */
const account = (over: Record<string, unknown> = {}, profile: object = {}) =>
  userOf('player', { city: 'Paris', is_verified: false, verification_status: 'PENDING', ...over, profile });
/**
 * Goes through the sanitizer, so the rules see what other users would see. Badges and the
 * endorsing viewer use account instead.
 */
const player = (...stored: Parameters<typeof account>) => sanitizePublicUser(account(...stored));

// The second row is the floor of this table: another city and an empty profile give 50. The third
// shows that case and outer spaces don't matter, as ' lyon ' and 'r1' still match Lyon and R1. The
// season's figures lift the last from 85 to 98.
test.each([
  [{ city: '' }, { position: 'Milieu' }, 61, 'À explorer'],
  [{}, {}, 50, 'Profil à compléter'],
  [{ city: ' lyon ' }, { position: 'Milieu', level: 'r1' }, 85, 'Profil prometteur'],
  [
    { city: 'Lyon' },
    { position: 'Milieu', level: 'R1', season_stats: { matches: 3, goals: 10, assists: 3 } },
    98,
    'Profil prometteur',
  ],
])('a coach of Lyon scores %j %j', (over, profile, score, label) => {
  expect(scorePlayerForScouting(coach, player(over, profile))).toEqual({ playerUid: 'player-1', score, label });
});

test('puts the most promising first and keeps the rest in order', () => {
  // Here a and b differ in nothing but uid, so they score the same and must keep their order; c
  // shares the coach's city and moves ahead.
  const players = [{ uid: 'a' }, { uid: 'b' }, { uid: 'c', city: 'Lyon' }].map(over => ({ ...player(), ...over }));
  expect(sortPlayersByScouting(coach, players).map(({ uid }) => uid)).toEqual(['c', 'a', 'b']);
});

test('compares two players by the same rows', () => {
  // The empty link is not counted: three entries give two highlights.
  const profile = { highlight_video_urls: ['a', '', 'b'], season_stats: { matches: 12, goals: 5, assists: 3 } };
  // Keyed by label, so the assertion doesn't depend on the order of the rows.
  const values = Object.fromEntries(metricRows(player({}, profile), coach).map(({ label, value }) => [label, value]));
  expect(values).toMatchObject({ Saison: '12 M · 5 B · 3 P', Highlights: '2', Dispo: '—', Poste: '—', Ville: 'Paris' });
});

test('the radar shows a new player once they are available', () => {
  const radarOf = (availability?: string) => {
    const players = [player({}, { availability })];
    // The proxies are computed from the same players the radar is given. The minimum of 48 decides
    // the test: the available player reaches 50 and is listed, while the one without an
    // availability is not.
    return buildTalentRadar({ players, ...pulseProxies(players), viewerCity: 'Lyon', minScore: 48 });
  };
  expect(radarOf()).toEqual([]);
  expect(radarOf('available')).toMatchObject([
    { score: 50, tier: 'watch', reasons: ['Encore peu visible', 'Disponible'] },
  ]);
});

test('badges are earned one by one', () => {
  // Locked badges are returned too; flatMap drops them by flattening an empty array.
  const earned = (...stored: Parameters<typeof account>) =>
    computePlayerBadges(account(...stored)).flatMap(({ id, unlocked }) => (unlocked ? id : []));
  // One match short of the threshold of 10, and not verified: nothing is earned.
  expect(earned({}, { season_stats: { matches: 9 } })).toEqual([]);
  expect(earned({ is_verified: true }, { season_stats: { matches: 10 } })).toEqual(['matches_10', 'verified_identity']);
});

test('a child’s skills are for their own club and for checked staff', () => {
  const child = player({}, { age: 12, club_id: 'lyon' });
  // The uid is set apart from the child's, so a refusal is due to role, club or verification and
  // not to being the same person.
  const viewer = (role: 'player' | 'coach' | 'supporter', is_verified: boolean, club_id: string) => ({
    ...userOf(role, { is_verified, profile: { club_id } }),
    uid: 'viewer',
  });
  // A player of the same club may endorse without being verified; the next line changes only the
  // club and is refused.
  expect(canEndorse(viewer('player', false, 'lyon'), child)).toBe(true);
  expect(canEndorse(viewer('player', false, 'paris'), child)).toBe(false);
  // Verified staff may come from another club, whereas a verified supporter is refused even from
  // the child's own.
  expect(canEndorse(viewer('coach', true, 'paris'), child)).toBe(true);
  expect(canEndorse(viewer('supporter', true, 'lyon'), child)).toBe(false);
  expect(canEndorse(account({}, { club_id: 'lyon' }), child)).toBe(false); // oneself
});

test('a block stops at the ends of the page', () => {
  expect(moveBlock(['a', 'b', 'c'], 'b', -1)).toEqual(['b', 'a', 'c']);
  // The last block can't move down, so the order comes back unchanged instead of failing or
  // wrapping round.
  expect(moveBlock(['a', 'b', 'c'], 'c', 1)).toEqual(['a', 'b', 'c']);
});

test('the staff’s filters offer what its people have', () => {
  const people = [
    player({ city: 'Paris' }, { specialties: ['Gardiens', 'Jeunes'] }),
    player({ city: 'Lyon' }, { specialties: ['Jeunes '] }),
  ];
  // 'Jeunes' and 'Jeunes ' fall together once trimmed, so the value is offered once.
  const values = staffValues(people, 'specialty');
  expect(values).toEqual(['Gardiens', 'Jeunes']);
  // Pressing goes from no filter to 'Gardiens', then 'Jeunes', then back to none.
  expect([undefined, 'Gardiens', 'Jeunes'].map(chosen => nextStaffValue(values, chosen))).toEqual([
    ...values,
    undefined,
  ]);
  // Both criteria must hold: the two people share 'Jeunes', and the city leaves only the second,
  // whose stored specialty has the trailing space.
  expect(filterStaff(people, { specialty: 'Jeunes', location: 'Lyon' })).toEqual([people[1]]);
});
