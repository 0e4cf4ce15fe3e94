import { Platform, StyleSheet, Switch, View } from 'react-native';
import { accentInk, withAlpha } from './colour';
import { KorvelText } from './KorvelText';
import { spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** Neutral on every line: its strong border has the accent's colour. */
const OFF = 'rgba(128, 128, 136, 0.4)';

interface SwitchProps {
  /** For screen readers. */
  label: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

/** An on/off switch alone, for a row that has its own text. */
export function LabelledSwitch({ label, value, onChange, disabled }: SwitchProps) {
  const colors = useThemeColors();
  const on = accentInk(colors.brand, colors);
  return (
    <Switch
      accessibilityLabel={label}
      value={value}
      onValueChange={onChange}
      disabled={disabled}
      trackColor={{ true: withAlpha(on, 0.4), false: OFF }}
      thumbColor={value ? on : colors.textMuted}
      ios_backgroundColor={OFF}
      // A browser's switch takes the colour of its thumb from here once it is on.
      {...(Platform.OS === 'web' && { activeThumbColor: on })}
      style={disabled && styles.disabled}
    />
  );
}

/** A setting that is on or off: its name, a line about it, and the switch. */
export const SwitchRow = ({ hint, ...control }: SwitchProps & { hint?: string }) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <KorvelText style={styles.label}>{control.label}</KorvelText>
      {hint ? (
        <KorvelText variant="caption" muted>
          {hint}
        </KorvelText>
      ) : null}
    </View>
    <LabelledSwitch {...control} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  texts: { flex: 1 },
  label: { fontSize: 15, lineHeight: 20 },
  disabled: { opacity: 0.5 },
});
