/*
 * Creates one session per mount, starts it in an effect, and gives its state and commands to
 * everything beneath.
 */
import { type PropsWithChildren, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { isFirebaseConfigured } from '@/core/backend/app';
import { AuthContext } from '@/core/session/useAuth';
import { createSession } from './session';

export function AuthProvider({ children }: PropsWithChildren) {
  const [session] = useState(createSession);
  useEffect(() => session.start(), [session]);
  const state = useSyncExternalStore(session.state.subscribe, session.state.get);
  // Neither a parent's render nor an unchanged state makes a new object, so consumers don't render
  // again for nothing.
  const value = useMemo(
    () => ({ ...state, ...session.commands, configured: isFirebaseConfigured() }),
    [state, session],
  );
  return <AuthContext value={value}>{children}</AuthContext>;
}
