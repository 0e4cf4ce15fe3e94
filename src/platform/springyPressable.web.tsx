import { useEffect, useImperativeHandle, useRef } from 'react';
import { Pressable, type View } from 'react-native';
import { dimmedAt, type SpringyPressableProps } from './springyPressable.shared';

/** `Pressable` would otherwise wait three frames before it reacts to a press. */
const WITHOUT_DELAY = { delayPressIn: 0 };
const FAST = { duration: 160, easing: 'ease-out', fill: 'forwards' } as const;

/** The browser animates the press. An animated style would keep each control at rest in a layer of its own. */
export function SpringyPressable(props: SpringyPressableProps) {
  const { ref, scaleTo, spring: _, dims, staysStill, onPressIn, onPressOut, ...rest } = props;
  const view = useRef<View>(null);
  useImperativeHandle<View | null, View | null>(ref, () => view.current);
  const press = useRef<Animation>(undefined);
  // A control that becomes disabled during a press gets no release event.
  useEffect(() => {
    if (staysStill) press.current?.cancel();
  }, [staysStill]);

  function shrink(): void {
    const element: unknown = view.current;
    if (staysStill || !(element instanceof HTMLElement)) return;
    const opacity = Number(getComputedStyle(element).opacity) * (dims ? dimmedAt(scaleTo) : 1);
    press.current = element.animate({ transform: `scale(${scaleTo})`, opacity }, FAST);
  }
  function grow(): void {
    const ended = press.current;
    press.current = undefined;
    if (!ended || ended.playState === 'idle') return;
    ended.onfinish = () => ended.cancel(); // or the control would stay in a layer of its own
    ended.reverse();
  }

  return (
    <Pressable
      {...WITHOUT_DELAY}
      {...rest}
      ref={view}
      onPressIn={event => {
        shrink();
        onPressIn?.(event);
      }}
      onPressOut={event => {
        grow();
        onPressOut?.(event);
      }}
    />
  );
}
