/*
 * Draws a plain disc of a colour, and a button around such a disc for picking it. Three sizes nest
 * in the button: the fixed touch target, the ring's box and the disc. The caller holds the choice
 * and says through `marked` which swatch has it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { FOCUS_RING_INSIDE } from './focusRing';
import { radius, TOUCH_TARGET } from './tokens';

interface DiscProps {
  colour: string;
  size: number;
}

/** The grey border keeps it visible on a background of the same colour. */
export const ColourDisc = ({ colour, size }: DiscProps) => (
  <View style={[styles.disc, { width: size, height: size, backgroundColor: colour }]} />
);

interface SwatchProps extends DiscProps {
  /**
   * The box keeps this size with or without the ring, so marking a swatch moves nothing. The
   * border is drawn inside it: a box of 36 leaves 32 for the disc, so a disc of 30 has a gap of 1
   * all round.
   */
  ringSize: number;
  ringColour: string;
  marked: boolean;
  /**
   * Gets the same string that fills the disc and names the button.
   */
  onSelect: (colour: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A colour to pick; the marked one wears a ring. */
export const ColourSwatch = ({ colour, size, ringSize, ringColour, marked, onSelect, style }: SwatchProps) => (
  <PressableSpring
    accessibilityRole="button"
    accessibilityLabel={colour}
    // Phones use `selected` on a button; browsers use `aria-pressed`.
    accessibilityState={{ selected: marked }}
    aria-pressed={marked}
    scaleTo={0.92}
    haptic
    onPress={() => onSelect(colour)}
    style={[styles.round, styles.target, style]}
  >
    <View
      style={[
        styles.round,
        { width: ringSize, height: ringSize },
        marked && { borderWidth: 2, borderColor: ringColour },
      ]}
    >
      <ColourDisc colour={colour} size={size} />
    </View>
  </PressableSpring>
);

const styles = StyleSheet.create({
  disc: { borderWidth: StyleSheet.hairlineWidth, borderColor: 'rgba(128, 128, 128, 0.4)', borderRadius: radius.pill },
  round: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
  target: { ...FOCUS_RING_INSIDE, width: TOUCH_TARGET, height: TOUCH_TARGET },
});
