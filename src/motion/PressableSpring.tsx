import { ScalingPressable, type ScalingPressableProps } from './ScalingPressable';

export type PressableSpringProps = ScalingPressableProps;

/** The standard pressable. A double tap runs twice: a handler that creates, books or pays needs `useOnce`. */
export const PressableSpring = ({ scaleTo = 0.98, ...rest }: PressableSpringProps) => (
  <ScalingPressable {...rest} scaleTo={scaleTo} dims />
);
