/*
 * Shows a label and a wrapping row of chips, of which the one matching value is marked as chosen.
 * It keeps no state: a press reports the option, and the mark moves only once the parent passes
 * the new value back.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { accentInk, readableInk } from '@/design/colour';
import { FieldLabel } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props<Value extends string> {
  label: string;
  /**
   * Each pair is the stored value, then the text shown. Values also serve as React keys, so they
   * must differ within one list.
   */
  options: readonly (readonly [value: Value, label: string])[];
  value?: Value;
  onChange: (value: Value) => void;
}

/** One of several words. A choice can be changed, but not taken back. */
export function ChoiceChips<Value extends string>({ label, options, value, onChange }: Props<Value>) {
  const colors = useThemeColors();
  return (
    <View style={styles.block}>
      <FieldLabel>{label}</FieldLabel>
      <View role="radiogroup" aria-label={label} style={styles.row}>
        {options.map(([option, text]) => {
          // With value undefined, or one that is not among the options, no chip is marked.
          const isChosen = option === value;
          const look = isChosen
            ? { backgroundColor: colors.accent, borderColor: colors.accent }
            : { backgroundColor: colors.surface, borderColor: colors.borderMedium };
          // The radio role and the selected flag go with the radiogroup around the chips, so the
          // choice does not rest on colour alone.
          return (
            <Chip key={option} role="radio" selected={isChosen} onPress={() => onChange(option)} pillStyle={look}>
              <KorvelText
                variant="caption"
                style={{ color: isChosen ? readableInk(colors.accent) : accentInk(colors.text, colors) }}
              >
                {text}
              </KorvelText>
            </Chip>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
});
