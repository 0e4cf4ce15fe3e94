/*
 * Builds one live carpool trip from the given moment: it began 12 minutes earlier, was updated
 * just now and hasn't ended. The driver is listed among the participants as well.
 */
import { clubOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';

const minutesBefore = (now: Date, minutes: number) => new Date(now.getTime() - minutes * 60_000);

/** A coach brings two of his players home, and their parents follow the car. */
export function tripDocuments(now: Date): DemoDocument[] {
  const driver_uid = uid('Philippe Aubry');
  // The car is placed relative to the club, 0.012 degrees of latitude (about 1.3 km) south and a
  // little west, so it moves along if the club's location changes.
  const { latitude, longitude } = clubOf('olympique-rochebrune').location;
  return [
    [
      'carpool_trip_live/retour-u13',
      {
        trip_id: 'retour-u13',
        kind: 'standalone',
        offer_id: null,
        event_id: null,
        driver_uid,
        participant_uids: [driver_uid, uid('Louise Mercadier'), uid('Tom Delorme')],
        active: true,
        location: { latitude: latitude - 0.012, longitude: longitude - 0.017 },
        heading: null,
        accuracy_m: 9,
        started_at: minutesBefore(now, 12),
        ended_at: null,
        updated_at: now,
      },
    ],
  ];
}
