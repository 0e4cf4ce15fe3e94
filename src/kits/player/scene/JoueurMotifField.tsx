/*
 * Draws a faint, motionless background of dots, lines or slanted stripes, chosen by the motif and
 * tinted with the accent. Places and sizes are computed from each mark's index and not drawn at
 * random, so the pattern is the same on every render.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '@/design/colour';
import type { JoueurPageIdentity } from '@/design/joueurIdentity';

const indexes = (count: number) => Array.from({ length: count }, (_, index) => index);

interface Props {
  motif: JoueurPageIdentity['motif'] | 'none';
  accent: string;
  light?: boolean;
}

/**
 * The steps of 23 and 17 share no factor with 88 and 96, so no two dots have the same top or the
 * same left. Dot 4 lies at 8 + 92 % 88 = 12% from the top and 68% from the left.
 */
const Dots = ({ accent, light }: Pick<Props, 'accent' | 'light'>) =>
  indexes(light ? 36 : 28).map(index => {
    const size = light ? 6 + (index % 4) : 3 + (index % 3);
    return (
      <View
        key={index}
        style={[
          styles.mark,
          {
            top: `${8 + ((23 * index) % 88)}%`,
            left: `${(17 * index) % 96}%`,
            width: size,
            height: size,
            borderRadius: size / 2,
            backgroundColor: withAlpha(accent, (light ? 0.16 : 0.08) + 0.03 * (index % 4)),
          },
        ]}
      />
    );
  });

/**
 * Eight hairlines, from 12% to 82% of the height.
 */
const Grid = ({ accent }: Pick<Props, 'accent'>) =>
  indexes(8).map(index => (
    <View key={index} style={[styles.rule, { top: `${12 + 10 * index}%`, backgroundColor: withAlpha(accent, 0.05) }]} />
  ));

const Stripes = ({ accent }: Pick<Props, 'accent'>) =>
  indexes(7).map(index => (
    <View key={index} style={[styles.stripe, { left: `${14 * index}%`, backgroundColor: withAlpha(accent, 0.04) }]} />
  ));

/**
 * Has no entry for 'none', which is why the component returns before it looks here.
 */
const MARKS = { dots: Dots, grid: Grid, stripes: Stripes };

/** The faint pattern behind a player's game screen. */
export const JoueurMotifField = memo(function JoueurMotifField({ motif, accent, light = false }: Props) {
  if (motif === 'none') return null;
  const Marks = MARKS[motif];
  return (
    <View aria-hidden style={styles.field}>
      <Marks accent={accent} light={light} />
    </View>
  );
});

/**
 * The stripes reach 40 beyond the top and the bottom so that their tilted ends stay out of sight;
 * the field cuts off the excess.
 */
const styles = StyleSheet.create({
  field: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  mark: { position: 'absolute' },
  rule: { position: 'absolute', right: 0, left: 0, height: StyleSheet.hairlineWidth },
  stripe: { position: 'absolute', top: -40, bottom: -40, width: 18, transform: [{ rotate: '18deg' }] },
});
