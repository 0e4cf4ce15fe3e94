/**
 * Every member can read a detection day, so a minor's notes and pickup are stored beside it, in `detection_notes`, for
 * the child, the guardians and the organizing club. Screens get them back in their usual places of the event.
 */
import { serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { findStanding } from '@/core/accounts/standing';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import type { CarpoolPassenger } from '@/core/records/eventCarpool';
import { optionalText, toGeoPoint, toText } from '@/core/records/read';
import type { TeamEvent } from '@/core/records/teamEvent';
import { pickupNoteKey } from './eventRules';

const notes = new RecordSet('detection_notes', (id, data) => ({
  id,
  event_id: toText(data.event_id),
  child_uid: toText(data.child_uid),
  note: optionalText(data.note),
  pickup_note: optionalText(data.pickup_note),
  pickup_place: optionalText(data.pickup_place),
  pickup_location: toGeoPoint(data.pickup_location),
}));

export type DetectionNote = NonNullable<Awaited<ReturnType<typeof notes.get>>>;
type Entries = Partial<Pick<DetectionNote, 'note' | 'pickup_note' | 'pickup_place' | 'pickup_location'>>;

/** An organizer without a club uses their own id as the club id. */
const hostClubOf = (event: TeamEvent): string => event.club_id || event.organizer_uid;

/** Also true when it is unknown whether the person is an adult. */
export const keepsNotesApart = async (event: TeamEvent, uid: string): Promise<boolean> =>
  event.event_type === 'detection' && (await findStanding(uid))?.isMinor !== false;

/** An entry set to undefined is cleared; the others stay. */
export function writeDetectionNote(tx: Transaction, event: TeamEvent, childUid: string, entries: Entries): void {
  const values = Object.fromEntries(Object.entries(entries).map(([name, value]) => [name, value ?? null]));
  const owner = { event_id: event.id, child_uid: childUid, club_id: hostClubOf(event) };
  tx.set(notes.at(`${event.id}_${childUid}`), { ...owner, ...values, updated_at: serverTimestamp() }, { merge: true });
}

/** For the organizing club. */
export const readNotesOfEvent = (event: TeamEvent): Promise<DetectionNote[]> =>
  notes.find(where('club_id', '==', hostClubOf(event)), where('event_id', '==', event.id));

/** For the child and the guardians. */
export const readNotesOfChild = (childUid: string): Promise<DetectionNote[]> =>
  notes.find(where('child_uid', '==', childUid));

export async function deleteNotesOfEvent(event: TeamEvent): Promise<void> {
  const found = await readNotesOfEvent(event);
  await transact(async tx => {
    for (const { id } of found) tx.delete(notes.at(id));
  });
}

export function withDetectionNotes(event: TeamEvent, all: readonly DetectionNote[]): TeamEvent {
  const own = all.filter(({ event_id }) => event_id === event.id);
  if (own.length === 0) return event;
  const rsvp_notes = { ...event.rsvp_notes };
  for (const { child_uid, note, pickup_note } of own) {
    if (note) rsvp_notes[child_uid] = note;
    if (pickup_note) rsvp_notes[pickupNoteKey(child_uid)] = pickup_note;
  }
  function withPickup(seat: CarpoolPassenger): CarpoolPassenger {
    const { pickup_place, pickup_location } = own.find(({ child_uid }) => child_uid === seat.uid) ?? {};
    return pickup_place || pickup_location ? { ...seat, pickup_place, pickup_location } : seat;
  }
  const carpool_slots = event.carpool_slots?.map(slot => ({ ...slot, passengers: slot.passengers?.map(withPickup) }));
  return { ...event, rsvp_notes, carpool_slots };
}
