import { type PropsWithChildren, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AuthGreeting, completeAuthGreeting, registerAuthGreetingListener } from '@/core/session/greeting';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { KorvelText } from '@/design/KorvelText';
import { colors, spacing } from '@/design/tokens';

/** Long enough to read two words. */
const GREETING_MS = 900;

function AuthGreetingOverlay({ greeting, onDone }: { greeting: AuthGreeting; onDone: () => void }) {
  const message = greeting.kind === 'goodbye' ? 'Au revoir' : 'Bienvenue dans cette nouvelle expérience';
  return (
    <FullScreenLayer label={message} onRequestClose={onDone}>
      <View style={styles.page}>
        <KorvelText variant="brand" muted>
          KORVEL
        </KorvelText>
        <KorvelText variant="hero" style={styles.message}>
          {message}
        </KorvelText>
      </View>
    </FullScreenLayer>
  );
}

/** Shows the greetings that the session asks for above everything, and tells it when one is over. */
export function AuthGreetingProvider({ children }: PropsWithChildren) {
  const [greeting, setGreeting] = useState<AuthGreeting>();
  const end = useCallback(() => {
    setGreeting(undefined);
    completeAuthGreeting();
  }, []);

  useEffect(() => registerAuthGreetingListener(setGreeting), []);
  useEffect(() => {
    if (!greeting) return;
    const timer = setTimeout(end, GREETING_MS);
    return () => clearTimeout(timer);
  }, [greeting, end]);

  return (
    <>
      {children}
      {greeting && <AuthGreetingOverlay greeting={greeting} onDone={end} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.xl,
    backgroundColor: colors.background,
  },
  message: { textAlign: 'center' },
});
