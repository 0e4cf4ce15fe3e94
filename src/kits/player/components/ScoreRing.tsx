/*
 * Draws a track and, over it, an arc as long as the score's share, with the number in the middle.
 * The drawing and the number are hidden from screen readers, which get the single label on the
 * outer view instead.
 */
import { StyleSheet, View } from 'react-native';
import { clamp } from '@/core/numbers';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { Circle, Svg } from '@/platform/vector';

interface Props {
  /** From 0 to 100. */
  score: number;
  size?: number;
}

/** A score inside a ring that is filled as far. */
export function ScoreRing({ score, size = 68 }: Props) {
  const { accent, accentSoft } = usePlayerThemeColors();
  // Circumference for the radius of 44 used by both circles, about 276.5; change them together.
  const length = 2 * Math.PI * 44;
  // A score of 75 draws about 207.3 of the 276.5. At 0 the arc is left out, since its round caps
  // would still paint a dot.
  const done = (clamp(score, 0, 100) / 100) * length;
  return (
    <View accessible aria-label={`${score} sur 100`} style={[styles.ring, { width: size, height: size }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox="0 0 100 100">
          <Circle cx={50} cy={50} r={44} fill={accentSoft} stroke="#FFFFFF" strokeOpacity={0.1} strokeWidth={8} />
          {done > 0 && (
            <Circle
              cx={50}
              cy={50}
              r={44}
              fill="none"
              stroke={accent}
              strokeWidth={8}
              strokeLinecap="round"
              strokeDasharray={`${done} ${length}`}
              transform="rotate(-90 50 50)"
            />
          )}
        </Svg>
      </View>
      <KorvelText variant="title" accent aria-hidden>
        {score}
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });
