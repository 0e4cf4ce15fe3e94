import { useSyncExternalStore } from 'react';
import { heldUserState, type UserStateSnapshot } from './heldUserState';

/** Undefined before the first recorded action or restored state, and after a sign-out. */
export const useUserStateStore = (): UserStateSnapshot | undefined =>
  useSyncExternalStore(heldUserState.subscribe, heldUserState.get);
