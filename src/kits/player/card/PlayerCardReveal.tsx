/*
 * Turns a rating card into the props of a shield card and animates its entrance. A single value
 * runs from 0 to 1 and drives both opacity and scale. The card isn't among the effect's
 * dependencies, so another card in the same place appears without a new entrance.
 */
import { useEffect, useMemo } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { between } from '@/motion/between';
import { SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import type { KorvelCard } from './korvelCard';
import { PlayerShieldCard, type PlayerShieldCardProps } from './PlayerShieldCard';
import { shieldFiguresOf } from './shieldFigures';

/**
 * Critical damping would be 2·√(120·1), about 21.9; at 18 the spring can pass its goal slightly
 * before it rests.
 */
const REVEAL = { damping: 18, stiffness: 120, mass: 1 };

interface Props extends Pick<PlayerShieldCardProps, 'width' | 'onPress'> {
  card: KorvelCard;
  style?: StyleProp<ViewStyle>;
}

/** A rating card as a shield card, which springs into place when it is first shown. */
export function PlayerCardReveal({ card, width = 240, onPress, style }: Props) {
  const reveal = useAnimatedValue(0);
  const run = useGuardedMotion();
  const atOnce = useReducedMotion();
  // What run returns becomes the effect's cleanup.
  useEffect(
    () => run({ moves: [{ value: reveal, to: 1, pace: REVEAL }], safetyMs: SPRING_SAFETY_MS, atOnce }),
    [run, reveal, atOnce],
  );
  // It starts at 65 % opacity, so the card is visible from the first frame.
  const revealed = useMemo(
    () => ({ opacity: between(reveal, 0.65, 1), transform: [{ scale: between(reveal, 0.96, 1) }] }),
    [reveal],
  );
  return (
    <Animated.View style={[styles.centred, style, revealed]}>
      <PlayerShieldCard
        {...shieldFiguresOf(card)}
        displayName={card.displayName}
        photoUrl={card.photoUrl}
        width={width}
        onPress={onPress}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
