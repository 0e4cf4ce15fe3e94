import { createStore } from '@/core/store';

/** How many forms the player's tabs show: the coach's button would cover their controls. */
export const formsShown = createStore(0);

export const countForms = (change: 1 | -1): void => formsShown.set(formsShown.get() + change);
