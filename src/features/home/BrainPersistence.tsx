/*
 * Loads a user's brain state when their uid is known and saves it after changes to the user state
 * store, through a component that draws nothing.
 */
import { useEffect } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { userStateStore } from '@/core/userState/userStateStore';
import { flushBrainState, hydrateBrainState } from '@/services/brain/brainState';

/** A burst of changes is saved once, this long after the last one. */
const REST_MS = 2500;

export function useBrainPersistence(uid: string | undefined): void {
  useEffect(() => {
    if (!uid) return;
    void hydrateBrainState(uid);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const unsubscribe = userStateStore.subscribe(() => {
      clearTimeout(timer);
      timer = setTimeout(() => void flushBrainState(uid), REST_MS);
    });
    // Saves at once on sign-out, account change or unmount, because clearing the timer would
    // otherwise lose the changes of the last 2.5 seconds.
    return () => {
      unsubscribe();
      clearTimeout(timer);
      void flushBrainState(uid);
    };
  }, [uid]);
}

export function BrainPersistence() {
  useBrainPersistence(useAuth().profile?.uid);
  return null;
}
