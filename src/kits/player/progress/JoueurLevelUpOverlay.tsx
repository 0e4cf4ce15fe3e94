/*
 * Celebrates a new level in a window that follows the `levelUp` of the progress context. When one
 * appears, the overlay copies it into its own state and the card plays its entrance. The button
 * and the window's own closing both call `clearLevelUp`; the window hides once the context no
 * longer has a level-up, while the copy keeps the card filled during the fade.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { accentInk, readableInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { joueurGameConfirm } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { FadingWindow } from '../components/FadingWindow';
import { LevelUpRays } from '../components/LevelUpRays';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { type JoueurLevelUp, useJoueurProgress } from './joueurProgress';

/**
 * The card grows past its full size and settles back: 0.7 at the start, 0.89 at 0.32 of the way,
 * 1.08 at 0.64, then 1.
 */
const GROWTH = { inputRange: [0, 0.64, 1], outputRange: [0.7, 1.08, 1] };

function Card({ levelUp, onContinue }: { levelUp: JoueurLevelUp; onContinue: () => void }) {
  const { accent, accentBright } = useJoueurTheme();
  const arrival = useAnimatedValue(0);
  const run = useGuardedMotion();
  const atOnce = useReducedMotion();
  const { at } = levelUp;
  // `at` is a dependency so that another level-up, arriving while the card is open, plays the
  // entrance again from 0. With reduced motion, `atOnce` is passed on to the runner.
  useEffect(() => {
    run({ moves: [{ value: arrival, from: 0, to: 1, pace: { ms: at > 0 ? 500 : 0 } }], safetyMs: 100, atOnce });
  }, [run, arrival, at, atOnce]);
  // The card is opaque from 0.44 of the way on. Without the clamp, interpolation would go on past
  // 1 and reach about 2.27 at the end.
  return (
    <Animated.View
      style={[
        styles.card,
        { borderColor: accent },
        {
          opacity: arrival.interpolate({ inputRange: [0, 0.44], outputRange: [0, 1], extrapolate: 'clamp' }),
          transform: [{ scale: arrival.interpolate(GROWTH) }],
        },
      ]}
    >
      <LevelUpRays color={accent} />
      <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accentBright) }]}>
        NIVEAU SUP
      </KorvelText>
      <KorvelText variant="hero" style={styles.levels}>
        {`${levelUp.from} → ${levelUp.to}`}
      </KorvelText>
      <KorvelText variant="caption" style={styles.text}>
        Nouveau rang débloqué. Continue ta saison.
      </KorvelText>
      <PressableSpring
        accessibilityRole="button"
        scaleTo={0.96}
        haptic
        onPress={() => {
          joueurGameConfirm();
          onContinue();
        }}
        style={[styles.button, { backgroundColor: accent }]}
      >
        <KorvelText variant="caption" style={[styles.buttonText, { color: readableInk(accent) }]}>
          CONTINUER
        </KorvelText>
      </PressableSpring>
    </Animated.View>
  );
}

/** Opens by itself when the player has reached a level, unless it `waits`. */
export function JoueurLevelUpOverlay({ waits = false }: { waits?: boolean }) {
  // Outside the progress context both are undefined, so the window stays closed and closing does
  // nothing.
  const { levelUp, clearLevelUp } = useJoueurProgress() ?? {};
  // The card is still drawn while the window fades.
  const [shown, setShown] = useState(levelUp);
  // Setting state while rendering makes React render again at once, before the old level can be
  // seen. The comparison ends the loop, and the first test keeps the last card when `levelUp` is
  // cleared.
  if (levelUp && levelUp !== shown) setShown(levelUp);
  const close = () => clearLevelUp?.();
  // `waits` only holds the window back. The level-up isn't cleared, so the window opens when
  // `waits` turns false.
  return (
    <FadingWindow visible={levelUp !== undefined && !waits} label="Niveau supérieur" isFirm onClose={close}>
      {shown && <Card levelUp={shown} onContinue={close} />}
    </FadingWindow>
  );
}

/**
 * The hidden overflow clips the rays to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.md,
    width: '86%',
    maxWidth: 340,
    padding: spacing.xl,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SITE.surface,
    borderWidth: 1.5,
    borderRadius: radius.xl,
  },
  kicker: { fontSize: 11, fontWeight: '900', letterSpacing: 3 },
  levels: { fontSize: 48, lineHeight: 58, fontWeight: '900', color: JOUEUR_SITE.foreground },
  text: { textAlign: 'center', color: JOUEUR_SITE.muted },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    marginTop: spacing.sm,
    paddingHorizontal: spacing.xxl,
    borderRadius: radius.pill,
  },
  buttonText: { fontWeight: '900', letterSpacing: 1 },
});
