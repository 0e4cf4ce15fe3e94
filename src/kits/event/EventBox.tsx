/*
 * Lays out a card with a heading row and the children straight below it, so the card's own gap
 * also separates one child from the next. The colours come from `useThemeColors`, not from the
 * coach's tokens.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** A card of an event's screen, under its icon and title. */
export function EventBox({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) {
  const colors = useThemeColors();
  return (
    <KorvelSurface variant="module" style={styles.box}>
      <View style={styles.heading}>
        <Icon name={icon} size={18} color={accentInk(colors.brand, colors)} />
        <KorvelText style={[styles.title, { color: colors.text }]}>{title}</KorvelText>
      </View>
      {children}
    </KorvelSurface>
  );
}

/**
 * `flexGrow` lets the card fill the free space along its parent's main axis, and `flexShrink`
 * makes a long title wrap beside the icon instead of running past the edge.
 */
const styles = StyleSheet.create({
  box: { flexGrow: 1, gap: spacing.xs, padding: spacing.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flexShrink: 1, fontWeight: '700' },
});
