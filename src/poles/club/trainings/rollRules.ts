/** The attendance sheet of a training: who is on it, and what each button means. */
import type { AttendanceMark, RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { MARK_CHOICES } from '@/features/events/attendanceRules';
import { RSVP_STATUS_LABELS } from '@/services/events/eventLabels';
import { isLateRsvp, userRsvp } from '@/services/events/eventRules';

export type PresenceMark = 'present' | 'absent' | 'late' | 'late_under_10' | 'late_over_10' | 'pending';

interface PresenceChoice {
  id: PresenceMark;
  label: string;
}

const PRESENT: PresenceChoice = { id: 'present', label: 'Présent' };
const ABSENT: PresenceChoice = { id: 'absent', label: 'Absent' };
const PENDING: PresenceChoice = { id: 'pending', label: 'En attente' };

const CLUB_PRESENCE_MARKS: readonly PresenceChoice[] = [
  PRESENT,
  ABSENT,
  { id: 'late_under_10', label: 'Retard < 10' },
  { id: 'late_over_10', label: 'Retard ≥ 10' },
  PENDING,
];

/** Nobody has an answer to give, so the sheet only says who was there. */
const MARKS_WITHOUT_CONVOCATION: readonly PresenceChoice[] = [
  PRESENT,
  ABSENT,
  { id: 'late', label: 'En retard' },
  PENDING,
];

type Convoked = Pick<TeamEvent, 'invitee_uids'>;

/**
 * A training without a convocation stays one: if the first mark convoked its player, the sheet would
 * shrink to them.
 */
export const hasConvocation = ({ invitee_uids }: Convoked): boolean => invitee_uids.length > 0;

export const presenceMarksOf = (event: Convoked): readonly PresenceChoice[] =>
  hasConvocation(event) ? CLUB_PRESENCE_MARKS : MARKS_WITHOUT_CONVOCATION;

const ANSWER_OF: Partial<Record<PresenceMark, RsvpAnswer>> = { present: 'yes', absent: 'no' };

/** Whether the button shows how the player stands: as marked on the day, else as announced before it. */
export function isLit(event: TeamEvent, uid: string, choice: PresenceMark): boolean {
  const mark = event.attendance_marks[uid];
  const answer = userRsvp(event, uid);
  if (mark) return choice === mark || (mark === 'late' && isLateRsvp(answer) && choice === answer);
  return choice === answer || ANSWER_OF[choice] === answer;
}

export const countPresent = (event: TeamEvent): number =>
  (hasConvocation(event) ? event.invitee_uids : Object.keys(event.attendance_marks)).filter(uid =>
    isLit(event, uid, 'present'),
  ).length;

const labelOfMark = (mark: AttendanceMark): string => MARK_CHOICES.find(choice => choice.mark === mark)?.label ?? mark;

/** The mark of the day, else the answer given before it. */
export function statusLineOf(event: TeamEvent, uid: string): string {
  const mark = event.attendance_marks[uid];
  return mark ? `Pointage : ${labelOfMark(mark)}` : RSVP_STATUS_LABELS[userRsvp(event, uid)];
}
