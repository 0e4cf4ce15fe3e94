/*
 * Draws a text input in the coach's colours, with a fixed height for a single line and room to
 * grow for several.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { withFallback } from '@/design/KorvelText';
import { fontFamily, spacing } from '@/design/tokens';
import type { CoachThemeTokens } from '@/kits/coach/look/coachTokens';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';

interface Props extends TextInputProps {
  /** Those of the coach's theme without them. */
  tokens?: CoachThemeTokens;
}

export function CoachFormField({ tokens, style, ...input }: Props) {
  // Called even when tokens are given, because React needs the same hooks to run on each render.
  const ofTheme = useCoachTokens();
  const { border, bg, foreground, muted } = tokens ?? ofTheme;
  // The caller's style comes last and wins over the field's own. placeholderTextColor is set after
  // the spread, so one passed by the caller has no effect.
  return (
    <TextInput
      {...input}
      placeholderTextColor={muted}
      style={[
        styles.field,
        input.multiline ? styles.tall : styles.line,
        { borderColor: border, backgroundColor: bg, color: foreground },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: 16,
    fontFamily: withFallback(fontFamily.regular),
    fontSize: 16,
  },
  line: { height: 56, textAlignVertical: 'center' },
  tall: { minHeight: 100, paddingVertical: spacing.lg, textAlignVertical: 'top' },
});
