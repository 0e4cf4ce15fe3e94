import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { OUT_OF_REACH } from '@/platform/reach';
import { useScreenFocus } from './useScreenFocus';

/** What lies under a layer: out of reach of the keyboard and of screen readers. It gets its focus back afterwards. */
export function Covered({ when, children }: PropsWithChildren<{ when: boolean }>) {
  return (
    <View ref={useScreenFocus(!when)} {...(when ? OUT_OF_REACH : undefined)} collapsable={false} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
