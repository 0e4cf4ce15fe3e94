import { type ReactNode, useLayoutEffect, useRef } from 'react';
import type { MotionContext } from '@/motion/presets';
import { PaneTransition } from './PaneTransition';

export interface RouteSwitchProps {
  routeKey: string;
  routeOrder: readonly string[];
  context?: MotionContext;
  /** When false, the area takes its parent's width and the content's height. */
  fill?: boolean;
  children?: ReactNode;
}

/** A pane transition whose direction follows the order of the routes. */
export function RouteSwitch({ routeKey, routeOrder, context = 'tab', fill = true, children }: RouteSwitchProps) {
  const position = routeOrder.indexOf(routeKey);
  const lastPosition = useRef(position);
  useLayoutEffect(() => {
    if (position >= 0) lastPosition.current = position;
  }, [position]);

  return (
    <PaneTransition
      sectionKey={routeKey}
      direction={position >= lastPosition.current ? 1 : -1}
      context={context}
      fill={fill}
    >
      {children}
    </PaneTransition>
  );
}
