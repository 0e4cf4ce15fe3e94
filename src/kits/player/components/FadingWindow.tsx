import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { ABOVE_BACKDROP, ModalWindow } from '@/design/windows/ModalWindow';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';

interface Props {
  visible: boolean;
  /** What screen readers call the window. */
  label: string;
  /** The back button, Escape, or a press beside the children. */
  onClose: () => void;
  /** A press beside the children does nothing. */
  isFirm?: boolean;
  children: ReactNode;
}

/** A card in the middle of a darkened window. */
export function FadingWindow({ visible, label, onClose, isFirm = false, children }: Props) {
  const opacity = useAnimatedValue(visible ? 1 : 0);
  const pace = { ms: korvelMotion.duration.modal };
  const isPresent = usePresence(visible, {
    enter: [{ value: opacity, to: 1, pace }],
    exit: [{ value: opacity, to: 0, pace }],
    atOnce: useReducedMotion(),
  });
  if (!isPresent) return null;
  return (
    <ModalWindow
      label={label}
      closeLabel="Fermer"
      backdropColor="rgba(0,0,0,0.85)"
      backdropOpacity={opacity}
      onRequestClose={onClose}
    >
      <Animated.View style={[ABOVE_BACKDROP, styles.centre, !isFirm && styles.letsPass, { opacity }]}>
        {children}
      </Animated.View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  letsPass: { pointerEvents: 'box-none' },
});
