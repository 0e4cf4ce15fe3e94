import { useLayoutEffect, useState } from 'react';
import { latest } from '@/core/latest';
import { animationEngine } from '@/platform/animation';
import type { Move } from '@/platform/animation.shared';

export interface GuardedMove extends Move {
  /** The start value; by default the value continues from where it is. */
  from?: number;
}

export interface Transition {
  /** They start together, and all end when the first one does. */
  moves: readonly GuardedMove[];
  /** How long after the longest move's duration the transition is forced to end. */
  safetyMs: number;
  /** Jumps to the end, for reduced motion. */
  atOnce?: boolean;
  /** Called exactly once, unless a newer transition replaces this one or the component unmounts. */
  onEnd?: () => void;
}

const timeOf = ({ pace }: Move) => ('ms' in pace ? (pace.delay ?? 0) + pace.ms : 0);

function createGuard() {
  const nextGeneration = latest();
  let safetyTimer: ReturnType<typeof setTimeout> | undefined;

  /** Invalidates the callbacks and the timer of the previous transition. */
  function overtake() {
    clearTimeout(safetyTimer);
    return nextGeneration();
  }

  function run({ moves, safetyMs, atOnce = false, onEnd }: Transition): void {
    const isCurrent = overtake();
    const end = () => {
      if (!isCurrent()) return;
      overtake(); // first: setting a value stops its move, which then reports too
      for (const { value, to } of moves) value.setValue(to);
      onEnd?.();
    };
    if (atOnce) {
      end();
      return;
    }

    safetyTimer = setTimeout(end, Math.max(...moves.map(timeOf)) + safetyMs);
    for (const move of moves) {
      if (!isCurrent()) return;
      if (move.from !== undefined) move.value.setValue(move.from);
      animationEngine.play(move, finished => {
        if (!finished || move === moves[0]) end();
      });
    }
  }

  return { run, overtake };
}

/**
 * Returns a function that runs a component's transitions, each replacing the previous one. A
 * transition always reaches its end values, whether the engine reports its end once, twice, as
 * interrupted or never.
 */
export function useGuardedMotion(): (transition: Transition) => void {
  const [guard] = useState(createGuard);
  useLayoutEffect(() => () => void guard.overtake(), [guard]);
  return guard.run;
}
