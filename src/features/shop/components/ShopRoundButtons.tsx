/** The round buttons that lie over an article's picture. */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The caller picks both ink and fill here, as nothing in the button checks that the icon can be
 * seen on its disc.
 */
interface RoundProps {
  label: string;
  icon: IconName;
  ink: string;
  fill: string;
  /**
   * Left undefined by buttons that are not toggles, so that they announce no pressed state.
   */
  selected?: boolean;
  scaleTo?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The pressable is TOUCH_TARGET wide and high while the visible disc is 36, so the finger's area
 * and the drawn circle are sized apart. The caller's style goes to the outer one, which is what
 * gets positioned.
 */
export const ShopRoundButton = ({ label, icon, ink, fill, selected, scaleTo, onPress, style }: RoundProps) => (
  <PressableSpring
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-pressed={selected}
    haptic
    scaleTo={scaleTo}
    onPress={onPress}
    style={[styles.target, style]}
  >
    <View style={[styles.disc, { backgroundColor: fill }]}>
      <Icon name={icon} size={18} color={ink} />
    </View>
  </PressableSpring>
);

interface Props {
  name: string;
  scaleTo?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The label stays the same in both states, and aria-pressed tells whether the article is kept. The
 * spread comes first, so the props set here win over it.
 */
export function ShopWishButton({ name, wished, ...button }: Props & { wished: boolean }) {
  const ink = useAccentInk();
  return (
    <ShopRoundButton
      {...button}
      label={`${name} dans les favoris`}
      icon={wished ? 'bookmark' : 'bookmark-outline'}
      ink={wished ? ink : '#FFFFFF'}
      fill="rgba(10,13,17,0.72)"
      selected={wished}
    />
  );
}

/**
 * Takes onPress out of the rest in order to wrap it.
 */
export function ShopAddButton({ name, onPress, ...button }: Props) {
  const accent = useAccent();
  return (
    <ShopRoundButton
      {...button}
      label={`Ajouter au panier : ${name}`}
      icon="add"
      ink={readableInk(accent)}
      fill={accent}
      onPress={() => {
        // The cart's own haptic comes first, without waiting for what the callback does.
        korvelHaptics.cartAdd();
        onPress();
      }}
    />
  );
}

const styles = StyleSheet.create({
  target: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  disc: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.pill },
});
