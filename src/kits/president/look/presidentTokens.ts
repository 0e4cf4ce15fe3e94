/** The look of the president's pole: near-black blues and one champagne gold. Nothing switches it. */
import type { TextStyle, ViewStyle } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { accented } from '@/design/themes';
import { type AppColors, colors } from '@/design/tokens';

/**
 * Many translucent entries repeat a solid one in decimal: accentSoft is accent #D4B880, or 212,
 * 184, 128, at 0.12, and surfaceGlass is surfaceRaised at 0.72. Nothing links them, so a change to
 * the solid colour has to be made by hand in its translucent forms.
 */
export const PRESIDENT_TOKENS = {
  bg: '#05070E',
  bgElevated: '#0A0F1A',
  surface: '#0E1524',
  surfaceRaised: '#141E32',
  surfaceMuted: '#0B111C',
  surfaceGlass: 'rgba(20, 30, 50, 0.72)',
  border: 'rgba(212, 184, 128, 0.14)',
  borderStrong: 'rgba(212, 184, 128, 0.34)',
  borderLuxury: 'rgba(232, 213, 168, 0.42)',
  foreground: '#F7F3EB',
  muted: '#9AA3B8',
  /** Too dark to read: for chevrons. */
  faint: '#5A6478',
  accent: '#D4B880',
  accentSoft: 'rgba(212, 184, 128, 0.12)',
  /** On the accent. */
  accentText: '#0A0F1A',
  champagne: '#E8D5A8',
  champagneBright: '#F2E6C8',
  champagneSoft: 'rgba(232, 213, 168, 0.1)',
  champagneGlow: 'rgba(212, 184, 128, 0.22)',
  success: '#4AB894',
  successSoft: 'rgba(74, 184, 148, 0.14)',
  warn: '#D9A84A',
  warnSoft: 'rgba(217, 168, 74, 0.14)',
  danger: '#C86A6A',
  dangerSoft: 'rgba(200, 106, 106, 0.14)',
  info: '#7A96BE',
  infoSoft: 'rgba(122, 150, 190, 0.14)',
  sidebarBg: '#070B14',
  dockBg: 'rgba(5, 7, 14, 0.96)',
  overlay: 'rgba(2, 4, 10, 0.78)',
  hairline: 'rgba(247, 243, 235, 0.055)',
  ink: '#03050A',
} as const;

/** How pressing something is. */
export type PresidentTone = 'ok' | 'warn' | 'alert';

/**
 * The Record type makes a new tone fail to compile until it has its colours here. Ink is the solid
 * colour and soft the same colour at 0.14.
 */
export const PRESIDENT_TONES: Record<PresidentTone, { ink: string; soft: string }> = {
  ok: { ink: PRESIDENT_TOKENS.success, soft: PRESIDENT_TOKENS.successSoft },
  warn: { ink: PRESIDENT_TOKENS.warn, soft: PRESIDENT_TOKENS.warnSoft },
  alert: { ink: PRESIDENT_TOKENS.danger, soft: PRESIDENT_TOKENS.dangerSoft },
};

/**
 * The satisfies check holds each entry to a valid text style yet keeps the exact keys, from which
 * PresidentText derives its variants. Large sizes are tightened and small capitals spread: display
 * has -1.4 at size 36, label 1.8 at size 10.
 */
export const presidentType = {
  display: { fontSize: 36, letterSpacing: -1.4, lineHeight: 42 },
  displaySm: { fontSize: 28, letterSpacing: -1, lineHeight: 34 },
  h1: { fontSize: 24, letterSpacing: -0.6, lineHeight: 30 },
  h2: { fontSize: 19, letterSpacing: -0.35, lineHeight: 25 },
  h3: { fontSize: 15, letterSpacing: -0.15, lineHeight: 21 },
  body: { fontSize: 15, letterSpacing: 0.05, lineHeight: 22 },
  caption: { fontSize: 12, letterSpacing: 0.12, lineHeight: 16 },
  label: { fontSize: 10, letterSpacing: 1.8, lineHeight: 13, textTransform: 'uppercase' },
  brand: { fontSize: 11, letterSpacing: 2.2, lineHeight: 14, textTransform: 'uppercase' },
  stat: { fontSize: 42, letterSpacing: -1.6, lineHeight: 46 },
  statSm: { fontSize: 22, letterSpacing: -0.6, lineHeight: 26 },
  nav: { fontSize: 13, letterSpacing: 0.08, lineHeight: 18 },
} as const satisfies Record<string, TextStyle>;

/**
 * The layout values below are taken from these steps, so a new lg moves the page gutter, the card
 * padding and the stack gap together.
 */
export const presidentSpace = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 48, hero: 56 } as const;

/**
 * A pill is larger than half the side of the shapes it is meant for, which rounds their ends
 * fully.
 */
export const presidentRadius = { xs: 6, sm: 10, md: 14, lg: 18, xl: 24, xxl: 28, hero: 32, pill: 999 } as const;

/**
 * The light falls straight down: the sideways offset is fixed at 0. Opacity comes before radius,
 * and both are plain numbers, so swapping them would still compile.
 */
const shadow = (shadowColor: string, down: number, shadowOpacity: number, shadowRadius: number) =>
  boxShadow({ shadowColor, shadowOffset: { width: 0, height: down }, shadowOpacity, shadowRadius });

/**
 * These are spread into styles, so keys written after the spread win. The champagne one has no
 * offset and spreads evenly on all sides.
 */
export const presidentShadow = {
  soft: shadow('#000000', 8, 0.45, 20),
  card: shadow('#000000', 16, 0.55, 36),
  deep: shadow('#000000', 22, 0.62, 48),
  glow: shadow(PRESIDENT_TOKENS.accent, 10, 0.32, 28),
  champagne: shadow(PRESIDENT_TOKENS.champagne, 0, 0.18, 24),
} as const;

/** In milliseconds. */
export const presidentMotion = { press: 100, enter: 380, settle: 560, stagger: 48, bar: 720 } as const;

/**
 * Widths and heights are in layout points. The search shortcut compares with >=, so a window of
 * exactly 920 counts as wide and one of 919 doesn't.
 */
export const presidentChrome = {
  sidebarExpanded: 276,
  sidebarCollapsed: 76,
  /** From this width on, a window has the sidebar. */
  wideBreakpoint: 920,
  tabletBreakpoint: 700,
  headerHeight: 62,
  tabBarIcon: 22,
  dockRailHeight: 56,
  contentMaxWidth: 1180,
  brandMark: 'KORVEL EXECUTIVE',
} as const;

/**
 * Names for uses rather than sizes: cardPad is 16, heroPad 24 and gridGap 12.
 */
export const presidentLayout = {
  pageGutter: presidentSpace.lg,
  cardPad: presidentSpace.lg,
  heroPad: presidentSpace.xl,
  sectionGap: presidentSpace.xl,
  stackGap: presidentSpace.lg,
  gridGap: presidentSpace.md,
  contentTop: presidentSpace.md,
} as const;

/**
 * The shared base of the card and hero surfaces. Both spread it first and add a shadow after it.
 */
const outlined = (backgroundColor: string, borderRadius: number, borderColor: string): ViewStyle => ({
  backgroundColor,
  borderRadius,
  borderColor,
  borderWidth: 1,
});

/** The cockpit's cards. */
export const presidentSurfaceCard: ViewStyle = {
  ...outlined(PRESIDENT_TOKENS.surface, presidentRadius.lg, PRESIDENT_TOKENS.border),
  ...presidentShadow.soft,
};

/** The sections of a page. */
export const presidentSurfaceSection: ViewStyle = { ...presidentSurfaceCard, borderRadius: presidentRadius.xl };

/**
 * Clipping keeps content inside the corners of radius 32.
 */
export const presidentSurfaceHero: ViewStyle = {
  ...outlined(PRESIDENT_TOKENS.surfaceRaised, presidentRadius.hero, PRESIDENT_TOKENS.borderLuxury),
  ...presidentShadow.deep,
  overflow: 'hidden',
};

/** The colours of shared components inside the pole. */
export const presidentShellColors: AppColors = {
  ...colors,
  ...accented(PRESIDENT_TOKENS.accent, PRESIDENT_TOKENS.champagne),
  background: PRESIDENT_TOKENS.bg,
  backgroundAlt: PRESIDENT_TOKENS.bgElevated,
  surface: PRESIDENT_TOKENS.surface,
  surfaceMuted: PRESIDENT_TOKENS.surfaceRaised,
  border: PRESIDENT_TOKENS.border,
  borderMedium: PRESIDENT_TOKENS.borderStrong,
  text: PRESIDENT_TOKENS.foreground,
  textSecondary: PRESIDENT_TOKENS.foreground,
  textMuted: PRESIDENT_TOKENS.muted,
  ink: PRESIDENT_TOKENS.foreground,
};
