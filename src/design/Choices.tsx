import { StyleSheet, View } from 'react-native';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { Chip, type ChipProps } from './Chip';
import { accentInk, readableInk } from './colour';
import { KorvelText } from './KorvelText';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

export interface Option<Id extends string> {
  id: Id;
  label: string;
}

/** The entries of a table of labels, in its order. */
export function optionsOf<Id extends string>(labels: Record<Id, string>): Option<Id>[] {
  const options: Option<Id>[] = [];
  for (const id in labels) options.push({ id, label: labels[id] });
  return options;
}

export const namedAsTheyAre = <Id extends string>(ids: readonly Id[]): Option<Id>[] =>
  ids.map(id => ({ id, label: id }));

interface ChoiceProps extends Pick<ChipProps, 'role' | 'selected' | 'onPress'> {
  label: string;
  isSegment?: boolean;
}

export function ChoiceChip({ label, isSegment, ...chip }: ChoiceProps) {
  const colors = useThemeColors();
  const { brand, surface, borderMedium, text } = colors;
  // A club's navy hardly shows on black, so the outline uses a shade of it that does.
  const look = chip.selected
    ? { backgroundColor: brand, borderColor: accentInk(brand, colors), borderWidth: 1 }
    : { backgroundColor: surface, borderColor: borderMedium };
  return (
    <Chip {...chip} pillStyle={[look, isSegment && styles.segmentPill]}>
      <KorvelText variant="caption" style={[styles.label, { color: chip.selected ? readableInk(brand) : text }]}>
        {label}
      </KorvelText>
    </Chip>
  );
}

interface Props<Id extends string> {
  /** What screen readers call the choice. */
  name: string;
  options: readonly Option<Id>[];
  chosen: Id | undefined;
  onChoose: (id: Id) => void;
  /** The options share one line equally. Chips wrap instead: a mouse can't scroll a row sideways. */
  segmented?: boolean;
  /** With it, the options appear one after the other, so many milliseconds apart. */
  delayStep?: number;
}

/** One among several. */
export function Choices<Id extends string>({ name, options, chosen, onChoose, segmented, delayStep }: Props<Id>) {
  const Place = delayStep ? StaggerReveal : View;
  return (
    <View role="radiogroup" aria-label={name} style={styles.row}>
      {options.map(({ id, label }, index) => (
        <Place key={id} {...(delayStep && { index, delayStep })} style={segmented ? styles.segment : styles.chip}>
          <ChoiceChip
            role="radio"
            label={label}
            isSegment={segmented}
            selected={id === chosen}
            onPress={() => onChoose(id)}
          />
        </Place>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  chip: { maxWidth: '100%' },
  segment: { flex: 1 },
  segmentPill: { minHeight: TOUCH_TARGET, paddingHorizontal: spacing.xs, borderRadius: radius.md },
  label: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
});
