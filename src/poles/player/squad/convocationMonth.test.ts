import { eventOf } from '@tests/events';
import { buildConvocationMarks, groupEventsOf, monthCells } from './convocationMonth';

test.each([
  [2026, 1, 0, 35], // February, from a Sunday
  [2027, 1, 0, 28], // February, from a Monday
  [2026, 4, 4, 35], // May, from a Friday
])('month %d-%d', (year, month, _, __) => {
  const cells = monthCells(new Date(year, month, 15));
  expect(cells.length % 7).toBe(0);
  expect(cells[0]?.date.getDay()).toBe(1);
  expect(cells.filter(({ isInMonth }) => isInMonth).map(({ date }) => date.getDate())).toEqual(
    Array.from({ length: new Date(year, month + 1, 0).getDate() }, (_day, index) => index + 1),
  );
});

test('two trainings of a day are one mark, and competitions are none', () => {
  const on = (day: number, event_type: string) => eventOf({ starts_at: new Date(2026, 2, day, 18), event_type });
  const events = groupEventsOf([on(5, 'training'), on(3, 'meeting'), on(5, 'friendly'), on(4, 'competition')]);
  expect([...buildConvocationMarks(events)]).toEqual([
    ['2026-03-03', 1],
    ['2026-03-05', 2],
  ]);
});
