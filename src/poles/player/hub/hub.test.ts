/*
 * Checks the rules behind the player's hub without rendering anything: which events make up the
 * day, how a check-in becomes a percentage, the greeting, the plus menu, and the state of quests
 * and objectives. Events are placed relative to the present, so the cases don't age. Progress
 * records start from STARTING_PROGRESS and override just the fields that a case is about.
 */
import { eventOf, inMinutes } from '@tests/events';
import { inFrench } from '@tests/languages';
import { STARTING_PROGRESS } from '@/kits/player/progress/progressRecord';
import { getJoueurDailyQuests, JOUEUR_SEASON_OBJECTIVES } from '@/kits/player/progress/quests';
import { firstNameFromUser, formPercentOf, playerDayOf } from './hubRules';
import { buildJoueurPlusMenuItems, isJoueurUnavailableTab } from './plusMenu';
import { dailyQuestState, nextChallengeOf, objectiveState } from './questRules';

const HOUR = 60;
/**
 * The hours count from now and also serve as the id, so `at(72, …)` is event "72", 4320 minutes
 * ahead. What is in `over` wins over both.
 */
const at = (hours: number, over: object) => eventOf({ id: String(hours), starts_at: inMinutes(hours * HOUR), ...over });

// The events are passed out of order. The one in 2 hours is the soonest but invites someone else,
// and the one from 20 hours ago is over, so the day turns on the one in 24 hours. The friendly in
// 72 hours is still the next match, and its yes keeps it out of the pending list.
test('an answer to a later event hides no convocation, and other teams’ dates don’t count', () => {
  const later = at(72, { invitee_uids: ['lea'], rsvps: { lea: 'yes' }, event_type: 'friendly' });
  const asked = at(24, { invitee_uids: ['lea'] });
  const others = at(2, { invitee_uids: ['noe'] });
  const over = at(-20, { invitee_uids: ['lea'] });
  const day = playerDayOf([later, asked, others, over], 'lea', Date.now());
  expect(day).toMatchObject({ dayPriority: { kind: 'training', event: asked }, nextMatch: later });
  expect(day.pendingConvocations).toEqual([asked]);
});

// 8 is read as a mark out of ten and gives 80. 72.5 is already a percentage and is rounded up,
// while -3 becomes -30 and is held at 0, as 104.6 is at 100.
test.each([
  [undefined, undefined],
  [8, 80],
  [-3, 0],
  [72.5, 73],
  [104.6, 100],
])('a check-in of %s is a form of %s %%', (score, percent) => {
  expect(formPercentOf(score)).toBe(percent);
});

// Outer and repeated spaces don't count, and a blank name falls back to the general greeting.
test.each([
  ['  Léa  Martin ', 'Léa'],
  ['   ', 'Joueur'],
])('%j is greeted as %s', (display_name, name) => {
  expect(firstNameFromUser({ display_name })).toBe(name);
});

const ALL = ['messages', 'recrutement', 'reels', 'covoiturage', 'shop', 'famille', 'progression', 'profil'] as const;
const idsOf = (items: { id: string }[]) => items.map(({ id }) => id);

test('the menu follows the visible tabs, the age and what the platform has switched off', () => {
  expect(idsOf(buildJoueurPlusMenuItems({ t: inFrench, visibleTabs: [] }))).toEqual([
    'train',
    'coach_ia',
    'coach_humain',
    'community',
    'aide',
  ]);
  // All tabs are visible here, but `hasFamily` is left out and defaults to false.
  expect(idsOf(buildJoueurPlusMenuItems({ t: inFrench, visibleTabs: ALL }))).not.toContain('famille');

  const items = buildJoueurPlusMenuItems({
    t: inFrench,
    visibleTabs: ALL,
    ageGroup: 'youth',
    hasFamily: true,
    unreadCount: 12,
    isFeatureEnabled: flag => flag !== 'shop',
  });
  // The five entries before these are messages, recrutement, train, reels and covoiturage, so the
  // slice starts at the shop.
  expect(idsOf(items).slice(5, 8)).toEqual(['shop', 'famille', 'progression']);
  expect(items[0]).toMatchObject({ label: 'MSG', badge: 12 });
  // A feature that is switched off stays in the menu and is only marked.
  expect(items.filter(({ unavailable }) => unavailable).map(({ label }) => label)).toEqual(['BUTIN']);
});

test('a closed feature closes its tab only', () => {
  const flags = { community_reels: false } as Parameters<typeof isJoueurUnavailableTab>[1];
  expect([isJoueurUnavailableTab('reels', flags), isJoueurUnavailableTab('messages', flags)]).toEqual([true, false]);
});

test('quests go from ready to claimed, and the next one is offered', () => {
  const quests = getJoueurDailyQuests('teen');
  const held = { ...STARTING_PROGRESS, streakDays: 1 };
  // Full progress isn't enough: a quest is done once its id is among the claimed ones.
  expect(dailyQuestState({ id: 'daily-login' }, held)).toEqual({ progress: 1, max: 1, isDone: false });
  expect(nextChallengeOf(quests, held)).toMatchObject({ title: 'Connexion classée', progress: 1, isClaimed: false });
  const claimed = { ...held, dailyCompletedIds: ['daily-login'] };
  expect(nextChallengeOf(quests, claimed)).toMatchObject({ title: 'Session XP', progress: 0 });
  const all = { ...held, dailyCompletedIds: quests.map(({ id }) => id) };
  // With nothing left to claim, the first quest comes back, marked as claimed.
  expect(nextChallengeOf(quests, all)).toMatchObject({ title: 'Connexion classée', isClaimed: true });
});

// The second objective stands at 1 of 3 but stays done, because its id was claimed before. The
// third gets 75 and shows 70, its maximum.
test('objectives keep what was claimed after a streak is lost', () => {
  const held = { ...STARTING_PROGRESS, streakDays: 1, completedChallengeIds: ['season-streak-3'] };
  expect(JOUEUR_SEASON_OBJECTIVES.map(objective => objectiveState(objective, 75, held))).toEqual([
    { progress: 0, max: 1, isDone: false },
    { progress: 1, max: 3, isDone: true },
    { progress: 70, max: 70, isDone: true },
  ]);
});
