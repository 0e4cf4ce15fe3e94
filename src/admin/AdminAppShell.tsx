/*
 * Chooses what stands in the window: a loader while the claim is being read, the console once it
 * is confirmed, the gate otherwise. The data provider is mounted inside the console's branch
 * alone, so its reads begin after the confirmation and its state goes when that branch does. The
 * gate's button comes back here through checkAgain, which shows the loader until the claim has
 * been refreshed.
 */
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PaneBoundary } from '@/design/PaneBoundary';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { AdminGateScreen } from './AdminGateScreen';
import { AdminShellInner } from './AdminShellInner';
import { AdminDataProvider } from './data/AdminDataProvider';
import { AdminMotionProvider } from './kit/AdminMotionProvider';
import { AdminPaneSkeleton } from './kit/AdminSkeletons';
import { AdminText } from './kit/AdminText';
import { ADMIN_COLORS, ADMIN_TOKENS, adminSpace } from './kit/adminTokens';
import { useIsAdmin } from './useIsAdmin';

interface Props {
  onPreviewUserApp: () => void;
  onPreviewPresidentPole: () => void;
}

/** Only these edges: the console's bars and panes handle the others. */
const SIDES = ['left', 'right'] as const;

/**
 * The boundary sits inside the colours and the safe area, so whatever it renders gets the
 * console's colours and stays clear of the side edges.
 */
const Window = ({ children }: { children: ReactNode }) => (
  <ShellColorsContext value={ADMIN_COLORS}>
    <SafeAreaView edges={SIDES} style={styles.window}>
      <StatusBar style="light" />
      <PaneBoundary>{children}</PaneBoundary>
    </SafeAreaView>
  </ShellColorsContext>
);

const Loader = () => (
  <View style={styles.loader}>
    <AdminPaneSkeleton rows={4} />
    <AdminText variant="caption" muted>
      Chargement de la console…
    </AdminText>
  </View>
);

/** The operators' console, in place of the application. No record is read before the claim is confirmed. */
export function AdminAppShell(previews: Props) {
  const { isAdmin, claimLoading, refreshAdminClaim } = useIsAdmin();
  const [isChecking, setChecking] = useState(false);
  // The flag goes down only after the refresh has ended, so the gate is replaced by the loader
  // meanwhile and the answer is judged once, from the new isAdmin.
  async function checkAgain(): Promise<void> {
    setChecking(true);
    await refreshAdminClaim();
    setChecking(false);
  }
  return (
    <Window>
      {claimLoading || isChecking ? (
        <Loader />
      ) : isAdmin ? (
        <AdminDataProvider>
          <AdminMotionProvider>
            <AdminShellInner {...previews} />
          </AdminMotionProvider>
        </AdminDataProvider>
      ) : (
        <AdminGateScreen onCheckAgain={checkAgain} />
      )}
    </Window>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: ADMIN_TOKENS.bg },
  loader: { flex: 1, justifyContent: 'center', gap: adminSpace.lg, padding: adminSpace.xl },
});
