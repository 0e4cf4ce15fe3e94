/** An event's documents: the answers and rides in it, its conversation, and what the guardians of minors are told. */
import type { Plain, PlainRecord } from '../server/documents/records.ts';
import { demoAccounts } from './accounts.ts';
import { clubOf } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import type { Event } from './events.ts';
import { type Answer, historyOf } from './history.ts';
import { emailOf, type Person } from './people.ts';
import { dayOf, daysBefore, weekdayOf, weekOf } from './time.ts';

/**
 * A repeating cycle of six that answersTo walks by remainder, so its length and order set how
 * often an answer comes up: three places in six say yes.
 */
const ANSWERS: Answer['answer'][] = ['yes', 'yes', 'no', 'yes', 'pending', 'late_under_10'];
/**
 * Reasons go round by the same turn as the answers but with their own length. Turn 8 lands on 'no'
 * (8 % 6 = 2) and takes the first reason (8 % 4 = 0).
 */
const REASONS = [
  'Cheville encore douloureuse, je préfère me reposer.',
  'Repas de famille prévu de longue date.',
  'Rendez-vous médical impossible à déplacer.',
  'Examen le lendemain matin, je révise.',
];
const LATE = 'Retard signalé · moins de 10 min de retard';

/** Whoever can sign in hasn't answered what is to come, so that there is something to try. */
function answersTo({ invited, starts }: Event, isOver: boolean): Answer[] {
  // The starting point comes from the event's own date, not from chance, so building the documents
  // again gives the same answers, while events on other days can start elsewhere in the cycle.
  const day = dayOf(starts);
  const first = weekOf(day) + weekdayOf(day);
  return invited.map((person, place) => {
    // Neighbours in the list of invitees get neighbouring answers. With first = 10, place 3 has
    // turn 13 and says yes (13 % 6 = 1), and place 4 has turn 14 and says no (14 % 6 = 2).
    const turn = first + place;
    const answer = ANSWERS[turn % ANSWERS.length];
    // People are matched to the accounts by full name, so the spelling must be the same in both
    // lists.
    const isWaiting = !isOver && demoAccounts.some(({ name }) => name === person.name);
    if (!answer || isWaiting) return { person, answer: 'pending' };
    if (answer === 'no') return { person, answer, note: REASONS[turn % REASONS.length] };
    return { person, answer, note: answer === 'late_under_10' ? LATE : undefined };
  });
}

/**
 * Keys a record by uid; if a person came up twice, the later value would win. An undefined value
 * keeps its key, as with the note of somebody who simply said yes.
 */
const byUid = <T>(list: T[], entry: (one: T) => [Person, Plain | undefined]): PlainRecord =>
  Object.fromEntries(list.map(entry).map(([{ uid }, value]) => [uid, value]));

/** An adult who comes takes two others along; children ride with their coach. */
function ridesOf({ club, organizer, departure }: Event, answers: Answer[], isOver: boolean): PlainRecord {
  // Without a departure there are no rides, and the empty record adds nothing when it is spread
  // into the event.
  if (!departure) return {};
  const coming = answers.filter(({ answer }) => answer === 'yes').map(({ person }) => person);
  // Somebody without a player profile counts as an adult here too. The organizer drives when
  // nobody without a guardian said yes, which includes the case where nobody comes.
  const driver = coming.find(({ player }) => !player?.guardian) ?? organizer;
  // The driver is left out by identity, so this relies on both being the same object from the
  // answers. If three adults say yes, the first drives and the other two ride.
  const passengers = coming.filter(person => person !== driver).slice(0, 2);
  const slot = {
    driver_uid: driver.uid,
    driver_name: driver.name,
    seats: 4,
    vehicle_type: 'berline',
    meeting_time: departure,
    meeting_place: `Parking, ${clubOf(club).ground}`,
    meeting_location: clubOf(club).carPark,
    volunteered: true,
    trip_status: isOver ? 'completed' : undefined,
    passengers: passengers.map(({ uid, name }) => ({ uid, name, pickup_place: 'Au stade' })),
  };
  const task = { id: 'task_carpool', kind: 'carpool', label: 'Covoiturage', assignee_uids: [driver.uid], done: isOver };
  return { carpool_slots: [slot], event_tasks: [task] };
}

/**
 * The organizer comes first and takes part without being among the invitees. The caller adds
 * updated_at.
 */
const conversationOf = ({ id, title, starts, organizer, invited }: Event): PlainRecord => ({
  participant_ids: [organizer, ...invited].map(({ uid }) => uid),
  participant_names: byUid([organizer, ...invited], person => [person, person.name]),
  thread_kind: 'team_group',
  thread_title: `Équipe · ${title}`,
  event_id: id,
  event_starts_at: starts,
  event_called_off: false,
  last_message: 'Groupe créé pour l’événement',
  unread_by: [],
});

/**
 * The guardian is given by name and turned into an address here; read_at and created_at come from
 * the caller.
 */
const noticeOf = ({ id, title, city, starts }: Event, child: Person, guardian: string): PlainRecord => ({
  guardian_email: emailOf(guardian),
  child_uid: child.uid,
  event_id: id,
  event_title: title,
  event_city: city,
  event_starts_at: starts,
  type: 'minor_invite',
  source: 'team_events',
});

export function invitationDocuments(event: Event, now: Date): DemoDocument[] {
  const { id, organizer, invited } = event;
  // An event that is still going on isn't over, so its demo accounts still wait and no history is
  // added.
  const isOver = event.ends < now;
  // Worked out once and shared by the answers, notes, rides and history, so that they tell the
  // same story.
  const answers = answersTo(event, isOver);
  // Early enough for the latest messages to stay above the conversations that only wait for their event.
  const created_at = daysBefore(event.starts, 35, '09:00');
  // Order matters in the event: its own fields replace the defaults above them, then rides and
  // history replace both. That is how the empty attendance_marks give way to the real ones once
  // the event is over; before that, spreading false adds nothing.
  return [
    [
      `team_events/${id}`,
      {
        title: event.title,
        organizer_uid: organizer.uid,
        organizer_name: organizer.name,
        club_id: event.club,
        club_name: clubOf(event.club).name,
        team_id: null,
        tournament_id: null,
        friendly_match_id: null,
        competition_fixture_id: null,
        starts_at: event.starts,
        ends_at: event.ends,
        city: event.city,
        invitee_uids: invited.map(({ uid }) => uid),
        rsvps: byUid(answers, ({ person, answer }) => [person, answer]),
        rsvp_notes: byUid(answers, ({ person, note }) => [person, note]),
        attendance_marks: {},
        max_participants: null,
        reminder_hours_before: 24,
        ...event.fields,
        ...ridesOf(event, answers, isOver),
        ...(isOver && historyOf(event, answers)),
        created_at,
        updated_at: created_at,
      },
    ],
    [`message_threads/team__${id}`, { ...conversationOf(event), updated_at: created_at }],
    ...invited.flatMap((child): DemoDocument[] => {
      // Only invitees with a guardian lead to a notice; the empty list makes flatMap drop the
      // others.
      const guardian = child.player?.guardian;
      if (!guardian) return [];
      const read_at = isOver ? event.starts : null;
      return [
        [`guardian_notifications/${id}-${child.uid}`, { ...noticeOf(event, child, guardian), read_at, created_at }],
      ];
    }),
  ];
}
