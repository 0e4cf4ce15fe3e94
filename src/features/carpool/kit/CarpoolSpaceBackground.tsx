/*
 * Paints a backdrop that takes no touches and is hidden from accessibility. Its layers are drawn
 * in order, each over the one before: a slanted gradient, a glow at the top, a dashed road and a
 * fade at the bottom. The dashes drive down in a loop, or stand still under reduced motion.
 */
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '@/design/colour';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { Looping } from '@/platform/looping';
import { AT_REST } from '@/platform/looping.shared';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import type { CarpoolPalette } from '../look/carpoolPalette';

/**
 * With a height of 22 and a gap of 18, the column is 28 × 22 + 27 × 18 = 1102 long. It starts 56
 * above the road, so at rest it reaches 1046 down; a taller road would show its end.
 */
const DASHES = Array.from({ length: 28 }, (_, place) => place);
/**
 * Used twice, and the two must agree: the column is pulled up by 56 and travels 56 down, so its
 * top ends level with the road's and no gap opens above it.
 */
const STEP = 56;
const LOOP_MS = 4_200;
const DRIVING = [AT_REST, { ...AT_REST, y: STEP }];

/** A road that runs behind the carpool's pages. */
export function CarpoolSpaceBackground() {
  const { bg, surfaceMuted, signal } = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);
  // One column serves both branches below, so the still road and the moving one have the same
  // dashes.
  const column = DASHES.map(place => <View key={place} style={styles.dash} />);
  return (
    <View aria-hidden style={styles.fill}>
      <KorvelGradient
        colors={[bg, surfaceMuted, bg]}
        locations={[0, 0.4, 1]}
        start={{ x: 0.2, y: 0 }}
        end={{ x: 0.8, y: 1 }}
        style={styles.fill}
      />
      <KorvelGradient
        colors={['transparent', withAlpha(signal, 0.18), 'transparent']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.glow}
      />
      <View style={styles.road}>
        {useReducedMotion() ? (
          <View style={styles.column}>{column}</View>
        ) : (
          <Looping poses={DRIVING} duration={LOOP_MS} style={styles.column}>
            {column}
          </Looping>
        )}
      </View>
      <KorvelGradient
        {...DOWNWARD}
        colors={['transparent', withAlpha(bg, 0.8), bg]}
        locations={[0, 0.55, 1]}
        style={styles.fade}
      />
    </View>
  );
}

/**
 * The road's `overflow: 'hidden'` cuts off the dashes that stick out above and below it.
 */
const stylesFor = ({ lane, signal }: CarpoolPalette) =>
  StyleSheet.create({
    fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
    glow: { position: 'absolute', top: 0, right: 0, left: 0, height: 160 },
    road: {
      position: 'absolute',
      top: '22%',
      right: '18%',
      bottom: '18%',
      left: '18%',
      alignItems: 'center',
      overflow: 'hidden',
      borderRightWidth: 3,
      borderLeftWidth: 3,
      borderColor: lane,
      opacity: 0.55,
    },
    column: { position: 'absolute', top: -STEP, gap: 18 },
    dash: { width: 4, height: 22, borderRadius: 2, backgroundColor: signal, opacity: 0.45 },
    fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: '28%' },
  });
