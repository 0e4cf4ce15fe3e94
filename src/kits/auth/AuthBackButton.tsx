/*
 * Draws a back arrow on a small bordered plate, centred in a box that takes the press. The box has
 * the same size for both shapes, so changing the shape moves nothing around it. The screen decides
 * through `onPress` where back leads.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP, whiteAt } from './authLook';

interface Props {
  onPress: () => void;
  /** The sign-in screen's is round; those of the screens above it are square. */
  shape?: 'round' | 'square';
}

/**
 * The round plate is 38 wide and the square one 40. The round one also reaches further beyond the
 * box for a finger, by 13 on each side against 6.
 */
export function AuthBackButton({ onPress, shape = 'square' }: Props) {
  const { t } = useTranslation();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={t('auth.backHome')}
      haptic
      hitSlop={shape === 'round' ? 13 : 6}
      scaleTo={0.92}
      onPress={() => onPress()}
      style={[styles.centred, styles.target]}
    >
      <View style={[styles.centred, styles.plate, styles[shape]]}>
        <Icon name="arrow-back" size={20} color={AUTH_XP.white} />
      </View>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  target: { width: TOUCH_TARGET, height: TOUCH_TARGET },
  plate: { borderWidth: 1, borderColor: AUTH_XP.border, backgroundColor: whiteAt(0.03) },
  round: { width: 38, height: 38, borderRadius: AUTH_XP.radiusFull },
  square: { width: 40, height: 40, borderRadius: AUTH_XP.radiusMd },
});
