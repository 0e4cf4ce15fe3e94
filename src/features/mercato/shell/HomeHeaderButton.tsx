/*
 * Draws a round icon button for a header, coloured by the theme and sized to the touch target in
 * both directions.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The label isn't drawn: it is what a screen reader announces, and since the icon carries no text,
 * the button would have no name without it.
 */
export function HomeHeaderButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { surface, border } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic
      onPress={onPress}
      style={[styles.button, { backgroundColor: surface, borderColor: border }]}
    >
      <Icon name={icon} size={20} />
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
