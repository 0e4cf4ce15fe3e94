import { useLayoutEffect, useState } from 'react';
import { latest } from '@/core/latest';
import { animationEngine } from '@/platform/animation';
import type { Move } from '@/platform/animation.shared';

export interface GuardedMove extends Move {
  /** Where the value is put first; otherwise it goes on from where it stands. */
  from?: number;
}

export interface Transition {
  /** They start together, and the end of the first is the end of them all. */
  moves: readonly GuardedMove[];
  /** How long after the time of the longest move the transition is ended by force. */
  safetyMs: number;
  /** Goes straight to the end, for those who want less movement. */
  atOnce?: boolean;
  /** Heard exactly once, unless a newer transition overtakes this one or the component goes. */
  onEnd?: () => void;
}

const timeOf = ({ pace }: Move) => ('ms' in pace ? (pace.delay ?? 0) + pace.ms : 0);

function createGuard() {
  const nextGeneration = latest();
  let safetyTimer: ReturnType<typeof setTimeout> | undefined;

  /** From here on, the reports and the timer of whatever ran before do nothing. */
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
 * Gives the function that runs a component's transitions, each in place of the one before. A transition always arrives
 * at its end values, whether the engine reports its end, reports it cut short, reports it twice or never does.
 */
export function useGuardedMotion(): (transition: Transition) => void {
  const [guard] = useState(createGuard);
  useLayoutEffect(() => () => void guard.overtake(), [guard]);
  return guard.run;
}
