/** The stopwatch of the exercises. It belongs to the whole hub, and runs on while the player looks at something else. */
import { createStore, patchStore, type Store } from '@/core/store';
import { now } from '@/core/time';

export const PRESETS = [30, 60, 120, 300] as const;

export interface TimerState {
  /** In seconds. */
  remaining: number;
  isRunning: boolean;
  preset: number;
  /** The points that the last exercise has brought, until the next start. */
  validatedXp?: number;
}

export interface ExerciseTimer {
  state: Store<TimerState>;
  start: (preset: number) => void;
  pause: () => void;
  resume: () => void;
  reset: () => void;
  validate: (xp: number) => void;
}

/** Counts down to a moment, not tick by tick: a phone slows the ticks of an application in the background. */
export function createExerciseTimer(onEnd: () => void): ExerciseTimer {
  const state = createStore<TimerState>({ remaining: 0, isRunning: false, preset: 60 });
  let ticking: ReturnType<typeof setInterval> | undefined;

  const stop = () => {
    clearInterval(ticking);
    patchStore(state, { isRunning: false });
  };
  const run = (seconds: number) => {
    clearInterval(ticking);
    const end = now().getTime() + seconds * 1000;
    patchStore(state, { remaining: seconds, isRunning: true });
    ticking = setInterval(() => {
      const remaining = Math.max(0, Math.round((end - now().getTime()) / 1000));
      patchStore(state, { remaining });
      if (remaining > 0) return;
      stop();
      onEnd();
    }, 1000);
  };
  return {
    state,
    start(preset) {
      patchStore(state, { preset, validatedXp: undefined });
      run(preset);
    },
    pause: stop,
    resume: () => run(state.get().remaining),
    reset() {
      stop();
      patchStore(state, { remaining: state.get().preset, validatedXp: undefined });
    },
    validate: validatedXp => patchStore(state, { validatedXp }),
  };
}

/** 1:05 */
export const clockText = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

export const presetLabel = (seconds: number): string => (seconds < 60 ? `${seconds}s` : `${seconds / 60}m`);

const USUAL_XP = 30;

export const exerciseXp = (exercise?: { duration_min: number }): number =>
  exercise?.duration_min ? exercise.duration_min * 10 : USUAL_XP;
