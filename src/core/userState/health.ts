/** An estimate of a player's load and recovery. Its texts speak of load and never diagnose. */
import { round } from '../numbers';

export type HealthState = 'OPTIMAL' | 'ACTIVE' | 'FATIGUED' | 'OVERLOADED' | 'INJURY_RISK' | 'RECOVERY';
export type RiskLevel = 'low' | 'medium' | 'high';

/** Each is missing when the wearable gave no value for it. */
interface WearableValues {
  sleepHoursLastNight?: number | null;
  stepsToday?: number | null;
  restingHeartRate?: number | null;
}

export interface HealthInput extends WearableValues {
  /** Carried along for callers; no formula here reads it. */
  globalScore: number;
  upcomingEventsCount: number;
  pendingConvocations: number;
  recentMatchCount: number;
  streakDays: number;
  /** In percent. */
  profileCompletion: number;
  /** The wearable's values count only with this. */
  wearableConnected?: boolean;
}

export interface HealthSnapshot {
  /** A match, an event or a wearable's reading says something. Without any, the scores are those of nobody. */
  hasData: boolean;
  state: HealthState;
  /** At most 100. Like the training load, it falls a little below 0 for somebody who is fully rested. */
  fatigueScore: number;
  recoveryScore: number;
  trainingLoad: number;
  injuryRisk: RiskLevel;
  loadCaution: RiskLevel;
  allowIntenseMatch: boolean;
  dailyPlanHint: string;
  coachMessage: string;
}

const ADVICE: Record<HealthState, Pick<HealthSnapshot, 'dailyPlanHint' | 'coachMessage'>> = {
  OPTIMAL: {
    dailyPlanHint: 'Séance technique ou match modéré',
    coachMessage: 'Votre charge est équilibrée. Bon moment pour performer.',
  },
  ACTIVE: {
    dailyPlanHint: 'Match ou entraînement ciblé',
    coachMessage: 'Vous êtes en forme. Priorisez un match compatible avec votre niveau.',
  },
  FATIGUED: {
    dailyPlanHint: 'Footing léger ou mobilité',
    coachMessage: 'Réduisez l’intensité aujourd’hui pour protéger la récupération.',
  },
  OVERLOADED: {
    dailyPlanHint: 'Repos actif uniquement',
    coachMessage: 'Charge élevée détectée. Vérifiez la disponibilité et adaptez l’intensité si nécessaire.',
  },
  INJURY_RISK: {
    dailyPlanHint: 'Repos + surveillance de la charge',
    coachMessage:
      'Charge très élevée sur une période courte. Adaptez la charge et consultez un professionnel de santé en cas de douleur.',
  },
  RECOVERY: {
    dailyPlanHint: 'Réactivation progressive',
    coachMessage: 'Reprenez doucement : échauffement long et charge progressive.',
  },
};

export const HEALTH_STATES = Object.keys(ADVICE) as HealthState[];

const RISKS: Partial<Record<HealthState, RiskLevel>> = { INJURY_RISK: 'high', OVERLOADED: 'medium' };

/** The load is so high that only rest is advised. */
export const isAlarming = (state: HealthState): boolean => state === 'OVERLOADED' || state === 'INJURY_RISK';

const sleptLittle = ({ sleepHoursLastNight }: WearableValues) => (sleepHoursLastNight ?? 6) < 6;

const wearableLoadAdjustment = (values: WearableValues): number =>
  (sleptLittle(values) ? 8 : 0) +
  ((values.stepsToday ?? 0) > 10_000 ? 4 : 0) +
  ((values.restingHeartRate ?? 0) > 75 ? 3 : 0);

/** What the fatigue gains. Its thresholds are not those of the load that decides the state. */
export function wearableLoadPenalty(values: WearableValues | null = null): number {
  if (!values) return 0;
  const steps = values.stepsToday ?? 0;
  return (sleptLittle(values) ? 8 : 0) + (steps > 12_000 ? 6 : steps > 9_000 ? 3 : 0);
}

export function wearableRecoveryBonus(values: WearableValues | null = null): number {
  if (!values) return 0;
  const ofSleep = sleptLittle(values) ? -10 : (values.sleepHoursLastNight ?? 0) >= 7.5 ? 6 : 0;
  return ofSleep + ((values.restingHeartRate ?? Number.POSITIVE_INFINITY) <= 58 ? 4 : 0);
}

function resolveState(load: number, input: HealthInput): HealthState {
  if (load >= 55) return 'INJURY_RISK';
  if (load >= 40) return 'OVERLOADED';
  if (load >= 28) return 'FATIGUED';
  if (input.recentMatchCount === 0 && input.upcomingEventsCount === 0) return 'RECOVERY';
  return input.streakDays >= 3 && load < 20 ? 'ACTIVE' : 'OPTIMAL';
}

const toScore = (points: number) => Math.min(100, round(points));

export function computeHealthSnapshot(input: HealthInput): HealthSnapshot {
  const { recentMatchCount: matches, upcomingEventsCount: events, pendingConvocations: pending } = input;
  const { streakDays, profileCompletion } = input;
  const wearable = input.wearableConnected ? input : {};

  const load = 12 * matches + 8 * events + 6 * pending - 2 * streakDays + wearableLoadAdjustment(wearable);
  const state = resolveState(load, input);
  const risk = RISKS[state] ?? 'low';
  const fatigueScore = toScore(
    14 * matches + 9 * events + 7 * pending - 0.08 * profileCompletion + wearableLoadPenalty(wearable),
  );
  return {
    hasData: matches > 0 || events > 0 || pending > 0 || input.wearableConnected === true,
    state,
    fatigueScore,
    recoveryScore: toScore(
      55 + 4 * streakDays - 0.35 * fatigueScore + 0.12 * profileCompletion + wearableRecoveryBonus(wearable),
    ),
    trainingLoad: toScore(0.7 * fatigueScore + 11 * events),
    injuryRisk: risk,
    loadCaution: risk,
    allowIntenseMatch: state === 'OPTIMAL' || state === 'ACTIVE' || (state === 'FATIGUED' && fatigueScore < 45),
    ...ADVICE[state],
  };
}
