/** Tells the staff that a player will arrive late, or be collected late. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { tell } from '../notices/tell';
import { lateness } from '../notices/whoHears';
import { answerWithReason, changeForPlayer, noteFields } from './eventAnswers';
import { LATE_INTENT_TO_RSVP, type LateIntent } from './eventRules';
import { type LateReport, type LateReportOptions, lateBody, lateNote } from './lateTexts';

export interface LateOutcome {
  isStored: boolean;
  /** A notice is on its way: without it, a screen must not say that the coach knows. */
  isStaffTold: boolean;
}

/**
 * Undefined when the note couldn't be written: the event is gone, the device is offline, or the
 * caller isn't allowed.
 */
const notePickup = (report: LateReport): Promise<TeamEvent | undefined> =>
  changeForPlayer(report.eventId, report.playerUid, (event, tx) =>
    noteFields(tx, event, report.playerUid, 'pickup_note', lateNote(report)),
  ).catch(failure => {
    console.warn('[teamEvents] reportLate:', failure);
    return undefined;
  });

/** A late arrival is the player's answer, and fails like one. A late pickup leaves the answer alone and never fails. */
export async function reportLate(
  eventId: string,
  playerUid: string,
  intent: LateIntent,
  options: LateReportOptions = {},
): Promise<LateOutcome> {
  const report = { ...options, eventId, playerUid, intent };
  const isPickup = report.lateKind === 'pickup';
  const event = isPickup
    ? await notePickup(report)
    : await answerWithReason(eventId, playerUid, LATE_INTENT_TO_RSVP[intent], lateNote(report));
  if (!event) return { isStored: false, isStaffTold: false };
  const type = isPickup ? 'parent_pickup_late' : 'player_late';
  return { isStored: true, isStaffTold: (await tell(lateness(event, playerUid, type, lateBody(report, event)))) > 0 };
}
