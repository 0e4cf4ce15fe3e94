import { useMemo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Looping } from '@/platform/looping';
import { Icon } from '../Icon';
import { DEFAULT_MOOD, type ImmersiveMood } from './moods';
import { PitchDrawing, pitchLines } from './PitchDrawing';
import { BALL_BOB, crossing, GLOW_BREATH, SHADOW_BOB, SPARK_DRIFT } from './pitchMotion';

const BALL = 28;

interface Props {
  mood?: ImmersiveMood;
  height?: number;
  /** A block as wide as the window, instead of the foot of the card around it. */
  fill?: boolean;
}

/** Decoration: a ball rolls over a pitch for ever, also for people who ask for reduced motion. */
export function ImmersivePitchScene({ mood = DEFAULT_MOOD, height = 132, fill = false }: Props) {
  const windowWidth = useWindowDimensions().width;
  // Beside a sidebar or in a column, the available width is less than the window's, and a wider
  // drawing would be scaled down under its ball.
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  const width = fill ? Math.min(windowWidth, room) : Math.max(280, Math.min(windowWidth - 48, room));
  const { ball, shadow } = useMemo(() => crossing(width), [width]);

  // A hidden tab has no width.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setRoom(known => nativeEvent.layout.width || known);

  return (
    <View aria-hidden onLayout={measure} style={[styles.scene, fill ? styles.block : styles.foot, { height }]}>
      <PitchDrawing mood={mood} width={width} height={height} />
      <Looping {...GLOW_BREATH} style={[styles.glow, { top: pitchLines(height).middle - 20 }]} />
      <Looping {...SPARK_DRIFT} style={[styles.spark, { width: 7, height: 7, top: 28, left: 0.28 * width }]} />
      <Looping {...SPARK_DRIFT} style={[styles.spark, { width: 5, height: 5, top: 22, left: 0.62 * width }]} />
      <Looping {...shadow} style={styles.shadowPlace}>
        <Looping {...SHADOW_BOB} style={styles.shadow} />
      </Looping>
      <Looping {...BALL_BOB} style={styles.ballPlace}>
        <Looping {...ball} style={styles.ball}>
          <Icon name="football" size={BALL} color="#FFFFFF" variant="filled" />
        </Looping>
      </Looping>
    </View>
  );
}

const styles = StyleSheet.create({
  scene: { overflow: 'hidden', pointerEvents: 'none' },
  block: { width: '100%' },
  foot: { position: 'absolute', right: 0, bottom: 0, left: 0, borderBottomLeftRadius: 20, borderBottomRightRadius: 20 },
  glow: {
    position: 'absolute',
    left: '50%',
    marginLeft: -40,
    width: 80,
    height: 40,
    borderRadius: 40,
    backgroundColor: 'rgba(255,255,255,0.35)',
  },
  spark: { position: 'absolute', borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.55)' },
  shadowPlace: { position: 'absolute', bottom: 10, left: 4 },
  shadow: { width: 34, height: 10, borderRadius: 17, backgroundColor: '#000000' },
  ballPlace: { position: 'absolute', bottom: 18, left: 0 },
  // A view's shadow begins at its edge, and the icon leaves a margin around the ball: the view is the ball's own size.
  ball: {
    alignItems: 'center',
    justifyContent: 'center',
    width: BALL - 6,
    height: BALL - 6,
    margin: 3,
    borderRadius: BALL,
    boxShadow: '0 4px 10px rgba(0,0,0,0.55)',
  },
});
