import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { computeHealthSnapshot, type HealthInput } from '@/core/userState/health';
import { buildActionRecommendations } from './actionRecommendations';
import { type AiCoreContext, runAiCore } from './aiCore';
import { NEUTRAL_HEALTH_INPUT } from './healthInput';
import { buildMatchRecommendations } from './matchRecommendations';

const healthOf = (input: Partial<HealthInput>) => computeHealthSnapshot({ ...NEUTRAL_HEALTH_INPUT, ...input });
const RESTED = healthOf({});
const FIT = healthOf({ recentMatchCount: 1, streakDays: 5 });
const OVERLOADED = healthOf({ recentMatchCount: 4 });

const IDLE: AiCoreContext = {
  role: 'player',
  globalScore: 0,
  userEnergy: 50,
  streakDays: 0,
  nearbyMatchCount: 0,
  unreadMessages: 0,
  applicationsCount: 0,
  upcomingEventsCount: 0,
};
const offer = friendlyMatchFromFirestore('1', {
  requester_club_name: 'Bron',
  level: 'U15',
  level_type: 'competition',
  city: 'Lyon',
});
const matches = buildMatchRecommendations({ openMatches: [offer], health: FIT });

const votesOf = (...[context, found, health]: Parameters<typeof runAiCore>) =>
  runAiCore(context, found, health).expertVotes.map(({ expert, weight }) => `${expert} ${weight.toFixed(2)}`);

test('without any record, the day has a goal of its own', () => {
  const result = runAiCore(IDLE, [], RESTED);
  expect(result).toMatchObject({
    heroState: 'TRAINING_RECOMMENDATION',
    heroTitle: 'Objectif du jour',
    heroDescription: 'Une action prioritaire maximise votre progression',
    primaryCta: { label: 'Voir l’accueil', tab: 'home' },
    secondaryCta: { label: 'Mon profil', tab: 'profil' },
    dynamicScore: 24,
    contentFilter: { reelsUsefulnessMin: 0.45, maxMatchIntensity: 'high' },
  });
  expect(votesOf(IDLE, [], RESTED)).toEqual(['health 0.84', 'product 1.00', 'growth 0.75']);
});

test.each([
  ['an alarming load', {}, matches, OVERLOADED, 'REST_RECOMMENDATION', 'Journée récupération', 'home', 'matchs'],
  ['a suitable match', {}, matches, FIT, 'MATCH_RECOMMENDATION', 'Bron vs ?', 'matchs', 'home'],
  ['a match nearby', { nearbyMatchCount: 2 }, matches, RESTED, 'MATCH_RECOMMENDATION', 'Bron vs ?', 'matchs', 'home'],
  ['a count alone', { nearbyMatchCount: 2 }, [], RESTED, 'MATCH_RECOMMENDATION', 'Objectif du jour', 'matchs', 'home'],
  ['a far match in recovery', {}, matches, RESTED, 'TRAINING_RECOMMENDATION', 'Objectif du jour', 'home', 'profil'],
  ['messages', { unreadMessages: 5 }, [], FIT, 'TRAINING_RECOMMENDATION', 'Objectif du jour', 'home', 'profil'],
])('%s decides the hero', (_what, context, found, health, heroState, heroTitle, primary, secondary) => {
  expect(runAiCore({ ...IDLE, ...context }, found, health)).toMatchObject({
    heroState,
    heroTitle,
    primaryCta: { tab: primary },
    secondaryCta: { tab: secondary },
  });
});

test('votes keep the order of the experts, and only players are sent to the mercato', () => {
  const busy = { ...IDLE, nearbyMatchCount: 2, unreadMessages: 3, upcomingEventsCount: 1 };
  const shared = ['health 0.84', 'geo 1.10', 'social 0.95'];
  expect(votesOf(busy, matches, FIT)).toEqual([
    ...shared,
    'performance 1.20',
    'product 1.00',
    'growth 0.75',
    'notification 0.90',
  ]);
  expect(votesOf({ ...busy, role: 'coach' }, [], FIT)).toEqual([...shared, 'product 1.00', 'notification 0.90']);
});

test('the score weighs visibility, energy, recovery and streak, and rounds halves up', () => {
  const context = { ...IDLE, globalScore: 60, userEnergy: 80, streakDays: 5 };
  expect(runAiCore(context, [], { ...FIT, recoveryScore: 70 }).dynamicScore).toBe(63);
});

test.each([
  ['an overloaded player', OVERLOADED, 40, 'recovery light-session sleep-hydration'],
  ['a fit player', FIT, 55, 'open-matches'],
])('%s gets the day’s actions', (_who, health, score, expected) =>
  expect(
    buildActionRecommendations(health, score)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(expected),
);
