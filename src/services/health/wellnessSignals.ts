/** Turns the viewer's own reading into the signals of a check-in, and gathers those of a squad. */
import { clamp, round } from '@/core/numbers';
import type { User } from '@/core/records/user';
import type { WellnessByUid, WellnessSignals } from '@/core/records/wellness';
import type { HealthSnapshot } from '@/core/userState/health';
import type { WearableMetrics } from '@/core/userState/wearable';

type Member = Pick<User, 'uid'>;

/** What is assumed of a member who hasn't checked in. */
export const defaultWellnessForUser = (): WellnessSignals => ({
  sleep_hours: 7,
  fatigue: 4,
  stress: 3,
  recovery: 7,
  wellness_score: 7,
  pain: 0,
  training_attendance_rate: 0.85,
  minutes_last_7d: 90,
  recovery_hours_since_last: 60,
  injury_recency_days: null,
  suspended: false,
  injured: false,
});

/**
 * Rounds first, then holds the result within 1 to 10, so a 0 comes out as 1.
 */
const toScale = (value: number) => clamp(round(value), 1, 10);

/** How tired a resting heart rate makes somebody look. */
function fatigueFromHeartRate(bpm: number): number {
  if (bpm <= 55) return 2;
  if (bpm <= 65) return 4;
  return bpm <= 75 ? 6 : 8;
}

/**
 * Changes `signals` in place, so the caller passes a copy. A null measure leaves what was there.
 */
function applyMetrics(signals: WellnessSignals, metrics: WearableMetrics): void {
  const { sleepHoursLastNight, workoutDurationMin, hrvMs, restingHeartRate, stepsToday } = metrics;
  if (sleepHoursLastNight !== null) signals.sleep_hours = sleepHoursLastNight;
  // Can only raise the week's minutes: 45 minutes of workout leave an assumed 90 as it is, 120
  // replace it.
  if (workoutDurationMin !== null) signals.minutes_last_7d = Math.max(signals.minutes_last_7d ?? 0, workoutDurationMin);
  // Replaces a recovery that is already there: 48 gives 6, and 100 gives 12.5, held at 10.
  if (hrvMs !== null) signals.recovery = toScale(hrvMs / 8);
  if (restingHeartRate !== null) {
    const fatigue = fatigueFromHeartRate(restingHeartRate);
    // Heart rate only fills gaps, and comes after the variability so that the latter's recovery
    // stands. With neither value known, 60 bpm gives fatigue 4 and recovery 7.
    signals.fatigue ??= fatigue;
    signals.recovery ??= toScale(11 - fatigue);
  }
  // Comes last, to add to the fatigue settled above: 4 becomes 5, and an unknown one counts as 5
  // and becomes 6. Exactly 12,000 steps add nothing.
  if (stepsToday !== null && stepsToday > 12_000) signals.fatigue = toScale((signals.fatigue ?? 5) + 1);
}

/**
 * A floor for the pain in these states; a higher value that was reported stays.
 */
const LEAST_PAIN: Partial<Record<HealthSnapshot['state'], number>> = { INJURY_RISK: 5, OVERLOADED: 3 };

/**
 * Overwrites fatigue and recovery, even those just taken from the wearable, while pain and
 * recovery hours are only raised.
 */
function applyHealth(signals: WellnessSignals, { fatigueScore, recoveryScore, state }: HealthSnapshot): void {
  signals.fatigue = toScale(fatigueScore / 10);
  signals.recovery = toScale(recoveryScore / 10);
  const leastPain = LEAST_PAIN[state];
  if (leastPain !== undefined) signals.pain = Math.max(signals.pain ?? 0, leastPain);
  if (state === 'RECOVERY') signals.recovery_hours_since_last = Math.max(signals.recovery_hours_since_last ?? 0, 48);
}

export function wearableToWellnessSignals(
  metrics?: WearableMetrics | null,
  health?: HealthSnapshot | null,
  base: WellnessSignals = {},
): WellnessSignals {
  // A copy, because `base` can be the member's check-in from the caller's map. Health is applied
  // after the metrics, so its fatigue and recovery win.
  const signals = { ...base };
  if (metrics) applyMetrics(signals, metrics);
  if (health) applyHealth(signals, health);
  const { sleep_hours, recovery, fatigue = 5 } = signals;
  // A score that is already there is kept, even when the signals under it have changed. Otherwise
  // sleep 8, recovery 6 and fatigue 4 give (8 + 6 + 6) / 3, rounded to 7.
  if (signals.wellness_score === undefined && (sleep_hours !== undefined || recovery !== undefined))
    signals.wellness_score = toScale((clamp(sleep_hours ?? 7, 0, 10) + (recovery ?? 6) + (10 - fatigue)) / 3);
  return signals;
}

interface Squad {
  members: readonly Member[];
  checkinsByUid?: WellnessByUid;
  /** The viewer, whose own readings count. */
  selfUid?: string;
  selfWearable?: WearableMetrics | null;
  selfHealth?: HealthSnapshot | null;
}

/** A check-in replaces all that is assumed, also where it says nothing. */
export function buildWellnessByUid({ members, checkinsByUid, selfUid, ...self }: Squad): WellnessByUid {
  const signalsOf = (member: Member) => {
    const signals = checkinsByUid?.[member.uid] ?? defaultWellnessForUser();
    // Only the viewer's signals are adjusted by their own readings, on top of a check-in as well
    // as of the assumed values.
    return member.uid === selfUid ? wearableToWellnessSignals(self.selfWearable, self.selfHealth, signals) : signals;
  };
  return Object.fromEntries(members.map(member => [member.uid, signalsOf(member)]));
}
