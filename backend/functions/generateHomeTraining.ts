/*
 * Builds a solo training plan from the signed-in caller's equipment, objective, level, duration
 * and partner flag. Drills are filtered by equipment, then each gets the same effort and tips
 * before trainingPlan puts them together.
 */
import type { ServerFunction } from '../server/index.ts';
import { BARE_HANDS, INDIVIDUAL } from './shared/drills.ts';
import { Input, keysOf } from './shared/input.ts';
import { signedIn } from './shared/rights.ts';
import { trainingPlan } from './shared/trainingPlan.ts';

const EFFORT = {
  beginner: { sets: 2, reps: 8, rest_sec: 60 },
  intermediate: { sets: 3, reps: 10, rest_sec: 45 },
  advanced: { sets: 4, reps: 12, rest_sec: 30 },
};

/** Proposes only what the player's equipment allows. */
export const generateHomeTraining: ServerFunction = (data, context) => {
  signedIn(context);
  const input = new Input(data);
  const owned = input.texts('equipment', 20);
  // A drill that lists no equipment passes for everybody. When no drill passes, BARE_HANDS
  // replaces the empty list below.
  const possible = INDIVIDUAL[input.choice('objective', keysOf(INDIVIDUAL))].filter(({ equipment }) =>
    equipment.every(thing => owned.includes(thing)),
  );
  const effort = EFFORT[input.choice('level', keysOf(EFFORT))];
  const tips = input.flag('partner') ? ['À deux : l’un joue, l’autre compte et corrige, puis changez.'] : [];
  return trainingPlan(
    'Séance individuelle',
    input.whole('duration_min', 10, 120),
    (possible.length ? possible : BARE_HANDS).map(drill => ({ ...drill, ...effort, tips })),
  );
};
