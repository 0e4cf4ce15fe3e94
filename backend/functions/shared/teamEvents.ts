import type { PlainRecord } from '../../server/documents/records.ts';
import type { FunctionContext } from '../../server/index.ts';
import { isMinor } from './people.ts';
import { isAdministrator, isCheckedStaff, isClubStaff, missing, refusal, signedIn, worksFor } from './rights.ts';
import { record, text } from './stored.ts';

/** An event that was called off is no appointment any more. */
export const isStillOn = (event: PlainRecord): boolean => !event.cancelled_at;

/** The event, for somebody who may manage it, unless it was called off. */
export function managedEvent(context: FunctionContext, eventId: string): PlainRecord {
  const { uid } = signedIn(context);
  const { records } = context.backend;
  const event = records.get(`team_events/${eventId}`);
  if (!event) throw missing('Événement introuvable');
  const may =
    isAdministrator(context) ||
    (event.organizer_uid === uid && worksFor(context, uid, text(event.club_id))) ||
    isClubStaff(records.get(`users/${uid}`), text(event.club_id));
  if (!may) throw refusal('Action réservée à l’organisateur ou au staff du club.');
  if (!isStillOn(event)) throw refusal('Cet événement est annulé.');
  return event;
}

/** Anybody can sign up as a coach and invite a child. A minor only hears of their own club's and checked staff's events. */
export function eventReaches({ backend: { records } }: FunctionContext, event: PlainRecord, uid: string): boolean {
  const person = records.get(`users/${uid}`) ?? {};
  const clubId = text(record(person.profile).club_id);
  return (
    !isMinor(person) ||
    (clubId !== '' && clubId === event.club_id) ||
    isCheckedStaff(records.get(`users/${text(event.organizer_uid)}`))
  );
}
