/*
 * Draws an underlined text button, optionally preceded by plain words that don't react to presses.
 * Disabling it both blocks the press and mutes the colour.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  label: string;
  /** Words before the link that are no part of it. */
  leading?: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The press handler is wrapped so that onPress is called without the press event, which a function
 * with an optional parameter would otherwise receive as its argument.
 */
export function AuthLink({ label, leading, disabled, onPress }: Props) {
  const colors = useThemeColors();
  return (
    <View style={styles.row}>
      {leading ? <KorvelText muted>{leading}</KorvelText> : null}
      <Pressable accessibilityRole="button" disabled={disabled} onPress={() => onPress()} style={styles.target}>
        <KorvelText style={[styles.label, { color: disabled ? colors.textMuted : colors.text }]}>{label}</KorvelText>
      </Pressable>
    </View>
  );
}

/**
 * Wrapping lets the link drop below its leading words on a narrow screen.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: spacing.sm,
  },
  target: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  label: { fontWeight: '600', textDecorationLine: 'underline' },
});
