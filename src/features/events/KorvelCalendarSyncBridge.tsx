/** The place where a person's events follow into the device's calendar. It copies nothing yet. */
export const KorvelCalendarSyncBridge = () => null;
