import type { AnimationEngine, Move } from './animation.shared';

export const NATIVE_DRIVER: boolean = false;

interface HeldMove extends Move {
  /** Calls the move's end callback, as often as it is called, without changing the value. */
  report: (finished: boolean) => void;
}

/**
 * Every move completes at once, unless `holding` is on: then it is paused in `held` and reports
 * nothing by itself.
 */
export const fakeAnimations = {
  holding: false,
  held: [] as HeldMove[],
  reset() {
    this.holding = false;
    this.held = [];
  },
};

export const animationEngine: AnimationEngine = {
  play(move, onEnd) {
    if (fakeAnimations.holding) {
      fakeAnimations.held.push({ ...move, report: finished => onEnd?.(finished) });
      return;
    }
    move.value.setValue(move.to);
    onEnd?.(true);
  },
};
