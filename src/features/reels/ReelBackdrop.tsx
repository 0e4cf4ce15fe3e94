/*
 * Draws a dark downward gradient with a radial glow in the accent colour over it, and fades both
 * together in a loop.
 */
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { CalmLooping } from '@/motion/CalmLooping';
import { thereAndBack } from '@/motion/thereAndBack';
import { Defs, RadialGradient, Rect, Stop, Svg } from '@/platform/vector';
import { reelsTheme } from './reelsTheme';
import type { Size } from './stage';

/**
 * The opacity goes from 0.7 where way is 0 to 1 where it is 1, passing 0.85 halfway, so the glow
 * dims without vanishing.
 */
const BREATHING = thereAndBack(way => ({ opacity: 0.7 + 0.3 * way }));
const CYCLE_MS = 10_400;

/** A glow that breathes behind the texts of an empty stage. */
export function ReelBackdrop({ width, height, accent }: Size & { accent: string }) {
  // The Rect finds its gradient by this id, and in a browser ids are shared by the whole page, so
  // two backdrops must not use the same one.
  const id = useId();
  return (
    <CalmLooping poses={BREATHING} duration={CYCLE_MS} style={styles.fill}>
      <KorvelGradient {...DOWNWARD} colors={[reelsTheme.color.ink, '#000000']} style={styles.fill} />
      <Svg width={width} height={height}>
        <Defs>
          <RadialGradient id={id} cx="50%" cy="34%" r="70%">
            <Stop offset={0} stopColor={accent} stopOpacity={0.22} />
            <Stop offset={0.45} stopColor={accent} stopOpacity={0.05} />
            <Stop offset={1} stopColor={accent} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Rect width={width} height={height} fill={`url(#${id})`} />
      </Svg>
    </CalmLooping>
  );
}

/**
 * Without pointerEvents set to none, this full-size layer could catch touches meant for what lies
 * beneath it.
 */
const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
