/** No screen uses this yet. */
import { StyleSheet, View } from 'react-native';
import { accentInk } from './colour';
import { KorvelSurface } from './KorvelSurface';
import { KorvelText } from './KorvelText';
import { type AppColors, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  title: string;
  body: string;
  /** "ok" or "warn"; any other takes the brand's colour. */
  tone?: string;
}

/**
 * Accepts any string, so an unknown tone still gets a colour instead of failing. A tone left out
 * doesn't end up there: the component defaults it to "ok", which gives the success colour.
 */
function colourOf(tone: string, colors: AppColors): string {
  if (tone === 'ok') return colors.success;
  return tone === 'warn' ? colors.warning : accentInk(colors.brand, colors);
}

/** A small card with a status dot, which shares a row with its neighbours. */
export function ImmersiveSignalCard({ title, body, tone = 'ok' }: Props) {
  // One colour serves the dot and the title, so the two can't disagree.
  const color = colourOf(tone, useThemeColors());
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <KorvelText variant="caption" style={[styles.title, { color }]}>
          {title}
        </KorvelText>
      </View>
      <KorvelText variant="caption" muted>
        {body}
      </KorvelText>
    </KorvelSurface>
  );
}

/**
 * With a basis of 30%, three cards take 90% of a row and leave 10% for the gaps, then grow to
 * share what remains. The title may shrink, so a long one wraps beside the dot.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, flexBasis: '30%', gap: spacing.xs, padding: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  title: { flexShrink: 1, fontSize: 10, fontWeight: '700', letterSpacing: 0.8, textTransform: 'uppercase' },
});
