/*
 * Checks what `hubLists` lets through: which standalone rides a search finds, and which events a
 * player gets to see. Both tests compare a wanted entry with a near twin that must stay out, so a
 * filter that passes everything fails too.
 */
import { eventOf } from '@tests/events';
import { userOf } from '@tests/people';
import { offerFromFirestore } from '@/core/records/carpoolOffer';
import { HOUR_MS, now } from '@/core/time';
import { hubLists } from './hubLists';

// The searches differ from the ride's texts in case and accents, and hit title, destination,
// meeting place and city in turn.
test.each(['salle des fetes', 'Lyon', 'gare', 'valserre', ''])('"%s" finds the ride that goes there', search => {
  const departs_at = new Date(now().getTime() + HOUR_MS);
  const ride = (id: string, over: object) =>
    offerFromFirestore(id, { driver_uid: 'zoe', status: 'open', seats: 2, departs_at, ...over });
  const there = { title: 'Salle des fêtes', destination_label: 'Lyon', meeting_place: 'Gare', city: 'Valserre' };
  // The second ride has the same texts but no seat left, so finding it would mean that seats are
  // ignored.
  const offers = [ride('there', there), ride('full', { ...there, seats: 0 })];
  const inputs = { profile: userOf('player'), events: [], offers, scope: 'all', trips: 'upcoming' } as const;
  const found = (text: string) => hubLists({ ...inputs, search: text }).bookable.map(({ id }) => id);
  expect([found(search), found('Nice')]).toEqual([['there'], []]);
});

test('a player reads nothing of the cars and dates of other teams', () => {
  const profile = userOf('player', { profile: { club_id: 'lyon' } });
  const cars = { carpool_slots: [{ driver_uid: 'zoe', seats: 3 }] };
  // Both events share club and car; the invitation is what sets them apart.
  const events = [
    eventOf({ title: 'own', club_id: 'lyon', invitee_uids: [profile.uid], ...cars }),
    eventOf({ title: 'others', club_id: 'lyon', ...cars }),
  ];
  const lists = hubLists({ profile, events, offers: [], search: '', scope: 'all', trips: 'upcoming' });
  expect([lists.upcoming, lists.withoutRide].map(list => list.map(({ title }) => title))).toEqual([['own'], ['own']]);
  expect(lists.rides.map(({ event }) => event.title)).toEqual(['own']);
});
