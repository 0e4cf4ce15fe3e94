/*
 * Shows the brand's symbol with a short greeting or farewell, fades out and then reports that it
 * is done. One effect starts the entrance and a timer for the whole time on screen; the timer
 * starts the exit, and the end of the exit calls onComplete. Entrance and exit use the same
 * guarded runner and share the scale value.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { clamp } from '@/core/numbers';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelText } from '@/design/KorvelText';
import { KORVEL_MASTER, spacing } from '@/design/tokens';
import { between } from '@/motion/between';
import { korvelHaptics } from '@/motion/haptics';
import { korvelMotion, PANE_ENTER_SAFETY_MS, PANE_EXIT_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';

/**
 * The page fades to exitFloor and not to 0, so it is still faintly there when onComplete is
 * called, and the caller has to take it away.
 */
export const BRAND_SESSION_REVEAL = {
  logoInMs: 560,
  logoScaleFrom: 0.94,
  messageDelayMs: 320,
  messageInMs: 440,
  messageRisePx: 16,
  holdMs: 720,
  holdReducedMs: 180,
  exitMs: 420,
  exitReducedMs: 110,
  exitFloor: 0.08,
} as const;

/**
 * The text on screen. Its keys are also the tones a caller may pass, and LABELS needs an entry for
 * each of them.
 */
export const BRAND_SESSION_COPY = { welcome: 'Bienvenue dans cette nouvelle expérience', goodbye: 'Au revoir' };
const LABELS = { welcome: 'Bienvenue sur Korvel', goodbye: 'Au revoir — Korvel' };

export interface BrandSessionRevealProps {
  tone: keyof typeof BRAND_SESSION_COPY;
  /** Called once, at the end of the exit; never if the reveal unmounts earlier. */
  onComplete: () => void;
  /** Covers its siblings; otherwise it fills its parent. */
  fillScreen?: boolean;
}

export function BrandSessionReveal({ tone, onComplete, fillScreen = true }: BrandSessionRevealProps) {
  const times = BRAND_SESSION_REVEAL;
  const { width } = useWindowDimensions();
  const reduced = useReducedMotion();
  const whole = useAnimatedValue(1);
  const logo = useAnimatedValue(0);
  const scale = useAnimatedValue(times.logoScaleFrom);
  const message = useAnimatedValue(0);
  const run = useGuardedMotion();
  // Reads the newest onComplete, so a parent that passes a new function on each render doesn't
  // restart the effect below and its timer.
  const complete = useEffectEvent(onComplete);

  useEffect(() => (tone === 'welcome' ? korvelHaptics.confirm() : korvelHaptics.tabSwitch()), [tone]);

  useEffect(() => {
    const { easing, spring } = korvelMotion;
    run({
      moves: [
        { value: message, to: 1, pace: { ms: times.messageInMs, delay: times.messageDelayMs, easing: easing.out } },
        { value: logo, to: 1, pace: { ms: times.logoInMs, easing: easing.out } },
        { value: scale, to: 1, pace: spring.smooth },
      ],
      safetyMs: PANE_ENTER_SAFETY_MS,
      atOnce: reduced,
    });
    // With reduced motion the exit is a fade of 110 ms in which the scale keeps to 1.
    const pace = { ms: reduced ? times.exitReducedMs : times.exitMs, easing: easing.in };
    const exit = () =>
      run({
        moves: [
          { value: whole, to: times.exitFloor, pace },
          { value: scale, to: reduced ? 1 : 0.985, pace },
        ],
        safetyMs: PANE_EXIT_SAFETY_MS,
        onEnd: () => complete(),
      });
    // Counted from the start of the entrance: 320 + 440 + 720 = 1480 ms, and the exit of 420 ms
    // ends at about 1900. With reduced motion it is 180 + 110 = 290 ms.
    const shownMs = reduced ? times.holdReducedMs : times.messageDelayMs + times.messageInMs + times.holdMs;
    const timer = setTimeout(exit, shownMs);
    // An unmount before the exit cancels it. A change of the reduced setting also comes through
    // here, and the wait starts again with the other duration.
    return () => clearTimeout(timer);
  }, [reduced, whole, logo, scale, message, run]);

  // One value drives both: at 0 the text is invisible and 16 px low, at 1 it is opaque and in
  // place.
  const rising = { opacity: message, transform: [{ translateY: between(message, times.messageRisePx, 0) }] };
  // The symbol takes 37% of the window's width within 120 to 160: a width of 390 gives about 144,
  // while 320 would give 118 and is raised to 120.
  return (
    <Animated.View
      accessible
      role="status"
      aria-label={LABELS[tone]}
      accessibilityViewIsModal={fillScreen}
      style={[styles.page, fillScreen && styles.cover, { opacity: whole }]}
    >
      <Animated.View style={{ opacity: logo, transform: [{ scale }] }}>
        <KorvelSymbol size={clamp(0.37 * width, 120, 160)} />
      </Animated.View>
      <Animated.View style={rising}>
        <KorvelText variant="title" style={styles.message}>
          {BRAND_SESSION_COPY[tone]}
        </KorvelText>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xl,
    padding: spacing.xxl,
    backgroundColor: KORVEL_MASTER.black,
  },
  cover: { position: 'absolute', inset: 0, zIndex: 100 },
  message: { color: KORVEL_MASTER.white, textAlign: 'center' },
});
