/*
 * Draws an icon button with an optional count in its corner. The count is shortened for the eye
 * but not for screen readers: 12 shows as 9+, while the spoken label ends in 12.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  icon: IconName;
  /** For screen readers. */
  label: string;
  onPress: () => void;
  /**
   * Left out, it counts as zero. Zero or less shows no badge and leaves the spoken label without a
   * number.
   */
  badge?: number;
}

/** A square button of a home's header, with a count that stops at 9. */
export function TopIconBtn({ icon, label, onPress, badge = 0 }: Props) {
  const { surface, border, error, text } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={badge > 0 ? `${label}, ${badge}` : label}
      haptic
      scaleTo={0.97}
      onPress={() => onPress()}
      style={styles.target}
    >
      <View style={[styles.button, { backgroundColor: surface, borderColor: border }]}>
        <Icon name={icon} size={20} color={text} />
      </View>
      {badge > 0 && (
        <View style={[styles.badge, { backgroundColor: error }]}>
          <KorvelText variant="caption" style={[styles.count, { color: readableInk(error) }]}>
            {badge > 9 ? '9+' : badge}
          </KorvelText>
        </View>
      )}
    </PressableSpring>
  );
}

/**
 * The visible square is 40 wide inside a target of TOUCH_TARGET. The badge's minimum width equals
 * the line height of its text, 18, so one digit sits in a circle and 9+ can widen it into a pill.
 */
const styles = StyleSheet.create({
  target: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  badge: {
    position: 'absolute',
    top: -2,
    right: -2,
    alignItems: 'center',
    minWidth: 18,
    paddingHorizontal: 4,
    borderRadius: radius.pill,
  },
  count: { fontSize: 11, lineHeight: 18, fontWeight: '800' },
});
