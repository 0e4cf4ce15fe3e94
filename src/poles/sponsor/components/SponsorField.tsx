/*
 * Draws a labelled text input in the sponsor's colours. The value and its change handler pass
 * through to the native input, so the field keeps no state of its own.
 */
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { KorvelText, withFallback } from '@/design/KorvelText';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { fontFamily, radius, spacing } from '@/design/tokens';

/**
 * Leaving out `style` makes the compiler reject a caller's style, which would otherwise replace
 * the whole look through the spread.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  label: string;
}

/**
 * `multiline` is taken out because it also selects the taller style. The remaining props are
 * spread last, so a caller's `accessibilityLabel` or `selectionColor` wins over the default here.
 */
export function SponsorField({ label, multiline, ...rest }: Props) {
  return (
    <View style={styles.block}>
      <KorvelText variant="caption" style={styles.label}>
        {label}
      </KorvelText>
      <TextInput
        accessibilityLabel={label}
        multiline={multiline}
        selectionColor={SPONSOR_THEME.goldLight}
        style={[styles.input, multiline && styles.tall]}
        {...rest}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  label: { color: SPONSOR_THEME.textSecondary },
  input: {
    minHeight: 50,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.primaryBorder,
    borderRadius: radius.md,
    backgroundColor: SPONSOR_THEME.surfaceMuted,
    color: SPONSOR_THEME.text,
    fontFamily: withFallback(fontFamily.regular),
    fontSize: 16, // below this, a phone's browser zooms in on the field
  },
  tall: { minHeight: 100, textAlignVertical: 'top' },
});
