import { ImpactFeedbackStyle, impactAsync, NotificationFeedbackType, notificationAsync } from 'expo-haptics';

const IMPACTS = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
};
const OUTCOMES = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

export type Impact = keyof typeof IMPACTS;
export type Outcome = keyof typeof OUTCOMES;

// Haptics are fire-and-forget, so a failure is ignored.
const ignore = () => undefined;

/** A touch that can be felt. */
export const feelImpact = (impact: Impact): void => void impactAsync(IMPACTS[impact]).catch(ignore);

/** How an action ended. */
export const feelOutcome = (outcome: Outcome): void => void notificationAsync(OUTCOMES[outcome]).catch(ignore);
