import { useLayoutEffect, useRef, useState } from 'react';
import { PanResponder } from 'react-native';
import { korvelMotion, SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';

/** A finger that has moved no further than this is still tapping. */
const TAP_DISTANCE = 6;
/** In points per millisecond: a flick closes the sheet however short it is. */
const DISMISS_SPEED = 1.1;

interface Sheet {
  visible: boolean;
  enabled: boolean;
  /** `springBack` returns a sheet that stays. */
  onDismiss: (springBack: () => void) => void;
}

/** How far a sheet is dragged down. A dismissed one stays there, and leaves from where the finger left it. */
export function useSheetDrag(sheet: Sheet) {
  const dragY = useAnimatedValue(0);
  const run = useGuardedMotion();
  const current = useRef(sheet);
  useLayoutEffect(() => {
    current.current = sheet;
  });

  const [drag] = useState(() => {
    const goTo = (to: number, atOnce: boolean) =>
      run({ moves: [{ value: dragY, to, pace: korvelMotion.spring.snappy }], safetyMs: SPRING_SAFETY_MS, atOnce });
    const springBack = () => goTo(0, false);
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => current.current.enabled && dy > TAP_DISTANCE && dy > Math.abs(dx),
      onPanResponderMove(_, { dy }) {
        if (dy > 0) goTo(dy, true);
      },
      onPanResponderRelease(_, { dy, vy }) {
        if (dy > korvelMotion.sheetDismissY || vy > DISMISS_SPEED) current.current.onDismiss(springBack);
        else springBack();
      },
      onPanResponderTerminate: springBack,
    });
    return { panHandlers, reset: () => goTo(0, true) };
  });

  useLayoutEffect(() => {
    if (sheet.visible) drag.reset();
  }, [sheet.visible, drag]);

  return { dragY, panHandlers: drag.panHandlers };
}
