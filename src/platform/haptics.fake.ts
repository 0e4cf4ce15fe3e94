/*
 * Records vibrations instead of playing them; impacts and outcomes share one list, which keeps
 * their order across both.
 */
import type { Impact, Outcome } from './haptics';

/** Every vibration in its order. */
export const fakeHaptics = {
  played: [] as (Impact | Outcome)[],
  reset() {
    this.played = [];
  },
};

export const feelImpact = (impact: Impact): void => void fakeHaptics.played.push(impact);
export const feelOutcome = (outcome: Outcome): void => void fakeHaptics.played.push(outcome);
