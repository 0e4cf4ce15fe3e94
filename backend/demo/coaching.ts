/** Coaches who give lessons, sessions that players have booked, and what a coach has prepared and sent around. */
import type { DemoDocument } from './document.ts';
import { person, uid } from './people.ts';
import { addDays, dayOf, daysBefore, frenchTime } from './time.ts';

interface Offer {
  /**
   * Euros per hour; a session is charged in proportion to its minutes.
   */
  rate: number;
  specialties: string[];
  categories: string[];
}

/**
 * The keys are full names: offerOf looks the coach up by them, and sessionOf finds the hourly rate
 * by them.
 */
const OFFERS: Record<string, Offer> = {
  'Nicolas Ferrand': { rate: 32, specialties: ['Finition', 'Jeu de position'], categories: ['Seniors'] },
  'Sandrine Vasseur': { rate: 28, specialties: ['Technique', 'Vivacité'], categories: ['U15', 'Seniors F'] },
  'Philippe Aubry': { rate: 40, specialties: ['Préparation physique'], categories: ['U17', 'Seniors'] },
};

/**
 * Takes one entry of OFFERS as Object.entries yields it, name first. A missing bio becomes empty
 * text and a missing club null, so both fields are present in the document either way.
 */
function offerOf([name, { rate, specialties, categories }]: [string, Offer], now: Date): DemoDocument {
  const coach = person(name);
  return [
    `coach_hourly_profiles/${coach.uid}`,
    {
      coach_uid: coach.uid,
      display_name: name,
      bio: coach.profile?.bio ?? '',
      specialties,
      age_categories: categories,
      positions_coached: [],
      city: coach.city,
      hourly_rate_eur: rate,
      club_id: coach.club ?? null,
      available: true,
      updated_at: now,
    },
  ];
}

/**
 * Rounds an amount in euros to two decimals, so 3.364 becomes 3.36.
 */
const cents = (amount: number) => Math.round(amount * 100) / 100;

/**
 * The days count from today, and a negative number lies in the past: -9 is a session held nine
 * days ago.
 */
type Session = [coach: string, player: string, inDays: number, minutes: number, status: string];

const SESSIONS: Session[] = [
  ['Nicolas Ferrand', 'Théo Lemaire', 4, 60, 'requested'],
  ['Nicolas Ferrand', 'Karim Benali', 6, 90, 'accepted'],
  ['Nicolas Ferrand', 'Inès Caron', 2, 60, 'paid'],
  ['Sandrine Vasseur', 'Karim Benali', -9, 60, 'completed'],
];

function sessionOf([coachName, playerName, inDays, minutes, status]: Session, now: Date): DemoDocument {
  const coach = person(coachName);
  const player = person(playerName);
  // A coach without an entry in OFFERS is charged at 30 euros an hour. At a rate of 32, 90 minutes
  // cost 32 * 90 / 60 = 48.
  const price = cents(((OFFERS[coachName]?.rate ?? 30) * minutes) / 60);
  // Only these two shares are computed as percentages; the coach gets what is left, so rounding
  // cannot make the three parts differ from the price. Of 48 euros, 4.80 and 3.36 go off and 39.84
  // remain.
  const [korvel_eur, club_eur] = [cents(price * 0.1), cents(price * 0.07)];
  // The path is made of the two uids alone, so a second session of the same coach and player would
  // land on the same document.
  return [
    `coach_session_bookings/${coach.uid}-${player.uid}`,
    {
      coach_uid: coach.uid,
      coach_name: coachName,
      player_uid: player.uid,
      player_name: playerName,
      club_id: coach.club ?? null,
      starts_at: frenchTime(addDays(dayOf(now), inDays), '18:00'),
      duration_min: minutes,
      price_eur: price,
      split: { korvel_eur, club_eur, coach_eur: cents(price - korvel_eur - club_eur) },
      status,
      location_label: coach.city,
      notes: '',
      created_at: daysBefore(now, 12, '20:10'),
      updated_at: daysBefore(now, 10, '08:30'),
    },
  ];
}

/**
 * Recipients are given by name and stored as uids. Two or more make the audience a group, as for
 * the pressing; a single one, as for the corners, makes it a player.
 */
const share = (id: string, recipients: string[], title: string, phase_label: string, note: string, now: Date) =>
  [
    `tactical_shares/${id}`,
    {
      club_id: 'as-valserre',
      author_uid: uid('Nicolas Ferrand'),
      title,
      phase_label,
      note,
      audience: recipients.length > 1 ? 'group' : 'player',
      recipient_uids: recipients.map(uid),
      created_at: daysBefore(now, 2, '19:45'),
    },
  ] satisfies DemoDocument;

/**
 * Every date in these documents is derived from the given moment, so the sessions keep their
 * distance from the day of the first start.
 */
export const coachingDocuments = (now: Date): DemoDocument[] => [
  ...Object.entries(OFFERS).map(offer => offerOf(offer, now)),
  ...SESSIONS.map(session => sessionOf(session, now)),
  share(
    'pressing',
    ['Karim Benali', 'Théo Lemaire'],
    'Pressing à la perte',
    'Transition défensive',
    'Cinq secondes pour récupérer, puis on se replace tous derrière le ballon.',
    now,
  ),
  share(
    'corners',
    ['Karim Benali'],
    'Corners offensifs',
    'Coups de pied arrêtés',
    'Tu tires les corners de la droite : premier poteau, à hauteur de tête.',
    now,
  ),
];
