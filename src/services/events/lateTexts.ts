/** What is noted and announced when somebody is late. */
import type { TeamEvent } from '@/core/records/teamEvent';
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

/** Whether it is the note that a guardian's answer or report leaves beside the child's. */
export const isGuardiansNote = (note = ''): boolean => /^(Réponse présence|Retard signalé) par le parent/.test(note);

function noteHeading({ lateKind, reportedByParent, playerName }: LateReport): string {
  const byParent = `par le parent de ${playerName || 'joueur'}`;
  if (lateKind === 'pickup') return `Récupération signalée ${byParent}`;
  return reportedByParent ? `Retard signalé ${byParent}` : 'Retard signalé';
}

export const lateNote = (report: LateReport): string =>
  [noteHeading(report), LATENESS[report.intent], report.note?.trim()].filter(Boolean).join(' · ');

/** What the staff are told. */
export function lateBody({ lateKind, playerName, intent, reportedByParent }: LateReport, event: TeamEvent): string {
  const isLate = `${playerName || 'Un joueur'} sera en retard (${LATENESS[intent]})`;
  const session = `${eventTypeLabel(event.event_type)} · ${event.title}`;
  if (lateKind === 'pickup') return `Le parent de ${isLate} pour récupérer après ${session}.`;
  return `${isLate} pour ${session}${reportedByParent ? '. Signalé par le parent.' : '.'}`;
}
