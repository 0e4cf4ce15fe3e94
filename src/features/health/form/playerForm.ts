/** A player's form, out of 100: from the load that a squad's staff sees, or from the player's own estimate. */
import { clamp, round } from '@/core/numbers';
import type { WellnessSignals } from '@/core/records/wellness';
import type { HealthSnapshot, HealthState } from '@/core/userState/health';

export const RETURN_TO_PLAY_LABELS = {
  unavailable: 'Indisponible',
  progressive: 'Reprise progressive',
  partial_training: 'Entraînement partiel',
  available: 'Disponible',
  final_clearance: 'Validation finale',
};
export type ReturnToPlayStatus = keyof typeof RETURN_TO_PLAY_LABELS;

/** One player's load over the last seven days. */
export interface PlayerLoadSignals {
  uid: string;
  displayName: string;
  matchesLast7d: number;
  minutesLast7d: number;
  trainingsLast7d: number;
  /** Null when it isn't known. */
  daysSinceLastMatch: number | null;
  /** From 1 to 10. */
  declaredFatigue: number | null;
  rtpStatus?: ReturnToPlayStatus;
}

export type FormBand = 'optimal' | 'watch' | 'low' | 'unknown';

export const FORM_BAND_LABELS: Record<FormBand, string> = {
  optimal: 'Forme optimale',
  watch: 'Forme à surveiller',
  low: 'Forme faible',
  unknown: 'Donnée indisponible',
};
export const FORM_BAND_EMOJI: Record<FormBand, string> = { optimal: '🟢', watch: '🟠', low: '🔴', unknown: '⚪' };

export type ChargeLabel = 'indisponible' | 'faible' | 'modérée' | 'élevée' | 'très élevée';
export type RecoveryLabel = 'indisponible' | 'faible' | 'moyenne' | 'bonne';
export type AvailabilityLabel = 'Indisponible' | 'Repos conseillé' | 'À surveiller' | 'Disponible';

export interface PlayerFormAnalysis {
  uid: string;
  displayName: string;
  /** Null without any data. */
  formScore: number | null;
  band: FormBand;
  chargeLabel: ChargeLabel;
  recoveryLabel: RecoveryLabel;
  availabilityLabel: AvailabilityLabel;
  /** In percent, with its sign. */
  trendWeekPct: number | null;
  watchPoints: string[];
  trainingHints: string[];
}

export const HIGH_FATIGUE = 7;
/** The score of a player who hasn't rated their wellness. */
const USUAL_SCORE = 72;
const CAP_WHILE_RETURNING = 48;
/** Nobody is told that they are at their best beside an advice to spare themselves. */
const BEST_TO_WATCH = 79;
const BEST_LOW = 54;

/**
 * Scores of 80 and up are 'optimal', 55 to 79 'watch' and anything lower 'low'. BEST_TO_WATCH and
 * BEST_LOW sit one point below these two limits, so moving a limit means moving its cap with it.
 */
export function bandFromScore(score: number | null): FormBand {
  if (score === null) return 'unknown';
  if (score >= 80) return 'optimal';
  return score >= 55 ? 'watch' : 'low';
}

/** 72% */
export const formatFormScore = (score: number | null): string => (score === null ? '—' : `${score}%`);

/**
 * Two matches are enough on their own. Minutes count only together with training: 170 minutes with
 * two trainings is a high load, while 170 minutes with one match and one training is not.
 */
export const hasHighLoad = ({ matchesLast7d, minutesLast7d, trainingsLast7d }: PlayerLoadSignals): boolean =>
  matchesLast7d >= 2 || (minutesLast7d >= 160 && trainingsLast7d >= 2);

/**
 * This doesn't include hasHighLoad: 220 minutes in one match without training passes here and
 * fails there. It only matters to chargeFromSignals, and only for a tired player.
 */
const hasVeryHighLoad = ({ matchesLast7d, minutesLast7d }: PlayerLoadSignals) =>
  matchesLast7d >= 3 || minutesLast7d >= 220;

export const hasRecentMatch = ({ daysSinceLastMatch }: PlayerLoadSignals): boolean =>
  daysSinceLastMatch !== null && daysSinceLastMatch <= 2;

/** Whether the player still works their way back, with whatever that status allows. */
const isReturning = (status?: ReturnToPlayStatus): status is ReturnToPlayStatus =>
  status !== undefined && status !== 'available' && status !== 'final_clearance';

/**
 * What the staff was told wins over the check-in. The result is undefined when neither is known,
 * so callers must tell "unknown" from a low fatigue.
 */
const fatigueOf = ({ declaredFatigue }: PlayerLoadSignals, wellness: WellnessSignals) =>
  declaredFatigue ?? wellness.fatigue;

function chargeFromSignals(signals: PlayerLoadSignals, wellness: WellnessSignals): ChargeLabel {
  const fatigue = fatigueOf(signals, wellness);
  const { minutesLast7d, trainingsLast7d } = signals;
  // A player with no fatigue, minutes or trainings on record gets no label here, as the last line
  // would otherwise call that a light load.
  if (fatigue === undefined && minutesLast7d === 0 && trainingsLast7d === 0) return 'indisponible';
  const isTired = (fatigue ?? 0) >= HIGH_FATIGUE;
  // The strongest label needs both signs at once, so it has to be tested before the line that
  // accepts either. A fatigue of 7 with 220 minutes is 'très élevée', but the same fatigue with 60
  // minutes is 'élevée'.
  if (isTired && hasVeryHighLoad(signals)) return 'très élevée';
  if (isTired || hasHighLoad(signals)) return 'élevée';
  return minutesLast7d >= 90 || trainingsLast7d >= 2 ? 'modérée' : 'faible';
}

/** The fatigue that the player declared to the staff isn't used here. */
function recoveryFromWellness({ recovery, fatigue }: WellnessSignals): RecoveryLabel {
  // A stated recovery settles the label by itself. Fatigue stands in only when there is none, and
  // is read the other way round: 3 or less is good, 7 or more is poor.
  if (recovery !== undefined) {
    if (recovery >= 7) return 'bonne';
    return recovery >= 4 ? 'moyenne' : 'faible';
  }
  if (fatigue === undefined) return 'indisponible';
  if (fatigue <= 3) return 'bonne';
  return fatigue <= 6 ? 'moyenne' : 'faible';
}

function availabilityFrom(band: FormBand, status?: ReturnToPlayStatus): AvailabilityLabel {
  if (status === 'unavailable') return 'Indisponible';
  // The status is tested as well as the band because a returning player without any data has the
  // band 'unknown', which would otherwise end as 'À surveiller'.
  if (status === 'progressive' || status === 'partial_training' || band === 'low') return 'Repos conseillé';
  return band === 'optimal' ? 'Disponible' : 'À surveiller';
}

/**
 * The band 'unknown' has no entry, so the lookup gives undefined and buildPlayerFormAnalysis
 * filters it out.
 */
const HINTS: Partial<Record<FormBand, string>> = {
  optimal: 'Bonne dynamique : séance plus intense possible si le planning le permet.',
  watch: 'Adapter la charge : volume modéré, qualité technique prioritaire.',
  low: 'Forme faible → séance adaptée / récupération active recommandée.',
};
const HIGH_CHARGE_HINT = 'Charge élevée → privilégier récupération / adaptation.';

/** What the load alerts warn of, too. */
const needsCare = (signals: PlayerLoadSignals, wellness: WellnessSignals): boolean =>
  hasHighLoad(signals) || hasRecentMatch(signals) || (fatigueOf(signals, wellness) ?? 0) >= HIGH_FATIGUE;

/**
 * Starts from the wellness score times ten, or from 72, then adds or takes away for each known
 * signal. With a fatigue of 3, a recovery of 7 and an attendance of 0.9 and no wellness score,
 * that is 72 + 10 + 6 + 4 = 92. Two matches, the last one four days ago, take off 10, and the
 * remaining 82 is then held to 79.
 */
function formScoreOf(signals: PlayerLoadSignals, wellness: WellnessSignals): number {
  const { wellness_score, recovery, training_attendance_rate: attendance } = wellness;
  const fatigue = fatigueOf(signals, wellness);
  let score = wellness_score === undefined ? USUAL_SCORE : round(wellness_score * 10);
  // Each signal has a neutral point that changes nothing: 5.5 for fatigue, 5 for recovery, 0.7 for
  // attendance. An unknown signal is skipped, since reading it as zero would shift the score
  // strongly.
  if (fatigue !== undefined) score += round((5.5 - fatigue) * 4);
  if (recovery !== undefined) score += round((recovery - 5) * 3);
  if (attendance !== undefined) score += round((attendance - 0.7) * 20);
  if (hasHighLoad(signals)) score -= 10;
  if (hasRecentMatch(signals)) score -= 6;
  // The caps come after all additions, so that good wellness can't lift the score back over them.
  // The second cap lies below 55, which keeps each returning player in the band 'low'.
  if (needsCare(signals, wellness)) score = Math.min(score, BEST_TO_WATCH);
  if (isReturning(signals.rtpStatus)) score = Math.min(score, CAP_WHILE_RETURNING);
  return clamp(round(score), 15, 98);
}

/**
 * The first three conditions are those of needsCare, so a score held down by it always comes with
 * a watch point that explains it. Keep the two in step.
 */
function watchPointsOf(signals: PlayerLoadSignals, wellness: WellnessSignals): string[] {
  const { rtpStatus } = signals;
  const points = [
    hasHighLoad(signals) && 'Indicateur de charge élevée sur les derniers jours.',
    hasRecentMatch(signals) && 'Niveau de récupération à surveiller après un match récent.',
    (fatigueOf(signals, wellness) ?? 0) >= HIGH_FATIGUE && 'Fatigue déclarée élevée — point à surveiller.',
    isReturning(rtpStatus) && `Statut : ${RETURN_TO_PLAY_LABELS[rtpStatus]}.`,
  ];
  return points.filter(point => point !== false);
}

export function buildPlayerFormAnalysis(
  signals: PlayerLoadSignals,
  wellness: WellnessSignals = {},
): PlayerFormAnalysis {
  const { uid, displayName, matchesLast7d, minutesLast7d, trainingsLast7d, rtpStatus } = signals;
  const { wellness_score, recovery } = wellness;
  // Counts of zero are taken as nothing recorded, and an attendance rate alone isn't enough for a
  // score. Without this test a player with no records would get the usual 72.
  const hasData =
    [fatigueOf(signals, wellness), wellness_score, recovery].some(value => value !== undefined) ||
    [matchesLast7d, minutesLast7d, trainingsLast7d].some(count => count > 0);
  const formScore = hasData ? formScoreOf(signals, wellness) : null;
  const band = bandFromScore(formScore);
  const chargeLabel = chargeFromSignals(signals, wellness);
  const isCharged = chargeLabel === 'élevée' || chargeLabel === 'très élevée';
  // The trend isn't a comparison with an earlier week: it is derived from recovery alone. A
  // recovery of 9 gives (9 - 5) * 2.5 = 10, while 10 gives 12.5 and is held to 12.
  return {
    uid,
    displayName,
    formScore,
    band,
    chargeLabel,
    recoveryLabel: recoveryFromWellness(wellness),
    availabilityLabel: availabilityFrom(band, rtpStatus),
    trendWeekPct: formScore === null || recovery === undefined ? null : clamp(round((recovery - 5) * 2.5), -12, 12),
    watchPoints: hasData
      ? watchPointsOf(signals, wellness)
      : ['Donnée indisponible — ajoutez check-in, présences ou minutes.'],
    trainingHints: [HINTS[band], isCharged ? HIGH_CHARGE_HINT : undefined].filter(hint => hint !== undefined),
  };
}

/**
 * Unlike chargeFromSignals this never answers 'indisponible', because its caller has already
 * turned away snapshots without data.
 */
function chargeFromLoad(trainingLoad: number): ChargeLabel {
  if (trainingLoad >= 75) return 'très élevée';
  if (trainingLoad >= 55) return 'élevée';
  return trainingLoad >= 35 ? 'modérée' : 'faible';
}

function recoveryFromScore(recoveryScore: number): RecoveryLabel {
  if (recoveryScore >= 70) return 'bonne';
  return recoveryScore >= 45 ? 'moyenne' : 'faible';
}

/**
 * A snapshot that doesn't allow an intense match overrules even an 'optimal' band, so the hint
 * never invites more than the snapshot permits.
 */
function ownHint(band: FormBand, { allowIntenseMatch }: HealthSnapshot): string {
  if (band === 'low' || !allowIntenseMatch) return 'Séance adaptée / récupération recommandée.';
  return band === 'optimal'
    ? 'Bonne dynamique : intensité possible selon le planning coach.'
    : 'Volume modéré — qualité avant quantité.';
}

/**
 * Fixed figures for each band, not measured changes. The entry for 'unknown' only completes the
 * record, as the score used for the lookup is never null.
 */
const OWN_TRENDS: Record<FormBand, number> = { optimal: 7, watch: 0, low: -5, unknown: -5 };

/**
 * Passes for a quiet week: no load or recent match takes points off, and the null fatigue lets
 * fatigueOf fall back on the check-in.
 */
const NO_LOAD = {
  matchesLast7d: 0,
  minutesLast7d: 0,
  trainingsLast7d: 0,
  daysSinceLastMatch: null,
  declaredFatigue: null,
};

/**
 * States that aren't listed here may reach 96. The caps keep the band in line with the state:
 * 'watch' at best when tired or recovering, 'low' when overloaded or at risk.
 */
const BEST_IN: Partial<Record<HealthState, number>> = {
  RECOVERY: BEST_TO_WATCH,
  FATIGUED: BEST_TO_WATCH,
  OVERLOADED: BEST_LOW,
  INJURY_RISK: BEST_LOW,
};

/**
 * The player's own form: what they said of the day, as their coach reads it, else the estimate. Either stays within what
 * the load allows.
 */
export function playerFormFromHealthSnapshot(
  uid: string,
  displayName: string,
  health: HealthSnapshot,
  checkin?: WellnessSignals,
): PlayerFormAnalysis {
  const { fatigueScore, recoveryScore, trainingLoad, state, loadCaution } = health;
  const unloaded = { ...NO_LOAD, uid, displayName };
  // A check-in can still give a score here. Without one, the default of empty wellness applies and
  // the score is null.
  if (!health.hasData) return buildPlayerFormAnalysis(unloaded, checkin);
  // The estimate falls with fatigue and load and rises with recovery. A fatigue of 60, a recovery
  // of 40 and a load of 60 give 100 - 33 + 14 - 9 = 72.
  const estimate = checkin
    ? formScoreOf(unloaded, checkin)
    : round(100 - 0.55 * fatigueScore + 0.35 * recoveryScore - 0.15 * trainingLoad);
  // The state's cap applies to both sources: a check-in worth 90 still ends at 54 for an
  // overloaded player.
  const formScore = clamp(estimate, 20, BEST_IN[state] ?? 96);
  const band = bandFromScore(formScore);
  // The caution can be high while the state is 'FATIGUED' or 'RECOVERY', in which case both watch
  // points are given.
  const isLoaded = loadCaution === 'high' || state === 'INJURY_RISK' || state === 'OVERLOADED';
  const isRecovering = state === 'FATIGUED' || state === 'RECOVERY';
  const watchPoints = [
    isLoaded && 'Indicateur de charge à surveiller — pas un diagnostic médical.',
    isRecovering && 'Niveau de récupération déclaré à consolider.',
  ];
  // Charge and recovery come from the snapshot even when a check-in set the score. No return
  // status is passed on, so 'Indisponible' can't occur here.
  return {
    uid,
    displayName,
    formScore,
    band,
    chargeLabel: chargeFromLoad(trainingLoad),
    recoveryLabel: recoveryFromScore(recoveryScore),
    availabilityLabel: availabilityFrom(band),
    trendWeekPct: OWN_TRENDS[band],
    watchPoints: watchPoints.filter(point => point !== false),
    trainingHints: [ownHint(band, health)],
  };
}
