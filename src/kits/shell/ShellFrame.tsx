import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { PaneBoundary } from '@/design/PaneBoundary';
import { BelowStatusBar } from '@/design/statusBarInset';
import { useThemedScreen } from '@/design/useThemedScreen';

/** The whole window, for a shell that is shown in place of the main layout. */
export function ShellFrame({ edges, children }: { edges?: readonly Edge[]; children: ReactNode }) {
  return (
    <SafeAreaView edges={edges} style={useThemedScreen().rootStyle}>
      <StatusBar style="light" />
      <BelowStatusBar value>
        <PaneBoundary>{children}</PaneBoundary>
      </BelowStatusBar>
    </SafeAreaView>
  );
}
