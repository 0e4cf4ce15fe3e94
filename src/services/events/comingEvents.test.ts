/*
 * Checks when an event counts as ahead, running or over by asking phaseOf at chosen minutes around
 * one fixed start. The table varies the type, the stored end and what the staff recorded. The last
 * test puts a called off event among others and runs them through nextEvents and the yes-or-no
 * questions built on the phase.
 */
import { eventOf, inMinutes } from '@tests/events';
import { hasBegun, isAhead, isOver, isRunning, isStillOn, nextEvents, phaseOf } from './comingEvents';

const START = new Date('2026-05-09T15:00:00+02:00');
const after = (minutes: number) => inMinutes(minutes, START);
const event = (event_type: string, stored: object = {}) => eventOf({ event_type, starts_at: START, ...stored });
const live = (status: string) => ({ live_state: { status } });

// The numbers are minutes after the start, negative before it. A live match lasts to 8 hours, or
// 480 minutes, so it is over at 481.
test.each([
  ['friendly', {}, { ahead: -1, running: 0, over: 121 }],
  ['competition', {}, { running: 119, over: 121 }],
  ['tournament', {}, { running: 350, over: 361 }],
  ['detection', {}, { running: 350, over: 361 }],
  ['training', {}, { ahead: -1, running: 89, over: 91 }],
  ['other', {}, { running: 89, over: 91 }],
  ['meeting', {}, { running: 119, over: 121 }],
  ['friendly', { ends_at: after(60) }, { running: 60, over: 61 }],
  ['training', { ends_at: after(600) }, { running: 599, over: 601 }],
  ['training', { ends_at: after(-600) }, { ahead: -1, running: 89 }],
  // What the staff say counts before the clock.
  ['friendly', live('scheduled'), { ahead: 30, over: 121 }],
  ['friendly', live('live'), { running: 200, over: 481 }],
  ['friendly', live('halftime'), { running: -5 }],
  ['friendly', live('finished'), { over: 40 }],
  ['friendly', { match_report_finalized_at: START, ...live('live') }, { over: 40 }],
  ['friendly', { cancelled_at: START, ...live('live') }, { ahead: 40, over: 121 }],
])('a %s with %j', (type, stored, phases) => {
  for (const [phase, minutes] of Object.entries(phases))
    expect([minutes, phaseOf(event(type, stored), after(minutes))]).toEqual([minutes, phase]);
});

test('what is played is the next event until it is over, and what was called off never is', () => {
  const played = event('friendly');
  const later = event('training', { starts_at: after(60) });
  const off = event('training', { starts_at: after(30), cancelled_at: START });
  const yesterday = event('friendly', { starts_at: after(-1440) });
  // At minute 45 the friendly runs and the training at 60 is ahead; by 125 the friendly has ended.
  expect(nextEvents([later, off, yesterday, played], after(45))).toEqual([played, later]);
  expect(nextEvents([later, off, yesterday, played], after(125))).toEqual([later]);
  const answers = [isAhead, isRunning, isOver, hasBegun, isStillOn].map(is => is(off, after(45)));
  expect(answers).toEqual([false, false, false, false, false]);
});
