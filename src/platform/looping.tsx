import { useEffect, useMemo, useState } from 'react';
import { Animated, Easing } from 'react-native';
import type { LoopingProps, Pose } from './looping.shared';

/** A view that goes through its poses for ever, without any work for the script thread. */
export function Looping({ poses, duration, delay = 0, style, children }: LoopingProps) {
  const [round] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Only a single timing is repeated natively; a sequence comes back to the script after each step.
    const loop = Animated.loop(
      Animated.timing(round, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true }),
    );
    const start = setTimeout(() => loop.start(), delay);
    return () => {
      clearTimeout(start);
      loop.reset();
    };
  }, [round, duration, delay]);

  const moving = useMemo(() => {
    const inputRange = poses.map((_, index) => index / (poses.length - 1));
    const follow = (key: keyof Pose) => round.interpolate({ inputRange, outputRange: poses.map(pose => pose[key]) });
    return {
      opacity: follow('opacity'),
      transform: [
        { translateX: follow('x') },
        { translateY: follow('y') },
        { scaleX: follow('scaleX') },
        { scaleY: follow('scaleY') },
        { rotate: round.interpolate({ inputRange, outputRange: poses.map(pose => `${pose.turn}deg`) }) },
      ],
    };
  }, [round, poses]);

  return <Animated.View style={[style, moving]}>{children}</Animated.View>;
}
