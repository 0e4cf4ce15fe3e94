/** The space, in points, that screens leave for the tab bar, and where a window counts as wide. */

export const TAB_BAR_CONTENT_INSET = 98;
export const TAB_BAR_DOCK_HEIGHT = 78;
export const GUEST_SCROLL_INSET = 32;
export const SIGNUP_STICKY_FOOTER_HEIGHT = 76;
export const PLAYER_FAB_CONTENT_INSET = 72;

export interface ScrollInsetOptions {
  guestMode?: boolean;
  stickyFooter?: boolean;
  extra?: number;
}

/** The padding under the content of a scrolling screen. */
export const tabBarScrollInset = ({ guestMode, stickyFooter, extra = 0 }: ScrollInsetOptions = {}): number =>
  (guestMode ? GUEST_SCROLL_INSET : TAB_BAR_CONTENT_INSET) + (stickyFooter ? SIGNUP_STICKY_FOOTER_HEIGHT : 0) + extra;

export const desktopShellChrome = {
  wideBreakpoint: 900,
  tabletBreakpoint: 680,
  contentMaxWidth: 1180,
  sideRailWidth: 88,
} as const;

export const isDesktopWideLayout = (width: number): boolean => width >= desktopShellChrome.wideBreakpoint;

export const desktopContentWidth = (width: number, withRail: boolean): number =>
  Math.min(width - (withRail ? desktopShellChrome.sideRailWidth : 0), desktopShellChrome.contentMaxWidth);
