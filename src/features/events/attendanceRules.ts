/** How an invitee's attendance reads: as the staff marked it on the day, else as it was announced. */
import type { AttendanceMark, RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { isLateRsvp, userRsvp } from '@/services/events/eventRules';

export const MARK_CHOICES: readonly { mark: AttendanceMark; label: string }[] = [
  { mark: 'present', label: 'Présent' },
  { mark: 'late', label: 'Retard' },
  { mark: 'excused', label: 'Excusé' },
  { mark: 'absent', label: 'Absent' },
];

const MARKED: Record<AttendanceMark, string> = {
  present: '🟢 Présent',
  absent: '🔴 Absent',
  excused: '⚪ Excusé',
  late: '🟠 Retard (pointé)',
};

const ANNOUNCED: Record<RsvpAnswer, string> = {
  late_under_10: '🟡 Retard < 10 min',
  late_over_10: '🟠 Retard ≥ 10 min',
  late_unknown: '🟠 Retard',
  yes: '🟢 Présent (annoncé)',
  no: '🔴 Absent',
  maybe: '⚪ Peut-être',
  pending: '⚪ En attente',
};

export const presenceDot = (answer: RsvpAnswer, mark?: AttendanceMark): string =>
  mark ? MARKED[mark] : ANNOUNCED[answer];

/** With the reason that was given, or the lateness that was announced without one. */
export function attendanceStatus(event: TeamEvent, uid: string): string {
  const answer = userRsvp(event, uid);
  const detail = event.rsvp_notes[uid] || (isLateRsvp(answer) && RSVP_STATUS_LABELS[answer]);
  return [presenceDot(answer, event.attendance_marks[uid]), detail].filter(Boolean).join(' · ');
}
