import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScreenStack } from './ScreenStack';

/** Leaves a readable detail beside a shell's sidebar and the list. */
const WIDE = 1100;

interface Props {
  /** What was chosen in the list. */
  detail: ReactElement | undefined;
  /** Closes it. */
  onBack: () => void;
  /** In its place in a wide window, while nothing is chosen. */
  empty: ReactNode;
  /** The list. */
  children: ReactNode;
}

/** In a wide window the detail stands beside its list, and in a narrow one it covers the list. */
export function ListBesideDetail({ detail, onBack, empty, children }: Props) {
  const isWide = useWindowDimensions().width >= WIDE;
  return (
    <View style={styles.row}>
      <View style={isWide ? styles.list : styles.fill}>
        <ScreenStack pushed={isWide ? undefined : detail} onBack={onBack}>
          {children}
        </ScreenStack>
      </View>
      {isWide && <View style={styles.fill}>{detail ?? <View style={styles.middle}>{empty}</View>}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1, minWidth: 0 },
  list: { width: 400 },
  middle: { flex: 1, justifyContent: 'center' },
});
