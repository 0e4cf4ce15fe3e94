import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { GradientProps } from './gradient.shared';
import { watchSize } from './viewHeight.web';

const degrees = (x: number, y: number) => `${90 + (Math.atan2(y, x) * 180) / Math.PI}deg`;

/**
 * A style's angle is the same in every box, but from corner to corner it depends on the box. So those are measured, by the
 * browser and without another render, unless the style has their size.
 */
export function LinearGradient({ colors, locations, start, end, style, ...view }: GradientProps) {
  const element = useRef<View>(null);
  const [x, y] = [end.x - start.x, end.y - start.y];
  const { width, height } = StyleSheet.flatten(style) ?? {};
  const isSized = typeof width === 'number' && typeof height === 'number';
  const isMeasured = x !== 0 && y !== 0 && !isSized;

  useLayoutEffect(() => {
    const box: unknown = element.current;
    if (!isMeasured || !(box instanceof HTMLElement)) return;
    return watchSize(box, (wide, high) => box.style.setProperty('--aslant', degrees(x * wide, y * high)));
  }, [x, y, isMeasured]);

  const angle = isMeasured ? 'var(--aslant,135deg)' : isSized ? degrees(x * width, y * height) : degrees(x, y);
  const stops = colors.map((colour, index) => {
    const place = locations?.[index];
    return place === undefined ? colour : `${colour} ${place * 100}%`;
  });
  const fill: object = {
    backgroundImage: `linear-gradient(${angle},${stops.join()})`,
    // The browser would repeat the gradient under the border, where the far end's colour shows as a seam.
    backgroundOrigin: 'border-box',
  };
  return <View {...view} ref={element} style={[style, fill as ViewStyle]} />;
}
