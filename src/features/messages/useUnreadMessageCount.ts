export interface UnreadMessageCount {
  count: number;
  refresh: () => Promise<void>;
}

const NONE: UnreadMessageCount = { count: 0, refresh: async () => {} };

/** The badge of the messages tab. It reads no conversations yet, so it never shows. */
export const useUnreadMessageCount = (): UnreadMessageCount => NONE;
