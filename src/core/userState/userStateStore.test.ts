/*
 * Follows actions from the pure `dispatchUserAction` through the store to its listeners, and tests
 * the event bus by itself. Importing `userStateStore` also registers its 'user_action' handler,
 * which the listener test relies on. The store is one object for the whole process, so it is
 * emptied before each test and the refresh token starts again from 1.
 */
import { userOf } from '@tests/people';
import { eventBus } from './eventBus';
import type { UserStateSnapshot } from './heldUserState';
import { STARTING_PROGRESSION } from './progression';
import { dispatchUserAction } from './userActions';
import { userStateStore } from './userStateStore';

const player = userOf('player');
const idle = { globalScore: 50, upcomingEventsCount: 0, pendingConvocations: 0, recentMatchCount: 0, streakDays: 0 };
/**
 * Viewing a reel adds no match or event, so this is the health of the idle context itself.
 */
const { health } = dispatchUserAction(player, 'view_reel', idle);

beforeEach(() => userStateStore.reset());

test('joining a match counts as one played and one to come, and is not kept by itself', () => {
  // A name and a city are 19 % of a player's profile, which takes 1.52 off the fatigue.
  expect(health).toMatchObject({ state: 'RECOVERY', fatigueScore: -2 });
  // The load of 20 is below 28, and a match now counts, so RECOVERY gives way to OPTIMAL. Fatigue
  // is 14 + 9 - 1.52, rounded to 21, and the training load 0.7 × 21 + 11 = 25.7, rounded to 26.
  expect(dispatchUserAction(player, 'join_match', idle)).toMatchObject({
    health: { state: 'OPTIMAL', fatigueScore: 21, trainingLoad: 26, dailyPlanHint: 'Séance technique ou match modéré' },
    progressionDelta: { xp: 25, reason: 'join_match' },
  });
  expect(userStateStore.get()).toBeUndefined();
});

test('actions add their points, which the level follows; saved state replaces them', () => {
  // Only the points, streak and badges of the given progression are used; the level is worked out
  // again from 190 + 25 = 215.
  const first = userStateStore.applyAction(player, 'join_match', idle, { ...STARTING_PROGRESSION, xp: 190 });
  const second = userStateStore.applyAction(player, 'view_reel', idle, first.progression);
  expect(userStateStore.get()).toBe(second);
  expect(second).toMatchObject({ health, lastAction: 'view_reel', refreshToken: 2 });
  expect(second.progression).toMatchObject({ xp: 218, level: 2, xpToNext: 182, rankLabel: 'Amateur' });
  // The second action built a new progression and left the first untouched.
  expect(first.progression.xp).toBe(215);

  userStateStore.setFromBrain(first.health, STARTING_PROGRESSION);
  // Saved state carries no last action, and its points replace the 218, but the token still counts
  // on from 2.
  expect(userStateStore.get()).toEqual({ health: first.health, progression: STARTING_PROGRESSION, refreshToken: 3 });
});

test('a listener hears what is held at once, then every change until it leaves', () => {
  const heard: (number | undefined)[] = [];
  const leave = userStateStore.subscribe((snapshot?: UserStateSnapshot) => heard.push(snapshot?.refreshToken));
  eventBus.emit('user_action'); // nothing is held, so nothing changes
  userStateStore.applyAction(player, 'send_message', idle, STARTING_PROGRESSION);
  // The event stores the same content again under a new token, so listeners are called though
  // nothing else differs.
  eventBus.emit('user_action');
  expect(userStateStore.get()).toMatchObject({ lastAction: 'send_message', progression: { xp: 8 } });
  userStateStore.reset();
  userStateStore.setFromBrain(health, STARTING_PROGRESSION);
  leave();
  userStateStore.reset();
  // In order: the empty store on subscribing, the action, the event, the reset, and the saved
  // state, whose token restarts at 1. The reset after leaving is not heard.
  expect(heard).toEqual([undefined, 1, 2, undefined, 1]);
});

test('the bus calls the handlers of an event once each, in their order', () => {
  const heard: string[] = [];
  const first = (payload: unknown) => heard.push(`first ${payload}`);
  const second = (payload: unknown) => heard.push(`second ${payload}`);
  eventBus.off('goal', first);
  // Handlers are held in a set, so adding `first` again neither doubles it nor moves it behind
  // `second`.
  for (const handler of [first, second, first]) eventBus.on('goal', handler);
  eventBus.emit('goal', 1);
  eventBus.emit('corner', 2);
  eventBus.off('goal', first);
  eventBus.emit('goal', 3);
  expect(heard).toEqual(['first 1', 'second 1', 'second 3']);
});
