/*
 * Draws a list as a card of rows. EventRows supplies the card and the list role, EventRow the
 * matching listitem role and the dividing line.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KorvelSurface } from '@/design/KorvelSurface';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** A card of rows, with a line between them. */
export const EventRows = ({ children }: { children: ReactNode }) => (
  <KorvelSurface role="list" variant="module">
    {children}
  </KorvelSurface>
);

interface RowProps {
  isFirst: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The line is the top border of each row but the first, so the caller has to say which one that
 * is. `style` comes last and may override the padding, as AttendanceRow does.
 */
export function EventRow({ isFirst, style, children }: RowProps) {
  const { border } = useThemeColors();
  return (
    <View role="listitem" style={[styles.row, !isFirst && { borderTopWidth: 1, borderTopColor: border }, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
});
