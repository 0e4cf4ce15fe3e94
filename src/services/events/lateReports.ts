/** Tells the staff that a player will arrive late, or be collected late. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { clubStaffUids } from '../notices/clubStaff';
import { notify } from '../notices/notify';
import { answerWithReason, changeForPlayer, noteFields } from './eventAnswers';
import { LATE_INTENT_TO_RSVP, type LateIntent } from './eventRules';
import { type LateReport, type LateReportOptions, lateNote, lateNotices } from './lateTexts';

const staffOf = async ({ club_id, organizer_uid }: TeamEvent, playerUid: string): Promise<string[]> =>
  club_id ? [...(await clubStaffUids(club_id)), organizer_uid].filter(uid => uid !== playerUid) : [];

async function announce(report: LateReport, event: TeamEvent): Promise<void> {
  const { local, staff } = lateNotices(report, event);
  const about = { event_id: report.eventId, club_id: event.club_id, player_uid: report.playerUid };
  const recipient_uids = await staffOf(event, report.playerUid);
  await notify({ local, inbox: { ...staff, ...about, recipient_uids } });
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

/**
 * A late arrival is the player's answer, and fails like one. A late pickup leaves the answer alone and never fails, so
 * the result says whether the report was stored: without that, a screen must not say that the coach knows.
 */
export async function reportLate(
  eventId: string,
  playerUid: string,
  intent: LateIntent,
  options: LateReportOptions = {},
): Promise<boolean> {
  const report = { ...options, eventId, playerUid, intent };
  const event =
    report.lateKind === 'pickup'
      ? await notePickup(report)
      : await answerWithReason(eventId, playerUid, LATE_INTENT_TO_RSVP[intent], lateNote(report));
  if (event) await announce(report, event);
  return event !== undefined;
}
