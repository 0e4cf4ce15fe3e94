/*
 * Draws a round back button whose colours come from the caller, or else from the player's theme or
 * the current line's. The outer pressable carries the touch area and the inner view the visible
 * circle, so each can be sized separately.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useLeave } from '@/core/typedArea';
import { useTranslation } from '@/i18n/LocaleProvider';
import { accentInk } from '../colour';
import { Icon } from '../Icon';
import { usePlayerThemeColors } from '../playerTheme';
import { radius, TOUCH_TARGET } from '../tokens';
import { useIsPlayer } from '../useAccent';
import { useThemeColors } from '../useThemedScreen';

/**
 * The visible diameter. With a touch target of 44, for example, 2 points a side lie outside the
 * circle, and the slop adds 10 more to make 12.
 */
const CIRCLE = 40;
/**
 * Browsers have no `hitSlop`, so the control itself is a full touch target; phones add slop up to
 * 12 points a side.
 */
const SLOP = 12 - (TOUCH_TARGET - CIRCLE) / 2;

interface Props {
  onPress: () => void;
  accessibilityLabel?: string;
  /** In place of the player's own colours or the line's. */
  look?: { fill: string; ink: string };
}

/**
 * Both palettes are read before the branch, because hooks must run in the same order on each
 * render.
 */
function useOwnLook() {
  const colors = useThemeColors();
  const { accent, accentSoft } = usePlayerThemeColors();
  if (useIsPlayer()) return { fill: accentSoft, ink: accentInk(accent) };
  return { fill: colors.brandSoft, ink: accentInk(colors.brand, colors) };
}

/**
 * A press hands `onPress` to the function from `useLeave` instead of calling it directly.
 */
export function BackCircle({ onPress, accessibilityLabel, look }: Props) {
  const { t } = useTranslation();
  const leave = useLeave();
  // Read even when `look` is given, since a hook can't be called conditionally.
  const own = useOwnLook();
  const { fill, ink } = look ?? own;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? t('common.back')}
      hitSlop={SLOP}
      onPress={() => leave(onPress)}
      style={({ pressed }) => [styles.round, styles.target, pressed && styles.pressed]}
    >
      <View style={[styles.round, styles.circle, { backgroundColor: fill }]}>
        <Icon name="chevron-forward" size={22} color={ink} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  round: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.pill },
  target: { width: TOUCH_TARGET, height: TOUCH_TARGET },
  // Mirrored, the forward chevron points back.
  circle: { width: CIRCLE, height: CIRCLE, transform: [{ scaleX: -1 }] },
  pressed: { opacity: 0.7 },
});
