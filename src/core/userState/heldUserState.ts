/**
 * Separate from the rules that fill it, so that the session can clear it without pulling them into
 * the first script.
 */
import { createStore } from '../store';
import type { HealthSnapshot } from './health';
import type { Progression } from './progression';
import type { UserActionKind } from './userActions';

export interface UserStateSnapshot {
  health: HealthSnapshot;
  progression: Progression;
  lastAction?: UserActionKind;
  /** Grows by one with every change. */
  refreshToken: number;
}

export const heldUserState = createStore<UserStateSnapshot | undefined>(undefined);

export const resetUserState = (): void => heldUserState.set(undefined);
