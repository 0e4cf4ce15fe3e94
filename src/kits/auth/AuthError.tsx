/*
 * Shows a form's error in a tinted banner with the `alert` role, so that screen readers can
 * announce it, and adds a close button if the caller passes `onDismiss`. Nothing is remembered
 * here: the banner stands for as long as `message` does, so a press on the button hides it only
 * when `onDismiss` makes the caller clear that message.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP } from './authLook';

interface Props {
  message?: string;
  /**
   * Called without the press event. When it is left out, the message takes the full width.
   */
  onDismiss?: () => void;
}

export function AuthError({ message, onDismiss }: Props) {
  // An empty string counts as no message, so it leaves no empty box or margin above the form.
  if (!message) return null;
  return (
    <View role="alert" style={styles.banner}>
      <KorvelText style={styles.message}>{message}</KorvelText>
      {onDismiss && (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel="Fermer"
          scaleTo={0.92}
          onPress={() => onDismiss()}
          style={styles.close}
        >
          <Icon name="close" size={16} color={AUTH_XP.error} />
        </PressableSpring>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 14,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderColor: AUTH_XP.borderError,
    borderRadius: AUTH_XP.radiusMd,
    backgroundColor: AUTH_XP.errorBg,
  },
  message: { flex: 1, color: AUTH_XP.error, fontSize: 14, lineHeight: 20 },
  // A full touch target, which overlaps the banner's padding.
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginVertical: -spacing.md,
    marginRight: -14,
  },
});
