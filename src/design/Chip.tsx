/*
 * Draws a selectable pill and the sideways-scrolling line that can hold several. The outer
 * pressable takes touch, focus and the traits that choiceTraits derives from role, selection and
 * handler, while the inner view only carries the visible pill. Neither component keeps state: the
 * caller passes `selected` and changes it in `onPress`.
 */
import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { type ChoiceRole, choiceTraits } from './choiceTraits';
import { FOCUS_RING_INSIDE } from './focusRing';
import { radius, spacing, TOUCH_TARGET } from './tokens';

export interface ChipProps {
  role: ChoiceRole;
  selected: boolean;
  onPress: () => void;
  accessibilityLabel?: string;
  /**
   * Reaches the pressable with the label through the rest props, which are spread before the
   * choice traits, so a trait of the same name would win.
   */
  disabled?: boolean;
  scaleTo?: number;
  /**
   * For the touch target, such as its place in a row; it doesn't colour the pill.
   */
  style?: StyleProp<ViewStyle>;
  /** The pole's colours, and whatever else sets the pill apart. */
  pillStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A slim selectable pill, inside a full touch target. */
export const Chip = ({ role, selected, onPress, scaleTo = 0.97, style, pillStyle, children, ...named }: ChipProps) => (
  <PressableSpring
    {...named}
    {...choiceTraits(role, selected, onPress)}
    scaleTo={scaleTo}
    haptic
    style={[styles.target, style]}
  >
    <View style={[styles.pill, pillStyle]}>{children}</View>
  </PressableSpring>
);

/** One line of chips, which scrolls sideways. */
export const ChipStrip = ({ style, contentContainerStyle, ...scroll }: ScrollViewProps & { ref?: Ref<ScrollView> }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    {...scroll}
    style={[styles.strip, style]}
    contentContainerStyle={[styles.line, contentContainerStyle]}
  />
);

/**
 * The pill may be slimmer than its target, which centres it vertically. A ScrollView grows by
 * default, so without `flexGrow: 0` the strip would take the free height of a column.
 */
const styles = StyleSheet.create({
  target: {
    ...FOCUS_RING_INSIDE,
    justifyContent: 'center',
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
  strip: { flexGrow: 0, flexShrink: 0 },
  line: { gap: spacing.sm },
});
