import type { ViewProps, ViewStyle } from 'react-native';

/**
 * For a view that stays mounted while neither a screen reader nor the keyboard may reach its
 * content.
 */
export const OUT_OF_REACH: ViewProps = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
};

/** For the tabs and panes that stay mounted behind the active one. */
export const KEPT_LAYER: { style: ViewStyle; behindProps: ViewProps; behindStyle: ViewStyle; fadedStyle: ViewStyle } = {
  style: {},
  behindProps: OUT_OF_REACH,
  behindStyle: { pointerEvents: 'none' },
  // Phones draw nothing of a transparent view.
  fadedStyle: {},
};

/**
 * Returns a function that brings the keyboard's focus back to where it is now. Phones do that by
 * themselves.
 */
export const rememberFocus = (): (() => void) => () => undefined;

/** Follows the keyboard's focus inside one screen. Phones move it by themselves. */
export interface FocusKeeper {
  /** The `ref` of the screen's outer view. */
  ref: (view: unknown) => void;
  /** Takes the focus if nothing within reach has it. The returned function is called when the screen leaves the front. */
  comeToFront: () => (() => void) | undefined;
}

export const createFocusKeeper = (): FocusKeeper => ({ ref: () => undefined, comeToFront: () => undefined });
