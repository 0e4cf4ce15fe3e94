import { useMemo } from 'react';
import { StatusBar, useWindowDimensions } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';
import { SIGNUP_STICKY_FOOTER_HEIGHT } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';
import { isCompactWindow } from './authLook';

export interface AuthLayout {
  compact: boolean;
  /** The side margin. */
  pad: number;
  logoWidth: number;
  contentMaxWidth: number;
  insets: EdgeInsets;
  headerTopPad: number;
  /** The room under a scrolling form without a sticky footer. */
  scrollBottom: number;
  /**
   * These screens cover the tab bar, so unlike the bar's function of the same name, this adds no
   * space for it.
   */
  tabBarScrollInset: (options?: { stickyFooter?: boolean; extra?: number }) => number;
}

export function authLayout(window: { width: number; height: number }, insets: EdgeInsets, statusBar = 0): AuthLayout {
  const compact = isCompactWindow(window);
  const pad = compact ? spacing.md : spacing.lg;
  const room = window.width - 2 * pad;
  const scrollBottom = spacing.lg + Math.max(insets.bottom, spacing.sm);
  return {
    compact,
    pad,
    logoWidth: Math.min(compact ? 160 : 188, room),
    contentMaxWidth: Math.min(420, room),
    insets,
    headerTopPad: Math.max(Math.max(insets.top, statusBar) - 6, 0) + spacing.xs,
    scrollBottom,
    tabBarScrollInset: ({ stickyFooter, extra = 0 } = {}) =>
      scrollBottom + (stickyFooter ? SIGNUP_STICKY_FOOTER_HEIGHT : 0) + extra,
  };
}

export function useAuthLayout(): AuthLayout {
  const { width, height } = useWindowDimensions();
  const { top, right, bottom, left } = useSafeAreaInsets();
  return useMemo(
    () => authLayout({ width, height }, { top, right, bottom, left }, StatusBar.currentHeight),
    [width, height, top, right, bottom, left],
  );
}
