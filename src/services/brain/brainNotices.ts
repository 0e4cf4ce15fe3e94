/** The notices that a home raises by itself, and which of them come first. */
import { now } from '@/core/time';
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';

const MAX_WEIGHT = 15;
const PUSHED = 3;

export const NOTIFICATION_BASE_PRIORITY = { health: 100, match: 85, opportunity: 70, social: 55 };
export type BrainNotificationKind = keyof typeof NOTIFICATION_BASE_PRIORITY;

export interface BrainNotification {
  id: string;
  kind: BrainNotificationKind;
  title: string;
  body: string;
  priority: number;
  tab: MainTabKey;
  createdAt: Date;
}

export interface RankedNotifications {
  push: BrainNotification[];
  inbox: BrainNotification[];
}

export const scoreNotification = (kind: BrainNotificationKind, weight: number): number =>
  NOTIFICATION_BASE_PRIORITY[kind] + Math.min(MAX_WEIGHT, weight);

interface Reasons {
  healthAlert: boolean;
  pendingConvocations: number;
  mercatoOpportunities: number;
  unreadMessages: number;
}

export function buildNotificationCandidates(reasons: Reasons, createdAt = now()): BrainNotification[] {
  const { healthAlert, pendingConvocations, mercatoOpportunities, unreadMessages } = reasons;
  const candidates: BrainNotification[] = [];
  const raise = (
    kind: BrainNotificationKind,
    weight: number,
    notice: Omit<BrainNotification, 'kind' | 'priority' | 'createdAt'>,
  ) => candidates.push({ ...notice, kind, priority: scoreNotification(kind, weight), createdAt });

  if (healthAlert)
    raise('health', 10, {
      id: 'health-alert',
      title: 'Alerte récupération',
      body: 'Votre charge suggère une journée de repos.',
      tab: 'home',
    });
  if (pendingConvocations > 0)
    raise('match', 3 * pendingConvocations, {
      id: 'convoc',
      title: 'Convocation en attente',
      body: formatCount(pendingConvocations, 'réponse(s) attendue(s)'),
      tab: 'matchs',
    });
  if (mercatoOpportunities > 0)
    raise('opportunity', 5, {
      id: 'mercato',
      title: 'Opportunité Mercato',
      body: 'Nouvelles annonces compatibles',
      tab: 'recrutement',
    });
  if (unreadMessages > 0)
    raise('social', Math.min(10, unreadMessages), {
      id: 'messages',
      title: 'Messages',
      body: formatCount(unreadMessages, 'non lu(s)'),
      tab: 'messages',
    });
  return candidates;
}

export function rankNotifications(candidates: readonly BrainNotification[], pushCount = PUSHED): RankedNotifications {
  const ranked = [...candidates].sort((a, b) => b.priority - a.priority);
  return { push: ranked.slice(0, pushCount), inbox: ranked.slice(pushCount) };
}
