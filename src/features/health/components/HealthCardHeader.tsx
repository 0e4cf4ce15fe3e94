/*
 * Lays out the top row of a health card: a heart on a tinted plate, a title over a caption, and an
 * optional control after them. The caller supplies the texts and the control, and the colours
 * follow the current theme and accent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  title: string;
  caption: string;
  /** At the right end. */
  children?: ReactNode;
}

export function HealthCardHeader({ title, caption, children }: Props) {
  const { accentSoft } = useThemeColors();
  return (
    <View style={styles.header}>
      <View style={[styles.plate, { backgroundColor: accentSoft }]}>
        <Icon name="heart" size={20} color={useAccentInk()} />
      </View>
      <View style={styles.texts}>
        <KorvelText variant="section" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {caption}
        </KorvelText>
      </View>
      {children}
    </View>
  );
}

/**
 * The text column takes the width left over, which pushes the children to the right end and makes
 * a long caption wrap instead of pushing them out.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  plate: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.sm },
  texts: { flex: 1 },
});
