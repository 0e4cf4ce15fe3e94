import { AT_REST, type Pose } from '@/platform/looping.shared';
import { korvelMotion } from './tokens';

/** A loop interpolates linearly between poses; this many each way looks like a curve. */
const STEPS = 16;

/** The poses of one cycle that eases from 0 to 1 and back. */
export const thereAndBack = (poseAt: (way: number) => Partial<Pose>): Pose[] =>
  Array.from({ length: 2 * STEPS + 1 }, (_, step) => ({
    ...AT_REST,
    ...poseAt(korvelMotion.easing.inOut(1 - Math.abs(step / STEPS - 1))),
  }));
