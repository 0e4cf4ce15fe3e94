/** Answers to a convocation, and the staff's marks of who was there. */
import { arrayUnion } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import type { AttendanceMark, RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { teamChatService } from '../messages/teamGroupThreads';
import { notify } from '../notices/notify';
import { assertTeamEventRsvpAccess, type TeamEventActor } from './eventAccess';
import { syncActivities, syncPlayerActivityFromEvent } from './eventActivities';
import { speakerCheckFor } from './eventCallers';
import { changeEvent, type EventFields, entryOf, manageEvent } from './eventRecords';
import { hasPlaceFor, isComingRsvp, isLateRsvp, userRsvp } from './eventRules';
import { arrivedNotice } from './lateTexts';

/** Everybody's notes share one record, whose size is limited. */
const MAX_NOTE_LENGTH = 1000;

export const noteFields = (key: string, note?: string): EventFields => ({
  [entryOf('rsvp_notes', key)]:
    Array.from(note?.trim() ?? '')
      .slice(0, MAX_NOTE_LENGTH)
      .join('') || null,
});

/** Writes for the player, as the player, a parent or the staff. The access rules need to be told for whom. */
export async function changeForPlayer(
  eventId: string,
  uid: string,
  change: (event: TeamEvent) => EventFields,
): Promise<TeamEvent> {
  requireDb();
  const assertSpeaker = await speakerCheckFor(uid);
  return changeEvent(eventId, event => {
    assertTeamEventRsvpAccess(event, uid);
    assertSpeaker(event);
    return { ...change(event), last_answer_uid: uid };
  });
}

/** Every road to an answer ends here, inside its transaction, so that two people never take the last place. */
function answerFields(event: TeamEvent, uid: string, answer: RsvpAnswer): EventFields {
  if (isComingRsvp(answer) && !hasPlaceFor(event, uid)) throw new Error('Places complètes pour cette détection.');
  return { [entryOf('rsvps', uid)]: answer, invitee_uids: arrayUnion(uid) };
}

const withAnswer = (event: TeamEvent, uid: string, answer: RsvpAnswer): TeamEvent => ({
  ...event,
  invitee_uids: [...new Set([...event.invitee_uids, uid])],
  rsvps: { ...event.rsvps, [uid]: answer },
});

/** A conversation that fails is reported, although the answer is stored by then. */
async function joinTeam(before: TeamEvent, uid: string, answer: RsvpAnswer): Promise<void> {
  const event = withAnswer(before, uid, answer);
  await teamChatService.ensureTeamThread(event);
  await syncPlayerActivityFromEvent(event, uid);
}

async function updateRsvp(eventId: string, uid: string, answer: RsvpAnswer): Promise<void> {
  const before = await changeForPlayer(eventId, uid, event => answerFields(event, uid, answer));
  if (answer === 'yes') await joinTeam(before, uid, answer);
}

/** Gives the event as it was before. */
export async function answerWithReason(
  eventId: string,
  uid: string,
  answer: RsvpAnswer,
  reason?: string,
): Promise<TeamEvent> {
  const before = await changeForPlayer(eventId, uid, event => ({
    ...answerFields(event, uid, answer),
    ...noteFields(uid, reason),
  }));
  if (isComingRsvp(answer)) await joinTeam(before, uid, answer);
  return before;
}

async function updateRsvpWithReason(eventId: string, uid: string, answer: RsvpAnswer, reason?: string): Promise<void> {
  await answerWithReason(eventId, uid, answer, reason);
}

async function updateRsvpAsStaff(
  eventId: string,
  uid: string,
  answer: RsvpAnswer,
  actor: TeamEventActor,
): Promise<void> {
  const before = await manageEvent(eventId, actor, event => answerFields(event, uid, answer));
  if (isComingRsvp(answer)) await joinTeam(before, uid, answer);
}

async function markAttendance(
  eventId: string,
  uid: string,
  mark: AttendanceMark,
  actor: TeamEventActor,
): Promise<void> {
  const hasArrived = (event: TeamEvent) => mark === 'present' && isLateRsvp(userRsvp(event, uid));
  const before = await manageEvent(eventId, actor, event => ({
    [entryOf('attendance_marks', uid)]: mark,
    ...(hasArrived(event) && { [entryOf('rsvps', uid)]: 'yes' }),
  }));
  if (mark !== 'present' && mark !== 'late') return;
  await syncActivities({ ...before, attendance_marks: { ...before.attendance_marks, [uid]: mark } }, [uid]);
  if (hasArrived(before)) await notify({ local: arrivedNotice(before, uid) });
}

export const eventAnswers = { updateRsvp, updateRsvpWithReason, updateRsvpAsStaff, markAttendance };
