/*
 * Pins the formulas of `computeHealthSnapshot` with tables whose rows sit on or next to a
 * threshold. The first table covers the state and what follows from it, the second the three
 * scores, the third the wearable's part in the state. Changing a weight or a limit should break a
 * row here.
 */
import { computeHealthSnapshot, type HealthInput, type HealthState } from './health';

/**
 * Every count starts at zero, so a row's result comes only from the fields it names.
 */
const healthOf = (input: Partial<HealthInput>) =>
  computeHealthSnapshot({
    globalScore: 70,
    upcomingEventsCount: 0,
    pendingConvocations: 0,
    recentMatchCount: 0,
    streakDays: 0,
    profileCompletion: 0,
    ...input,
  });

// The load is 12 per match, 8 per event and 6 per convocation, less 2 per streak day. One of each
// with a streak of 3 gives 26 - 6 = 20, just too much for ACTIVE. Both 2, 1, 1, 0 and 2, 2, 0, 1
// have load 38, but their fatigue is 44 and 46, on either side of the limit of 45 for an intense
// match.
test.each<[matches: number, events: number, pending: number, streak: number, HealthState, string, boolean]>([
  [0, 0, 0, 5, 'RECOVERY', 'low', false],
  [0, 0, 5, 0, 'FATIGUED', 'low', true],
  [1, 0, 0, 3, 'ACTIVE', 'low', true],
  [0, 1, 0, 2, 'OPTIMAL', 'low', true],
  [1, 1, 1, 3, 'OPTIMAL', 'low', true],
  [1, 1, 1, 0, 'OPTIMAL', 'low', true],
  [1, 2, 0, 0, 'FATIGUED', 'low', true],
  [2, 1, 1, 0, 'FATIGUED', 'low', true],
  [2, 2, 0, 1, 'FATIGUED', 'low', false],
  [2, 2, 0, 0, 'OVERLOADED', 'medium', false],
  [4, 0, 1, 0, 'OVERLOADED', 'medium', false],
  [4, 1, 0, 0, 'INJURY_RISK', 'high', false],
])(
  '%i matches, %i events, %i convocations and a streak of %i: %s',
  (recentMatchCount, upcomingEventsCount, pendingConvocations, streakDays, state, risk, allowIntenseMatch) =>
    expect(healthOf({ recentMatchCount, upcomingEventsCount, pendingConvocations, streakDays })).toMatchObject({
      state,
      injuryRisk: risk,
      loadCaution: risk,
      allowIntenseMatch,
    }),
);

const worn = { wearableConnected: true };

// Recovery and load build on the rounded fatigue: one event, three convocations and one streak day
// give 9 + 21 = 30, then 55 + 4 - 10.5 = 48.5, shown as 49, and 21 + 11 = 32.
test.each<[Partial<HealthInput>, fatigue: number, recovery: number, training: number]>([
  [{}, 0, 55, 0],
  [{ profileCompletion: 100 }, -8, 70, -6],
  [{ recentMatchCount: 10 }, 100, 20, 70],
  [{ upcomingEventsCount: 1, pendingConvocations: 3, streakDays: 1 }, 30, 49, 32],
  [{ upcomingEventsCount: 7, streakDays: 20 }, 63, 100, 100],
  [{ sleepHoursLastNight: 4, stepsToday: 20_000 }, 0, 55, 0],
  [worn, 0, 55, 0],
  [{ ...worn, sleepHoursLastNight: 5.9 }, 8, 42, 6],
  [{ ...worn, sleepHoursLastNight: 6, stepsToday: 9_000, restingHeartRate: 59 }, 0, 55, 0],
  [{ ...worn, sleepHoursLastNight: 7.5, restingHeartRate: 58 }, 0, 65, 0],
  [{ ...worn, stepsToday: 12_000 }, 3, 54, 2],
  [{ ...worn, stepsToday: 12_500 }, 6, 53, 4],
])('%j scores fatigue %i, recovery %i and load %i', (input, fatigueScore, recoveryScore, trainingLoad) =>
  expect(healthOf(input)).toMatchObject({ fatigueScore, recoveryScore, trainingLoad }),
);

// Two matches make 24: a pulse of 76 adds 3 and stays under 28, while 10,500 steps add 4 and reach
// it.
test.each<[Partial<HealthInput>, HealthState]>([
  [{ recentMatchCount: 2, stepsToday: 10_000, restingHeartRate: 76 }, 'OPTIMAL'],
  [{ recentMatchCount: 2, stepsToday: 10_500 }, 'FATIGUED'],
  [{ recentMatchCount: 2, upcomingEventsCount: 1, sleepHoursLastNight: 5.9 }, 'OVERLOADED'],
  [{ recentMatchCount: 3, upcomingEventsCount: 2, restingHeartRate: 75 }, 'OVERLOADED'],
  [{ recentMatchCount: 3, upcomingEventsCount: 2, restingHeartRate: 76 }, 'INJURY_RISK'],
])('with a wearable, %j is %s', (input, state) => expect(healthOf({ ...worn, ...input }).state).toBe(state));
