/** The texts of the communication hub, from what waits there. */
import type { IconName } from '@/design/iconNames';
import { formatCount } from '@/i18n/format';

/**
 * Plain counts, where 0 means that nothing waits; the functions below then fall back to a fixed
 * text.
 */
export interface CommCounts {
  pendingMemberships: number;
  unreadNotifications: number;
  unreadMessages: number;
}

export interface ClubCommHubTile {
  /**
   * Also decides what a press does: the screen handles 'inbox' and 'announce' itself and passes
   * the others to the shell as destinations.
   */
  id: 'inbox' | 'notifications' | 'announce' | 'teams' | 'coaches' | 'players';
  label: string;
  hint: string;
  icon: IconName;
  /**
   * Left out means an ordinary tile; only the inbox sets it.
   */
  primary?: boolean;
}

const unreadThreads = (count: number) => formatCount(count, 'conversation non lue', 'conversations non lues');

/**
 * The order is part of the contract: the screen puts the first three tiles under quick access and
 * the rest under the club's channels. A hint tells the most pressing thing first. For the inbox,
 * unread messages beat alerts: with 0 messages and 2 alerts the first test is false and the alerts
 * are shown; with both at 0 the fixed text is.
 */
export const buildClubCommHubTiles = (counts: CommCounts): ClubCommHubTile[] => {
  const { pendingMemberships, unreadNotifications, unreadMessages } = counts;
  const alerts = formatCount(unreadNotifications, 'alerte');
  return [
    {
      id: 'inbox',
      label: 'Messagerie',
      hint:
        (unreadMessages > 0 && unreadThreads(unreadMessages)) ||
        (unreadNotifications > 0 && `${alerts} · ouvrir la messagerie`) ||
        'Fils staff, effectif et parents',
      icon: 'chat',
      primary: true,
    },
    {
      id: 'notifications',
      label: 'Notifications',
      hint:
        unreadNotifications > 0 ? formatCount(unreadNotifications, 'non lue', 'non lues') : 'Alertes club et rappels',
      icon: 'notifications',
    },
    {
      id: 'announce',
      label: 'Annonces club',
      hint: 'Publier une information à tous les membres',
      icon: 'notifications',
    },
    { id: 'teams', label: 'Équipes', hint: 'Annonces par catégorie', icon: 'people' },
    { id: 'coaches', label: 'Coachs', hint: 'Coordination staff', icon: 'school' },
    {
      id: 'players',
      label: 'Joueurs',
      hint:
        pendingMemberships > 0
          ? `${formatCount(pendingMemberships, 'adhésion')} à valider`
          : 'Licenciés et rattachements',
      icon: 'checkmark-circle',
    },
  ];
};

/**
 * Messages come before notifications, and pending memberships are added to whichever is shown.
 * With 3 messages and a membership waiting it starts with "3 msg non lus", the short form that
 * leaves room for the second count; with messages alone it uses the long form. Notifications are
 * left out while messages are unread.
 */
export function resolveClubCommSubtitle({ pendingMemberships, unreadNotifications, unreadMessages }: CommCounts) {
  const requests = formatCount(pendingMemberships, 'adhésion');
  if (unreadMessages > 0)
    return pendingMemberships > 0
      ? `${unreadMessages} msg non lu${unreadMessages > 1 ? 's' : ''} · ${requests}`
      : unreadThreads(unreadMessages);
  if (unreadNotifications > 0)
    return pendingMemberships > 0
      ? `${formatCount(unreadNotifications, 'alerte')} · ${requests}`
      : `${formatCount(unreadNotifications, 'notification')} à traiter`;
  // Reached only with no unread message or notification, so memberships can stand alone here.
  return pendingMemberships > 0 ? `${requests} en attente` : 'Messagerie · notifications · annonces';
}

/**
 * Same priority as the header's subtitle, but without the memberships, which are not settled in
 * the inbox.
 */
export function inboxSubtitleOf({ unreadNotifications, unreadMessages }: CommCounts): string {
  if (unreadMessages > 0) return `${unreadThreads(unreadMessages)} · ouvrir la messagerie`;
  return unreadNotifications > 0
    ? `${formatCount(unreadNotifications, 'alerte')} · fils staff & effectif`
    : 'Fils staff, effectif et parents — messagerie Korvel';
}

export interface ClubUrgentAnnouncement {
  /**
   * Serves as the React key in the card, so it must be unique within a list.
   */
  id: string;
  type: 'weather' | 'match_postponed' | 'pitch_change' | 'general_alert';
  title: string;
  message: string;
  /**
   * Shown as a second pill when present; an empty text counts as absent.
   */
  targetGroup?: string;
}

/** What the club has to settle before its next sessions. */
export const urgentAnnouncementsOf = (teamsWithoutCoach: number): ClubUrgentAnnouncement[] =>
  teamsWithoutCoach > 0
    ? [
        {
          id: 'urgent-no-coach',
          type: 'general_alert',
          title: `${formatCount(teamsWithoutCoach, 'équipe')} sans encadrement`,
          message: 'Affectez un coach pour sécuriser les prochaines séances et rencontres officielles.',
          targetGroup: 'Staff technique',
        },
      ]
    : [];
