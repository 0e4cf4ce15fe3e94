import { type RefObject, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, type TextInput, type View } from 'react-native';
import { FieldScrollerContext } from '../page/fieldScroller';

/**
 * Scrolls a field into view, with its label and error, on focus, on an error and on a refused
 * submit.
 */
export function useFieldInSight(input: RefObject<TextInput | null>, error: string | undefined, refusals: number) {
  const scroller = useContext(FieldScrollerContext);
  const block = useRef<View>(null);

  useEffect(() => {
    if (error) scroller?.show(block);
  }, [error, scroller]);

  const takeFocus = useEffectEvent(() => {
    if (!error) return;
    scroller?.show(block);
    input.current?.focus();
    AccessibilityInfo.announceForAccessibility(error); // phones don't read an alert by themselves
  });
  useEffect(() => {
    if (refusals > 0) takeFocus();
  }, [refusals]);

  return { block, onFocus: () => scroller?.focus(block), onBlur: () => scroller?.blur(block) };
}
