/*
 * Draws a gradient ring with a number centred over it; the ring is hidden from screen readers, so
 * the text alone is announced.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { Circle, Defs, LinearGradient, Stop, Svg } from '@/platform/vector';

const { ratingRing, bgElevated, text } = PLAYER_DARK;

/** A mark out of ten, in a ring. */
export function CompactRating({ rating = 0 }: { rating?: number }) {
  // Keeps the gradient's id distinct when several ratings are shown together.
  const ring = useId();
  // The radius of 20.5 plus half the stroke, 1.5, is 22, so the ring just touches the 44-wide box.
  // Stops are spread evenly, for example 0, 0.5 and 1 for three colours, which takes at least two.
  // A rating of 0 or none shows a dash.
  return (
    <View style={styles.ring}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={44} height={44} viewBox="0 0 44 44">
          <Defs>
            <LinearGradient id={ring} x1={0} y1={0} x2={1} y2={1}>
              {ratingRing.map((colour, index) => (
                <Stop key={colour} offset={index / (ratingRing.length - 1)} stopColor={colour} />
              ))}
            </LinearGradient>
          </Defs>
          <Circle cx={22} cy={22} r={20.5} fill={bgElevated} stroke={`url(#${ring})`} strokeWidth={3} />
        </Svg>
      </View>
      <KorvelText variant="caption" style={styles.text}>
        {rating > 0 ? rating.toFixed(1) : '—'}
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  text: { fontSize: 13, fontWeight: '900', color: text },
});
