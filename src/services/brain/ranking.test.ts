/*
 * Pins the scores and the order that the rules for matches, recruitment posts, feed posts and
 * quick replies produce. Matches and recruitment posts go through the readers of stored records
 * first, so the cases also cover fields that are missing from a record. Positions, health and time
 * are fixed values, which keeps the results the same on each run. The expected scores follow from
 * the weights in the rules, so a changed weight means working them out again here.
 */
import { userOf } from '@tests/people';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { recruitmentPostFromFirestore } from '@/core/records/recruitment';
import { HOUR_MS } from '@/core/time';
import { computeHealthSnapshot } from '@/core/userState/health';
import { rankFeedPosts } from './feedRanking';
import { NEUTRAL_HEALTH_INPUT } from './healthInput';
import { buildMatchRecommendations } from './matchRecommendations';
import { buildMercatoPostRecommendations, sortPostsByMercatoFit } from './mercatoFit';
import { buildChatQuickReplies } from './quickReplies';

/**
 * Moves along a meridian only, where a degree has the same length at any longitude, so `north(20)`
 * lies about 20 km from `north(0)`.
 */
const north = (km: number) => ({ latitude: 45 + km / 111.195, longitude: 5 });
/**
 * The cases for a tired player rely on this snapshot not allowing an intense match.
 */
const resting = computeHealthSnapshot(NEUTRAL_HEALTH_INPUT);
/**
 * Differs from `resting` in one flag, so a gap of 20 points between the two comes from health
 * alone.
 */
const fit = { ...resting, allowIntenseMatch: true };

// In points for level, nearness and health: 50 + 24 + 20 = 94, 25 + 15 + 20 = 60, 25 + 15 + 0 =
// 40, then 60 again because a "loisir" match suits a tired player. The last one is 20 + 0 + 20 =
// 40, as 30 km is beyond twice the radius.
test.each([
  ['at the same level, 2 km away', { level: 'u15', location: north(2) }, fit, 94],
  ['of unknown level and place', {}, fit, 60],
  ['for a tired player', {}, resting, 40],
  ['for fun, for a tired player', { level_type: 'loisir' }, resting, 60],
  ['of another level, far away', { level: 'Seniors', location: north(30) }, fit, 40],
])('a match %s', (_what, stored, health, iaScore) => {
  // `stored` comes last so that a case can replace the level type.
  const match = friendlyMatchFromFirestore('a', { level_type: 'competition', ...stored });
  const input = { openMatches: [match], userLocation: north(0), userLevel: 'U15', health, radiusKm: 5 };
  expect(buildMatchRecommendations(input)[0]?.iaScore).toBe(iaScore);
});

/**
 * The space and the small letter in the city check that it is tidied before it is compared.
 */
const player = userOf('player', {
  city: ' lyon',
  location: north(0),
  profile: { position: 'Gardien', level: 'U15' },
});
const postOf = (id: string, stored: object) => recruitmentPostFromFirestore(id, { ...stored });

test('posts are ranked by position, level and distance', () => {
  // Equal position, contained level and 20 km, then pulse and completion: 38 + 19.6 + 15 + 5 + 9.6
  // = 87.2.
  const near = postOf('near', { position: 'gardien', level: 'u15 régional', location: north(20) });
  // Another position and level, and the lowest nearness: 9.5 + 9.8 + 4 + 14.6 = 37.9, already
  // under the cap of 45.
  const far = postOf('far', { position: 'Avant', level: 'Seniors', location: north(100) });
  // Has no level and no location, so the city's name counts: 38 + 11.2 + 17 + 14.6 = 80.8.
  const inTown = postOf('town', { position: 'Gardien', city: 'Grand Lyon' });
  const posts = [far, inTown, near];
  const ranked = buildMercatoPostRecommendations({ profile: player, posts, pulseScore: 45, profileCompletion: 80 });
  expect(ranked).toEqual([
    { postId: 'near', iaScore: 87, fitLabel: 'Excellent' },
    { postId: 'town', iaScore: 81, fitLabel: 'Excellent' },
    { postId: 'far', iaScore: 38, fitLabel: 'À explorer' },
  ]);
  // With nothing known on either side the neutral values remain: 13.3 + 11.2 + 9 = 33.5, rounded
  // to 34.
  const blank = {
    profile: userOf('player', { city: '' }),
    posts: [postOf('x', {})],
    pulseScore: 0,
    profileCompletion: 0,
  };
  expect(buildMercatoPostRecommendations(blank)[0]).toMatchObject({ iaScore: 34, fitLabel: 'À explorer' });

  // Absent from `ranked`, so it must move from first place to last.
  const unranked = postOf('new', {});
  expect(sortPostsByMercatoFit([unranked, ...posts], ranked, true)).toEqual([near, inTown, far, unranked]);
  expect(sortPostsByMercatoFit(posts, ranked, false)).toEqual(posts);
  expect(sortPostsByMercatoFit(posts, [], true)).toEqual(posts);
});

test('the feed prefers what is near, new and of the reader’s kind', () => {
  // Passed to the ranking as the present moment, so the ages do not depend on the clock.
  const time = new Date(2026, 4, 1, 12);
  const post = (title: string, type: string, ageHours: number, over = {}) => ({
    type,
    title,
    body: '',
    author_name: '',
    created_at: new Date(time.getTime() - ageHours * HOUR_MS),
    ...over,
  });
  // "Vote" and "Ailleurs" are polls of the same age, so only these ten votes set them apart.
  const votes = { a: Array.from({ length: 10 }, (_, index) => `${index}`) };
  const posts = [
    post('Hier', 'news', 24), // 54
    post('Vote', 'poll', 168, { poll_votes: votes }), // 50
    post('Ailleurs', 'poll', 168), // 38
    post('À LYON', 'news', 168), // 72
    post('Ancien', 'news', 400), // 50
  ];
  const ranked = rankFeedPosts({ profile: userOf('coach', { city: 'Lyon' }), posts }, time);
  // "Vote" and "Ancien" tie at 50, so this also pins that equal posts keep their order.
  expect(ranked.map(({ title }) => title)).toEqual(['À LYON', 'Hier', 'Vote', 'Ancien', 'Ailleurs']);
});

// "Convocation" touches two topics, which fill the list. In the second row the topics leave no
// place for the coach's replies.
test.each([
  ['Convocation pour le match', undefined, 'match-yes match-no mercato-yes mercato-more'],
  ['Dispo pour le match samedi ?', 'coach', 'rdv-yes rdv-week rdv-slots match-yes'],
  ['Bonjour', 'club', 'coach-ok coach-motivated thanks soon'],
  [undefined, 'player', 'thanks soon'],
] as const)('"%s" from a %s gets its replies', (lastIncoming, otherRole, expected) => {
  const replies = buildChatQuickReplies({ lastIncoming, otherName: 'Léa Martin', otherRole });
  expect(replies.map(({ id }) => id).join(' ')).toBe(expected);
  for (const { text } of replies.filter(({ id }) => id === 'thanks')) expect(text).toBe('Merci Léa !');
});
