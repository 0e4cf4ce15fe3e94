/** Answers to a convocation, and the staff's marks of who was there. */
import { arrayUnion, deleteField, type Transaction } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { bestEffort } from '@/core/bestEffort';
import type { AttendanceMark, RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { UserCard } from '@/core/records/userCard';
import { type Notice, tell } from '../notices/tell';
import { answerReplaced, childPresent } from '../notices/whoHears';
import { minorsLeftOutText } from './childSafety';
import { keepsNotesApart, readNotesOfChild, withDetectionNotes, writeDetectionNote } from './detectionNotes';
import { assertMayInvite, assertTeamEventRsvpAccess, type TeamEventActor } from './eventAccess';
import { syncActivities, syncPlayerActivityFromEvent } from './eventActivities';
import { speakerCheckFor } from './eventCallers';
import { RSVP_STATUS_LABELS } from './eventLabels';
import { invitableAmong } from './eventReach';
import { changeEvent, type EventFields, entryOf, manageEvent } from './eventRecords';
import { hasPlaceFor, isComingRsvp, isLateRsvp, pickupNoteKey, userRsvp } from './eventRules';
import { isGuardiansNote } from './lateTexts';
import { teamChatService } from './teamGroupThreads';

/** Everybody's notes share one record, whose size is limited. */
const MAX_NOTE_LENGTH = 1000;

/** Returns the event's fields for a player's note. A minor's note on a detection day is written beside the event. */
export async function noteFields(
  tx: Transaction,
  event: TeamEvent,
  uid: string,
  kind: 'note' | 'pickup_note',
  text = '',
): Promise<EventFields> {
  const entry = entryOf('rsvp_notes', kind === 'note' ? uid : pickupNoteKey(uid));
  const note = Array.from(text.trim()).slice(0, MAX_NOTE_LENGTH).join('') || undefined;
  if (!(await keepsNotesApart(event, uid))) return { [entry]: note ?? null };
  writeDetectionNote(tx, event, uid, { [kind]: note });
  return { [entry]: null };
}

/** Answering for somebody who isn't invited yet invites them, so it needs the same right. */
async function assertInvitable(event: TeamEvent, uid: string): Promise<void> {
  if (event.invitee_uids.includes(uid) || uid === event.organizer_uid) return;
  if ((await invitableAmong(event, [uid])).length === 0) throw new Error(minorsLeftOutText(1));
}

/** Writes for the player, as the player, a parent or the staff. The access rules need to be told for whom. */
export async function changeForPlayer(
  eventId: string,
  uid: string,
  change: (event: TeamEvent, tx: Transaction) => EventFields | Promise<EventFields>,
): Promise<TeamEvent> {
  requireDb();
  const assertSpeaker = await speakerCheckFor(uid);
  return changeEvent(eventId, async (event, tx) => {
    assertTeamEventRsvpAccess(event, uid);
    assertSpeaker(event);
    return { ...(await change(event, tx)), last_answer_uid: uid };
  });
}

/** All RSVP writes go through here, so capacity is checked in their transaction. */
function answerFields(event: TeamEvent, uid: string, answer: RsvpAnswer): EventFields {
  if (isComingRsvp(answer) && !hasPlaceFor(event, uid)) throw new Error('Places complètes pour cette détection.');
  return { [entryOf('rsvps', uid)]: answer, invitee_uids: arrayUnion(uid) };
}

const withAnswer = (event: TeamEvent, uid: string, answer: RsvpAnswer): TeamEvent => ({
  ...event,
  invitee_uids: [...new Set([...event.invitee_uids, uid])],
  rsvps: { ...event.rsvps, [uid]: answer },
});

/** If joining the conversation fails, that is reported, although the answer is stored by then. */
async function joinTeam(before: TeamEvent, uid: string, answer: RsvpAnswer): Promise<void> {
  const event = withAnswer(before, uid, answer);
  await teamChatService.ensureTeamThread(event, uid);
  await syncPlayerActivityFromEvent(event, uid);
}

/** An adult has no guardians to tell. */
const tellGuardiansOf = (uid: string, noticeOf: (child: UserCard) => Notice): Promise<void> =>
  bestEffort('[teamEvents] tellGuardiansOf', async () => {
    const card = await cards.get(uid);
    if (card?.is_minor) await tell(noticeOf(card));
  });

/** The answer of a guardian that the child is about to replace with another one. */
async function guardiansAnswer(event: TeamEvent, uid: string, answer: RsvpAnswer): Promise<RsvpAnswer | undefined> {
  const before = userRsvp(event, uid);
  if (signedInAccount()?.uid !== uid || before === 'pending' || before === answer) return undefined;
  const isApart = await keepsNotesApart(event, uid);
  const { rsvp_notes } = isApart ? withDetectionNotes(event, await readNotesOfChild(uid)) : event;
  return isGuardiansNote(rsvp_notes[uid]) ? before : undefined;
}

/** Without a reason, an earlier note stays, unless it says that a guardian has answered. Returns the event as it was. */
async function storeAnswer(
  eventId: string,
  uid: string,
  answer: RsvpAnswer,
  reason?: { text?: string },
): Promise<TeamEvent> {
  let replaced: RsvpAnswer | undefined;
  const event = await changeForPlayer(eventId, uid, async (stored, tx) => {
    const fields = answerFields(stored, uid, answer);
    replaced = (await guardiansAnswer(stored, uid, answer)) ?? replaced; // a retry finds the child's own answer
    return reason || replaced ? { ...fields, ...(await noteFields(tx, stored, uid, 'note', reason?.text)) } : fields;
  });
  if (replaced) {
    const answers = { before: RSVP_STATUS_LABELS[replaced], after: RSVP_STATUS_LABELS[answer] };
    await tellGuardiansOf(uid, child => answerReplaced(event, child, answers));
  }
  return event;
}

async function updateRsvp(eventId: string, uid: string, answer: RsvpAnswer): Promise<void> {
  const before = await storeAnswer(eventId, uid, answer);
  if (answer === 'yes') await joinTeam(before, uid, answer);
}

/** Returns the event as it was before. */
export async function answerWithReason(
  eventId: string,
  uid: string,
  answer: RsvpAnswer,
  reason?: string,
): Promise<TeamEvent> {
  const before = await storeAnswer(eventId, uid, answer, { text: reason });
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
  const before = await manageEvent(eventId, actor, async event => {
    if (!event.invitee_uids.includes(uid)) assertMayInvite(actor, [uid]);
    await assertInvitable(event, uid);
    return answerFields(event, uid, answer);
  });
  if (isComingRsvp(answer)) await joinTeam(before, uid, answer);
}

/** With `onlyIfMarked`, it replaces a mark and never gives the first one. */
async function markAttendance(
  eventId: string,
  uid: string,
  mark: AttendanceMark,
  actor: TeamEventActor,
  { onlyIfMarked = false } = {},
): Promise<void> {
  const applies = (event: TeamEvent) => !onlyIfMarked || event.attendance_marks[uid] !== undefined;
  const hasArrived = (event: TeamEvent) => mark === 'present' && isLateRsvp(userRsvp(event, uid));
  const before = await manageEvent(eventId, actor, event =>
    applies(event)
      ? {
          [entryOf('attendance_marks', uid)]: mark,
          ...(hasArrived(event) && { [entryOf('rsvps', uid)]: 'yes' }),
        }
      : undefined,
  );
  if (!applies(before) || (mark !== 'present' && mark !== 'late')) return;
  await syncActivities({ ...before, attendance_marks: { ...before.attendance_marks, [uid]: mark } }, [uid]);
  if (hasArrived(before)) await tellGuardiansOf(uid, child => childPresent(before, child));
}

/** For a mark that was given by mistake. */
async function clearAttendance(eventId: string, uid: string, actor: TeamEventActor): Promise<void> {
  await manageEvent(eventId, actor, () => ({ [entryOf('attendance_marks', uid)]: deleteField() }));
}

export const eventAnswers = { updateRsvp, updateRsvpWithReason, updateRsvpAsStaff, markAttendance, clearAttendance };
