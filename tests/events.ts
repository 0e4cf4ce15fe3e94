import { type TeamEvent, teamEventFromFirestore } from '@/core/records/teamEvent';
import { MINUTE_MS } from '@/core/time';
import type { TeamEventActor } from '@/services/events/eventAccess';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { inClub } from './clubs';
import { storedUser } from './families';
import type { Kit, Person } from './kit';

export const inMinutes = (minutes: number, from = new Date()): Date => new Date(from.getTime() + minutes * MINUTE_MS);

/** A training of the club of Lyon, tomorrow. */
const training = (): PlainRecord => ({
  title: 'Séance U13',
  event_type: 'training',
  organizer_uid: 'organizer',
  organizer_name: 'Karim',
  club_id: 'lyon',
  starts_at: inMinutes(24 * 60),
  city: 'Lyon',
  invitee_uids: [],
  rsvps: {},
  rsvp_notes: {},
  attendance_marks: {},
});

/** For rules that need no backend; `stored` is merged into the document. */
export const eventOf = (stored: Record<string, unknown> = {}): TeamEvent =>
  teamEventFromFirestore('event', { ...training(), ...stored });

/** Its organizer is a checked coach, unless `over` names another. */
export function storeEvent(kit: Kit, id: string, over: PlainRecord = {}): void {
  if (!over.organizer_uid) kit.storeAccount('organizer', { role: 'coach', is_verified: true, ...inClub('lyon') });
  kit.backend.records.set(`team_events/${id}`, { ...training(), ...over });
}

/** The person as the actor argument of a staff command. */
export const actorOf = (kit: Kit, person: Person, isAdmin = false): TeamEventActor => ({
  user: storedUser(kit, person),
  isAdmin,
});
