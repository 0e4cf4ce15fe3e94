/** What the community page takes from the coach's events and members. */
import { isMinorUser } from '@/core/accounts/minors';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { TeamEvent } from '@/core/records/teamEvent';
import { nextEvents } from '@/services/events/comingEvents';

const MOST_EVENTS = 5;
const MOST_FAMILIES = 8;

export interface Family {
  uid: string;
  name: string;
  /** Why the child is absent, and from what. */
  note?: string;
}

export const eventGroups = (events: readonly TeamEvent[], at: Date): TeamEvent[] =>
  nextEvents(events, at).slice(0, MOST_EVENTS);

export const familiesOf = (members: readonly PublicUser[], events: readonly TeamEvent[]): Family[] =>
  members
    .filter(isMinorUser)
    .slice(0, MOST_FAMILIES)
    .map(({ uid, display_name }) => {
      const event = events.find(({ rsvp_notes }) => rsvp_notes[uid]);
      return { uid, name: display_name, note: event && `${event.title}: ${event.rsvp_notes[uid]}` };
    });
