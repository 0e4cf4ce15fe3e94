/*
 * A row of segments of which one can be selected, exposed to screen readers as a tab list. It
 * keeps no state: a press only reports an id through `onChange`, and the highlight moves once the
 * parent passes that id back as `value`.
 */
import { StyleSheet, View } from 'react-native';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { clubRadius, clubSpace } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props<Id> {
  /**
   * Ids must be unique, as they serve as React keys and decide which segment is selected.
   */
  options: readonly { id: Id; label: string }[];
  /**
   * `NoInfer` keeps this prop from widening `Id`: with the options "day" and "week", a value of
   * "month" is a type error. When it is undefined, no segment is selected.
   */
  value?: NoInfer<Id>;
  /** Also called when the selected segment is pressed. */
  onChange?: (id: Id) => void;
}

export function ClubSegmentedControl<Id extends string>({ options, value, onChange }: Props<Id>) {
  const styles = stylesOf(useClubTokens());
  return (
    <View accessibilityRole="tablist" style={styles.track}>
      {options.map(({ id, label }) => (
        <PressableSpring
          key={id}
          accessibilityRole="tab"
          aria-selected={id === value}
          scaleTo={0.97}
          haptic
          onPress={() => onChange?.(id)}
          style={[styles.segment, id === value && styles.selected]}
        >
          <ClubText variant="caption" numberOfLines={2} style={[styles.label, id === value && styles.selectedLabel]}>
            {label}
          </ClubText>
        </PressableSpring>
      ))}
    </View>
  );
}

/**
 * `selected` and `selectedLabel` hold just the differences, and have to come after the base styles
 * in the arrays above to override them.
 */
const stylesOf = clubStyles(tokens => ({
  track: {
    flexDirection: 'row',
    gap: clubSpace.xs,
    padding: clubSpace.xs,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.border,
    borderRadius: clubRadius.md,
    backgroundColor: tokens.elevated,
  },
  // From the label's own width, or a long word would break in a narrow window.
  segment: {
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: clubSpace.xs,
    borderRadius: clubRadius.sm,
  },
  selected: { backgroundColor: tokens.accent },
  label: { color: tokens.muted, fontWeight: '600', textAlign: 'center' },
  selectedLabel: { color: tokens.onAccent, fontWeight: '800' },
}));
