/*
 * Scatters a few round sparks over the background and lets each drift back and forth in a loop.
 * The density sets how many there are and how slowly they move, and the index of a spark settles
 * its place, size, colour and direction, so nothing jumps between renders.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { JoueurDensity } from '@/design/joueurIdentity';
import { CalmLooping } from '@/motion/CalmLooping';
import { thereAndBack } from '@/motion/thereAndBack';
import { AT_REST } from '@/platform/looping.shared';
import { JOUEUR_SITE } from '../look/joueurTokens';

/**
 * The time is for one way; the loop gets twice that, 12.8 seconds for 'hud'.
 */
const FIELDS: Record<JoueurDensity, { count: number; ms: number }> = {
  playful: { count: 10, ms: 2800 },
  hud: { count: 3, ms: 6400 },
  pro: { count: 4, ms: 5200 },
};

/**
 * Made once and shared by all even sparks. They brighten from 0.25 to 0.55 as they go up by 8.
 */
const RISING = thereAndBack(drift => ({ x: 4 * drift, y: -8 * drift, opacity: 0.25 + 0.3 * drift }));
/**
 * For the odd sparks, which fade from 0.5 to 0.2 on the way down, so neighbours don't pulse alike.
 */
const FALLING = thereAndBack(drift => ({ x: -5 * drift, y: 10 * drift, opacity: 0.2 + 0.3 * (1 - drift) }));
const STILL = { ...AT_REST, opacity: 0.35 };

interface Props {
  accent: string;
  density?: JoueurDensity;
  light?: boolean;
}

/** Sparks that drift over the background. */
export const JoueurParticleField = memo(function JoueurParticleField({ accent, density = 'hud', light }: Props) {
  const { count, ms } = FIELDS[density];
  const isPlayful = density === 'playful';
  return (
    <View aria-hidden style={styles.field}>
      {Array.from({ length: count }, (_, index) => {
        // Three sizes in turn: 10, 14 and 18 when playful, otherwise 5, 8 and 11.
        const size = isPlayful ? 10 + 4 * (index % 3) : 5 + 3 * (index % 3);
        const other = light ? '#FDE68A' : JOUEUR_SITE.gold;
        return (
          <CalmLooping
            // biome-ignore lint/suspicious/noArrayIndexKey: the sparks never change places
            key={index}
            duration={2 * ms}
            poses={index % 2 ? FALLING : RISING}
            still={STILL}
            style={[
              styles.spark,
              {
                top: `${12 + ((23 * index) % 70)}%`,
                left: `${10 + ((17 * index) % 80)}%`,
                width: size,
                height: size,
                borderRadius: size / 2,
                backgroundColor: index % 2 ? other : accent,
              },
            ]}
          />
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  spark: { position: 'absolute' },
});
