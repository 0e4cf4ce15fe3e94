/*
 * Writes what a press on the roll means. A convoked player has both an answer and a mark of the
 * day, and the two are kept in step; without a convocation the mark alone is written. setPresence
 * picks the path from the event and runs it as a command tied to the player's row.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import type { TeamEventActor } from '@/services/events/eventAccess';
import type { LateIntent } from '@/services/events/eventRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { hasConvocation, type PresenceMark } from './rollRules';

/**
 * These are called without their object, so they must not rely on "this".
 */
const { updateRsvpAsStaff, markAttendance, clearAttendance, reportLate } = teamEventsService;

async function markWithoutConvocation(event: TeamEvent, uid: string, mark: PresenceMark, actor: TeamEventActor) {
  if (mark === 'pending') return clearAttendance(event.id, uid, actor);
  // The two timed late marks are not among the buttons of such a training, and nothing is written
  // for them.
  if (mark === 'present' || mark === 'absent' || mark === 'late') return markAttendance(event.id, uid, mark, actor);
}

/**
 * The lateness is reported first. If that fails, the existing mark stays as it was.
 */
async function markLate(event: TeamEvent, uid: string, intent: LateIntent, playerName: string, actor: TeamEventActor) {
  await reportLate(event.id, uid, intent, { playerName });
  // Else "present" or "absent" would stay beside the lateness. The shown event may not have that mark yet.
  await markAttendance(event.id, uid, 'late', actor, { onlyIfMarked: true });
}

async function markConvoked(
  event: TeamEvent,
  uid: string,
  mark: PresenceMark,
  playerName: string,
  actor: TeamEventActor,
): Promise<void> {
  switch (mark) {
    case 'late_under_10':
      return markLate(event, uid, 'under_10', playerName, actor);
    case 'late_over_10':
      return markLate(event, uid, 'over_10', playerName, actor);
    case 'pending':
      // Both have to go: isLit reads the mark before the answer, so a mark left behind would keep
      // its button lit.
      await updateRsvpAsStaff(event.id, uid, 'pending', actor);
      return clearAttendance(event.id, uid, actor);
    default:
      await updateRsvpAsStaff(event.id, uid, mark === 'present' ? 'yes' : 'no', actor);
      await markAttendance(event.id, uid, mark, actor);
  }
}

/** Marks the players of a training. One player's buttons wait for their own mark only. */
export function useRoll(event: TeamEvent, user: User) {
  const { run, isRowBusy } = useCommand();
  // The uid names the row and the mark names the action, which is why isMarking can be asked about
  // a player or about one of their buttons.
  const setPresence = (uid: string, mark: PresenceMark, playerName: string) =>
    run({ row: uid, action: mark, title: 'Présence', fallback: 'Mise à jour impossible.' }, () =>
      hasConvocation(event)
        ? markConvoked(event, uid, mark, playerName, { user })
        : markWithoutConvocation(event, uid, mark, { user }),
    );
  return { setPresence, isMarking: isRowBusy };
}
