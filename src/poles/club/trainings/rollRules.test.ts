/*
 * Checks the roll's rules on small events: which buttons are lit, what the status line says and
 * how many count as present.
 */
import { eventOf } from '@tests/events';
import type { AttendanceMark, RsvpAnswer } from '@/core/records/teamEvent';
import { countPresent, isLit, presenceMarksOf, statusLineOf } from './rollRules';

/**
 * The player 'a' is convoked. Without an answer or a mark, that field is passed as undefined.
 */
const withAnswer = (answer?: RsvpAnswer, mark?: AttendanceMark) =>
  eventOf({ invitee_uids: ['a'], rsvps: answer && { a: answer }, attendance_marks: mark && { a: mark } });

// A plain 'late' mark has no button of its own here, so it lights the lateness that was announced.
// 'excused' lights none.
test.each([
  [undefined, undefined, ['pending'], 'En attente'],
  ['yes', undefined, ['present'], 'Présent'],
  ['late_over_10', undefined, ['late_over_10'], 'Retard ≥ 10 min'],
  ['yes', 'absent', ['absent'], 'Pointage : Absent'],
  ['late_under_10', 'late', ['late_under_10'], 'Pointage : Retard'],
  ['no', 'excused', [], 'Pointage : Excusé'],
] as const)('the answer %s with the mark %s lights %j', (answer, mark, lit, status) => {
  const event = withAnswer(answer, mark);
  const ids = presenceMarksOf(event).map(({ id }) => id);
  expect(ids.filter(id => isLit(event, 'a', id))).toEqual(lit);
  expect(statusLineOf(event, 'a')).toBe(status);
  // With one player the count is 1 or 0, and must agree with the lit button.
  expect(countPresent(event)).toBe(lit[0] === 'present' ? 1 : 0);
});

test('without a convocation, those who were marked count', () =>
  expect(countPresent(eventOf({ attendance_marks: { a: 'present', b: 'absent', c: 'present' } }))).toBe(2));
