import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/** With a name, screen readers treat the card's content as one group. */
export function PageCard({ name, children }: { name?: string; children: ReactNode }) {
  const { surface, border } = useThemeColors();
  return (
    <View
      role={name ? 'group' : undefined}
      aria-label={name}
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
    >
      {children}
    </View>
  );
}

/** What a list of friendlies says when it is empty. */
export const EmptyNotice = ({ text }: { text: string }) => (
  <KorvelText muted style={pageStyles.notice}>
    {text}
  </KorvelText>
);

export const pageStyles = StyleSheet.create({
  block: { gap: spacing.sm },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  notice: { paddingVertical: spacing.xl, textAlign: 'center' },
});

const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
});
