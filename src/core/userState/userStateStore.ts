/** What the recommendations know of the signed-in person between screens. It lives in memory only. */
import type { User } from '../records/user';
import { eventBus } from './eventBus';
import type { HealthSnapshot } from './health';
import { resetUserState, heldUserState as store, type UserStateSnapshot } from './heldUserState';
import { addXp, type Progression } from './progression';
import { dispatchUserAction, type UserActionContext, type UserActionKind } from './userActions';

function hold(state: Omit<UserStateSnapshot, 'refreshToken'>): UserStateSnapshot {
  const snapshot = { ...state, refreshToken: (store.get()?.refreshToken ?? 0) + 1 };
  store.set(snapshot);
  return snapshot;
}

export const userStateStore = {
  get: store.get,

  /**
   * Calls the listener at once, even when the store is empty, and returns the unsubscribe function.
   */
  subscribe(listener: (snapshot: UserStateSnapshot | undefined) => void): () => void {
    const unsubscribe = store.subscribe(listener);
    listener(store.get());
    return unsubscribe;
  },

  applyAction(
    user: User,
    action: UserActionKind,
    context: UserActionContext,
    progression: Progression,
  ): UserStateSnapshot {
    const { health, progressionDelta } = dispatchUserAction(user, action, context);
    return hold({
      health,
      progression: addXp(progression, progressionDelta.xp),
      lastAction: action,
    });
  },

  setFromBrain(health: HealthSnapshot, progression: Progression): void {
    hold({ health, progression });
  },

  reset: resetUserState,
};

eventBus.on('user_action', () => {
  const held = store.get();
  if (held) hold(held);
});
