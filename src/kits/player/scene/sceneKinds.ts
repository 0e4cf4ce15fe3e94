/** The three worlds of the players' scenes, and how things move in them. */
import type { JoueurAgeGroup, JoueurPageIdentity } from '@/design/joueurIdentity';
import { thereAndBack } from '@/motion/thereAndBack';
import { AT_REST, type Pose } from '@/platform/looping.shared';

/**
 * A new kind needs an entry in `LOOKS`, which the compiler asks for, and a branch in `Extras`,
 * which it does not.
 */
export type JoueurSceneKind = 'pitch_playful' | 'pitch_dynamic' | 'pitch_data';

interface SceneLook {
  height: number;
  /**
   * Time for one crossing, in milliseconds.
   */
  crossingMs: number;
  /**
   * `ms` is the time for one way, so a full bob takes twice as long.
   */
  bob: { lift: number; ms: number };
  /** At the start, in the middle and at the end of a crossing. */
  ballScales: readonly [number, number, number];
  pitch: string;
  dark: string;
  tag: string;
}

/**
 * Shared by the two kinds for older players: a lower, slower bob and less change in size.
 */
const CALM_BALL = { bob: { lift: 10, ms: 780 }, ballScales: [0.8, 1.25, 0.85] } as const;

const LOOKS: Record<JoueurSceneKind, SceneLook> = {
  pitch_playful: {
    height: 230,
    crossingMs: 2800,
    bob: { lift: 16, ms: 520 },
    ballScales: [0.7, 1.45, 0.75],
    pitch: '#16a34a',
    dark: '#052e16',
    tag: 'ENCHAÎNEMENT ×3',
  },
  pitch_dynamic: {
    height: 210,
    crossingMs: 3400,
    ...CALM_BALL,
    pitch: '#0e7490',
    dark: '#020617',
    tag: 'CLASSÉ',
  },
  pitch_data: {
    height: 200,
    crossingMs: 4800,
    ...CALM_BALL,
    pitch: '#1d4ed8',
    dark: '#020617',
    tag: 'DONNÉES MATCH',
  },
};

/**
 * Differs from the playful look in its two colours only; size, timing and tag follow it.
 */
const GIRLS_PLAYFUL: SceneLook = { ...LOOKS.pitch_playful, pitch: '#0f766e', dark: '#042f2e' };

const KINDS: Record<JoueurAgeGroup, JoueurSceneKind> = {
  youth: 'pitch_playful',
  teen: 'pitch_dynamic',
  adult: 'pitch_data',
};

export const sceneKindOf = ({ ageGroup }: Pick<JoueurPageIdentity, 'ageGroup'>): JoueurSceneKind => KINDS[ageGroup];

/**
 * Gender matters for the playful kind alone. The result is a shared constant, so callers must not
 * change it.
 */
export const sceneLookOf = (kind: JoueurSceneKind, { gender }: Pick<JoueurPageIdentity, 'gender'>): SceneLook =>
  kind === 'pitch_playful' && gender === 'female' ? GIRLS_PLAYFUL : LOOKS[kind];

const STEPS = 48;
/** How far outside each side the ball enters and leaves. */
const OFF_PITCH = 40;

/**
 * Slow at both ends and fastest halfway: 0.25 gives 0.125 and 0.75 gives 0.875.
 */
const quadInOut = (time: number) => (time < 0.5 ? 2 * time ** 2 : 1 - 2 * (1 - time) ** 2);
/**
 * Two straight runs that meet at `middle`. With [0.7, 1.45, 0.75], a share of 0.25 gives 1.075.
 */
const through = (share: number, [from, middle, to]: readonly [number, number, number]) =>
  share < 0.5 ? from + (middle - from) * 2 * share : middle + (to - middle) * (2 * share - 1);

/**
 * Gives 49 poses, since both time 0 and time 1 are included. Fields that `poseAt` leaves out come
 * from `AT_REST`.
 */
const posesOf = (poseAt: (time: number) => Partial<Pose>): Pose[] =>
  Array.from({ length: STEPS + 1 }, (_, step) => ({ ...AT_REST, ...poseAt(step / STEPS) }));

/** The ball comes nearer and rises towards the middle of the pitch. */
export function crossingOf(width: number, { crossingMs, ballScales }: SceneLook) {
  const poseAt = (share: number): Pose => {
    const scale = through(share, ballScales);
    // For a width of 320 this runs from -40 to 360.
    const x = -OFF_PITCH + share * (width + 2 * OFF_PITCH);
    return { ...AT_REST, x, y: through(share, [10, -8, 12]), scaleX: scale, scaleY: scale };
  };
  // Easing is applied to the time before the pose is worked out, so place, height and size stay in
  // step. `still` skips the easing: 0.62 is a share of the way.
  return { duration: crossingMs, delay: 80, poses: posesOf(time => poseAt(quadInOut(time))), still: poseAt(0.62) };
}

export const bobOf = ({ bob: { lift, ms } }: SceneLook) => ({
  duration: 2 * ms,
  poses: thereAndBack(way => ({ y: -lift * way })),
});

/**
 * Ends on a full turn, which looks the same as the start, so a repeat shows no jump.
 */
export const SPIN = { duration: 2400, poses: posesOf(time => ({ turn: 360 * time })) };

export const ORB_PULSE = {
  duration: 3600,
  poses: thereAndBack(pulse => ({ opacity: 0.3 + 0.45 * pulse, scaleX: 0.9 + 0.2 * pulse, scaleY: 0.9 + 0.2 * pulse })),
  still: { ...AT_REST, opacity: 0.5 },
};

export const IMPACT_RING = {
  duration: 1400,
  poses: posesOf(time => {
    // Fast at first, then slowing: half the time gives 0.875, so the ring is already at scale 1.9
    // and almost faded out.
    const ring = 1 - (1 - time) ** 3;
    return { opacity: 0.55 * (1 - ring), scaleX: 0.5 + 1.6 * ring, scaleY: 0.5 + 1.6 * ring };
  }),
  still: { ...AT_REST, opacity: 0.3 },
};
