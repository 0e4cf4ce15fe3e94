/*
 * Holds a player's tabs back until the session is ready and the gate is completed, and offers the
 * gate's state as a hook.
 */
import type { ReactNode } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useJoueurSession } from '@/design/joueurSession';
import { LoadingScreen } from '@/design/LoadingScreen';
import { lazyScreens } from '@/navigation/lazyScreens';

const { JoueurWhoAreYouGateScreen } = lazyScreens(() => import('../gate/JoueurWhoAreYouGateScreen'));

/** A player says who they are before seeing anything else. Everybody else passes. */
export function JoueurGateGuard({ children }: { children: ReactNode }) {
  const session = useJoueurSession();
  const uid = useSessionProfile()?.uid;
  // Without a session or a uid the children show at once. `ready` is tested first.
  if (session && uid) {
    if (!session.ready) return <LoadingScreen />;
    if (session.needsGate) return <JoueurWhoAreYouGateScreen key={uid} uid={uid} onComplete={session.completeGate} />;
  }
  return children;
}

/**
 * False without a session; it doesn't look at `ready`.
 */
export const useJoueurGateBlocksTabs = (): boolean => useJoueurSession()?.needsGate === true;
