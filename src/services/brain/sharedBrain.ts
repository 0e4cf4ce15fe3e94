/** Several screens show the recommendations at once. They share one computation for as long as they ask the same. */
import type { Dashboard } from '../dashboard/dashboardRules';
import { type Brain, type BrainInput, computeBrain } from './brainOutput';

/** The home, the match area and the device's calendar differ in radius and position at most. */
const KEPT = 4;

interface Answer {
  input: BrainInput;
  brain: Brain;
}

/** By dashboard, so that an account's answers go with its records. */
const answers = new WeakMap<Dashboard, Answer[]>();

const isSame = (a: BrainInput, b: BrainInput) =>
  (Object.keys(a) as (keyof BrainInput)[]).every(name => a[name] === b[name]);

export function sharedBrain(input: BrainInput): Brain {
  const known = answers.get(input.dashboard) ?? [];
  const answer = known.find(earlier => isSame(earlier.input, input)) ?? { input, brain: computeBrain(input) };
  answers.set(input.dashboard, [answer, ...known.filter(earlier => earlier !== answer)].slice(0, KEPT));
  return answer.brain;
}
