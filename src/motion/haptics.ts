import { feelImpact, feelOutcome } from '@/platform/haptics';

/** The application's whole vocabulary of vibrations. Nobody waits for one, and none fails. */
export const korvelHaptics = {
  tabSwitch: () => feelImpact('light'),
  press: () => feelImpact('light'),
  confirm: () => feelOutcome('success'),
  warning: () => feelOutcome('warning'),
  error: () => feelOutcome('error'),
  like: () => feelImpact('medium'),
  cartAdd: () => feelOutcome('success'),
  rsvpConfirm: () => feelOutcome('success'),
  carpoolBook: () => feelOutcome('success'),
  matchGoal: () => feelImpact('heavy'),
};
