import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { OUT_OF_REACH } from '@/platform/reach';
import { OnScreenWhen } from './OnScreenWhen';
import { useScreenFocus } from './useScreenFocus';

/**
 * Hides content under a layer from the keyboard and screen readers, and restores its focus
 * afterwards.
 */
export function Covered({ when, children }: PropsWithChildren<{ when: boolean }>) {
  return (
    <View ref={useScreenFocus(!when)} {...(when ? OUT_OF_REACH : undefined)} collapsable={false} style={styles.fill}>
      {/* A covered screen's own back handler or sheet must not take priority over the layer. */}
      <OnScreenWhen shown={!when}>{children}</OnScreenWhen>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
