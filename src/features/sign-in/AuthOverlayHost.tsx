/*
 * Slides and fades a sign-in dialog in over the current screen, and out again before telling the
 * caller to remove it. Two animated values, presence and translateY, drive opacity, scale and
 * offset. Closing goes through close, which calls onDismiss when the exit ends; a completed
 * sign-in calls onDismiss directly, without an exit.
 */
import { useLayoutEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { AUTH_XP } from '@/kits/auth/authLook';
import { between } from '@/motion/between';
import { korvelMotion, PUSH_ENTER_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { useScreenFocus } from '@/motion/useScreenFocus';
import type { AuthIntent } from '@/navigation/tabNavigation';
import { AuthScreen, type AuthScreenProps } from './AuthScreen';

const ENTER = { ms: 260, easing: korvelMotion.easing.out };
const EXIT = { ms: 220, easing: korvelMotion.easing.in };
/**
 * Grace after the 220 ms exit: if no end is reported, onDismiss still comes at 280 ms.
 */
const EXIT_SAFETY_MS = 60;

interface Props extends Omit<AuthScreenProps, 'initialIntent' | 'onSignedIn'> {
  intent: AuthIntent;
  /** Removes the layer, once the guest has closed it or has been welcomed in. */
  onDismiss: () => void;
}

/** The sign-in screen above whatever a guest was looking at. Another intent or pole remounts it. */
export function AuthOverlayHost({ intent, onDismiss, ...screen }: Props) {
  const reduced = useReducedMotion();
  const presence = useAnimatedValue(0);
  const translateY = useAnimatedValue(36);
  const run = useGuardedMotion();
  const focusRef = useScreenFocus(true);
  // A ref, so that a second tap sees the change at once, before any render.
  const isClosing = useRef(false);

  // A layout effect starts the entrance before the first paint.
  useLayoutEffect(() => {
    // A change of the reduced-motion setting reruns this effect; during an exit it must not bring
    // the layer back.
    if (isClosing.current) return;
    const moves = [
      { value: presence, to: 1, pace: ENTER },
      { value: translateY, to: 0, pace: ENTER },
    ];
    run({ moves, safetyMs: PUSH_ENTER_SAFETY_MS, atOnce: reduced });
  }, [reduced, presence, translateY, run]);

  function close(): void {
    if (isClosing.current) return;
    isClosing.current = true;
    const moves = [
      { value: presence, to: 0, pace: EXIT },
      { value: translateY, to: 32, pace: EXIT },
    ];
    // Under reduced motion atOnce skips the exit, and onDismiss follows in the same press.
    run({ moves, safetyMs: EXIT_SAFETY_MS, atOnce: reduced, onEnd: onDismiss });
  }

  return (
    <Animated.View
      ref={focusRef}
      role="dialog"
      aria-modal
      aria-label="Connexion"
      style={[styles.layer, { opacity: presence, transform: [{ translateY }, { scale: between(presence, 0.985, 1) }] }]}
    >
      <AuthScreen
        key={`${intent}-${screen.initialPole ?? 'default'}`}
        {...screen}
        initialIntent={intent}
        onDismiss={close}
        onSignedIn={onDismiss}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 200, elevation: 200, backgroundColor: AUTH_XP.black },
});
