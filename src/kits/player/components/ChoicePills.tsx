/*
 * Renders a row of pills that acts as one radio group. The caller owns the choice: a press calls
 * `onChoose`, and the highlight moves once a new `chosen` comes back.
 */
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props<Option extends string | number> {
  /** What the choice is about, for screen readers. */
  label: string;
  /**
   * Values are also the React keys, so they must be distinct.
   */
  options: readonly Option[];
  labelOf: (option: Option) => string;
  /**
   * Compared by strict equality; a value outside `options` leaves every pill unselected.
   */
  chosen: Option;
  onChoose: (option: Option) => void;
}

/** One choice of a few, the chosen one filled with the accent. */
export function ChoicePills<Option extends string | number>(props: Props<Option>) {
  const { label, options, labelOf, chosen, onChoose } = props;
  const accent = useAccent();
  const { border, surface, text } = useThemeColors();
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {options.map(option => {
        const isChosen = option === chosen;
        // The chosen pill takes the accent for both fill and border, and its text colour is
        // computed from that accent to stay readable.
        const fill = isChosen ? accent : surface;
        return (
          <Chip
            key={option}
            role="radio"
            selected={isChosen}
            onPress={() => onChoose(option)}
            pillStyle={{ backgroundColor: fill, borderColor: isChosen ? accent : border }}
          >
            <KorvelText variant="caption" style={{ color: isChosen ? readableInk(accent) : text }}>
              {labelOf(option)}
            </KorvelText>
          </Chip>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
