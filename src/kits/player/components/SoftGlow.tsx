/*
 * Paints an ellipse whose colour fades from 0.7 opacity at the centre to nothing at the rim, sized
 * by the style it is given.
 */
import { useId } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Defs, Ellipse, RadialGradient, Stop, Svg } from '@/platform/vector';

/** A light without an edge, as large as its place. */
export function SoftGlow({ color, style }: { color: string; style: StyleProp<ViewStyle> }) {
  // The fill finds its gradient by id, so several glows on a page need different ones to keep
  // their own colours.
  const id = useId();
  return (
    <View aria-hidden style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 200 100">
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor={color} stopOpacity={0.7} />
            <Stop offset={1} stopColor={color} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Ellipse cx={100} cy={50} rx={100} ry={50} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
