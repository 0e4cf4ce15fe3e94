import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useLeave } from '@/core/typedArea';
import { PressableSpring } from '@/motion/PressableSpring';
import { Icon } from '../Icon';
import { radius, TOUCH_TARGET } from '../tokens';

interface Props {
  /** Its name for screen readers. */
  label: string;
  ink: string;
  onClose: () => void;
  /** The disc's colour, for one. */
  style?: StyleProp<ViewStyle>;
}

/** The round button in a sheet's header. Like the backdrop, it asks before it drops what was typed. */
export function SheetClose({ label, ink, onClose, style }: Props) {
  const leave = useLeave();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic
      onPress={() => leave(onClose)}
      style={[styles.round, style]}
    >
      <Icon name="close" size={20} color={ink} />
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
});
