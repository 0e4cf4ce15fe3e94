/** The pitch's animations, as the keyframes of one cycle of each loop. */
import { AT_REST, type Pose } from '@/platform/looping.shared';

/** How far outside each side the ball enters and leaves. */
const OFF_PITCH = 40;

/** Enough for the straight steps between poses to pass for a curve. */
const STEPS = 48;

const quadInOut = (time: number) => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2);

/** From 0 to 1 and back, each way with a sine ease. */
const thereAndBack = (time: number) => (1 - Math.cos(2 * Math.PI * time)) / 2;

const between = (share: number, from: number, to: number) => from + (to - from) * share;
const through = (share: number, from: number, middle: number, to: number) =>
  share < 0.5 ? between(2 * share, from, middle) : between(2 * share - 1, middle, to);

const posesOf = (ease: (time: number) => number, poseAt: (progress: number) => Partial<Pose>): Pose[] =>
  Array.from({ length: STEPS + 1 }, (_, step) => ({ ...AT_REST, ...poseAt(ease(step / STEPS)) }));

/** The ball grows and rises towards mid-pitch, as if it came nearer, while its shadow widens. */
export function crossing(width: number) {
  const timing = { duration: 4800, delay: 300 };
  const ballX = (progress: number) => between(progress, -OFF_PITCH, width + OFF_PITCH);
  const ball = posesOf(quadInOut, progress => {
    const scale = through(progress, 0.72, 1.08, 0.78);
    return { x: ballX(progress), y: through(progress, 10, -4, 12), scaleX: scale, scaleY: scale, turn: 720 * progress };
  });
  const shadow = posesOf(quadInOut, progress => ({ x: ballX(progress), scaleX: through(progress, 0.55, 1.15, 0.6) }));
  return { ball: { ...timing, poses: ball }, shadow: { ...timing, poses: shadow } };
}

const BOB_MS = 1800;
const floatY = (lift: number) => -8 * lift;

export const BALL_BOB = { duration: BOB_MS, poses: posesOf(thereAndBack, lift => ({ y: floatY(lift) })) };

export const SHADOW_BOB = {
  duration: BOB_MS,
  poses: posesOf(thereAndBack, lift => ({ opacity: between(lift, 0.4, 0.22), scaleY: between(lift, 1, 0.7) })),
};

export const SPARK_DRIFT = {
  duration: 2800,
  poses: posesOf(
    time => time,
    particle => ({ opacity: through(particle, 0.12, 0.6, 0.12), y: between(particle, 10, -14) }),
  ),
};

export const GLOW_BREATH = {
  duration: 4400,
  poses: posesOf(thereAndBack, depthPulse => ({ opacity: between(depthPulse, 0.18, 0.42) })),
};
