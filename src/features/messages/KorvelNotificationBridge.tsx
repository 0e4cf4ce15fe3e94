/** The place from which a tapped notification leads to its screen. It routes nothing yet. */
export const KorvelNotificationBridge = () => null;
