import { createStore } from './store';

export interface PassingNotice {
  /** Grows with each notice, so that the same text starts over. */
  id: number;
  title: string;
  message?: string;
}

/** What `design/PassingNotices` shows; a newer one replaces it. */
export const passingNotice = createStore<PassingNotice | undefined>(undefined);

let told = 0;

/**
 * Tells in passing what was stored, sent or done. It goes by itself, so what was refused, must be read or needs an answer
 * is a dialog (`platform/dialog`).
 */
export const showDone = (title: string, message?: string): void => passingNotice.set({ id: ++told, title, message });
