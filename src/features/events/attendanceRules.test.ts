/*
 * Checks the line that attendanceStatus builds for one invitee: the staff's mark wins over the
 * announced answer, and a note, or else the announced lateness, follows it.
 */
import { eventOf } from '@tests/events';
import { attendanceStatus } from './attendanceRules';

// Without a mark or a note, 'late_under_10' reads twice: once as the status and once as the
// detail.
it.each([
  [undefined, undefined, undefined, '⚪ En attente'],
  ['yes', undefined, undefined, '🟢 Présent (annoncé)'],
  ['yes', 'absent', undefined, '🔴 Absent'],
  ['no', 'excused', 'Examen', '⚪ Excusé · Examen'],
  ['late_under_10', undefined, undefined, '🟡 Retard < 10 min · Retard < 10 min'],
  ['late_over_10', 'present', undefined, '🟢 Présent · Retard ≥ 10 min'],
  ['late_unknown', 'late', 'Bus', '🟠 Retard (pointé) · Bus'],
])('answer %s, mark %s and note %s read "%s"', (answer, mark, note, text) => {
  const event = eventOf({ rsvps: { p: answer }, attendance_marks: { p: mark }, rsvp_notes: { p: note } });
  expect(attendanceStatus(event, 'p')).toBe(text);
});
