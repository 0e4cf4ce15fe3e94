/** What a squad's staff reads of its players' form and load. Nobody sees a medical detail. */
import {
  type FormBand,
  HIGH_FATIGUE,
  hasHighLoad,
  hasRecentMatch,
  type PlayerFormAnalysis,
  type PlayerLoadSignals,
  RETURN_TO_PLAY_LABELS,
  type ReturnToPlayStatus,
} from './playerForm';

/**
 * The four bands add up to the total, because players without data are counted under 'unknown'.
 */
export type SquadFormSummary = Record<FormBand | 'total', number>;

/**
 * Every band starts at zero, so a band without players reads 0 and an empty squad gives zeros
 * throughout.
 */
export function summarizeSquadForm(analyses: readonly Pick<PlayerFormAnalysis, 'band'>[]): SquadFormSummary {
  const summary: SquadFormSummary = { optimal: 0, watch: 0, low: 0, unknown: 0, total: analyses.length };
  for (const { band } of analyses) summary[band] += 1;
  return summary;
}

type Analysed = Pick<PlayerFormAnalysis, 'uid' | 'displayName' | 'band'>;

export interface PreMatchFormInsight extends Analysed {
  message: string;
}

/**
 * Applied after the players without data are dropped, so they don't use up places. The first
 * twelve are kept in the order given, whatever their band.
 */
const MAX_INSIGHTS = 12;

/**
 * The missing entry for 'unknown' is what leaves those players out: the lookup then yields no
 * message.
 */
const INSIGHTS: Partial<Record<FormBand, (name: string) => string>> = {
  optimal: name => `${name} est actuellement dans une bonne dynamique.`,
  watch: name => `${name} présente une baisse de forme à surveiller cette semaine.`,
  low: name => `Attention : ${name} cumule une charge importante — point à surveiller.`,
};

/** Players without data are left out. */
export const buildPreMatchFormInsights = (analyses: readonly Analysed[]): PreMatchFormInsight[] =>
  analyses
    .flatMap(({ uid, displayName, band }) => {
      const message = INSIGHTS[band]?.(displayName);
      return message ? [{ uid, displayName, band, message }] : [];
    })
    .slice(0, MAX_INSIGHTS);

/** In the order in which alerts are listed. */
const ALERT_LEVELS = ['high', 'caution', 'info'] as const;
/**
 * Derived from the list so that a new level can't be added without also giving it a place in the
 * sort.
 */
export type LoadAlertLevel = (typeof ALERT_LEVELS)[number];

export interface LoadAlert {
  uid: string;
  displayName: string;
  level: LoadAlertLevel;
  message: string;
  /** What would make the alert more precise, in French. */
  missingData: string[];
}

const LOAD_MESSAGE =
  'Charge élevée détectée sur une période courte. Vérifiez la disponibilité et adaptez la charge si nécessaire. Ceci n’est pas un diagnostic médical.';

/**
 * Match history is missing only when both signs are absent. A player with a counted match but no
 * known day since it isn't reported as lacking history.
 */
function missingDataOf({ declaredFatigue, daysSinceLastMatch, matchesLast7d }: PlayerLoadSignals): string[] {
  const missing = [
    declaredFatigue === null && 'fatigue déclarée',
    daysSinceLastMatch === null && matchesLast7d === 0 && 'historique match',
  ];
  return missing.filter(word => word !== false);
}

function alertOf(
  signals: PlayerLoadSignals,
  missingData: readonly string[],
): Pick<LoadAlert, 'level' | 'message'> | undefined {
  const { displayName, rtpStatus } = signals;
  // These two statuses end the search before the load is looked at, so such a player gets a single
  // neutral notice instead of a load warning. Someone in partial training goes on to the load
  // rules below.
  if (rtpStatus === 'unavailable' || rtpStatus === 'progressive')
    return {
      level: 'info',
      message: `${displayName} — statut : ${RETURN_TO_PLAY_LABELS[rtpStatus]}. Pas de détail médical affiché.`,
    };
  // Only the fatigue declared to the staff counts here, and an unknown one is taken as zero, so it
  // can't raise a warning by itself. It is listed in missingData instead.
  const isTired = (signals.declaredFatigue ?? 0) >= HIGH_FATIGUE;
  const [isLoaded, hasJustPlayed] = [hasHighLoad(signals), hasRecentMatch(signals)];
  // High fatigue is urgent alone, whereas load and a recent match must coincide. Two matches with
  // the last one four days ago give 'caution'; with the last one yesterday they give 'high'.
  if (isTired || isLoaded || hasJustPlayed)
    return { level: isTired || (isLoaded && hasJustPlayed) ? 'high' : 'caution', message: LOAD_MESSAGE };
  // Reached only when nothing calls for a warning. A player with complete, unremarkable data gives
  // undefined and so gets no alert.
  return missingData.length > 0
    ? { level: 'info', message: 'Donnée indisponible pour une alerte précise.' }
    : undefined;
}

/** The most urgent first; within a level the players keep their order. */
export const buildLoadAlerts = (squad: readonly PlayerLoadSignals[]): LoadAlert[] =>
  squad
    .flatMap(signals => {
      const { uid, displayName } = signals;
      const missingData = missingDataOf(signals);
      const alert = alertOf(signals, missingData);
      // What is missing goes with an alert of any level, not just the last one. The sort below
      // works on the new array that flatMap returns, so the caller's squad keeps its order.
      return alert ? [{ uid, displayName, ...alert, missingData }] : [];
    })
    .sort((a, b) => ALERT_LEVELS.indexOf(a.level) - ALERT_LEVELS.indexOf(b.level));

/** All that a coach may learn of a player's return. */
export function toCoachVisibleAvailability(status?: ReturnToPlayStatus): 'available' | 'progressive' | 'unavailable' {
  // Five statuses shrink to three answers: final clearance counts as available, and partial
  // training is told as 'progressive', so the finer stage isn't passed on.
  if (status === 'available' || status === 'final_clearance') return 'available';
  return status === 'unavailable' ? 'unavailable' : 'progressive';
}
