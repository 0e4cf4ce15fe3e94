/** Which reminders and alerts a person's events and the board of friendlies call for. */

import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { addDays, atTime, HOUR_MS, startOfDay } from '@/core/time';
import { formatCount } from '@/i18n/format';
import { findCarpoolBooking, totalCarpoolAvailableSeats } from '../carpool/eventCarpoolRules';
import { concernsPerson, userRsvp } from '../events/eventRules';
import { isRequester } from '../friendlies/friendlyRules';
import type { LocalNotice } from '../notices/notificationPayload';

/**
 * A notice with a set moment. The identifier is built from the event or user id, so the same
 * reminder has the same identifier at each sync and can be cancelled before it is set again.
 */
export interface DatedNotice extends LocalNotice {
  identifier: string;
  at: Date;
}

export interface NotificationSyncFlags {
  mercatoIncomplete?: boolean;
  weeklyQuestionOpen?: boolean;
}

/**
 * A reminder due in a minute or less is dropped, as are those whose moment has passed.
 */
const SHORTEST_NOTICE_MS = 60_000;
const SEAT_ALERT_HOURS = 72;
const WEDNESDAY = 3;

/**
 * Counts elapsed time, not hours on the clock, so a change to summer time in between shifts the
 * clock hour of the result.
 */
const hoursBefore = ({ starts_at }: TeamEvent, hours: number) => new Date(starts_at.getTime() - hours * HOUR_MS);

/**
 * Gives two reminders for an event: at 18:00 the day before, and two hours before the start. A
 * start on 27 March at 12:00 gives 26 March at 18:00 and 27 March at 10:00. Moments that have
 * passed are still in the result; datedReminders takes them out.
 */
function convocationReminders(event: TeamEvent, uid: string): DatedNotice[] {
  if (!concernsPerson(event, uid)) return [];
  // Any answer, a refusal included, ends the request to reply and changes the chapter that the
  // notice opens.
  const isPending = userRsvp(event, uid) === 'pending';
  const target = { eventId: event.id, homeTab: 'convocations' } as const;
  return [
    {
      identifier: `convoc-j1-${event.id}`,
      at: atTime(addDays(event.starts_at, -1), 18),
      title: 'Convocation demain',
      body: `${event.title}${isPending ? '. Pensez à répondre' : '. Match demain'}`,
      data: { type: 'convocation_j1', ...target, hubChapter: isPending ? 'apercu' : 'composition' },
    },
    {
      identifier: `convoc-h2-${event.id}`,
      at: hoursBefore(event, 2),
      title: 'Coup d’envoi bientôt',
      body: `${event.title} dans 2 heures`,
      data: { type: 'convocation_h2', ...target, hubChapter: 'live' },
    },
  ];
}

/**
 * Set for 10:00 on the day after the given time, so each new sync moves it on with the day.
 */
const mercatoReminder = (uid: string, time: Date): DatedNotice => ({
  identifier: `mercato-profile-${uid}`,
  at: atTime(addDays(time, 1), 10),
  title: 'Profil Mercato incomplet',
  body: 'Complétez votre checklist pour être visible des clubs.',
  data: { type: 'mercato_profile', homeTab: 'centre' },
});

/**
 * The next Wednesday at 18:00, and never today. From a Thursday (4) the sum is (3 - 4 + 7) % 7 = 6
 * days. On a Wednesday it is 0, which the "|| 7" turns into a full week.
 */
const weeklyQuestionReminder = (uid: string, time: Date): DatedNotice => ({
  identifier: `weekly-q-${uid}`,
  at: atTime(addDays(time, (WEDNESDAY - time.getDay() + 7) % 7 || 7), 18),
  title: 'Question de la semaine',
  body: 'Partagez votre réponse avec la communauté Korvel.',
  data: { type: 'weekly_question', homeTab: 'feed' },
});

/** Those whose moment is more than a minute away. */
export const datedReminders = (
  { uid, role }: User,
  events: TeamEvent[],
  flags: NotificationSyncFlags,
  time: Date,
): DatedNotice[] =>
  [
    ...events.flatMap(event => convocationReminders(event, uid)),
    ...(flags.mercatoIncomplete && role === 'player' ? [mercatoReminder(uid, time)] : []),
    ...(flags.weeklyQuestionOpen ? [weeklyQuestionReminder(uid, time)] : []),
  ].filter(({ at }) => at.getTime() - time.getTime() > SHORTEST_NOTICE_MS);

/** For an invitee without a seat, in the last three days, once every driver has said how many they offer. */
export function carpoolAlert(event: TeamEvent, uid: string, time: Date): LocalNotice | undefined {
  // The window is open from exactly 72 hours before the start until the start itself: 72 hours
  // ahead counts, 73 doesn't.
  const isSoon = event.starts_at > time && hoursBefore(event, SEAT_ALERT_HOURS) <= time;
  const seats = totalCarpoolAvailableSeats(event.carpool_slots);
  // A total of zero and an unknown total both end here. The test is on the invitees alone, so an
  // organizer who isn't invited gets no alert.
  if (!isSoon || !seats || !event.invitee_uids.includes(uid) || findCarpoolBooking(event, uid)) return undefined;
  return {
    identifier: `carpool-alert-${event.id}-${uid}`,
    title: 'Place covoiturage',
    body: `${formatCount(seats, 'place')} dispo pour ${event.title}`,
    data: { type: 'carpool_seat', eventId: event.id, homeTab: 'convocations', hubChapter: 'apercu' },
  };
}

/** The shells of the others have no page for the board of friendlies, so a notice would lead nowhere. */
const hasFriendlies = roleAmong('player', 'coach', 'club', 'organizer');

/** Other clubs' open offers in the user's city. The lists are filled up with past ones, which are no news. */
export function nearbyMatches(matches: FriendlyMatch[], user: User, time: Date): FriendlyMatch[] {
  const city = user.city?.trim().toLowerCase();
  // A blank city must stop here: every text includes the empty one, so the filter below would let
  // all cities through.
  if (!city || !hasFriendlies(user.role)) return [];
  // Compared with the start of the day, so a match from earlier today still counts. The city may
  // be part of a longer name: "lyon" finds "LYON 7e".
  return matches
    .filter(({ status, date }) => status === 'OPEN' && date >= startOfDay(time))
    .filter(match => match.city.toLowerCase().includes(city))
    .filter(match => match.requester_uid !== user.uid && !isRequester(match, user.profile.club_id));
}

/**
 * Expects a list that is already narrowed to what is new for this user. One match is described by
 * its club and city, several by their number, but either way the notice opens the first. An empty
 * list gives undefined.
 */
export function nearbyMatchesAlert(matches: FriendlyMatch[], user: User): LocalNotice | undefined {
  const [first, second] = matches;
  return (
    first && {
      title: 'Match amical près de chez vous',
      body: second ? `${matches.length} matchs ouverts à ${user.city}` : `${first.requester_club_name} · ${first.city}`,
      data: { type: 'friendly_nearby', matchId: first.id, homeTab: 'matches' },
    }
  );
}
