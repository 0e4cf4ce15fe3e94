import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LoopingProps, Pose } from './looping.shared';

const keyframeOf = ({ opacity, x, y, scaleX, scaleY, turn }: Pose): Keyframe => ({
  opacity,
  transform: `translate(${x}px, ${y}px) scale(${scaleX}, ${scaleY}) rotate(${turn}deg)`,
});

/** The browser's own animation: `Animated` would render every frame in the page's script. */
export function Looping({ poses, duration, delay = 0, style, children }: LoopingProps) {
  const view = useRef<View>(null);
  const elapsed = useRef<Animation['currentTime']>(0);

  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return;
    const animation = element.animate(poses.map(keyframeOf), { duration, delay, iterations: Infinity, fill: 'both' });
    animation.currentTime = elapsed.current;
    return () => {
      elapsed.current = animation.currentTime;
      animation.cancel();
    };
  }, [poses, duration, delay]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
