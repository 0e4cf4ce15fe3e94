import type { PropsWithChildren } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ABOVE_BACKDROP, ModalWindow } from '@/design/windows/ModalWindow';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { PRESIDENT_TOKENS, presidentRadius, presidentShadow, presidentSpace } from '../look/presidentTokens';

interface Props {
  visible: boolean;
  /** What screen readers call it. */
  label: string;
  /** A tap beside the panel, the back button or Escape. It stays until the parent turns `visible` off. */
  onClose: () => void;
  /** Where it stands; in the middle by default. */
  style?: StyleProp<ViewStyle>;
}

const FADE = { ms: korvelMotion.duration.modal };

/** A panel that fades in over the dimmed page. */
export function PresidentPanelWindow({ visible, label, onClose, style, children }: PropsWithChildren<Props>) {
  const opacity = useAnimatedValue(0);
  const isPresent = usePresence(visible, {
    enter: [{ value: opacity, to: 1, pace: FADE }],
    exit: [{ value: opacity, to: 0, pace: FADE }],
    atOnce: useReducedMotion(),
  });
  if (!isPresent) return null;
  return (
    <ModalWindow
      label={label}
      closeLabel="Fermer"
      backdropColor={PRESIDENT_TOKENS.overlay}
      backdropOpacity={opacity}
      onRequestClose={onClose}
    >
      <Animated.View style={[ABOVE_BACKDROP, styles.panel, style, { opacity }, !visible && styles.leaving]}>
        {children}
      </Animated.View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    alignSelf: 'center',
    gap: presidentSpace.md,
    width: '92%',
    maxWidth: 480,
    maxHeight: '94%',
    marginVertical: 'auto',
    padding: presidentSpace.xl,
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.borderLuxury,
    borderRadius: presidentRadius.xl,
    backgroundColor: PRESIDENT_TOKENS.surfaceRaised,
    ...presidentShadow.deep,
  },
  // The second tap of a double tap must not land on a panel that is fading.
  leaving: { pointerEvents: 'none' },
});
