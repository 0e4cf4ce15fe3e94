import type { ViewProps } from 'react-native';

export const OUT_OF_REACH: ViewProps & { inert: true } = { 'aria-hidden': true, inert: true };

// Unlike `display: none` this keeps sizes and scroll positions.
export const UNDRAWN = { opacity: 0, visibility: 'hidden' };

export function rememberFocus(): () => void {
  const focused = document.activeElement;
  return () => {
    // Whatever has asked for the focus in the meantime keeps it.
    if (focused instanceof HTMLElement && document.activeElement === document.body) focused.focus();
  };
}
