import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Kit } from './kit';

const SATURDAY = new Date(2099, 2, 14);

/** The match "derby" between the clubs "nice", which proposed it, and "paris". */
export const storeAccepted = (kit: Kit, over: PlainRecord = {}): void =>
  kit.backend.records.set('friendly_matches/derby', {
    status: 'ACCEPTED',
    requester_uid: 'their-coach',
    requester_club_id: 'nice',
    requester_club_name: 'OGC Nice',
    opponent_club_id: 'paris',
    opponent_club_name: 'FC Paris',
    date: SATURDAY,
    time_label: '18h45',
    city: 'Nice',
    category: 'U15',
    ...over,
  });

/** What the other club convokes for Nice, besides the players. */
export const theirConvocation = {
  title: 'Match amical vs FC Paris',
  event_type: 'friendly',
  friendly_match_id: 'derby',
  club_id: 'nice',
  club_name: 'OGC Nice',
  organizer_uid: 'their-coach',
  organizer_name: 'OGC Nice',
  starts_at: new Date(2099, 2, 14, 18, 45),
  city: 'Nice',
  categories: ['U15'],
} as const;
