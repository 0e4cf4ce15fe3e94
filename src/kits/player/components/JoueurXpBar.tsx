/*
 * Shows progress as a gradient bar, with an optional caption above it. The value is limited
 * separately for the bar's width and for screen readers, while the caption shows the rounded
 * figure as it is.
 */
import { StyleSheet, View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius } from '@/design/tokens';
import { JOUEUR_SITE } from '../look/joueurTokens';

/**
 * Runs from the middle of the left edge to the middle of the right one, so the colour changes only
 * sideways.
 */
const RIGHTWARD = { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } };

interface Props {
  label?: string;
  value: number;
  max?: number;
  /** The player's accent by default. */
  color?: string;
}

export function JoueurXpBar({ label, value, max = 100, color }: Props) {
  const { accent, accentBright } = useJoueurTheme();
  const fill = color ?? accent;
  // The check on `max` avoids a division by zero and leaves the bar empty. 45 of 60 gives 0.75, a
  // width of 75%; 130 of 100 is held at 1, so the fill never outgrows the track.
  const share = max > 0 ? clamp(value / max, 0, 1) : 0;
  // Not clamped: 130 of 100 reads "130/100", though the bar is full and screen readers get 100.
  // The figures are shown only together with a label.
  const figures = `${round(value)}/${max}`;
  return (
    <View style={styles.block}>
      {label ? (
        <View style={styles.caption}>
          <KorvelText variant="caption" style={styles.label}>
            {label}
          </KorvelText>
          <KorvelText variant="caption" style={[styles.figures, { color: accentInk(fill) }]}>
            {figures}
          </KorvelText>
        </View>
      ) : null}
      <View
        role="progressbar"
        aria-label={label ?? 'Progression'}
        aria-valuemin={0}
        aria-valuemax={max}
        aria-valuenow={clamp(round(value), 0, max)}
        style={styles.track}
      >
        <KorvelGradient
          {...RIGHTWARD}
          colors={[fill, accentBright]}
          style={[styles.fill, { width: `${100 * share}%` }]}
        />
        <View style={styles.shine} />
      </View>
    </View>
  );
}

/**
 * The track clips its fill and the sheen to the pill shape. The sheen spans the whole track, not
 * just the filled part.
 */
const styles = StyleSheet.create({
  block: { gap: 6 },
  caption: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 11, lineHeight: 14, letterSpacing: 1, textTransform: 'uppercase', color: JOUEUR_SITE.muted },
  figures: { fontSize: 12, lineHeight: 14, fontWeight: '900' },
  track: {
    height: 10,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.08)',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: JOUEUR_SITE.border,
    borderRadius: radius.pill,
  },
  fill: { height: '100%', borderRadius: radius.pill },
  shine: { position: 'absolute', top: 0, right: 0, left: 0, height: 4, backgroundColor: 'rgba(255,255,255,0.14)' },
});
