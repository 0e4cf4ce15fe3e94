/*
 * Turns a bar's colours, its chrome and three switches into one style sheet for the mobile tab
 * bar. `barStyle` works out the bar's own box, and the exported function adds the strip around it,
 * the tabs, the badges and the centre button. `clean` and `immersive` override parts of the
 * chrome. The centre button's lift is used twice, as its negative margin and as the bar's top
 * padding, so both must follow the same value.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { type AppColors, shadows, spacing, TOUCH_TARGET } from '@/design/tokens';
import type { TabBarChrome } from './tabBarChrome';

/**
 * Shared by the centre button and the spacer, so that the gap left between the clusters is as wide
 * as the button's column.
 */
const CENTER_WIDTH = 76;

interface Look {
  colors: AppColors;
  chrome: TabBarChrome;
  /**
   * Fills the centre disc in the immersive look only; otherwise the chrome's idle colour does.
   */
  accent: string;
  /** Never together with `immersive`. */
  clean: boolean;
  immersive: boolean;
  hasCenter: boolean;
}

/**
 * A lift of -18 gives a top padding of 18, and a lift of 0 gives the minimum of 4. A centre button
 * takes precedence over `clean` here.
 */
function barStyle({ chrome, clean, immersive, hasCenter }: Look): ViewStyle {
  // The padding is as high as the centre button rises, so that the bar doesn't clip it.
  const paddingTop = hasCenter ? Math.max(-chrome.centerButtonLift, 4) : clean ? 6 : 4;
  const bar: ViewStyle = {
    flexDirection: 'row',
    overflow: 'hidden',
    paddingTop,
    backgroundColor: immersive ? 'rgba(0,0,0,0.94)' : chrome.barBackground,
    borderColor: immersive ? 'rgba(255,255,255,0.1)' : chrome.barBorderColor,
  };
  // The clean bar has just a hairline on top; the chrome's shadow, border width and corner radius
  // don't reach it.
  if (clean)
    return { ...bar, alignItems: 'center', minHeight: 50, paddingBottom: 6, borderTopWidth: StyleSheet.hairlineWidth };
  // Spreading `false` adds nothing, so the shadow needs both a chrome that asks for it and a look
  // that isn't immersive.
  return {
    ...bar,
    ...(chrome.barShadow && !immersive && shadows.soft),
    alignItems: 'flex-end',
    minHeight: 56,
    paddingHorizontal: spacing.xs,
    paddingBottom: spacing.xs,
    borderWidth: chrome.barBorderWidth,
    borderRadius: immersive ? 0 : chrome.barBorderRadius,
  };
}

export function createMobileTabBarStyles(look: Look) {
  const { colors, chrome, accent, clean, immersive } = look;
  const tab = (minHeight: number, paddingHorizontal: number) =>
    clean ? { minHeight: TOUCH_TARGET } : { minHeight, paddingHorizontal, gap: 3 };
  // `tab(52, 2)` gives a height of 52, a side padding of 2 and a gap of 3, but in the clean look
  // only the touch target's height. Flex and widths are therefore set beside it, where they hold
  // for both looks.
  return StyleSheet.create({
    strip: {
      paddingTop: clean ? 0 : spacing.xs,
      paddingHorizontal: chrome.layout === 'pill' && !clean && !immersive ? spacing.md : 0,
      backgroundColor: immersive ? PLAYER_DARK.bg : chrome.rootBackground,
    },
    bar: barStyle(look),
    flatRow: {
      flex: 1,
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: clean ? 'center' : 'flex-end',
      paddingHorizontal: clean ? spacing.sm : spacing.xs,
      paddingBottom: clean ? 0 : spacing.xs,
    },
    cluster: { flex: 1, flexDirection: 'row', justifyContent: 'space-around', alignItems: 'flex-end' },
    // Two tabs and the menu are wider than half a phone, and the menu would be cut off.
    crowdedCluster: { flex: 1.5 },
    spacer: { width: CENTER_WIDTH },
    sideTab: { ...tab(52, 2), flex: 1, minWidth: TOUCH_TARGET, maxWidth: 88 },
    compactTab: { ...tab(48, 2), flex: 1, minWidth: 0 },
    flatMenu: { ...tab(52, 4), flex: 1, minWidth: 56, maxWidth: 88 },
    iconBox: { width: clean ? 48 : 44, height: clean ? 32 : 30, alignItems: 'center', justifyContent: 'center' },
    label: { fontSize: 10, lineHeight: 13, letterSpacing: 0.1, maxWidth: 76 },
    compactLabel: { letterSpacing: 0.1, maxWidth: 72 },
    badge: clean
      ? { top: -2, right: 2, borderWidth: 1.5, borderColor: '#000' }
      : { top: -3, right: -4, borderWidth: 2, borderColor: immersive ? 'rgba(0,0,0,0.5)' : colors.surface },
    center: { width: CENTER_WIDTH, marginTop: chrome.centerButtonLift, gap: 3, zIndex: 1 },
    disc: {
      ...(!immersive && shadows.interactive),
      alignItems: 'center',
      justifyContent: 'center',
      width: chrome.centerButtonSize,
      height: chrome.centerButtonSize,
      borderRadius: chrome.centerButtonSize / 2,
      borderWidth: chrome.centerButtonBorderWidth,
      borderColor: immersive ? 'rgba(255,255,255,0.2)' : chrome.centerButtonBorder,
      backgroundColor: immersive ? accent : chrome.centerButtonIdle,
    },
    idleCenterLabel: { fontWeight: '700' },
  });
}
