/*
 * Checks the recruiting tools built around the opportunity score: the talent radar, the links from
 * players to posts and agents, the graph that joins them, and the one-click plan. The expected
 * results are mostly whole lists or exact scores, so a changed weight or threshold shows up at
 * once. Cities that aren't given come from the shared test user, which is why Lyon turns up in
 * results whose players name no city.
 */
import { userOf } from '@tests/people';
import type { Stored } from '../records/read';
import { recruitmentPostFromFirestore } from '../records/recruitment';
import { buildOneClickRecruitmentPlan, type OneClickPlanInput, oneClickProgress } from './oneClickPlan';
import { buildSmartMatchGraph, matchPlayersToAgents, matchPlayersToPosts } from './smartMatchGraph';
import { buildTalentRadar } from './talentRadar';

/**
 * Takes away the verification of the shared test user, so that trust counts only where a test asks
 * for it.
 */
const UNCHECKED = { is_verified: false, verification_status: 'NOT_REQUIRED' };
/**
 * The uid is set after the user is built, which lets several players differ in nothing else. A
 * profile among the account fields would be overwritten by the second argument.
 */
const playerOf = (uid: string, profile: Stored = {}, over: Stored = {}) => ({
  ...userOf('player', { ...UNCHECKED, ...over, profile }),
  uid,
});

// The coach in the list must not appear in the result, and the viewer's city is written with
// spaces and capitals to check that it is still recognized as the player's.
test('a player who gains speed', () => {
  const profile = {
    position: 'Ailier',
    category: 'Seniors',
    level: 'R1',
    availability: 'available',
    season_stats: { matches: 10, goals: 5, assists: 3 },
  };
  const lea = playerOf('lea', profile, { is_verified: true, verification_status: 'VERIFIED' });
  const radar = { players: [userOf('coach'), lea], viewerCity: ' LYON ' };
  const found = buildTalentRadar({ ...radar, pulseByUid: { lea: 80 }, pulseDeltaByUid: { lea: 10 } });
  expect(found).toEqual([
    {
      playerUid: 'lea',
      playerName: 'player 1',
      score: 84,
      tier: 'hot',
      headline: 'Profil en accélération',
      signals: { pulseMomentum: 82, underTheRadar: 72, localActivity: 100, trustGrowth: 75, availabilityWindow: 95 },
      reasons: ['Pulse 80', '+10 Pulse', '10 matchs saison', 'Proche (Lyon)'],
    },
  ]);
});

// The two available players differ only in their Pulse: 0 gives 44, none gives 51. The unavailable
// one is missing even with a minimum of 0, so that minimum isn't the only thing that filters.
test('an unmoved Pulse of 0 counts less than none, and the faintest signals are no entry at all', () => {
  const named = (uid: string, availability: string) => playerOf(uid, { availability });
  const players = [named('still', 'available'), named('unknown', 'available'), named('gone', 'unavailable')];
  const found = buildTalentRadar({ players, pulseByUid: { still: 0, gone: 0 }, minScore: 0 });
  expect(found.map(({ playerUid, score, tier }) => [playerUid, score, tier])).toEqual([
    ['unknown', 51, 'watch'],
    ['still', 44, 'quiet'],
  ]);
  // With the default minimum, one of the same three players is left.
  expect(buildTalentRadar({ players, pulseByUid: { still: 0 } })).toHaveLength(1);
});

const goalkeeper = playerOf('keeper', { position: 'Gardien', level: 'R1', availability: 'available' });
/**
 * Alike in position, level and city with the goalkeeper, so a post fits unless a test overrides a
 * field.
 */
const postOf = (id: string, over: Stored) =>
  recruitmentPostFromFirestore(id, { club_id: 'fc', position: 'Gardien', level: 'R1', city: 'Lyon', ...over });

// The closed post gets no link, and neither does the winger, whose position doesn't fit. A link
// points to the author of a post when there is one, otherwise to its club.
test('players meet the open posts that suit them', () => {
  const posts = [postOf('closed', { status: 'CLOSED' }), postOf('open', {}), postOf('signed', { author_uid: 'paul' })];
  const edges = matchPlayersToPosts({ players: [goalkeeper, playerOf('other', { position: 'Ailier' })], posts });
  expect(edges.map(({ fromUid, toUid }) => [fromUid, toUid])).toEqual([
    ['keeper', 'fc'],
    ['keeper', 'paul'],
  ]);
});

test('an agent of the same city comes closer', () => {
  // The role is replaced after the user is built as a coach, and the city doubles as the uid to
  // make the expected target readable.
  const agents = ['Lyon', 'Paris'].map(city => ({ ...userOf('coach', { city }), role: 'agent' as const, uid: city }));
  const free = playerOf('free', { availability: 'available' });
  const taken = playerOf('taken', { availability: 'unavailable' });
  // Only the first link is looked at, so this also checks that the goalkeeper with the agent in
  // Lyon comes out on top.
  const [scored] = matchPlayersToAgents({ players: [goalkeeper, free, taken], agents });
  expect(scored).toMatchObject({ fromUid: 'keeper', toUid: 'Lyon', label: 'Matching agent · joueur' });
  expect(scored?.reasons).toEqual(['Ville Lyon', 'Disponible', 'Libre de mandat']);
  // The link adds 6 to the opportunity score it carries. The check of the kind is needed for the
  // types, as it narrows the link to one that has an opportunity; with another kind the expected
  // score would be a bare 6.
  expect(scored?.score).toBe(6 + (scored?.kind === 'player_to_agent' ? scored.opportunity.score : 0));
});

test('the graph joins its links, the best first, and keeps forty', () => {
  // Nine players and nine posts make 81 possible pairs, well over the forty links that are kept.
  // The players are identical except for their uid, so the Pulse given to one of them is what puts
  // it first.
  const players = Array.from({ length: 9 }, (_, place) => ({ ...goalkeeper, uid: `keeper-${place}` }));
  const posts = Array.from({ length: 9 }, (_, place) => postOf(`post-${place}`, {}));
  const staff = [userOf('coach')];
  const { edges } = buildSmartMatchGraph({ players, posts, staff, pulseByUid: { 'keeper-3': 100 } });
  const scores = edges.map(({ score }) => score);
  // Compares with a sorted copy, because sorting the list itself would make the check pass in any
  // case.
  expect(scores).toEqual([...scores].sort((a, b) => b - a));
  expect(scores).toHaveLength(40);
  expect(edges[0]?.fromUid).toBe('keeper-3');
});

type Facts = Partial<OneClickPlanInput>;

// Statuses are listed in the order of the steps: shortlist, report, contact, trial, documents,
// offer. In the last row a low band still has a ready report, because being hired implies the
// shortlist, and that ready step becomes the primary action although later steps are done.
test.each<[Facts, string, string]>([
  [{ opportunityBand: 'fair' }, 'ready blocked suggested blocked blocked blocked', 'shortlist'],
  [{ opportunityBand: 'excellent' }, 'ready ready ready suggested blocked suggested', 'shortlist'],
  [
    { opportunityBand: 'excellent', alreadyShortlisted: true },
    'done ready ready suggested blocked suggested',
    'scout_report',
  ],
  [
    { opportunityBand: 'strong', currentPipelineStage: 'trial', hasScoutReport: true, hasOpenMessageThread: true },
    'done done done done ready ready',
    'share_docs',
  ],
  [
    { opportunityBand: 'low', currentPipelineStage: 'hired', docsShared: true },
    'done ready ready done done done',
    'scout_report',
  ],
])('with %j, the steps are %s', (facts, statuses, primaryAction) => {
  // The facts are spread last, so the band of a row replaces the default one.
  const input = { playerUid: 'lea', opportunityScore: 70, opportunityBand: 'fair' as const, ...facts };
  const plan = buildOneClickRecruitmentPlan(input);
  expect(plan.steps.map(({ status }) => status).join(' ')).toBe(statuses);
  expect(plan.primaryAction).toBe(primaryAction);
  // Splitting at a word gives one part more than it occurs. The last row holds it four times, so
  // five parts give 4 done and 67 percent.
  const done = statuses.split('done').length - 1;
  expect(oneClickProgress(plan)).toEqual({ done, total: 6, percent: Math.round((100 * done) / 6) });
});
