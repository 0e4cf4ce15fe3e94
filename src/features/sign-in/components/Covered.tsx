import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OUT_OF_REACH, rememberFocus } from '@/platform/reach';

function FocusKeeper() {
  // While it renders: a browser drops the focus as soon as what holds it is out of reach.
  const [giveFocusBack] = useState(rememberFocus);
  useEffect(() => giveFocusBack, [giveFocusBack]);
  return null;
}

/** What lies under a layer: out of reach of the keyboard and of screen readers, until it gets its focus back. */
export function Covered({ when, children }: PropsWithChildren<{ when: boolean }>) {
  return (
    <View {...(when ? OUT_OF_REACH : undefined)} collapsable={false} style={styles.fill}>
      {children}
      {when && <FocusKeeper />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
