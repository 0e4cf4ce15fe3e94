import type { PlainRecord } from '../../server/documents/records.ts';
import type { FunctionContext } from '../../server/index.ts';
import { isAdministrator, isClubStaff, missing, refusal, signedIn } from './rights.ts';
import { text } from './stored.ts';

/** The event, for somebody who may manage it. */
export function managedEvent(context: FunctionContext, eventId: string): PlainRecord {
  const { uid } = signedIn(context);
  const { records } = context.backend;
  const event = records.get(`team_events/${eventId}`);
  if (!event) throw missing('Événement introuvable');
  const may =
    isAdministrator(context) ||
    event.organizer_uid === uid ||
    isClubStaff(records.get(`users/${uid}`), text(event.club_id));
  if (!may) throw refusal('Action réservée à l’organisateur ou au staff du club.');
  return event;
}
