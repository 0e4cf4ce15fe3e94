/*
 * Draws a round gauge in SVG with three centred texts over it: a caption, the potential and the
 * readiness. The readiness sets both the length of the coloured arc and its tone, while the
 * potential is only written. A screen reader gets one label from the outer box, and everything
 * inside is hidden from it.
 */
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { KorvelText } from '@/design/KorvelText';
import { useTranslation } from '@/i18n/LocaleProvider';
import { Circle, Svg } from '@/platform/vector';
import { readinessTone, useSmartTacticsTheme } from '../skin/smartTacticsTheme';

const STROKE = 8;

interface Props {
  potential: number;
  /** Limited to 0 to 100 in the ring, and written as it is. */
  readinessPct: number;
  size?: number;
}

/** A player's potential, inside a ring that is filled as far as they are ready. */
export function MatchReadinessRing({ potential, readinessPct, size = 112 }: Props) {
  const { t } = useTranslation();
  const theme = useSmartTacticsTheme();
  const tone = readinessTone(readinessPct, theme);
  const centre = size / 2;
  // A stroke lies half on each side of its radius. At size 112, r is 52 and the outer edge 52 + 4
  // = 56 just reaches the box; a larger r would be cut off.
  const r = (size - STROKE) / 2;
  const length = 2 * Math.PI * r;
  // The dash is as long as the whole circle, and its offset hides the part that isn't ready: at 75
  // and size 112, about 82 of 327 stay hidden. At 0 the arc isn't drawn at all, because its round
  // cap could still leave a dot.
  const share = clamp(readinessPct, 0, 100) / 100;
  const ring = { cx: centre, cy: centre, r, fill: 'none', strokeWidth: STROKE };
  const ready = `${t('smartTactics.ready')} ${readinessPct}%`;
  return (
    <View
      accessible
      aria-label={`${t('smartTactics.potential')} ${potential}, ${ready}`}
      style={[styles.box, { width: size, height: size }]}
    >
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox={`0 0 ${size} ${size}`}>
          <Circle {...ring} stroke="rgba(255,255,255,0.12)" />
          {share > 0 && (
            <Circle
              {...ring}
              stroke={tone}
              strokeLinecap="round"
              strokeDasharray={`${length} ${length}`}
              strokeDashoffset={length * (1 - share)}
              transform={`rotate(-90 ${centre} ${centre})`}
            />
          )}
        </Svg>
      </View>
      <KorvelText aria-hidden muted style={styles.label}>
        {t('smartTactics.potential')}
      </KorvelText>
      <KorvelText aria-hidden style={[styles.potential, { color: theme.ink(theme.accent) }]}>
        {potential}
      </KorvelText>
      <KorvelText aria-hidden style={[styles.ready, { color: theme.ink(tone) }]}>
        {ready}
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 9, lineHeight: 12, fontWeight: '700', textTransform: 'uppercase' },
  potential: { fontSize: 28, lineHeight: 33, fontWeight: '900' },
  ready: { fontSize: 11, lineHeight: 14, fontWeight: '700' },
});
