/*
 * Draws a module surface with a heading row on top and the caller's children below it. Title and
 * caption share a column that takes the free width, which pushes the optional action, a small
 * button, to the right edge. The card keeps no state: a press goes straight to the caller's
 * onPress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';

interface Props {
  title: string;
  subtitle: string;
  /** At the right of the title. */
  action?: { label: string; onPress: () => void };
  /**
   * Without children the card is just its heading row.
   */
  children?: ReactNode;
}

/** One of a club's tools on a player's page. */
export const ScoutingCard = ({ title, subtitle, action, children }: Props) => (
  <KorvelSurface variant="module" style={styles.card}>
    <View style={styles.head}>
      <View style={styles.texts}>
        <KorvelText variant="section" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText variant="caption">{subtitle}</KorvelText>
      </View>
      {action && <KorvelButton size="sm" label={action.label} onPress={action.onPress} />}
    </View>
    {children}
  </KorvelSurface>
);

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
