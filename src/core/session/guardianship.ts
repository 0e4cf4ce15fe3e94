import { useSyncExternalStore } from 'react';
import { createStore } from '../store';

/** The adult player who is known to be a minor's guardian too. */
const guardian = createStore<string | undefined>(undefined);

export const rememberGuardian = (uid: string): void => guardian.set(uid);

export const useIsKnownGuardian = (uid: string | undefined): boolean =>
  useSyncExternalStore(guardian.subscribe, guardian.get) === uid && uid !== undefined;
