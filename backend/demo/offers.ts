/** What is open to everybody in the weeks ahead: a tournament, a camp and two rides. */
import type { PlainRecord } from '../server/documents/records.ts';
import { clubOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { person, playersIn, uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime, nextWeekday } from './time.ts';

/**
 * Both clubs are looked up once, when the module loads, and shared by the builders below, so their
 * names, cities and places match from one document to the next.
 */
const valserre = clubOf('as-valserre');
const rochebrune = clubOf('olympique-rochebrune');

function tournament(saturday: string, now: Date): PlainRecord {
  // The tournament is created eight days ago and the club registers four days ago; the
  // registration has to come after the creation, and it is also the last update.
  const created_at = daysBefore(now, 8, '19:00');
  const registered_at = daysBefore(now, 4, '20:30');
  const players = playersIn('olympique-rochebrune-u13');
  // The registered club appears twice, in registrations and in registered_club_ids, and the two
  // must change together. The uids and names of the players follow the same order. The pattern
  // shortens the last word of a name to its initial, 'Louise Mercadier' to 'Louise M.', and leaves
  // a name without a space alone. The fee is in cents, so 2500 means 25 euros.
  return {
    title: 'Tournoi des Tilleuls',
    description: 'Huit équipes U13, deux poules, des matchs de quinze minutes et un goûter pour tout le monde.',
    city: valserre.city,
    starts_at: frenchTime(saturday, '09:00'),
    ends_at: frenchTime(saturday, '17:30'),
    max_teams: 8,
    entry_fee_cents: 2500,
    categories: ['U13'],
    organizer_uid: uid('Gérard Mollard'),
    organizer_name: 'Gérard Mollard',
    status: 'open',
    registrations: [
      {
        id: `reg-${rochebrune.id}-${registered_at.getTime()}`,
        club_id: rochebrune.id,
        club_name: rochebrune.name,
        captain_uid: uid('Philippe Aubry'),
        captain_name: 'Philippe Aubry',
        player_uids: players.map(player => player.uid),
        // Children, and guests read this.
        player_names: players.map(({ name }) => name.replace(/ (\S)\S*$/, ' $1.')),
        paid: true,
        registered_at: registered_at.toISOString(),
        paid_at: registered_at,
      },
    ],
    registered_club_ids: [rochebrune.id],
    pools: [],
    fixtures: [],
    standings: {},
    created_at,
    updated_at: registered_at,
  };
}

/**
 * The end date is the start of the last day, not the day after: Monday plus four is Friday, which
 * makes the five mornings of the description.
 */
const camp = (monday: string, now: Date): PlainRecord => ({
  author_uid: uid('Philippe Aubry'),
  club_id: rochebrune.id,
  club_name: 'Philippe Aubry',
  title: 'Stage technique U15',
  description: 'Cinq matinées de conduite de balle, de passes et de jeux réduits. Déjeuner compris.',
  city: rochebrune.city,
  category: 'U15',
  start_date: frenchTime(monday, '00:00'),
  end_date: frenchTime(addDays(monday, 4), '00:00'),
  price_eur: 110,
  spots_total: 16,
  spots_taken: 0,
  status: 'OPEN',
  target_space: 'boys',
  created_at: daysBefore(now, 6, '17:00'),
});

/**
 * Ends on the Sunday, one day after it starts. Unlike the camp it has no price, which is null and
 * not zero.
 */
const preseason = (saturday: string, now: Date): PlainRecord => ({
  author_uid: uid('Nicolas Ferrand'),
  club_id: valserre.id,
  club_name: valserre.name,
  title: 'Week-end de préparation Seniors',
  description: 'Deux jours de physique et de jeu à onze, ouverts aux joueurs qui cherchent un club.',
  city: valserre.city,
  category: 'Seniors',
  start_date: frenchTime(saturday, '00:00'),
  end_date: frenchTime(addDays(saturday, 1), '00:00'),
  price_eur: null,
  spots_total: 20,
  spots_taken: 0,
  status: 'OPEN',
  target_space: 'men',
  created_at: daysBefore(now, 4, '18:30'),
});

function ride(saturday: string, now: Date): PlainRecord {
  const driver = person('Julien Perrot');
  const created_at = daysBefore(now, 1, '21:20');
  // The passenger is listed twice, with her name and status and as a bare uid, so both lists need
  // the same change. The meeting time is plain text, ten minutes before the departure, and doesn't
  // follow if departs_at moves.
  return {
    driver_uid: driver.uid,
    driver_name: driver.name,
    club_id: valserre.id,
    city: valserre.city,
    club_only: false,
    title: 'Bourse aux crampons de Lorvin',
    destination_label: 'Gymnase de Lorvin',
    destination_location: null,
    departs_at: frenchTime(saturday, '09:15'),
    meeting_time: '09:05',
    meeting_place: valserre.ground,
    meeting_location: valserre.location,
    seats: 3,
    vehicle_type: 'break',
    notes: 'Retour vers midi. Il reste de la place pour les sacs.',
    passengers: [{ uid: uid('Chloé Bertin'), name: 'Chloé Bertin', status: 'confirmed' }],
    passenger_uids: [uid('Chloé Bertin')],
    status: 'open',
    created_at,
    updated_at: created_at,
  };
}

/**
 * Ties the ride to its pickups: it is the ride's document id, the start of each pickup's id and
 * the offer_id stored in it.
 */
const OUTING = 'sortie-u13';

/** A coach takes his players along: one has a seat, which her mother can still refuse, and one waits for an answer. */
function outing(sunday: string, now: Date): DemoDocument[] {
  const driver = person('Philippe Aubry');
  // The place is kept here beside the person but goes only into the pickups, not into the ride.
  const asked = [
    { ...person('Louise Mercadier'), status: 'confirmed', place: 'Devant la mairie de Valserre' },
    { ...person('Tom Delorme'), status: 'pending', place: '4 rue du Lavoir, Rochebrune' },
  ];
  const updated_at = daysBefore(now, 1, '19:40');
  // Passengers are copied field by field, because spreading them would put the pickup place, and
  // the rest of the person, into the offer. The one who hasn't answered yet is listed in
  // passenger_uids too; only the status tells the two apart.
  const ride = {
    driver_uid: driver.uid,
    driver_name: driver.name,
    club_id: rochebrune.id,
    city: rochebrune.city,
    club_only: true,
    title: 'Finale régionale U13',
    destination_label: 'Stade de Pontcharrin',
    destination_location: null,
    departs_at: frenchTime(sunday, '13:15'),
    meeting_time: '13:15',
    meeting_place: rochebrune.ground,
    meeting_location: rochebrune.carPark,
    seats: 4,
    vehicle_type: 'berline',
    notes: 'Retour vers 18 h. Deux rehausseurs dans le coffre.',
    passengers: asked.map(({ uid, name, status }) => ({ uid, name, status })),
    passenger_uids: asked.map(({ uid }) => uid),
    status: 'open',
    created_at: updated_at,
    updated_at,
  };
  // Whoever was asked gets a pickup, even while the answer is pending. Inside this callback uid is
  // the passenger's own value and hides the imported function of that name.
  const pickups = asked.map(
    ({ uid, place }): DemoDocument => [
      `carpool_pickups/${OUTING}_${uid}`,
      {
        offer_id: OUTING,
        driver_uid: driver.uid,
        passenger_uid: uid,
        pickup_place: place,
        pickup_location: null,
        updated_at,
      },
    ],
  );
  return [[`carpool_offers/${OUTING}`, ride], ...pickups];
}

export function offerDocuments(now: Date): DemoDocument[] {
  // Taken once, so that the weekdays below are counted from the same day.
  const today = dayOf(now);
  // The second argument is the weekday, from 1 for Monday to 7 for Sunday, and must suit the
  // builder: the camp adds four days to a Monday, and the weekend adds one to a Saturday. The
  // outing is spread because it returns several documents, the ride and its pickups.
  return [
    ['tournaments/tournoi-tilleuls', tournament(nextWeekday(today, 6, 30), now)],
    ['stage_offers/stage-technique', camp(nextWeekday(today, 1, 21), now)],
    ['stage_offers/week-end-seniors', preseason(nextWeekday(today, 6, 14), now)],
    ['carpool_offers/bourse-lorvin', ride(nextWeekday(today, 6, 7), now)],
    ...outing(nextWeekday(today, 7, 2), now),
  ];
}
