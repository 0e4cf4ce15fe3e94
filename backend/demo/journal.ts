/** What players log by themselves, and the leaderboard that their phones keep from it. */
import type { PlainRecord } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import { type Person, type Player, people, uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * These names share the same entries, so four writers with four entries make sixteen documents.
 */
const WRITERS = ['Lucas Mercadier', 'Karim Benali', 'Inès Caron', 'Adrien Castel'];

type Entry = [daysAgo: number, time: string, fields: PlainRecord];

/**
 * The position of an entry ends up in its document's id, so inserting one in the middle shifts the
 * ids after it.
 */
const ENTRIES: Entry[] = [
  [1, '18:30', { type: 'training', duration_min: 75, drills: ['technique', 'physique'], intensity: 4 }],
  [3, '10:15', { type: 'recovery', duration_min: 30, notes: 'Footing léger et étirements.' }],
  [
    9,
    '15:00',
    {
      type: 'match',
      duration_min: 90,
      minutes_played: 78,
      goals: 1,
      assists: 1,
      match_result: 'win',
      clean_sheet: false,
      rating_self: 7,
      rating_pulse: 7.6,
      performance_tags: ['passes', 'dribbles'],
      notes: 'Bon pressing, à revoir sur les centres.',
    },
  ],
  [12, '18:30', { type: 'training', duration_min: 90, drills: ['tactique', 'set_pieces'], intensity: 3 }],
];

/**
 * The fields are spread last, so an entry could replace the source or the dates.
 */
const entriesOf = (name: string, now: Date): DemoDocument[] =>
  ENTRIES.map(([daysAgo, time, fields], index) => {
    const date = daysBefore(now, daysAgo, time);
    return [
      `player_activities/journal_${uid(name)}_${index}`,
      { player_uid: uid(name), source: 'manual', date, created_at: date, ...fields },
    ];
  });

/** The leaderboard shows no child's full name and no child's club. */
function pulseOf({ name, city, club, player }: Person & { player: Player }, now: Date): PlainRecord {
  const { matches, goals, assists } = player.season;
  // Only the first two words of a name are used: for a minor, 'Lucas Mercadier' becomes 'Lucas
  // M.'.
  const [firstName, lastName = ''] = name.split(' ');
  // A value of 18 still counts as a minor; 19 is the first that shows the full name and the club.
  const isMinor = player.turns <= 18;
  // The average is capped at 9.4 and rounded to one decimal. Ten matches, six goals and two
  // assists give 6.1 + 6.2 / 10 + 0.2 = 6.92, so 6.9.
  return {
    display_name: isMinor ? `${firstName} ${lastName.charAt(0)}.` : name,
    city,
    level: player.level,
    category: player.category,
    club_id: isMinor ? null : (club ?? null),
    pulse_avg: Math.round(10 * Math.min(9.4, 6.1 + (goals * 0.85 + assists * 0.55) / Math.max(1, matches) + 0.2)) / 10,
    matches_count: matches,
    goals,
    assists,
    motm_count: 0,
    updated_at: daysBefore(now, player.shirt ? player.shirt % 9 : 0, '08:00'),
  };
}

/**
 * Nobody without a player profile or a match gets through, and the type guard lets pulseOf read
 * the player without checking again.
 */
const hasPlayed = (person: Person): person is Person & { player: Player } => (person.player?.season.matches ?? 0) > 0;

export const journalDocuments = (now: Date): DemoDocument[] => [
  ...WRITERS.flatMap(name => entriesOf(name, now)),
  ...people.filter(hasPlayed).map((person): DemoDocument => [`player_pulse/${person.uid}`, pulseOf(person, now)]),
];
