/*
 * Spreads cards over one or two columns according to the width of the window.
 */
import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { presidentChrome, presidentLayout } from '../look/presidentTokens';

/** Cards one below the other; in a wide window in two columns, filled in turn. */
export function PresidentColumns({ children }: PropsWithChildren) {
  // The hook renders again when the window changes size, so turning a tablet can switch the
  // layout.
  const isWide = useWindowDimensions().width >= presidentChrome.wideBreakpoint;
  // Drops null and false children, so a card that is not shown takes no turn, and gives the rest
  // keys.
  const cards = Children.toArray(children);
  // A single card keeps the full width. Otherwise five cards split into 1, 3, 5 and 2, 4.
  if (!isWide || cards.length < 2) return <View style={styles.column}>{cards}</View>;
  return (
    <View style={styles.row}>
      <View style={[styles.column, styles.half]}>{cards.filter((_, index) => index % 2 === 0)}</View>
      <View style={[styles.column, styles.half]}>{cards.filter((_, index) => index % 2 === 1)}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: presidentLayout.sectionGap },
  column: { gap: presidentLayout.sectionGap },
  half: { flex: 1, minWidth: 0 },
});
