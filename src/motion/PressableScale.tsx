import { ScalingPressable, type ScalingPressableProps } from './ScalingPressable';

/** Like `PressableSpring`, but a press leaves its opacity alone. */
export const PressableScale = ({ scaleTo = 0.97, ...rest }: ScalingPressableProps) => (
  <ScalingPressable {...rest} scaleTo={scaleTo} dims={false} />
);
