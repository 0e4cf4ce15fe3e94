/*
 * Draws an icon on a dark disc as the button that both publishing stages use for closing and going
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { reelsTheme } from '../reelsTheme';

interface Props {
  testID?: string;
  icon: IconName;
  /**
   * Read out by screen readers only, as the button shows no text.
   */
  label: string;
  onPress: () => void;
}

/** A round button over a video. */
export const StageButton = ({ testID, icon, label, onPress }: Props) => (
  <PressableSpring
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={() => onPress()}
    style={styles.target}
  >
    <View style={styles.disc}>
      <Icon name={icon} size={20} color={reelsTheme.color.text} />
    </View>
  </PressableSpring>
);

/**
 * The disc of 38 is what one sees, while the area that takes the press is a square of
 * `TOUCH_TARGET`. The radius of 19 is half the disc and has to follow its size.
 */
const styles = StyleSheet.create({
  target: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 38,
    height: 38,
    borderRadius: 19,
    backgroundColor: reelsTheme.color.backdrop,
  },
});
