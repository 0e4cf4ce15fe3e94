import { createStore } from '@/core/store';

/** The conversation that somebody is looking at, about which no notice is shown. */
export const conversationInSight = createStore<string | undefined>(undefined);
