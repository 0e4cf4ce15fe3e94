import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { afterTap } from './afterTap.web';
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
    let isOver = false;
    let animation: Animation | undefined;
    const start = () => {
      const element: unknown = view.current;
      if (isOver || !(element instanceof HTMLElement)) return;
      animation = element.animate(poses.map(keyframeOf), { duration, delay, iterations: Infinity, fill: 'both' });
      animation.currentTime = elapsed.current;
    };
    // The browser first works out the styles of the whole page, which would hold up the frame that shows the view.
    if (elapsed.current) start();
    else afterTap(start);
    return () => {
      isOver = true;
      elapsed.current = animation?.currentTime ?? elapsed.current;
      animation?.cancel();
    };
  }, [poses, duration, delay]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
