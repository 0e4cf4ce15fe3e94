/*
 * Takes the choice of universes through a row of steps: a brand reveal on the first launch, an
 * entrance, a ready state in which a choice counts, and an exit. The step only moves forward, and
 * the end of each stage triggers the next: the reveal starts the entrance, the entrance unlocks
 * the pager, and the exit hands the choice to the parent.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { korvelMotion, PANE_ENTER_SAFETY_MS, PANE_EXIT_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { BrandSessionReveal } from './BrandSessionReveal';
import { UniverseChoicePager } from './UniverseChoicePager';
import { type ShowcasePole, UNIVERSE_ACCENT } from './universes';

/**
 * The veil never takes longer than the exit: normally min(260, 110) gives 110 ms, with reduced
 * motion min(90, 110) gives 90 ms.
 */
export const UNIVERSE_CONFIRM_LEAVE = { exitMs: 260, exitReducedMs: 90, veilMs: 110 };
const ENTER_MS = 280;
const ENTER_REDUCED_MS = 100;

interface Props {
  poles: readonly ShowcasePole[];
  initialPole?: ShowcasePole;
  /** The first launch: the brand's welcome, then a tour of the universes. */
  isFirstLaunch: boolean;
  onChooseSpace: (pole: ShowcasePole) => void;
  /** Without it, a universe must be chosen. */
  onDismiss?: () => void;
}

/** Brings in the choice of universes, and leaves in the colour of the chosen one. */
export function BrandRevealIntro({ poles, initialPole, isFirstLaunch, onChooseSpace, onDismiss }: Props) {
  const reduced = useReducedMotion();
  // The pager is mounted from 'entering' on, but stays locked until 'ready'.
  const [step, setStep] = useState<'revealing' | 'entering' | 'ready' | 'leaving'>(
    isFirstLaunch ? 'revealing' : 'entering',
  );
  // Once set, it mounts the veil in that universe's colour and tells the pager which choice is
  // being confirmed.
  const [chosen, setChosen] = useState<ShowcasePole>();
  const content = useAnimatedValue(0);
  const scale = useAnimatedValue(0.985);
  const veil = useAnimatedValue(0);
  const run = useGuardedMotion();

  useEffect(() => {
    // During the reveal the pager isn't mounted yet, so an entrance started then would play
    // unseen.
    if (step !== 'entering') return;
    run({
      moves: [
        { value: content, to: 1, pace: { ms: reduced ? ENTER_REDUCED_MS : ENTER_MS, easing: korvelMotion.easing.out } },
        { value: scale, to: 1, pace: korvelMotion.spring.smooth },
      ],
      safetyMs: PANE_ENTER_SAFETY_MS,
      atOnce: reduced,
      onEnd: () => setStep('ready'),
    });
  }, [step, reduced, content, scale, run]);

  function leave(pole: ShowcasePole): void {
    // Drops a tap during the entrance and a second one during the exit, so only one choice is
    // passed on.
    if (step !== 'ready') return;
    setStep('leaving');
    setChosen(pole);
    const { exitMs, exitReducedMs, veilMs } = UNIVERSE_CONFIRM_LEAVE;
    const pace = { ms: reduced ? exitReducedMs : exitMs, easing: korvelMotion.easing.in };
    run({
      moves: [
        { value: content, to: 0, pace },
        { value: scale, to: reduced ? 1 : 0.975, pace },
        { value: veil, to: reduced ? 0.16 : 0.36, pace: { ms: Math.min(pace.ms, veilMs) } },
      ],
      safetyMs: PANE_EXIT_SAFETY_MS,
      // The parent hears of the choice after the exit, so it can remove this component without
      // cutting the motion short.
      onEnd: () => onChooseSpace(pole),
    });
  }

  return (
    <View style={styles.stage}>
      {step === 'revealing' ? (
        <BrandSessionReveal tone="welcome" fillScreen={false} onComplete={() => setStep('entering')} />
      ) : (
        <Animated.View style={[styles.content, { opacity: content, transform: [{ scale }] }]}>
          <SafeAreaView style={styles.content}>
            <UniverseChoicePager
              poles={poles}
              initialPole={initialPole}
              introTour={isFirstLaunch}
              interactionLocked={step !== 'ready'}
              confirmingPole={chosen}
              onChoose={leave}
              onDismiss={onDismiss}
            />
          </SafeAreaView>
        </Animated.View>
      )}
      {chosen && <Animated.View style={[styles.veil, { opacity: veil, backgroundColor: UNIVERSE_ACCENT[chosen] }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, backgroundColor: '#000000' },
  content: { flex: 1 },
  veil: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
