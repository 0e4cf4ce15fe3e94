import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Looping } from '@/platform/looping';
import { AT_REST, type LoopingProps, type Pose } from '@/platform/looping.shared';
import { useReducedMotion } from './useReducedMotion';

const styleOf = ({ opacity, x, y, scaleX, scaleY, turn }: Pose): StyleProp<ViewStyle> => ({
  opacity,
  transform: [{ translateX: x }, { translateY: y }, { scaleX }, { scaleY }, { rotate: `${turn}deg` }],
});

interface Props extends LoopingProps {
  /** The pose for people who ask for reduced motion; at rest by default. */
  still?: Pose;
}

/** A decorative loop, which stands still under reduced motion. */
export function CalmLooping({ still = AT_REST, ...loop }: Props) {
  if (!useReducedMotion()) return <Looping {...loop} />;
  return <View style={[loop.style, styleOf(still)]}>{loop.children}</View>;
}
