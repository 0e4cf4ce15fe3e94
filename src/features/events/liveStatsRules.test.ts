/*
 * Pins down who can be picked for a live action, in what order, and how the recorded actions are
 * sorted.
 */
import { eventOf } from '@tests/events';
import { livePlayersOf, timelineOf } from './liveStatsRules';

test('those who said yes come first, then the rest of the line-up, each once', () => {
  const event = eventOf({
    invitee_uids: ['maybe', 'b', 'gone', 'a'],
    rsvps: { a: 'yes', b: 'yes', gone: 'yes', maybe: 'maybe' },
    lineup: { slots: ['z', 'a', ''].map(uid => ({ uid, display_name: `stored ${uid}` })) },
  });
  // 'gone' said yes but has no name, so he is left out; the slot with an empty uid is skipped too,
  // and 'a' isn't repeated from the line-up.
  const names = new Map(Object.entries({ a: 'Ana', b: 'Bea', gone: undefined, maybe: 'Mia' }));
  expect(livePlayersOf(event, names).map(({ name }) => name)).toEqual(['Bea', 'Ana', 'stored z']);
});

test('actions of one minute are told in the order of their recording', () => {
  const action = (id: string, minute: number, at: number) => ({ id, minute, created_at: new Date(at) });
  // Both actions of minute 67 are stored in reverse, so only created_at can put 'b' before 'c'.
  const event = eventOf({ live_actions: [action('c', 67, 2), action('b', 67, 1), action('a', 9, 3)] });
  expect(timelineOf(event.live_actions).map(({ id }) => id)).toEqual(['a', 'b', 'c']);
});
