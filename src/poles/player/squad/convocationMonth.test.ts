/*
 * Checks the group filter, the sort by start and the count per day together.
 */
import { eventOf } from '@tests/events';
import { buildConvocationMarks, groupEventsOf } from './convocationMonth';

test('two trainings of a day are one mark, and competitions are none', () => {
  // Months count from 0, so 2 is March and day 5 falls under the key '2026-03-05'.
  const on = (day: number, event_type: string) => eventOf({ starts_at: new Date(2026, 2, day, 18), event_type });
  const events = groupEventsOf([on(5, 'training'), on(3, 'meeting'), on(5, 'friendly'), on(4, 'competition')]);
  expect([...buildConvocationMarks(events)]).toEqual([
    ['2026-03-03', 1],
    ['2026-03-05', 2],
  ]);
});
