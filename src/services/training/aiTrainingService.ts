/** Training sessions written by the server. Rejects with a French message; callers show it. */
import { callFunction, LONGEST_WRITING } from '@/core/backend/functions';
import {
  listOf,
  numericOnly,
  optionalText,
  optionalTextList,
  type Stored,
  toMap,
  toNumber,
  toText,
} from '@/core/records/read';
import type {
  Equipment,
  IndividualObjective,
  TrainingExercise,
  TrainingLevel,
  TrainingObjective,
  TrainingPhase,
  TrainingSessionPlan,
} from './trainingTables';

/**
 * Sent to the server function as it stands, so these field names are part of the call and can't be
 * renamed here alone.
 */
export interface CollectiveTrainingRequest {
  club_id: string;
  team_id?: string;
  objective: TrainingObjective;
  duration_min: number;
  level: TrainingLevel;
  player_count: number;
  coach_notes?: string;
}

export interface IndividualTrainingRequest {
  objective: IndividualObjective;
  position?: string;
  level: TrainingLevel;
  duration_min: number;
  /**
   * `rien` can't be listed among real equipment; a player who has none sends an empty list.
   */
  equipment: Exclude<Equipment, 'rien'>[];
  partner: boolean;
}

/**
 * Passed with both calls, so the two functions have to be deployed in this region.
 */
const REGION = 'europe-west1';

/**
 * Picks the known fields one by one, so anything else in the answer stays out of the plan.
 */
const exerciseOf = (exercise: Stored): TrainingExercise => ({
  name: toText(exercise.name),
  description: toText(exercise.description),
  sets: numericOnly(exercise.sets),
  reps: numericOnly(exercise.reps),
  rest_sec: numericOnly(exercise.rest_sec),
  tips: optionalTextList(exercise.tips),
  duration_min: numericOnly(exercise.duration_min),
  equipment: optionalTextList(exercise.equipment),
});

const phaseOf = (phase: Stored): TrainingPhase => ({
  name: toText(phase.name),
  label: optionalText(phase.label),
  duration_min: toNumber(phase.duration_min),
  exercises: listOf(phase.exercises, exerciseOf),
});

/**
 * The shared path of both kinds of session: the answer is read from the outside in, first the
 * plan, then each phase with `phaseOf`, then its exercises with `exerciseOf`.
 */
async function generate(
  name: string,
  request: CollectiveTrainingRequest | IndividualTrainingRequest,
): Promise<TrainingSessionPlan> {
  // The answer is treated as unknown data and not cast to the plan's type. `LONGEST_WRITING` goes
  // along because a whole session is written during the call.
  const plan = toMap(await callFunction(name, request, REGION, LONGEST_WRITING));
  return {
    objective: toText(plan.objective),
    duration_min: toNumber(plan.duration_min),
    phases: listOf(plan.phases, phaseOf),
  };
}

/**
 * The two entries differ only in the function they call and the request they accept; the plan has
 * the same form.
 */
export const aiTrainingService = {
  generateCollective: (request: CollectiveTrainingRequest): Promise<TrainingSessionPlan> =>
    generate('generateTrainingSession', request),
  generateIndividual: (request: IndividualTrainingRequest): Promise<TrainingSessionPlan> =>
    generate('generateHomeTraining', request),
};
