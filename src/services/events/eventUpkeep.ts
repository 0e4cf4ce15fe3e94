/** What staff do to an event as a whole: invite more people, remind those who are silent, and remove it. */
import { arrayUnion } from 'firebase/firestore';
import { callFunction } from '@/core/backend/functions';
import { transact } from '@/core/backend/writes';
import type { TeamEvent } from '@/core/records/teamEvent';
import { closeLiveTripsOf } from '../carpool/liveTripWrites';
import { executeBulkRsvpReminders } from '../reminders/bulkReminders';
import { assertTeamEventManageAccess, NOT_STAFF, type TeamEventActor } from './eventAccess';
import { entryOf, manageEvent, openEvent, teamEvents } from './eventRecords';

async function addInvitees(eventId: string, uids: readonly string[], actor: TeamEventActor): Promise<void> {
  await manageEvent(eventId, actor, ({ rsvps }) => ({
    invitee_uids: arrayUnion(...uids),
    ...Object.fromEntries(uids.filter(uid => !rsvps[uid]).map(uid => [entryOf('rsvps', uid), 'pending'])),
  }));
}

async function sendRsvpReminders(eventId: string, actor?: TeamEventActor) {
  const event = await teamEvents.get(eventId);
  if (!event) throw new Error('Événement introuvable');
  if (actor) assertTeamEventManageAccess(event, actor.user, { isAdmin: actor.isAdmin });
  const { remindedCount, recipientUids } = await executeBulkRsvpReminders([event], actor);
  return { remindedCount, recipientUids };
}

async function sendBulkRsvpReminders(events: TeamEvent[], actor?: TeamEventActor) {
  const { remindedCount, eventCount } = await executeBulkRsvpReminders(events, actor);
  return { remindedCount, eventCount };
}

/** From the server; gives how many invitees had yet to answer. */
const sendReminders = async (eventId: string): Promise<number> =>
  (await callFunction<{ pending: number }>('sendEventRemindersCallable', { eventId })).pending;

/** The drivers' positions go with the event. Its conversation, its notices and the players' journals stay. */
const deleteEvent = (eventId: string, { user, isAdmin }: TeamEventActor): Promise<void> =>
  transact(async tx => {
    const event = await openEvent(tx, eventId, NOT_STAFF);
    assertTeamEventManageAccess(event, user, { isAdmin });
    closeLiveTripsOf(tx, event);
    tx.delete(teamEvents.at(eventId));
  });

export const eventUpkeep = { addInvitees, sendRsvpReminders, sendBulkRsvpReminders, sendReminders, deleteEvent };
