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
const placeOf = ({ city, location_label }: EventFacts) => [city, location_label].filter(Boolean).join(' · ');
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

/** `lastOfSeries` is the date of a weekly series' last event: people hear of the series once, not of each week. */
export const convocation = (event: EventFacts, uids: readonly string[], lastOfSeries?: Date): Notice => ({
  to: uids,
  guardians: 'too',
  title: `Convocation : ${event.title}`,
  body: `${factsOf(event)}${lastOfSeries ? `, chaque semaine jusqu’au ${formatDate(lastOfSeries, 'long')}` : ''}. Merci de répondre.`,
  data: toEvent('convocation', event),
});

/** `before` is the event as people knew it. */
export function eventChanged(before: Convoked, event: EventFacts): Notice {
  const changed = [whenOf, placeOf].filter(fact => fact(before) !== fact(event));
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
