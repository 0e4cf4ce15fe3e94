/** What is noted and announced when somebody is late. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { LocalNotice, NotificationPayload } from '../notices/notificationPayload';
import { eventTypeLabel } from './eventLabels';
import type { LateIntent } from './eventRules';

/** A player who arrives late, or a parent who comes late to collect them. */
export type LateKind = 'arrival' | 'pickup';

export interface LateReportOptions {
  lateKind?: LateKind;
  reportedByParent?: boolean;
  playerName?: string;
  note?: string;
}

export interface LateReport extends LateReportOptions {
  eventId: string;
  playerUid: string;
  intent: LateIntent;
}

const LATENESS: Record<LateIntent, string> = {
  under_10: 'moins de 10 min de retard',
  over_10: '10 min ou plus de retard',
  unknown: 'un retard (durée inconnue)',
};

const payload = (type: NotificationPayload['type'], eventId: string, playerUid: string): NotificationPayload => ({
  type,
  eventId,
  homeTab: 'convocations',
  playerUid,
});

function noteHeading({ lateKind, reportedByParent, playerName }: LateReport): string {
  const byParent = `par le parent de ${playerName || 'joueur'}`;
  if (lateKind === 'pickup') return `Récupération signalée ${byParent}`;
  return reportedByParent ? `Retard signalé ${byParent}` : 'Retard signalé';
}

export const lateNote = (report: LateReport): string =>
  [noteHeading(report), LATENESS[report.intent], report.note?.trim()].filter(Boolean).join(' · ');

const KINDS = {
  arrival: { key: 'late', type: 'player_late', title: '⏰ Retard signalé', staffTitle: 'Retard signalé' },
  pickup: {
    key: 'pickup-late',
    type: 'parent_pickup_late',
    title: '🚗 Retard récupération',
    staffTitle: 'Retard récupération',
  },
} as const;

function lateBody({ lateKind, playerName, intent, reportedByParent }: LateReport, event: TeamEvent): string {
  const isLate = `${playerName || 'Un joueur'} sera en retard (${LATENESS[intent]})`;
  const session = `${eventTypeLabel(event.event_type)} · ${event.title}`;
  if (lateKind === 'pickup') return `Le parent de ${isLate} pour récupérer après ${session}.`;
  return `${isLate} pour ${session}${reportedByParent ? '. Signalé par le parent.' : '.'}`;
}

/** The notice on the reporting device, and the one for the staff's inbox. */
export function lateNotices(report: LateReport, event: TeamEvent) {
  const { eventId, playerUid, lateKind = 'arrival' } = report;
  const { key, type, title, staffTitle } = KINDS[lateKind];
  const body = lateBody(report, event);
  const local: LocalNotice = {
    identifier: `${key}-${eventId}-${playerUid}`,
    title,
    body,
    data: payload(type, eventId, playerUid),
  };
  return { local, staff: { type, title: staffTitle, body } };
}

export const arrivedNotice = (event: TeamEvent, playerUid: string): LocalNotice => ({
  identifier: `arrived-${event.id}-${playerUid}`,
  title: 'Présent',
  body: `Un joueur annoncé en retard est maintenant pointé présent · ${event.title}.`,
  data: payload('player_late', event.id, playerUid),
});
