/*
 * Shows a card over a dimmed backdrop and animates it as `visible` changes. One value drives the
 * opacity of both backdrop and card, and two more move and scale the card. A request to close only
 * reaches the parent through `onClose`; once the parent turns `visible` off, `usePresence` runs
 * the exit and decides how long the window stays rendered.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { ABOVE_BACKDROP, ModalWindow } from './ModalWindow';

interface Props {
  visible: boolean;
  /** The dialog stays until the parent turns `visible` off. */
  onClose: () => void;
  /** What screen readers call the dialog. */
  accessibilityLabel?: string;
  /** The card, with its own styling. */
  children?: ReactNode;
}

/** A card that rises at the bottom of the screen. */
export function AnimatedDialogShell({ visible, onClose, accessibilityLabel, children }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  // A dialog mounted open starts at the targets of `enter`, so it has no distance to travel.
  const backdrop = useAnimatedValue(visible ? 1 : 0);
  const scale = useAnimatedValue(visible ? 1 : 0.94);
  const translateY = useAnimatedValue(visible ? 0 : 24);

  const { duration, spring } = korvelMotion;
  // One pace for all three exits, so that card and backdrop finish together.
  const leaving = { ms: duration.fast };
  const isPresent = usePresence(visible, {
    enter: [
      { value: translateY, to: 0, pace: spring.smooth },
      { value: scale, to: 1, pace: spring.bouncy },
      { value: backdrop, to: 1, pace: { ms: duration.modal } },
    ],
    exit: [
      { value: translateY, to: 16, pace: leaving },
      { value: scale, to: 0.96, pace: leaving },
      { value: backdrop, to: 0, pace: leaving },
    ],
  });
  // Has to come after the hooks, whose number and order must be the same on every render.
  if (!isPresent) return null;

  // The larger of the two, not their sum: an inset of 34 gives 34, and none gives 24.
  const look = {
    paddingBottom: Math.max(bottom, spacing.xl),
    opacity: backdrop,
    transform: [{ scale }, { translateY }],
  };
  return (
    <ModalWindow
      label={accessibilityLabel}
      closeLabel={t('common.close')}
      backdropColor={korvelMotion.modalBackdrop}
      backdropOpacity={backdrop}
      onRequestClose={onClose}
    >
      <Animated.View style={[ABOVE_BACKDROP, styles.card, look]}>{children}</Animated.View>
    </ModalWindow>
  );
}

/**
 * The padding lies within the maximum width: 432 less 16 on either side leaves the card 400.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: '100%', maxWidth: 400 + 2 * spacing.lg, paddingHorizontal: spacing.lg },
});
