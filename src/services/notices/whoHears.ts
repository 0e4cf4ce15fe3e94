/**
 * Who hears of what. Each function here is one notice that a person's command sends to others: whom it concerns, the
 * words on their phones and, in `data`, the page that a tap opens (`routeNotification`). `tell` sends it, and
 * `notices.rules` decides who may.
 *
 * The server sends its own: new messages, decisions about applications, sponsors' offers and a day's reminders.
 */
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { UserCard } from '@/core/records/userCard';
import { formatDate } from '@/i18n/format';
import { approverUids } from './clubStaff';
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
  data: { type, clubId: club_id, membershipId: id, playerUid: player_uid },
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

/** What a child has asked or answered, for the guardians: it decides which staff may write to the child. */
export const toOwnGuardians = (notice: Notice, { player }: Joining): Notice => ({
  ...notice,
  to: [player.uid],
  guardians: 'only',
});
