/*
 * Wraps the native text input in the theme's colours, with a taller box when it is multiline.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { withFallback } from '@/design/KorvelText';
import { perTheme } from '@/design/perTheme';
import { fontFamily, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * The props are spread after `style`, so a caller's style would replace the whole look; leaving it
 * out of the type prevents that. The placeholder colour also stands before the spread, and a
 * caller may override it.
 */
type Props = Omit<TextInputProps, 'style'> & { accessibilityLabel: string };

/** The text field of the event screens. */
export function EventInput(props: Props) {
  const colors = useThemeColors();
  const styles = stylesFor(colors);
  return (
    <TextInput
      placeholderTextColor={colors.textMuted}
      style={[styles.input, props.multiline && styles.tall]}
      {...props}
    />
  );
}

/**
 * Built from the colours it is given, since a single module-level sheet couldn't follow the theme.
 */
const stylesFor = perTheme(colors =>
  StyleSheet.create({
    input: {
      minHeight: 48,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.borderMedium,
      borderRadius: radius.md,
      backgroundColor: colors.backgroundAlt,
      color: colors.text,
      fontFamily: withFallback(fontFamily.regular),
      fontSize: 16, // below this, a phone's browser zooms in on the field
    },
    tall: { minHeight: 84, textAlignVertical: 'top' },
  }),
);
