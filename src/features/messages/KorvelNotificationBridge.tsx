/** A placeholder for routing a tapped notification to its screen. It routes nothing yet. */
export const KorvelNotificationBridge = () => null;
