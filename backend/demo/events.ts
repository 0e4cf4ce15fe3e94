/** Which events a day has or had. */
import type { PlainRecord } from '../server/documents/records.ts';
import {
  type Appointment,
  type Match,
  matches,
  type Special,
  scores,
  specials,
  themes,
  trainings,
} from './calendar.ts';
import { clubOf, clubs, teamOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { type Person, person, playersIn } from './people.ts';
import { dayOf, frenchTime, nextWeekday, weekdayOf, weekOf } from './time.ts';

const HOUR = 60 * 60 * 1000;

/**
 * The common shape of trainings, matches and specials. `fields` holds values meant for the stored
 * document, while the other members serve the code that derives documents from an event.
 */
export interface Event {
  id: string;
  starts: Date;
  ends: Date;
  club: string;
  organizer: Person;
  invited: Person[];
  title: string;
  city: string;
  /** When the cars leave, for an event away. */
  departure?: string;
  /** For matches; the score counts once they are over. */
  match?: { opponent: string; score: [ours: number, theirs: number] };
  fields: PlainRecord;
}

/** A team meets its opponents in turn and changes between home and away every week: six weeks make a whole round. */
export function opponentOn(day: string, { opponents }: Match) {
  // Parity decides the side and the remainder decides the opponent. With three opponents, week 7
  // gives index 1 away and week 10 gives index 1 at home.
  const week = weekOf(day);
  // An empty list makes the remainder NaN and the lookup undefined, so the fallback gives empty
  // strings instead of a crash.
  const [name, city] = opponents[week % opponents.length] ?? ['', ''];
  return { name, city, home: week % 2 === 0 };
}

/**
 * Adding the position of the slot gives different matches of one week different rows: with four
 * scores, week 10 and slot 1 lead to row 3. `indexOf` compares by identity, so `slot` must be the
 * very object from `matches`, not a copy.
 */
export const scoreOn = (day: string, slot: Match) =>
  scores[(weekOf(day) + matches.indexOf(slot)) % scores.length] ?? [0, 0];

/**
 * Prepares what trainings and matches share; the callers add title, type and description. The id
 * is team plus day, which allows a team one such event a day, and `changedPlans` rebuilds the same
 * id to reach an event.
 */
function forTeam(day: string, { team: id, start, end }: Appointment & { team: string }) {
  const team = teamOf(id);
  const club = clubOf(team.club);
  const event = {
    id: `${id}-${day}`,
    starts: frenchTime(day, start),
    ends: frenchTime(day, end),
    club: club.id,
    organizer: person(team.coach),
    invited: playersIn(id),
    city: club.city,
    fields: { team_id: id, location_label: club.ground, categories: [team.category] },
  };
  return { team, club, event };
}

function training(day: string, slot: Appointment & { team: string }): Event {
  const { team, event } = forTeam(day, slot);
  // Adding the weekday varies the theme within a week: with five themes, week 10 gives index 2 on
  // weekday 2 and index 4 on weekday 4.
  const theme = themes[(weekOf(day) + slot.weekday) % themes.length];
  return {
    ...event,
    title: `Entraînement ${team.name}`,
    fields: { ...event.fields, event_type: 'training', description: `Au programme : ${theme}.` },
  };
}

function match(day: string, slot: Match): Event {
  const { team, club, event: common } = forTeam(day, slot);
  const { name, city, home } = opponentOn(day, slot);
  const event = { ...common, match: { opponent: name, score: scoreOn(day, slot) } };
  // Starts from the shared fields so that team, place and categories survive. `meeting_at` is an
  // hour before the start, 14:00 for a match at 15:00.
  const fields = {
    ...event.fields,
    event_type: 'friendly',
    description: 'En survêtement du club.',
    opponent_name: name,
    match_side: home ? 'home' : 'away',
    meeting_at: new Date(event.starts.getTime() - HOUR),
  };
  if (home) return { ...event, title: `${team.name} : ${club.name} – ${name}`, fields };
  // The overrides come after the spread, or the home city and ground would win. The ground is
  // looked up by the opponent's name; one that is not among `clubs` gets a municipal stadium in
  // its city.
  return {
    ...event,
    title: `${team.name} : ${name} – ${club.name}`,
    city,
    departure: slot.departure,
    fields: { ...fields, location_label: clubs.find(one => one.name === name)?.ground ?? `Stade municipal, ${city}` },
  };
}

/**
 * Invites named people instead of a team and sets no `team_id`, so a search by team passes it
 * over.
 */
const special = (day: string, slot: Special): Event => ({
  id: `${slot.id}-${day}`,
  starts: frenchTime(day, slot.start),
  ends: frenchTime(day, slot.end),
  club: slot.club,
  organizer: person(slot.organizer),
  invited: slot.invited.map(person),
  title: slot.title,
  city: clubOf(slot.club).city,
  fields: {
    event_type: slot.type,
    description: slot.description,
    location_label: clubOf(slot.club).ground,
    categories: slot.categories ?? [],
    max_participants: slot.places ?? null,
  },
});

/**
 * Deterministic for a given day, so any caller gets the same ids again. Specials appear just in
 * weeks divisible by three, such as 9 and 12. The result is grouped by kind, not sorted by time.
 */
export function eventsOn(day: string): Event[] {
  const due = ({ weekday }: Appointment) => weekday === weekdayOf(day);
  return [
    ...trainings.filter(due).map(slot => training(day, slot)),
    ...matches.filter(due).map(slot => match(day, slot)),
    ...(weekOf(day) % 3 === 0 ? specials.filter(due).map(slot => special(day, slot)) : []),
  ];
}

/** Plans change: a match is called off, and a training begins later. Both are at least a week ahead, so nobody's next. */
export function changedPlans(now: Date): DemoDocument[] {
  // The 7 skips the coming week, so the day found is 7 to 13 days ahead. The paths below reach a
  // planned event only while the calendar has the U15 on Saturdays and the seniors on Thursdays.
  const saturday = nextWeekday(dayOf(now), 6, 7);
  const thursday = nextWeekday(dayOf(now), 4, 7);
  return [
    [
      `team_events/as-valserre-u15-${saturday}`,
      { cancelled_at: now, cancellation_reason: 'Terrain fermé pour travaux', updated_at: now },
    ],
    [
      `team_events/as-valserre-seniors-${thursday}`,
      {
        starts_at: frenchTime(thursday, '20:00'),
        ends_at: frenchTime(thursday, '21:30'),
        description: 'Début à 20 h au lieu de 19 h 30 : le terrain est pris avant nous.',
        updated_at: now,
      },
    ],
  ];
}
