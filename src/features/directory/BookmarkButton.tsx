/*
 * Draws the bookmark toggle of a directory row. It keeps no state: the parent passes bookmarked
 * and changes it after onPress, so the icon, its color and the spoken label turn together.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  /** Whose row it stands in. */
  name: string;
  /**
   * The label names what a press will do, not the present state: a bookmarked row reads 'Retirer …
   * des favoris'.
   */
  bookmarked: boolean;
  onPress: () => void;
}

export function BookmarkButton({ name, bookmarked, onPress }: Props) {
  const { bookmark, textMuted } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={bookmarked ? `Retirer ${name} des favoris` : `Ajouter ${name} aux favoris`}
      haptic
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={bookmarked ? 'bookmark' : 'bookmark-outline'} color={bookmarked ? bookmark : textMuted} />
    </PressableSpring>
  );
}

/**
 * The button is as large as a touch target, however small the icon in it.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginRight: spacing.xs,
    borderRadius: radius.pill,
  },
});
