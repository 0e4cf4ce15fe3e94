import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../tokens';
import { useThemeColors } from '../useThemedScreen';

/** Names the record that stands beside its list; its id is one of the words. */
export const ShownRecordContext = createContext<string | undefined>(undefined);

/** Marks the line of that record. */
export function ShownMark({ lineKey, gap }: { lineKey: string; gap: number }) {
  const shown = useContext(ShownRecordContext)?.split(/[^\w-]+/);
  const { accent } = useThemeColors();
  if (
    !shown ||
    !lineKey.startsWith('row ') ||
    !lineKey
      .split(' ')
      .slice(2)
      .some(id => shown.includes(id))
  )
    return null;
  return <View testID="shown-record" style={[styles.mark, { bottom: gap, backgroundColor: accent }]} />;
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', top: 0, left: -spacing.sm - 2, width: 4, borderRadius: 2, pointerEvents: 'none' },
});
