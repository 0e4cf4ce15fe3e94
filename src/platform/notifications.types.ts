/** What travels with a notification and comes back when the person taps it. */
export type NotificationData = Record<string, string>;

export interface Notification {
  /** A notification replaces a scheduled one with the same id. */
  id?: string;
  title: string;
  body: string;
  data?: NotificationData;
  sound?: boolean;
}

export interface NotificationTap {
  id: string;
  /** When it was shown, in milliseconds. A reminder keeps its id when it is shown again. */
  shownAt?: number;
  data: NotificationData;
}
