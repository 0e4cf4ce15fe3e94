/*
 * Draws the coach's choice chips, alone or as a row of equal segments. CoachOption puts the
 * coach's colours and text style on the shared Chip, and CoachSegments builds a labelled group
 * from it for either tabs or radio buttons. Neither keeps the choice: the parent passes what is
 * selected and hears about presses.
 */
import { StyleSheet, View } from 'react-native';
import { Chip, type ChipProps } from '@/design/Chip';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachText } from '../components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '../components/coachChips';
import { useCoachTokens } from '../look/useCoachTheme';

/** One of several, filled with the accent when it is the current one. */
export function CoachOption({ label, pillStyle, ...chip }: Omit<ChipProps, 'children'> & { label: string }) {
  // Read from the rest props rather than taken out of them, so that Chip still receives it too.
  // The caller's pillStyle comes last in the list below and wins over the coach's look.
  const { selected } = chip;
  return (
    <Chip {...chip} pillStyle={[coachChipContainerStyle(selected, useCoachTokens()), pillStyle]}>
      <CoachText variant="caption" {...coachChipTextProps(selected)} style={[styles.label, selected && styles.current]}>
        {label}
      </CoachText>
    </Chip>
  );
}

interface SegmentsProps<Id> {
  role: 'radio' | 'tab';
  /** What screen readers call the choice. */
  label: string;
  options: readonly { id: Id; label: string }[];
  /**
   * If it matches no option, none is shown as selected.
   */
  value: Id;
  /**
   * Also called when the current option is pressed again.
   */
  onChange: (id: Id) => void;
}

/** Options that share the width. */
export function CoachSegments<Id extends string>({ role, label, options, value, onChange }: SegmentsProps<Id>) {
  return (
    <View role={role === 'tab' ? 'tablist' : 'radiogroup'} aria-label={label} style={styles.segments}>
      {options.map(option => (
        <CoachOption
          key={option.id}
          role={role}
          label={option.label}
          selected={option.id === value}
          onPress={() => onChange(option.id)}
          style={styles.segment}
          pillStyle={styles.segmentFace}
        />
      ))}
    </View>
  );
}

/**
 * With flex 1, segments get equal widths whatever the length of their labels.
 */
const styles = StyleSheet.create({
  label: { fontWeight: '600', textAlign: 'center' },
  current: { fontWeight: '800' },
  segments: { flexDirection: 'row', gap: spacing.sm },
  segment: { flex: 1, borderRadius: radius.md },
  segmentFace: { minHeight: TOUCH_TARGET, borderRadius: radius.md },
});
