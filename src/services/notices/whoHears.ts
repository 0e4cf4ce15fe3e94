/**
 * Who hears of what. Each function here is one notice that a person's command sends to others: whom it concerns, the
 * words on their phones and, in `data`, the page that a tap opens (`routeNotification`). `tell` sends it, and
 * `notices.rules` decides who may.
 *
 * The server sends its own: new messages, decisions about applications, sponsors' offers and a day's reminders.
 */
import type { CoachSessionBooking, CoachSessionStatus } from '@/core/records/coachingSession';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatDate, formatDayOrHour, formatEuros } from '@/i18n/format';
import { clubOfficeUids, clubStaffUids } from './clubStaff';
import type { NotificationPayload, NotificationPayloadType } from './notificationPayload';
import type { Notice } from './tell';

type EventFacts = Pick<TeamEvent, 'id' | 'title' | 'starts_at' | 'city' | 'location_label'>;
type Convoked = EventFacts & Pick<TeamEvent, 'invitee_uids' | 'rsvps' | 'organizer_uid'>;

const whenOf = ({ starts_at }: EventFacts) => formatDate(starts_at, 'weekdayTime');
const placeOf = ({ location_label, city }: EventFacts) => location_label || city;
const factsOf = (event: EventFacts) => [whenOf(event), placeOf(event)].filter(Boolean).join(' · ');

const toEvent = (type: NotificationPayloadType, { id }: Pick<TeamEvent, 'id'>): NotificationPayload => ({
  type,
  eventId: id,
  homeTab: 'convocations',
  hubChapter: 'apercu',
});

/** Everybody who may still come, and the organizer. */
const expectedAt = ({ invitee_uids, rsvps, organizer_uid }: Convoked) => [
  ...invitee_uids.filter(uid => rsvps[uid] !== 'no'),
  organizer_uid,
];

// Events

export const convocation = (event: EventFacts, uids: readonly string[]): Notice => ({
  to: uids,
  guardians: 'too',
  title: `Convocation : ${event.title}`,
  body: `${factsOf(event)}. Merci de répondre.`,
  data: toEvent('convocation', event),
});

/** `before` is the event as people knew it. */
export const eventChanged = (before: Convoked, event: EventFacts): Notice => ({
  to: expectedAt(before),
  guardians: 'too',
  title: `Changement : ${event.title}`,
  body: `${factsOf(event)} (au lieu de ${factsOf(before)}).`,
  data: toEvent('event_changed', event),
});

export const eventCalledOff = (event: Convoked, reason: string): Notice => ({
  to: expectedAt(event),
  guardians: 'too',
  title: `Annulé : ${event.title}`,
  body: `${whenOf(event)}. ${reason}`,
  data: toEvent('event_called_off', event),
});

// Clubs

export const clubAnnouncement = (clubId: string, { title, body }: { title: string; body: string }): Notice => ({
  to: { clubId },
  guardians: 'too',
  title,
  body,
  data: { type: 'club_announcement', clubId },
});

export const clubRequest = (clubId: string, membershipId: string, playerName: string): Notice => ({
  to: clubStaffUids(clubId),
  title: 'Demande d’adhésion',
  body: `${playerName} demande à rejoindre le club.`,
  data: { type: 'club_request', clubId, membershipId },
});

// Friendlies

interface Side {
  clubId?: string;
  name?: string;
  /** Who has spoken for the club. */
  uid?: string;
}

/** Whoever has spoken for the club, and its office: the coaches of a large club needn't all hear of each match. */
async function speakersOf({ clubId, uid }: Side): Promise<string[]> {
  const office = clubId ? await clubOfficeUids(clubId) : [];
  const speakers = uid ? [uid, ...office] : office;
  return speakers.length > 0 || !clubId ? speakers : clubStaffUids(clubId);
}

/** What one club of a match tells the other, and the colleague who began it. A tap opens the match. */
function fromClub(
  match: FriendlyMatch,
  clubId: string,
  type: NotificationPayloadType,
  title: string,
  says: string,
): Notice {
  const requester = { uid: match.requester_uid, clubId: match.requester_club_id, name: match.requester_club_name };
  const opponent = { uid: match.opponent_uid, clubId: match.opponent_club_id, name: match.opponent_club_name };
  const [own, other]: [Side, Side] = clubId === requester.clubId ? [requester, opponent] : [opponent, requester];
  const colleague = own.uid ? [own.uid] : [];
  return {
    to: speakersOf(other).then(speakers => [...speakers, ...colleague]),
    title,
    body: `Le club ${own.name} ${says}`,
    data: { type, homeTab: 'matches', matchId: match.id },
    inbox: { type: 'friendly_invite', club_id: other.clubId, friendly_match_id: match.id },
  };
}

const termsOf = ({ date, time_label, city }: FriendlyMatch) =>
  `(${[formatDate(date, 'numeric'), time_label, city].filter(Boolean).join(' · ')})`;

export const friendlyInvitation = (match: FriendlyMatch): Notice =>
  fromClub(
    match,
    match.requester_club_id,
    'friendly_invite',
    'Invitation de match',
    `propose un match ${termsOf(match)}.`,
  );

export const friendlyCountered = (match: FriendlyMatch, clubId: string): Notice =>
  fromClub(match, clubId, 'friendly_counter', 'Contre-proposition de match', 'propose une autre date / un autre lieu.');

export const friendlyAccepted = (match: FriendlyMatch, clubId: string): Notice =>
  fromClub(
    match,
    clubId,
    'friendly_answer',
    'Match amical confirmé',
    `accepte le match ${termsOf(match)}. Vérifiez que vos joueurs sont convoqués.`,
  );

export const friendlyDeclined = (match: FriendlyMatch, clubId: string): Notice =>
  fromClub(match, clubId, 'friendly_answer', 'Match amical refusé', `refuse le match ${termsOf(match)}.`);

export const friendlyCalledOff = (match: FriendlyMatch, clubId: string): Notice =>
  fromClub(match, clubId, 'friendly_answer', 'Match amical annulé', `annule le match ${termsOf(match)}.`);

/** To the players of one club, with the words that `tellsOfFallenFriendly` lets through to children. */
export const friendlyFell = (match: FriendlyMatch, eventId: string): Notice => ({
  to: { eventId },
  guardians: 'too',
  title: 'Match amical annulé',
  body: `${formatDate(match.date, 'weekday')} · ${match.requester_club_name} vs ${match.opponent_club_name}`,
  data: toEvent('event_called_off', { id: eventId }),
});

// Sessions

const priceOf = ({ duration_min, price_eur }: CoachSessionBooking) =>
  `${duration_min} min (~${formatEuros(price_eur)})`;

const aboutSession = (booking: CoachSessionBooking): Pick<Notice, 'data' | 'inbox'> => ({
  data: { type: 'coach_session_request', bookingId: booking.id },
  inbox: { type: 'generic', club_id: booking.club_id, player_uid: booking.player_uid, booking_id: booking.id },
});

export const sessionRequested = (booking: CoachSessionBooking): Notice => ({
  to: [booking.coach_uid],
  title: 'Demande de séance',
  body: `${booking.player_name} demande ${priceOf(booking)} le ${formatDayOrHour(booking.starts_at)}.`,
  ...aboutSession(booking),
});

export const sessionProposed = (booking: CoachSessionBooking): Notice => ({
  to: [booking.player_uid],
  guardians: 'too',
  title: 'Créneau coaching proposé',
  body: `${booking.coach_name} vous propose ${priceOf(booking)} le ${formatDayOrHour(booking.starts_at)}.`,
  ...aboutSession(booking),
});

const SESSION_ANSWERS: Partial<Record<CoachSessionStatus, { title: string; verb: string }>> = {
  accepted: { title: 'Séance acceptée', verb: 'accepte' },
  declined: { title: 'Séance refusée', verb: 'refuse' },
  cancelled: { title: 'Séance annulée', verb: 'annule' },
  paid: { title: 'Séance payée', verb: 'a noté le paiement de' },
};

/** What one of its two people has decided, for the other. Undefined when that is no news for them. */
export function sessionAnswered(
  booking: CoachSessionBooking,
  status: CoachSessionStatus,
  byPlayer: boolean,
): Notice | undefined {
  const answer = SESSION_ANSWERS[status];
  const { player_name, player_uid, coach_name, coach_uid, duration_min, starts_at } = booking;
  return (
    answer && {
      ...(byPlayer ? { to: [coach_uid] } : { to: [player_uid], guardians: 'too' }),
      title: answer.title,
      body: `${byPlayer ? player_name : coach_name} ${answer.verb} la séance de ${duration_min} min du ${formatDayOrHour(starts_at)}.`,
      ...aboutSession(booking),
    }
  );
}

// Leagues

/** To whoever has convoked a club for the match. */
export const leagueResult = (fixture: CompetitionFixture, event: Pick<TeamEvent, 'id' | 'organizer_uid'>): Notice => ({
  to: [event.organizer_uid],
  title: 'Résultat validé',
  body: `${fixture.home_name} ${fixture.home_score}-${fixture.away_score} ${fixture.away_name}`,
  data: { type: 'competition_result', fixtureId: fixture.id, eventId: event.id },
});

export const comingFixture = ({ home_name, away_name, matchday }: CompetitionFixture, uid: string): Notice => ({
  to: [uid],
  title: 'Prochain match',
  body: `${home_name} vs ${away_name} — J${matchday}`,
});
