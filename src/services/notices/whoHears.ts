/**
 * Who hears of what. Each function here is one notice that a person's command sends to others: whom it concerns, the
 * words on their phones and, in `data`, the page that a tap opens (`routeNotification`). `tell` sends it, and
 * `notices.rules` decides who may.
 *
 * The server sends its own: new messages, decisions about applications, sponsors' offers and a day's reminders.
 */
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { Club } from '@/core/records/club';
import type { CoachSessionBooking, CoachSessionStatus } from '@/core/records/coachingSession';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { type MatchFacts, matchFactsOf } from '@/core/records/matchFacts';
import type { Membership } from '@/core/records/membership';
import type { FundingGoal } from '@/core/records/sponsoring';
import type { StageApplication } from '@/core/records/stage';
import type { Team } from '@/core/records/team';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { formatCount, formatDateForOthers, formatDayOrHour, formatEuros } from '@/i18n/format';
import {
  approverUids,
  clubOfficeUids,
  clubStaffUids,
  eventStaffUids,
  playingCoachUids,
  teamCoachUids,
} from './clubStaff';
import type { NotificationPayload, NotificationPayloadType } from './notificationPayload';
import type { Notice, TransactedNotice } from './tell';

type EventFacts = Pick<TeamEvent, 'id' | 'starts_at' | 'city' | 'location_label'> & MatchFacts;
type OfTeam = Pick<TeamEvent, 'organizer_uid' | 'team_id' | 'club_id' | 'categories'>;
type Convoked = EventFacts & OfTeam & Pick<TeamEvent, 'invitee_uids' | 'rsvps'>;

const whenOf = ({ starts_at }: EventFacts) => formatDateForOthers(starts_at, 'weekdayTime');
const placeOf = ({ city, location_label }: EventFacts) => [city, location_label].filter(Boolean).join(' · ');
const factsOf = (event: EventFacts) =>
  FACTS.map(fact => fact(event))
    .filter(Boolean)
    .join(' · ');

const FACTS = [whenOf, matchFactsOf, placeOf];

const toEvent = (type: NotificationPayloadType, { id }: Pick<TeamEvent, 'id'>): NotificationPayload => ({
  type,
  eventId: id,
  homeTab: 'convocations',
  hubChapter: 'apercu',
});

/** Everybody who may still come, the organizer and the team's coaches. */
const expectedAt = async (event: Convoked): Promise<string[]> => [
  ...event.invitee_uids.filter(uid => event.rsvps[uid] !== 'no'),
  event.organizer_uid,
  ...(await playingCoachUids(event)),
];

// Events

/** `lastOfSeries` is the date of a weekly series' last event: people hear of the series once, not of each week. */
const planOf = (event: EventFacts, lastOfSeries?: Date) =>
  `${factsOf(event)}${lastOfSeries ? `, chaque semaine jusqu’au ${formatDateForOthers(lastOfSeries, 'long')}` : ''}.`;

export const convocation = (event: EventFacts, uids: readonly string[], lastOfSeries?: Date): Notice => ({
  to: uids,
  guardians: 'too',
  title: `Convocation : ${event.title}`,
  body: `${planOf(event, lastOfSeries)} Merci de répondre.`,
  data: toEvent('convocation', event),
});

/** To the coaches whose team a colleague convokes. */
export const teamConvoked = (event: EventFacts & OfTeam, lastOfSeries?: Date): Notice => ({
  to: playingCoachUids(event),
  title: `Pour votre équipe : ${event.title}`,
  body: planOf(event, lastOfSeries),
  data: toEvent('convocation', event),
});

/** `before` is the event as people knew it. */
export function eventChanged(before: Convoked, event: EventFacts): Notice {
  const changed = FACTS.filter(fact => fact(before) !== fact(event));
  const old = changed.map(fact => fact(before)).filter(Boolean);
  return {
    to: expectedAt(before),
    guardians: 'too',
    title: `Changement : ${event.title}`,
    body: `${factsOf(event)}${old.length > 0 ? ` (au lieu de ${old.join(' · ')})` : ''}.`,
    data: toEvent('event_changed', event),
  };
}

export const eventCalledOff = (event: Convoked, reason: string): Notice => ({
  to: expectedAt(event),
  guardians: 'too',
  title: `Annulé : ${event.title}`,
  body: `${whenOf(event)}. ${reason}`,
  data: toEvent('event_called_off', event),
});

const DAYS_NAMED = 6;

function datesToConfirm([first, ...others]: readonly [EventFacts, ...EventFacts[]]): string {
  if (others.length === 0) return `pour « ${first.title} » (${whenOf(first)}).`;
  const days = [...new Set([first, ...others].map(({ starts_at }) => formatDateForOthers(starts_at, 'weekday')))];
  const more = days.length - DAYS_NAMED;
  return `: ${days.slice(0, DAYS_NAMED).join(', ')}${more > 0 ? ` et ${formatCount(more, 'autre date', 'autres dates')}` : ''}`;
}

/** One reminder for all the dates that wait for this person's answer, the soonest first. */
export const reminder = (
  uid: string,
  dates: readonly [EventFacts & Pick<TeamEvent, 'club_id'>, ...EventFacts[]],
): Notice => ({
  to: [uid],
  guardians: 'too',
  title: dates.length === 1 ? `Rappel convocation : ${dates[0].title}` : `Rappel : ${dates.length} convocations`,
  body: `Votre coach attend votre confirmation ${datesToConfirm(dates)}`,
  data: { ...toEvent('convocation_j1', dates[0]), playerUid: uid },
  inbox: { type: 'generic', event_id: dates[0].id, club_id: dates[0].club_id, player_uid: uid },
});

const LATE = {
  player_late: { sign: '⏰', title: 'Retard signalé' },
  parent_pickup_late: { sign: '🚗', title: 'Retard récupération' },
} as const;

/** `body` says who is late, and by how much. */
export function lateness(
  event: Pick<TeamEvent, 'id' | 'organizer_uid' | 'team_id' | 'club_id'>,
  playerUid: string,
  type: keyof typeof LATE,
  body: string,
): Notice {
  const { sign, title } = LATE[type];
  return {
    to: eventStaffUids(event).then(staff => staff.filter(uid => uid !== playerUid)),
    title: `${sign} ${title}`,
    body,
    data: { type, eventId: event.id, homeTab: 'convocations', playerUid },
    inbox: { type, title, event_id: event.id, club_id: event.club_id, player_uid: playerUid },
  };
}

// Families

interface Child {
  uid: string;
  display_name: string;
}

const toGuardiansOf = ({ uid }: Child) => ({ to: [uid], guardians: 'only' }) as const;

/** Of a child who was announced late. */
export const childPresent = (event: EventFacts, child: Child): Notice => ({
  ...toGuardiansOf(child),
  title: 'Présent',
  body: `Présence confirmée par le coach : ${child.display_name} · ${event.title}.`,
  data: { ...toEvent('convocation', event), playerUid: child.uid },
});

/** The child has answered otherwise than the guardian had. */
export const answerReplaced = (
  event: EventFacts,
  child: Child,
  answers: { before: string; after: string },
): Notice => ({
  ...toGuardiansOf(child),
  title: `Réponse changée : ${event.title}`,
  body: `${child.display_name} a répondu « ${answers.after} » (votre réponse : « ${answers.before} ») · ${whenOf(event)}`,
  data: { ...toEvent('convocation', event), playerUid: child.uid },
});

export const screenTimeRequest = (child: Child, minutes: number): Notice => ({
  ...toGuardiansOf(child),
  title: 'Demande de temps d’écran',
  body: `${child.display_name} demande +${minutes} min.`,
  data: { type: 'screen_time_request', playerUid: child.uid },
});

const aboutCoGuardian = (childUid: string, title: string, body: string): TransactedNotice => ({
  to: [childUid],
  guardians: 'only',
  title,
  body,
  data: { type: 'co_guardian', playerUid: childUid },
});

/**
 * To the child's guardians, from whoever joins them with the family code. The access rules let nobody join without these
 * very words (`tellsGuardians`).
 */
export const coGuardianJoins = (childUid: string, address: string): TransactedNotice =>
  aboutCoGuardian(
    childUid,
    'Nouveau co-tuteur',
    `${address} suit ce compte avec vous, grâce au code famille. Si vous ne connaissez pas cette personne, retirez-la.`,
  );

export const coGuardianLeaves = (childUid: string, address: string): TransactedNotice =>
  aboutCoGuardian(childUid, 'Co-tuteur retiré', `${address} ne suit plus ce compte.`);

/** A step of the player's move to another team of the club. */
export const internalMove = (moveId: string, playerUid: string, body: string): Notice => ({
  to: [playerUid],
  guardians: 'too',
  title: 'Bourse de recrutement',
  body,
  data: { type: 'internal_move', homeTab: 'home', moveId, playerUid },
});

// Clubs

export const clubAnnouncement = (clubId: string, { title, body }: { title: string; body: string }): Notice => ({
  to: { clubId },
  guardians: 'too',
  title,
  body,
  data: { type: 'club_announcement', clubId },
});

/** Somebody's way into a club. */
export interface Joining {
  membership: Pick<Membership, 'id' | 'club_id' | 'player_uid' | 'invited_by_uid'>;
  club: Club;
  player: UserCard;
}

/**
 * These notices can reach a child from somebody whom no guardian has approved. So the access rules (`tellsOfMembership`)
 * let only these very texts through, with both names as they are stored.
 */
const aboutJoining = (
  type: NotificationPayloadType,
  { membership: { id, club_id, player_uid }, club, player }: Joining,
  title: string,
  words: (club: string, player: string) => string,
): Omit<Notice, 'to'> => ({
  title,
  body: words(club.name.trim(), player.display_name.trim()),
  // The staff of a club needn't have a membership.
  data: { type, clubId: club_id, ...(id && { membershipId: id }), playerUid: player_uid },
});

export const clubRequest = (joining: Joining): Notice => ({
  ...aboutJoining(
    'club_request',
    joining,
    'Demande d’adhésion',
    (club, player) => `${player} demande à rejoindre ${club}.`,
  ),
  to: approverUids(joining.club, joining.player),
});

export const clubInvitation = (joining: Joining): Notice => ({
  ...aboutJoining(
    'club_invitation',
    joining,
    'Invitation d’un club',
    (club, player) => `${club} invite ${player} à rejoindre le club.`,
  ),
  to: [joining.player.uid],
  guardians: 'too',
});

/** To whoever asked, or was asked: the one who answers is left out as the sender. */
export const clubAnswer = (joining: Joining, isAccepted: boolean): Notice => ({
  ...aboutJoining(
    'club_answer',
    joining,
    isAccepted ? 'Adhésion acceptée' : 'Adhésion refusée',
    (club, player) => `${player} ${isAccepted ? 'rejoint' : 'ne rejoint pas'} ${club}.`,
  ),
  to: [joining.player.uid, joining.membership.invited_by_uid ?? ''],
  guardians: 'too',
});

/**
 * The coaches of their team hear it. So does the office, unless it has decided so itself, and the person with the
 * guardians, unless another club has just welcomed them.
 */
export const clubLeft = (joining: Joining, teamId: string, how: 'left' | 'removed' | 'moved'): Notice => ({
  ...aboutJoining(
    'club_answer',
    joining,
    'Départ du club',
    (club, player) => `${player} ne fait plus partie de ${club}.`,
  ),
  to: Promise.all([
    ...(how === 'moved' ? [] : [joining.player.uid]),
    ...(how === 'removed' ? [] : [approverUids(joining.club, joining.player)]),
    ...(teamId ? [teamCoachUids(teamId)] : []),
  ]).then(people => people.flat()),
  guardians: 'too',
});

/** To the office of the club that a founder leaves behind. */
export const clubFounded = (to: readonly string[], founder: string, { id, name }: Club): TransactedNotice => ({
  to,
  title: 'Départ du club',
  body: `${founder} crée son propre club et ne suit plus les équipes de ${name}.`,
  data: { type: 'club_request', clubId: id },
});

/** From the staff, to the player, the guardians and the coaches of both teams. A newcomer has no team before. */
export const teamChanged = (
  player: Pick<UserCard, 'uid' | 'display_name'>,
  before: Team | undefined,
  after: Team,
  convocations: number,
): Notice => ({
  to: [player.uid, ...(before?.coach_uids ?? []), ...after.coach_uids],
  guardians: 'too',
  title: before ? 'Changement d’équipe' : 'Nouvelle équipe',
  body: `${player.display_name} ${before ? `passe de ${before.name} à ${after.name}` : `joue maintenant avec ${after.name}`}.${
    convocations > 0 ? ` ${formatCount(convocations, 'convocation')} à venir.` : ''
  }`,
  data: { type: 'convocation', homeTab: 'convocations', playerUid: player.uid },
});

/** What a child has asked or answered, for the guardians: it decides which staff may write to the child. */
export const toOwnGuardians = (notice: Notice, { player }: Joining): Notice => ({
  ...notice,
  to: [player.uid],
  guardians: 'only',
});

// Rides. Children hear from drivers whom nobody has checked, so `isSaidOfCar` in rides.rules knows what people in a car
// say to each other.

/** What all notices about one car have in common. */
export interface Car {
  title: string;
  data: NotificationPayload;
}

export const carToEvent = ({ id, title }: Pick<TeamEvent, 'id' | 'title'>): Car => ({
  title: `Covoiturage : ${title}`,
  data: { type: 'carpool_seat', eventId: id },
});
export const carOfRide = ({ id, departs_at }: Pick<StandaloneRide, 'id' | 'departs_at'>): Car => ({
  title: `Covoiturage du ${formatDateForOthers(departs_at, 'numeric')}`,
  data: { type: 'carpool_ride', rideId: id },
});

/** Whose car it is. */
type Driven = Pick<CarpoolSlot, 'driver_uid'>;
/** `seat` is the place in the car's list of passengers. */
export interface Rider {
  uid: string;
  seat: number;
}

const LONGEST_NAME = 60;
const said = (name: string, words: string) => `${name.slice(0, LONGEST_NAME)} ${words}`;

const toDriver =
  (words: string) =>
  (car: Car, { driver_uid }: Driven, sender: string): TransactedNotice => ({
    ...car,
    to: [driver_uid],
    body: said(sender, words),
  });
const toRider = (car: Car, { uid, seat }: Rider, driver: string, words: string): TransactedNotice => ({
  to: [uid],
  guardians: 'too',
  title: car.title,
  body: said(driver, words),
  data: { ...car.data, playerUid: uid, seat: String(seat) },
});

export const seatTaken = toDriver('monte avec vous.');
export const seatRequested = toDriver('demande une place.');
export const seatGivenUp = toDriver('n’a plus besoin de place.');
export const seatCancelledByGuardian = toDriver('a annulé la place de son enfant.');

export const seatAnswered = (car: Car, rider: Rider, driver: string, isAccepted: boolean) =>
  toRider(car, rider, driver, `a ${isAccepted ? 'accepté' : 'refusé'} la demande de place.`);

export const carWithdrawn = (car: Car, rider: Rider, driver: string) => toRider(car, rider, driver, 'ne conduit plus.');

export interface CarChange {
  time: boolean;
  place: boolean;
  /** 14/03/2026 09:45, or 09:45 */
  departure?: string;
}
/** With the same time and place, the car has fewer seats. */
export function carChanged(car: Car, rider: Rider, driver: string, { time, place, departure }: CarChange) {
  const what = [time && 'l’heure', place && 'le lieu'].filter(Boolean).join(' et ');
  const words = what ? `a changé ${what} du rendez-vous.` : 'a moins de places que prévu.';
  return toRider(car, rider, driver, time && departure ? `${words} Départ : ${departure}.` : words);
}

/** Whom a child rides with: only the guardians hear it, and they can refuse. */
export const childTakesSeat = (
  car: Car,
  child: Pick<User, 'uid' | 'display_name'>,
  words: string,
): TransactedNotice => ({
  to: [child.uid],
  guardians: 'only',
  title: car.title,
  body: said(child.display_name, words),
  data: { ...car.data, playerUid: child.uid },
});
export const childLosesSeat = (car: Car, childUid: string, guardian: string): TransactedNotice => ({
  ...car,
  to: [childUid],
  body: said(guardian, 'a annulé votre place.'),
});

/** From the staff, who choose an event's drivers. */
export const driversDesignated = (car: Car, to: readonly string[]): TransactedNotice => ({
  ...car,
  to,
  body: 'Vous êtes désigné chauffeur. Indiquez vos places et le rendez-vous.',
});
export const driversDropped = (car: Car, to: readonly string[]): TransactedNotice => ({
  ...car,
  to,
  body: 'Vous n’êtes plus chauffeur.',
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
  coaches: Promise<readonly string[]> = Promise.resolve([]),
): Notice {
  const requester = { uid: match.requester_uid, clubId: match.requester_club_id, name: match.requester_club_name };
  const opponent = { uid: match.opponent_uid, clubId: match.opponent_club_id, name: match.opponent_club_name };
  const [own, other]: [Side, Side] = clubId === requester.clubId ? [requester, opponent] : [opponent, requester];
  const colleague = own.uid ? [own.uid] : [];
  return {
    to: Promise.all([speakersOf(other), coaches, colleague]).then(people => people.flat()),
    title,
    body: `Le club ${own.name} ${says}`,
    data: { type, homeTab: 'matches', matchId: match.id },
    inbox: { type: 'friendly_invite', club_id: other.clubId, friendly_match_id: match.id },
  };
}

/** Of both teams, whoever in their clubs has arranged the match. */
async function coachesOf(match: FriendlyMatch): Promise<readonly string[]> {
  const categories = match.category ? [match.category] : [];
  const teams = [
    { club_id: match.requester_club_id, team_id: match.requester_team_id, categories },
    { club_id: match.opponent_club_id, categories },
  ];
  return (await Promise.all(teams.map(playingCoachUids))).flat();
}

function matchAgainst(match: FriendlyMatch, clubId: string): string {
  const other = clubId === match.requester_club_id ? match.opponent_club_name : match.requester_club_name;
  return `le match${other ? ` contre ${other}` : ''} ${termsOf(match)}`;
}

const termsOf = ({ date, time_label, city }: FriendlyMatch) =>
  `(${[formatDateForOthers(date, 'numeric'), time_label, city].filter(Boolean).join(' · ')})`;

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
    `accepte ${matchAgainst(match, clubId)}. Vérifiez que vos joueurs sont convoqués.`,
    coachesOf(match),
  );

export const friendlyDeclined = (match: FriendlyMatch, clubId: string): Notice =>
  fromClub(match, clubId, 'friendly_answer', 'Match amical refusé', `refuse le match ${termsOf(match)}.`);

/** Only a match that both clubs had confirmed is any news for their coaches. */
export const friendlyCalledOff = (match: FriendlyMatch, clubId: string, wasConfirmed: boolean): Notice =>
  fromClub(
    match,
    clubId,
    'friendly_answer',
    'Match amical annulé',
    `annule ${matchAgainst(match, clubId)}.`,
    wasConfirmed ? coachesOf(match) : undefined,
  );

/** `event` is the club's own convocation. The other club's is its own to change. */
export const friendlyMoved = (match: FriendlyMatch, clubId: string, event: EventFacts): Notice =>
  fromClub(
    match,
    clubId,
    'friendly_answer',
    'Match amical déplacé',
    `prévoit maintenant le match ainsi : ${factsOf(event)}. Modifiez aussi votre convocation.`,
  );

/** To the players of one club, with the words that `tellsOfFallenFriendly` lets through to children. */
export const friendlyFell = (match: FriendlyMatch, eventId: string): Notice => ({
  to: { eventId },
  guardians: 'too',
  title: 'Match amical annulé',
  body: `${formatDateForOthers(match.date, 'weekday')} · ${match.requester_club_name} vs ${match.opponent_club_name}`,
  data: toEvent('event_called_off', { id: eventId }),
});

// Sponsors

/** With the words that `tellsOfClosedGoal` lets through. */
export const goalClosed = ({ id, title }: FundingGoal): Notice => ({
  to: { goalId: id },
  guardians: 'too',
  title: 'Campagne clôturée',
  body: `La campagne « ${title} » est clôturée. Votre promesse reste enregistrée.`,
  data: { type: 'sponsor_offer' },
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

// Stages. Children ask for their places, so the access rules (`tellsOfStage`) let only these texts through.

type AskedPlace = Pick<StageApplication, 'id' | 'stage_id' | 'player_uid'>;

export const stageRequested = (
  request: AskedPlace & Pick<StageApplication, 'stage_author_uid' | 'player_name'>,
): Notice => ({
  to: [request.stage_author_uid ?? ''],
  title: 'Demande de stage',
  body: `${request.player_name.trim()} demande une place.`,
  data: { type: 'stage', stageRequestId: request.id },
});

export const stageAnswered = (request: AskedPlace, isAccepted: boolean): Notice => ({
  to: [request.player_uid],
  guardians: 'too',
  title: isAccepted ? 'Stage : place confirmée' : 'Stage : demande refusée',
  body: isAccepted
    ? 'Votre demande est acceptée. Revoyez les dates dans Stages.'
    : 'Le club n’a pas retenu votre demande.',
  data: { type: 'stage', stageRequestId: request.id },
});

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
