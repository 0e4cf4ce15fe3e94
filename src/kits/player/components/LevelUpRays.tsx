/*
 * Draws twelve wedges as a single path, fills them with a gradient that fades outwards, and turns
 * the drawing slowly in a loop.
 */
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { CalmLooping } from '@/motion/CalmLooping';
import { AT_REST } from '@/platform/looping.shared';
import { Defs, Path, RadialGradient, Stop, Svg } from '@/platform/vector';

/**
 * The last pose is a full turn, which looks the same as the first, so the loop restarts without a
 * jump.
 */
const TURNING = { duration: 24_000, poses: [AT_REST, { ...AT_REST, turn: 360 }] };

/**
 * Each wedge starts at the centre and spans 13 of every 30 degrees, leaving a gap of 17. Index 3
 * covers 90 to 103 degrees, from the point 200 400.
 */
const RAYS = Array.from({ length: 12 }, (_, index) => {
  const edge = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${200 + 200 * Math.cos(angle)} ${200 + 200 * Math.sin(angle)}`;
  };
  return `M200 200L${edge(30 * index)} ${edge(30 * index + 13)}Z`;
}).join('');

/** Beams of light that turn behind a reward, from the top of its card. */
export function LevelUpRays({ color }: { color: string }) {
  // Gives each instance its own gradient id, so two drawings on one page do not share a colour.
  const id = useId();
  return (
    <CalmLooping {...TURNING} style={styles.rays}>
      <Svg width={400} height={400} viewBox="0 0 400 400">
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor={color} stopOpacity={0.34} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Path d={RAYS} fill={`url(#${id})`} />
      </Svg>
    </CalmLooping>
  );
}

/**
 * With a top of -110 and a half height of 200, the beams' centre lies 90 below the parent's top.
 */
const styles = StyleSheet.create({
  rays: {
    position: 'absolute',
    top: -110,
    left: '50%',
    width: 400,
    height: 400,
    marginLeft: -200,
    pointerEvents: 'none',
  },
});
