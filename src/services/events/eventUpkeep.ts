/** What staff do to an event as a whole: invite more people, remind those who are silent, and remove it. */
import { arrayUnion } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { callFunction } from '@/core/backend/functions';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { TeamEvent } from '@/core/records/teamEvent';
import { closeLiveTripsOf } from '../carpool/liveTripWrites';
import { tell } from '../notices/tell';
import { convocation } from '../notices/whoHears';
import { executeBulkRsvpReminders } from './bulkReminders';
import { deleteNotesOfEvent } from './detectionNotes';
import { assertMayInvite, assertTeamEventManageAccess, NOT_STAFF, type TeamEventActor } from './eventAccess';
import { explainMinorsLeftOut, invitableAmong, type OnMinorsLeftOut } from './eventReach';
import { assertStillOn, entryOf, manageEvent, openEvent, teamEvents } from './eventRecords';

/** The access rules look at each newcomer that unchecked staff bring, and can't loop. */
const MOST_BY_UNCHECKED = 5;

/** Returns how many minors had to be left out. */
async function invite(eventId: string, uids: readonly string[], actor: TeamEventActor): Promise<number> {
  let leftOut = 0;
  let invited: string[] = [];
  const event = await manageEvent(eventId, actor, async event => {
    const newcomers = uids.filter(uid => !event.invitee_uids.includes(uid));
    assertMayInvite(actor, newcomers);
    invited = await invitableAmong(event, newcomers);
    leftOut = newcomers.length - invited.length;
    const unanswered = invited.filter(uid => !event.rsvps[uid]);
    return {
      invitee_uids: arrayUnion(...invited),
      ...Object.fromEntries(unanswered.map(uid => [entryOf('rsvps', uid), 'pending'])),
    };
  });
  void tell(convocation(event, invited));
  return leftOut;
}

async function addInvitees(
  eventId: string,
  uids: readonly string[],
  actor: TeamEventActor,
  onLeftOut: OnMinorsLeftOut = explainMinorsLeftOut,
): Promise<void> {
  const people = [...new Set(uids)];
  const atOnce = (await isCallerChecked()) ? people.length : MOST_BY_UNCHECKED;
  let leftOut = 0;
  do leftOut += await invite(eventId, people.splice(0, atOnce), actor);
  while (people.length > 0);
  if (leftOut > 0) onLeftOut(leftOut);
}

async function sendRsvpReminders(eventId: string, actor?: TeamEventActor) {
  const event = await teamEvents.get(eventId);
  if (!event) throw new Error('Événement introuvable');
  assertStillOn(event);
  if (actor) assertTeamEventManageAccess(event, actor.user, { isAdmin: actor.isAdmin });
  const { remindedCount, recipientUids } = await executeBulkRsvpReminders([event], actor);
  return { remindedCount, recipientUids };
}

async function sendBulkRsvpReminders(events: TeamEvent[], actor?: TeamEventActor) {
  const { remindedCount, eventCount } = await executeBulkRsvpReminders(events, actor);
  return { remindedCount, eventCount };
}

/** Sent by the server; returns how many invitees had yet to answer. */
const sendReminders = async (eventId: string): Promise<number> =>
  (await callFunction<{ pending: number }>('sendEventRemindersCallable', { eventId })).pending;

/** The drivers' positions and the minors' notes go with the event. Its conversation, its notices and the players' journals stay. */
async function deleteEvent(eventId: string, { user, isAdmin }: TeamEventActor): Promise<void> {
  const deleted = await transact(async tx => {
    const event = await openEvent(tx, eventId, NOT_STAFF);
    assertTeamEventManageAccess(event, user, { isAdmin });
    closeLiveTripsOf(tx, event);
    tx.delete(teamEvents.at(eventId));
    return event;
  });
  if (deleted.event_type === 'detection')
    await bestEffort('[teamEvents] deleteNotesOfEvent', () => deleteNotesOfEvent(deleted));
}

export const eventUpkeep = { addInvitees, sendRsvpReminders, sendBulkRsvpReminders, sendReminders, deleteEvent };
