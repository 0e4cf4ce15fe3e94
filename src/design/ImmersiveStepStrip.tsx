/*
 * Numbers a list of short texts from 1 and shows each in its own chip, on lines that wrap.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from './KorvelText';
import { radius, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** A path in a few numbered steps. */
export function ImmersiveStepStrip({ steps }: { steps: readonly string[] }) {
  const { surfaceMuted, border } = useThemeColors();
  // The number becomes part of the text, which is also the React key, so repeated steps stay
  // distinct: two steps "Run" give "1. Run" and "2. Run".
  const numbered = steps.map((step, place) => `${place + 1}. ${step}`);
  return (
    <View style={styles.strip}>
      {numbered.map(text => (
        <View key={text} style={[styles.chip, { backgroundColor: surfaceMuted, borderColor: border }]}>
          <KorvelText variant="caption" muted>
            {text}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

/**
 * The bottom margin belongs to the strip, so it remains even when there are no steps.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs, marginBottom: spacing.sm },
  chip: {
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
});
