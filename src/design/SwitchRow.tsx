/*
 * Offers an on/off switch, alone or in a row with its name and an optional hint. The switch keeps
 * no state of its own: a press reports the opposite of the current value, and the picture changes
 * once the owner passes the new value back. That value then drives both the colours, which change
 * at once, and the progress that moves the thumb.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/motion/between';
import { PressableSpring } from '@/motion/PressableSpring';
import { korvelMotion } from '@/motion/tokens';
import { useActiveProgress } from '@/motion/useActiveProgress';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { choiceTraits } from './choiceTraits';
import { accentInk, withAlpha } from './colour';
import { KorvelText } from './KorvelText';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

/** Neutral on every line: its strong border has the accent's colour. */
const OFF = 'rgba(128, 128, 136, 0.4)';

const THUMB = 22;
/**
 * The thumb's way from off to on. The track's width is derived from it: 22 + 18 + 4 = 44, and with
 * the padding of 2 on either side the thumb ends flush with the inner edge.
 */
const TRAVEL = 18;

interface SwitchProps {
  /** For screen readers. */
  label: string;
  /**
   * Owned by the caller. If onChange does not lead to a new value here, the switch stays as it
   * was.
   */
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

/** An on/off switch alone, for a row that has its own text. The platforms' own are smaller than a fingertip. */
export function LabelledSwitch({ label, value, onChange, disabled }: SwitchProps) {
  const colors = useThemeColors();
  // The accent's ink is worked out against the theme's colours. It fills the thumb when on, and at
  // 0.4 opacity the track.
  const on = accentInk(colors.brand, colors);
  // Follows value, and is told whether the user wants reduced motion.
  const progress = useActiveProgress(value, korvelMotion.spring.dock, useReducedMotion());
  return (
    <PressableSpring
      {...choiceTraits('switch', value, () => onChange(!value))}
      accessibilityLabel={label}
      disabled={disabled}
      haptic
      style={[styles.target, disabled && styles.disabled]}
    >
      <View style={[styles.track, { backgroundColor: value ? withAlpha(on, 0.4) : OFF }]}>
        <Animated.View
          style={[
            styles.thumb,
            {
              backgroundColor: value ? on : colors.textMuted,
              transform: [{ translateX: between(progress, 0, TRAVEL) }],
            },
          ]}
        />
      </View>
    </PressableSpring>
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

/**
 * The pressable target is a square of TOUCH_TARGET, larger than the track of 44 by 26 that is seen
 * inside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  texts: { flex: 1 },
  label: { fontSize: 15, lineHeight: 20 },
  target: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  track: {
    justifyContent: 'center',
    width: THUMB + TRAVEL + 4,
    height: THUMB + 4,
    padding: 2,
    borderRadius: radius.pill,
  },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
  disabled: { opacity: 0.5 },
});
