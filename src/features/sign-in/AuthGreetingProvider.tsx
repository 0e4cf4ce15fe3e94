/*
 * Keeps at most one greeting in state and renders it in a full-screen layer above the children. A
 * listener registered on mount receives greetings from the session; the reveal's end and a close
 * request both go through end, which removes the layer and reports back. Once a profile exists,
 * the reveal is fetched ahead.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AuthGreeting, completeAuthGreeting, registerAuthGreetingListener } from '@/core/session/greeting';
import { useAuthOptional } from '@/core/session/useAuth';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { LateSessionReveal, prefetchSessionReveal } from '@/features/onboarding/LateSessionReveal';
import { AUTH_XP } from '@/kits/auth/authLook';

export function AuthGreetingOverlay({ greeting, onDone }: { greeting: AuthGreeting; onDone: () => void }) {
  const isGoodbye = greeting.kind === 'goodbye';
  return (
    <FullScreenLayer label={isGoodbye ? 'Au revoir' : 'Bienvenue'} onRequestClose={onDone}>
      <View style={styles.page}>
        <LateSessionReveal tone={isGoodbye ? 'goodbye' : 'welcome'} onComplete={onDone} />
      </View>
    </FullScreenLayer>
  );
}

/** Shows the greetings that the session asks for above everything, and tells it when one is over. */
export function AuthGreetingProvider({ children }: PropsWithChildren) {
  // Counted, so that a greeting which replaces another plays from its start.
  const [current, setCurrent] = useState<{ greeting: AuthGreeting; count: number }>();
  // The registration's return value is the cleanup, and a functional update lets this single
  // registration see the latest count.
  useEffect(
    () => registerAuthGreetingListener(greeting => setCurrent(last => ({ greeting, count: (last?.count ?? 0) + 1 }))),
    [],
  );

  const isSignedIn = useAuthOptional()?.profile !== undefined;
  // Depends on the boolean, so later changes to the profile do not fetch again.
  useEffect(() => {
    if (isSignedIn) void prefetchSessionReveal();
  }, [isSignedIn]);

  function end(): void {
    setCurrent(undefined);
    // Closing the layer without this call would leave the session untold, so both ways out share
    // end.
    completeAuthGreeting();
  }

  return (
    <>
      {children}
      {current && <AuthGreetingOverlay key={current.count} greeting={current.greeting} onDone={end} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: AUTH_XP.black } });
