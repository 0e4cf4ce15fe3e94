/*
 * Previews the gradients as labelled bands and the screen backgrounds as three small canvases in a
 * row. Every sample takes its border colour from the current theme and shares one frame style.
 */
import { StyleSheet, View } from 'react-native';
import { readableInkOnGradient } from '@/design/colour';
import type { GradientKind } from '@/design/gradients';
import { KorvelGradient, useGradientStops } from '@/design/KorvelGradient';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

const KINDS: GradientKind[] = ['cta', 'hero', 'heroDark', 'card', 'ambient'];
/**
 * 'default' is not a prop of the canvas but the case where both comparisons below are false.
 * 'flat' turns on flat alone, and 'immersive' turns on immersive alone.
 */
const CANVASES = ['default', 'flat', 'immersive'];

function Band({ kind }: { kind: GradientKind }) {
  const borderColor = useThemeColors().border;
  // The label's ink is worked out from the stops of the same kind that the band paints. Band is a
  // component of its own so that these hooks run once per band, not inside the parent's map
  // callback.
  const color = readableInkOnGradient(useGradientStops(kind));
  return (
    <KorvelGradient kind={kind} style={[styles.frame, styles.band, { borderColor }]}>
      <KorvelText variant="caption" style={{ color }}>
        {kind}
      </KorvelText>
    </KorvelGradient>
  );
}

export function GradientsSection() {
  const borderColor = useThemeColors().border;
  return (
    <View style={styles.section}>
      {KINDS.map(kind => (
        <Band key={kind} kind={kind} />
      ))}
      <KorvelText variant="eyebrow">Fonds d’écran</KorvelText>
      <View style={styles.row}>
        {CANVASES.map(form => (
          <View key={form} style={[styles.frame, styles.canvas, { borderColor }]}>
            <KorvelScreenCanvas flat={form === 'flat'} immersive={form === 'immersive'}>
              <KorvelText style={styles.name}>{form}</KorvelText>
            </KorvelScreenCanvas>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The frame needs overflow hidden, or the gradient and the canvas would paint over its rounded
 * corners. The flex of 1 gives the three canvases equal widths.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md },
  frame: { borderRadius: radius.md, borderWidth: 1, overflow: 'hidden' },
  band: { height: 52, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: spacing.sm },
  canvas: { flex: 1, height: 340 },
  name: { padding: spacing.sm, textAlign: 'center' },
});
