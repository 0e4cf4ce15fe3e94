/*
 * Draws one layer of an area that cross-fades, and runs its opacity when it becomes active or is
 * left. A layout effect notices the change of `active` and starts the fade; the end of the
 * fade-out sets `hasLeft`, which adds the style of a faded layer. The layer never unmounts itself:
 * whoever renders it decides how long it is kept.
 */
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { type TypedArea, TypedAreaContext, useInnerArea } from '@/core/typedArea';
import { PaneBoundary } from '@/design/PaneBoundary';
import { OnScreenWhen } from '@/motion/OnScreenWhen';
import type { MotionPreset } from '@/motion/presets';
import { korvelMotion, PANE_ENTER_SAFETY_MS, PANE_EXIT_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useScreenFocus } from '@/motion/useScreenFocus';
import { KEPT_LAYER } from '@/platform/reach';

interface Props {
  active: boolean;
  animateOnMount: boolean;
  preset: MotionPreset;
  fill: boolean;
  typed: TypedArea;
  children: ReactNode;
}

/** One tab or pane. It fades in above the others, and stays mounted after it has faded out. */
export function CachedLayer({ active, animateOnMount, preset, fill, typed, children }: Props) {
  useInnerArea(typed);
  // False for a new active layer that has to animate, so the first run of the effect sees a change
  // and fades it in. Without animation it equals `active`, and nothing runs.
  const wasActive = useRef(active && !animateOnMount);
  const opacity = useAnimatedValue(active && !animateOnMount ? 1 : 0);
  const [hasLeft, setHasLeft] = useState(!active);
  // Set while rendering and not in an effect, so the faded style is gone before the layer is shown
  // as active again.
  if (active && hasLeft) setHasLeft(false);
  const focusRef = useScreenFocus(active);
  const run = useGuardedMotion();

  const fadeIn = useEffectEvent(() => {
    const pace = { ms: preset.enterMs, easing: korvelMotion.easing.out };
    run({ moves: [{ value: opacity, from: 0, to: 1, pace }], safetyMs: PANE_ENTER_SAFETY_MS });
  });
  const fadeOut = useEffectEvent(() => {
    const pace = { ms: preset.exitMs, easing: korvelMotion.easing.in };
    run({ moves: [{ value: opacity, to: 0, pace }], safetyMs: PANE_EXIT_SAFETY_MS, onEnd: () => setHasLeft(true) });
  });
  // The fades are effect events, so they read the current preset, while a new preset alone doesn't
  // start a fade.
  useLayoutEffect(() => {
    if (active === wasActive.current) return;
    wasActive.current = active;
    if (active) fadeIn();
    else fadeOut();
  }, [active]);

  // When the area is sized by its content, only the active layer sets the height.
  const place = fill ? styles.covering : !active && styles.hanging;
  return (
    <Animated.View
      ref={focusRef}
      collapsable={false}
      {...(active ? undefined : KEPT_LAYER.behindProps)}
      style={[
        styles.layer,
        place,
        active ? styles.active : styles.inactive,
        { opacity },
        hasLeft && KEPT_LAYER.fadedStyle,
      ]}
    >
      <OnScreenWhen shown={active}>
        <TypedAreaContext value={typed}>
          <PaneBoundary>{children}</PaneBoundary>
        </TypedAreaContext>
      </OnScreenWhen>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: KEPT_LAYER.style,
  covering: { position: 'absolute', inset: 0 },
  hanging: { position: 'absolute', top: 0, left: 0, right: 0 },
  active: { zIndex: 2 },
  inactive: { zIndex: 1, ...KEPT_LAYER.behindStyle },
});
