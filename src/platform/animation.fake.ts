import type { AnimationEngine, Move } from './animation.shared';

export const NATIVE_DRIVER: boolean = false;

interface HeldMove extends Move {
  /** Tells that the move has ended, as often as it is called, and leaves its value where it is. */
  report: (finished: boolean) => void;
}

/** Every move arrives at once, unless `holding` is on: then it stands still in `held` and reports nothing by itself. */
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
