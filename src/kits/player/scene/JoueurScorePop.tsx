/*
 * Shows a short reward text that springs up into place and then rises further as it fades. Two
 * animated values share the work, one for the arrival and one for the departure, and the pop stays
 * mounted until the departure has ended.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { between } from '@/motion/between';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';

interface Props {
  text: string | undefined;
  color: string;
  visible: boolean;
  light?: boolean;
}

/** What a reward is worth, for a moment above the screen. */
export function JoueurScorePop({ text, color, visible, light }: Props) {
  // The text is still read while the pop fades.
  const [shown, setShown] = useState(text);
  // Set during render, so React starts over at once with the new text; the comparison keeps this
  // from looping. An undefined text leaves the last one in place.
  if (text !== undefined && text !== shown) setShown(text);

  // The two offsets are added: 30 below at first, 0 once arrived, 30 above when gone.
  const arrival = useAnimatedValue(0);
  const leaving = useAnimatedValue(0);
  // Entering also puts leaving back to 0. After an earlier exit it stands at 1, and the next pop
  // would be transparent.
  const isPresent = usePresence(visible, {
    enter: [
      { value: arrival, from: 0, to: 1, pace: { damping: 14, stiffness: 180, mass: 1 } },
      { value: leaving, from: 0, to: 0, pace: { ms: 1 } },
    ],
    exit: [{ value: leaving, to: 1, pace: { ms: 280 } }],
    atOnce: useReducedMotion(),
  });
  if (!isPresent) return null;
  return (
    <Animated.View
      role="status"
      aria-live="polite"
      style={[
        styles.pop,
        { backgroundColor: light ? 'rgba(255,255,255,0.92)' : 'rgba(7,11,20,0.88)', borderColor: color },
        {
          opacity: between(leaving, 1, 0),
          transform: [{ translateY: Animated.add<number>(between(arrival, 30, 0), between(leaving, 0, -30)) }],
        },
      ]}
    >
      <KorvelText variant="title" style={[styles.text, { color: light ? '#1C1C1E' : accentInk(color) }]}>
        {shown}
      </KorvelText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pop: {
    position: 'absolute',
    top: '28%',
    zIndex: 40,
    alignSelf: 'center',
    paddingVertical: 10,
    paddingHorizontal: 22,
    borderWidth: 1.5,
    borderRadius: 18,
    pointerEvents: 'none',
  },
  text: { fontSize: 22 },
});
