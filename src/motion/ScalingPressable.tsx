/*
 * Wraps `SpringyPressable` with the snappy spring, reduced-motion handling and an optional
 * vibration. `scaleTo` and `dims` travel down in `rest`, while the spring, `staysStill` and
 * `onPress` come after the spread and so win over it.
 */
import { SpringyPressable } from '@/platform/springyPressable';
import type { SpringyPressableProps } from '@/platform/springyPressable.shared';
import { korvelHaptics } from './haptics';
import { korvelMotion } from './tokens';
import { useReducedMotion } from './useReducedMotion';

export interface ScalingPressableProps
  extends Omit<SpringyPressableProps, 'scaleTo' | 'spring' | 'dims' | 'staysStill'> {
  /** The scale reached while it is pressed. */
  scaleTo?: number;
  haptic?: boolean;
}

/** What `PressableSpring` and `PressableScale` are made of. */
export function ScalingPressable({
  haptic = false,
  onPress,
  ...rest
}: ScalingPressableProps & { scaleTo: number; dims: boolean }) {
  const staysStill = useReducedMotion() || Boolean(rest.disabled);
  return (
    <SpringyPressable
      {...rest}
      spring={korvelMotion.spring.snappy}
      staysStill={staysStill}
      onPress={event => {
        // Plays before the handler, so the vibration doesn't wait for a slow `onPress`.
        if (haptic) korvelHaptics.press();
        onPress?.(event);
      }}
    />
  );
}
