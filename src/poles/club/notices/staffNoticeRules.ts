/** The notices in the inbox of a club's staff: what each looks like, and where it leads. */
import type { StaffNotification } from '@/core/records/staffNotification';
import type { IconName } from '@/design/iconNames';
import { formatCount, formatDate } from '@/i18n/format';
import type { ClubNavId } from '@/kits/club/clubNav';

/**
 * The kind tells the caller which navigation to use: an event or the invitations open in the
 * matches tab, while clubNav names a pane of the club shell.
 */
export type StaffNotificationRoute =
  | { kind: 'event'; eventId: string; hubChapter: 'effectif' | 'apercu' }
  | { kind: 'invitations'; friendlyId?: string }
  | { kind: 'clubNav'; nav: ClubNavId };

interface NoticeKind {
  icon: IconName;
  /** The pane for a notice without an event. */
  nav: ClubNavId;
  /** Its event opens on the list of those convoked. */
  isAboutPresence?: boolean;
}

const KINDS = new Map<string, NoticeKind>([
  ['player_late', { icon: 'warning', nav: 'trainings', isAboutPresence: true }],
  ['parent_pickup_late', { icon: 'car', nav: 'trainings', isAboutPresence: true }],
  ['friendly_invite', { icon: 'handshake', nav: 'matches' }],
  ['internal_move', { icon: 'people', nav: 'players' }],
]);
/**
 * Types missing from KINDS get this icon and pane, so a notice of an unknown type still shows and
 * can be opened.
 */
const OTHER: NoticeKind = { icon: 'notifications', nav: 'communication' };

const kindOf = (type: string): NoticeKind => KINDS.get(type) ?? OTHER;

export const staffNotificationIcon = (type: string): IconName => kindOf(type).icon;

/**
 * An event wins over the type. A player_late notice with an event opens that event on 'effectif',
 * and an internal_move with one opens it on 'apercu'. Without an event, friendly_invite leads to
 * the invitations, and player_late to the 'trainings' pane.
 */
export function staffNotificationRoute({
  type,
  event_id: eventId,
  friendly_match_id: friendlyId,
}: Pick<StaffNotification, 'type' | 'event_id' | 'friendly_match_id'>): StaffNotificationRoute {
  const { nav, isAboutPresence } = kindOf(type);
  if (eventId) return { kind: 'event', eventId, hubChapter: isAboutPresence ? 'effectif' : 'apercu' };
  return type === 'friendly_invite' ? { kind: 'invitations', friendlyId } : { kind: 'clubNav', nav };
}

export const formatStaffNotifWhen = (date: Date): string => formatDate(date, 'weekdayTime');

/**
 * Zero notices gets a general title instead of a count. With 2 unread of 5 the text counts the 2
 * and ends in "5 au total"; with 0 unread of 5 it counts the 5 and says all are read.
 */
export function staffNotifsSubtitle(unread: number, total: number): string {
  if (total === 0) return 'Centre d’alertes club';
  return unread > 0
    ? `${formatCount(unread, 'non lue', 'non lues')} · ${total} au total`
    : `${formatCount(total, 'alerte')} · toutes lues`;
}

export const STAFF_NOTIF_DELIVERY_HINT =
  'Vos alertes se retrouvent ici sur tous vos appareils. Un retard arrive aussi en notification sur le téléphone de l’organisateur et des coachs.';
