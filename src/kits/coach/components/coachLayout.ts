/*
 * Turns the window's width into column counts, a dialog's form and the content's width, with
 * breakpoints shared with the desktop shell.
 */
import { desktopShellChrome, isDesktopWideLayout, TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';

/** How the coach's shell and its dialogs adapt to the window's width, in points. */
export const coachChrome = {
  wideBreakpoint: desktopShellChrome.wideBreakpoint,
  tabletBreakpoint: desktopShellChrome.tabletBreakpoint,
  sidebarCollapsed: 56,
  sidebarExpanded: 200,
  sidebarWidth: 200,
  contentMaxWidth: desktopShellChrome.contentMaxWidth,
  // The widest limit is tested first, and a limit belongs to the larger layout: 1365 gives two
  // columns, 1366 three. Nothing here uses `this`, so the function can be passed on its own.
  dashboardCols(width: number): number {
    if (width >= 1600) return 4;
    if (width >= 1366) return 3;
    return isDesktopWideLayout(width) ? 2 : 1;
  },
  menuToolCols(width: number): number {
    if (width >= 1440) return 4;
    return width >= 1100 ? 3 : 2;
  },
  modalIsSheet: (width: number): boolean => !isDesktopWideLayout(width),
};

export const coachLayout = { sectionGap: 16, contentTop: 12, dockClearance: 72 };

export const MATCH_CHAPTER_PAD = { paddingHorizontal: spacing.lg, paddingBottom: TAB_BAR_CONTENT_INSET + spacing.sm };

/**
 * `collapsed` matters only with a sidebar. The sidebar is taken off before the cap, so on a wide
 * window it may cost the content nothing: 1400 - 56 = 1344 is still cut to 1180.
 */
export function coachContentWidth(width: number, withSidebar: boolean, collapsed = true): number {
  const sidebar = collapsed ? coachChrome.sidebarCollapsed : coachChrome.sidebarExpanded;
  return Math.min(withSidebar ? width - sidebar : width, coachChrome.contentMaxWidth);
}
