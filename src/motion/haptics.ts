/*
 * Ties named events to an impact or an outcome of the platform's haptics, so that a feel is
 * changed here and not in the screens.
 */
import { feelImpact, feelOutcome } from '@/platform/haptics';

/** All the application's haptics. They are fire-and-forget and never fail. */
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
