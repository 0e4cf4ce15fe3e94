import { userOf } from '@tests/people';
import type { Stored } from '../records/read';
import { recruitmentPostFromFirestore } from '../records/recruitment';
import { computeOpportunityScore, rankByOpportunityScore } from './opportunityScore';

/** Nothing is known of them but their role. */
const BLANK = { display_name: '', city: '', is_verified: false, verification_status: 'NOT_REQUIRED' };
/**
 * The profile is set last, so one passed among the account fields would be overwritten; give it as
 * the first argument.
 */
const playerOf = (profile: Stored = {}, over: Stored = {}) => userOf('player', { ...BLANK, ...over, profile });
const postOf = (fields: Stored = {}) => recruitmentPostFromFirestore('post', fields);

/**
 * The fixed point from which the distances below are measured.
 */
const lyon = { latitude: 45.75, longitude: 4.85 };
/** So many kilometres north of Lyon. */
const north = (km: number) => ({ latitude: 45.75 + (km * 180) / (Math.PI * 6_371), longitude: 4.85 });

// Missing facts score middling values rather than 0. Weighted, they give 9.1 + 6.4 + 5.88 + 6 +
// 4.8 + 2.8 + 4.5 = 39.48, which rounds to 39 and stays under the 45 needed for a fair match.
test('a player of whom nothing is known', () => {
  expect(computeOpportunityScore({ player: playerOf() })).toEqual({
    score: 39,
    band: 'low',
    label: 'Faible compatibilité',
    reasons: [],
    breakdown: { position: 35, level: 40, geo: 42, availability: 50, trust: 40, activity: 28, pulse: 45 },
    confidence: 0,
  });
});

// Activity can't pass 90, so the sum is 90 + 0.1 × 90 = 99, exactly the upper limit. Trust,
// activity and Pulse have reasons too, but they come fifth to seventh and are cut.
test('a perfect match, whose reasons are cut after the fourth', () => {
  const profile = {
    position: 'Ailier',
    category: 'Seniors',
    level: 'R1',
    availability: 'available',
    season_stats: { matches: 20, goals: 10, assists: 10 },
    bio: 'Rapide',
    highlight_video_urls: ['https://videos.test/but.mp4'],
  };
  const account = { display_name: 'Léa', city: 'Lyon', avatar_url: 'https://photos.test/lea.jpg', location: lyon };
  const player = playerOf(profile, { ...account, is_verified: true, verification_status: 'VERIFIED' });
  // The spaces and the other case check that texts are compared normalized, and 14.6 km stays
  // inside the 15 km ring while being shown as 15.
  const post = postOf({ position: ' ailier ', level: 'r1', location: north(14.6) });
  expect(computeOpportunityScore({ player, post, pulseScore: 100 })).toEqual({
    score: 99,
    band: 'excellent',
    label: 'Compatibilité excellente',
    reasons: ['Poste Ailier', 'Niveau R1', '15 km', 'Disponible'],
    breakdown: { position: 100, level: 100, geo: 100, availability: 100, trust: 100, activity: 90, pulse: 100 },
    confidence: 1,
  });
});

test.each<[string, Stored, Stored, number, string[]]>([
  ['a related position', { position: 'Ailier gauche' }, { position: 'ailier' }, 72, ['Poste proche (Ailier gauche)']],
  ['another position', { position: 'Gardien' }, { position: 'Ailier' }, 18, []],
  ['a post that leaves the position open', { position: 'Gardien' }, { position: '' }, 35, []],
])('%s', (_what, profile, post, position, reasons) => {
  // The recruiter's own position doesn't count beside a post's empty one.
  const viewer = userOf('coach', { profile: { position: 'Gardien' } });
  // The viewer is a goalkeeper like the player in the last row: if the empty position of the post
  // were replaced by the viewer's, that row would score 100 instead of 35.
  expect(computeOpportunityScore({ player: playerOf(profile), post: postOf(post), viewer })).toMatchObject({
    breakdown: { position },
    reasons,
  });
});

// The level and the city match because one text contains the other. Position, level and city are 3
// known facts of 7, hence 0.43.
test('without a post, the recruiter’s own profile is what is looked for', () => {
  const player = playerOf({ position: 'Gardien', level: 'R2 Élite' }, { city: 'Lyon 3e' });
  const viewer = userOf('coach', { city: 'lyon', profile: { position: 'gardien', level: 'R2' } });
  expect(computeOpportunityScore({ player, viewer })).toMatchObject({
    breakdown: { position: 100, level: 70, geo: 88 },
    reasons: ['Poste Gardien', 'Niveau proche', 'Ville Lyon 3e'],
    confidence: 0.43,
  });
});

// The rows sit on both sides of the limits at 40 and 80 km. Past 80 the score is 40 minus a tenth
// of the distance, so 80.1 gives 31.99, and 300 would give 10 but stops at 12. The shared city
// would be worth 88 if the coordinates didn't take precedence.
test.each([
  [39.9, 78, ['40 km']],
  [41, 52, ['41 km']],
  [79.9, 52, ['80 km']],
  [80.1, 31.99, []],
  [300, 12, []],
])('%d km away, also in the same city', (km, geo, reasons) => {
  const player = playerOf({}, { city: 'Lyon', location: north(km) });
  const post = postOf({ city: 'Lyon', location: lyon });
  const score = computeOpportunityScore({ player, post });
  // The distance goes through trigonometry, so the fit is compared to two decimals instead of
  // exactly.
  expect(score.breakdown.geo).toBeCloseTo(geo, 2);
  expect(score.reasons).toEqual(reasons);
});

// The bonus needs an academy level, a Pulse of at least 60 and an activity below 50. Without
// matches the activity is 28, but a video lifts it to 55 and loses the bonus.
test.each([
  ['academy', 65, {}, 4],
  ['academy', 59, {}, 0],
  ['amateur', 65, {}, 0],
  // A video counts as activity enough.
  ['academy', 65, { highlight_video_urls: ['https://videos.test/but.mp4'] }, 0],
])('an %s player with Pulse %d and %j gains %d points', (player_level, pulseScore, profile, bonus) => {
  const { score, breakdown: of } = computeOpportunityScore({ player: playerOf(profile, { player_level }), pulseScore });
  // The weights are repeated by hand, so a change to them in the scoring code shows up here.
  const sum =
    0.26 * of.position +
    0.16 * of.level +
    0.14 * of.geo +
    0.12 * (of.availability + of.trust) +
    0.1 * (of.activity + of.pulse);
  // The bonus is added after rounding, not before.
  expect(score).toBe(Math.round(sum) + bonus);
});

// Being available lifts the blank 39 to 45, while being unavailable lowers it to 36, under the
// default minimum of 40. With a minimum of 0 the third player is back, and the coach still isn't.
test('the ranking keeps players only, the best first, and equal ones in their order', () => {
  const named = (uid: string, availability?: string) => ({ ...playerOf({ availability }), uid });
  const users = [
    named('low', 'unavailable'),
    userOf('coach'),
    named('first', 'available'),
    named('second', 'available'),
  ];
  expect(rankByOpportunityScore(users).map(({ player }) => player.uid)).toEqual(['first', 'second']);
  expect(rankByOpportunityScore(users, { minScore: 0, max: 3 })).toHaveLength(3);
});
