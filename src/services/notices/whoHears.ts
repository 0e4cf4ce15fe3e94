/**
 * Who hears of what. Each function here is one notice that a person's command sends to others: whom it concerns, the
 * words on their phones and, in `data`, the page that a tap opens (`routeNotification`). `tell` sends it, and
 * `notices.rules` decides who may.
 *
 * The server sends its own: new messages, decisions about applications, sponsors' offers and a day's reminders.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatDate } from '@/i18n/format';
import { clubStaffUids } from './clubStaff';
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

// Families

/** To the child's guardians, from whoever has just joined them with the family code. */
export const coGuardianJoined = (child: { uid: string; name: string }, address: string): Notice => ({
  to: [child.uid],
  guardians: 'only',
  title: `Nouveau co-tuteur : ${child.name}`,
  body: `${address} suit ce compte avec vous, grâce au code famille. Si vous ne connaissez pas cette personne, retirez-la.`,
  data: { type: 'co_guardian', playerUid: child.uid },
});
