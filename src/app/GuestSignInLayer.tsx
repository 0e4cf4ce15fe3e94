import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthOverlayHost } from '@/features/sign-in/AuthOverlayHost';
import { Covered } from '@/motion/Covered';
import { useTabNavigation } from '@/navigation/tabNavigation';

interface Props {
  isOpen: boolean;
  onDismiss: () => void;
}

/** Above every shell and guard, because they change beneath it when the profile arrives, before the welcome has ended. */
export function GuestSignInLayer({ isOpen, onDismiss, children }: PropsWithChildren<Props>) {
  const { pendingAuthIntent, pendingChosenPole, pendingSignupProductLine, pendingSignupRole } = useTabNavigation();
  return (
    <View style={styles.root}>
      <Covered when={isOpen}>{children}</Covered>
      {isOpen && pendingAuthIntent && (
        <AuthOverlayHost
          intent={pendingAuthIntent}
          initialPole={pendingChosenPole}
          signupProductLine={pendingSignupProductLine}
          signupInitialRole={pendingSignupRole}
          onDismiss={onDismiss}
        />
      )}
    </View>
  );
}

// The layer slides in from below the window, which must not scroll to it.
const styles = StyleSheet.create({ root: { flex: 1, overflow: 'hidden' } });
