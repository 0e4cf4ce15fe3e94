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
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) return;
    const frames = poses.map(keyframeOf);
    let isOver = false;
    let animation: Animation | undefined;
    const start = () => {
      if (isOver) return;
      animation = element.animate(frames, { duration, delay, iterations: Infinity, fill: 'both' });
      animation.currentTime = elapsed.current;
    };
    // The browser first works out the styles of the whole page, which would hold up the frame that shows the view.
    if (elapsed.current) start();
    else afterTap(start);
    if (!animation) Object.assign(element.style, frames[0]); // until it starts, so that nothing flashes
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
