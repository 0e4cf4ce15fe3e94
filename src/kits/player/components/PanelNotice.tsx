/*
 * Centres an icon above a short text, for a card without content. The icon takes the muted colour
 * of the player theme.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';

/** What a card says while it has nothing to show. */
export function PanelNotice({ icon, text }: { icon: IconName; text: string }) {
  const { textMuted } = usePlayerThemeColors();
  return (
    <View style={styles.notice}>
      <Icon name={icon} size={24} color={textMuted} />
      <KorvelText variant="caption" style={styles.text}>
        {text}
      </KorvelText>
    </View>
  );
}

/**
 * The width limit makes a long text wrap into a narrow centred block on wide cards, while narrower
 * cards still set the width themselves.
 */
const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.md },
  text: { maxWidth: 320, textAlign: 'center' },
});
