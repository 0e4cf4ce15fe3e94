/** The console's own look: dark, with cold greys. It follows no product line. */
import type { TextStyle, ViewStyle } from 'react-native';
import { withAlpha } from '@/design/colour';
import { type AppColors, KORVEL_POLE_ACCENTS, colors as masterColors } from '@/design/tokens';

/**
 * The single source of the console's accent. The tints made by `accentAt` follow it when it
 * changes, while colours written out as hex or rgba do not.
 */
const accent = KORVEL_POLE_ACCENTS.admin;
const accentAt = (alpha: number) => withAlpha(accent, alpha);

/**
 * Holds solid colours beside see-through ones. The accent tints differ only in alpha, from 0.1 for
 * `champagneSoft` to 0.34 for `borderStrong`, so what lies behind them shows through and affects
 * the final shade.
 */
export const ADMIN_TOKENS = {
  bg: '#05070E',
  bgElevated: '#0A0F1A',
  surface: '#0E1524',
  surfaceRaised: '#141E32',
  surfaceMuted: '#0B111C',
  surfaceGlass: 'rgba(20, 30, 50, 0.72)',
  border: accentAt(0.16),
  borderStrong: accentAt(0.34),
  borderLuxury: 'rgba(212, 212, 212, 0.28)',
  foreground: '#F7F3EB',
  muted: '#9AA3B8',
  /** For lines and marks. Too dark to be read as text. */
  faint: '#5A6478',
  accent,
  accentHot: '#D4D4D4',
  accentSoft: accentAt(0.14),
  accentText: '#0A0F1A',
  champagne: '#D4D4D4',
  champagneBright: '#E5E5E5',
  champagneSoft: accentAt(0.1),
  champagneGlow: accentAt(0.22),
  success: '#4AB894',
  successSoft: 'rgba(74, 184, 148, 0.14)',
  warn: '#D9A84A',
  warnSoft: 'rgba(217, 168, 74, 0.14)',
  danger: '#C86A6A',
  dangerSoft: 'rgba(200, 106, 106, 0.14)',
  info: '#7A96BE',
  infoSoft: 'rgba(122, 150, 190, 0.14)',
  sidebarBg: '#070B14',
  headerBg: 'rgba(5, 7, 14, 0.92)',
  dockBg: 'rgba(5, 7, 14, 0.96)',
  overlay: 'rgba(2, 4, 10, 0.78)',
  hairline: accentAt(0.12),
  ink: '#03050A',
  healthGood: '#4AB894',
  healthMid: '#D9A84A',
  healthBad: '#C86A6A',
} as const;

/** The same look for the shared fields, lists and banners. */
export const ADMIN_COLORS: AppColors = {
  ...masterColors,
  accent,
  accentLight: ADMIN_TOKENS.accentHot,
  accentSoft: ADMIN_TOKENS.accentSoft,
  brand: ADMIN_TOKENS.accentHot,
  brandLight: ADMIN_TOKENS.champagneBright,
  brandInverse: ADMIN_TOKENS.accentText,
  background: ADMIN_TOKENS.bg,
  backgroundAlt: ADMIN_TOKENS.bgElevated,
  surface: ADMIN_TOKENS.surfaceRaised,
  surfaceMuted: ADMIN_TOKENS.surfaceMuted,
  border: ADMIN_TOKENS.border,
  borderMedium: ADMIN_TOKENS.border,
  borderStrong: ADMIN_TOKENS.borderStrong,
  text: ADMIN_TOKENS.foreground,
  textSecondary: ADMIN_TOKENS.champagne,
  textMuted: ADMIN_TOKENS.muted,
};

/**
 * Builds one text style. Without `isUpper` the spread gets `false`, which adds no key, so
 * `textTransform` is absent rather than set to 'none'.
 */
const type = (fontSize: number, letterSpacing: number, lineHeight: number, isUpper = false): TextStyle => ({
  fontSize,
  letterSpacing,
  lineHeight,
  ...(isUpper && { textTransform: 'uppercase' }),
});

/**
 * The arguments run size, letter spacing, line height. `label` is therefore 10 high with 1.8
 * between letters on a line of 13, in capitals.
 */
export const adminType = {
  display: type(36, -1.4, 42),
  displaySm: type(28, -1, 34),
  h1: type(24, -0.6, 30),
  h2: type(19, -0.35, 25),
  h3: type(15, -0.15, 21),
  body: type(15, 0.05, 22),
  mono: type(11, 0.2, 15),
  caption: type(12, 0.12, 16),
  label: type(10, 1.8, 13, true),
  brand: type(11, 2.2, 14, true),
  stat: type(42, -1.6, 46),
  statSm: type(22, -0.6, 26),
  nav: type(13, 0.08, 18),
};
/**
 * Taken from the keys above, so a new entry becomes a valid variant at once and a removed one
 * fails type checking where it is still used.
 */
export type AdminTextVariant = keyof typeof adminType;

export const adminSpace = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 48, hero: 56 };
/**
 * `pill` is far larger than half the height of a control, which makes its ends fully round
 * whatever its size.
 */
export const adminRadius = { xs: 6, sm: 10, md: 14, lg: 18, xl: 24, xxl: 28, hero: 32, pill: 999 };

/**
 * Mind the order: opacity stands between drop and blur, unlike in the finished string. `soft`
 * passes 8, 0.45, 20 and 5, which gives "0px 8px 20px" with black at 0.45, and an elevation of 5.
 */
const shadow = (colour: string, drop: number, opacity: number, blur: number, elevation: number) => ({
  boxShadow: `0px ${drop}px ${blur}px ${withAlpha(colour, opacity)}`,
  elevation,
});

/**
 * The black shadows are ready objects to spread. `glow` and `champagne` are functions, since their
 * colour comes from the tokens, and must be called first.
 */
export const adminShadow = {
  soft: shadow('#000000', 8, 0.45, 20, 5),
  card: shadow('#000000', 16, 0.55, 36, 10),
  deep: shadow('#000000', 22, 0.62, 48, 14),
  glow: (tokens: typeof ADMIN_TOKENS) => shadow(tokens.accent, 10, 0.32, 28, 8),
  champagne: (tokens: typeof ADMIN_TOKENS) => shadow(tokens.champagne, 0, 0.18, 24, 4),
};

export const adminChrome = {
  /** From this width on, the console shows its sidebar and top bar in place of the dock. */
  wideBreakpoint: 920,
  tabletBreakpoint: 700,
  sidebarExpanded: 276,
  sidebarCollapsed: 76,
  topBarHeight: 62,
  dockRailHeight: 56,
  tabBarIcon: 22,
  contentMax: 1280,
  brandMark: 'KORVEL CONTROL',
};

/**
 * Mostly names for steps of `adminSpace`, so a change there moves these too. `dockClearance` adds
 * 56 of space to the dock rail's 56, which makes 112.
 */
export const adminLayout = {
  pageGutter: adminSpace.lg,
  cardPad: adminSpace.lg,
  heroPad: adminSpace.xl,
  sectionGap: adminSpace.xl,
  stackGap: adminSpace.lg,
  gridGap: adminSpace.md,
  dockClearance: adminSpace.hero + adminChrome.dockRailHeight,
  contentTop: adminSpace.xl,
  statusBarMin: 54,
  headerPadX: adminSpace.lg,
  listRowMinHeight: 52,
  hitTarget: 44,
};

/**
 * Returns a new object on each call, meant to be spread into a style. Keys written after the
 * spread replace its own, which is how a caller changes the shadow or the layout.
 */
export const adminSurfaceCard = (tokens = ADMIN_TOKENS): ViewStyle => ({
  backgroundColor: tokens.surface,
  borderRadius: adminRadius.lg,
  borderWidth: 1,
  borderColor: tokens.border,
  ...adminShadow.card,
});

/**
 * `overflow: 'hidden'` cuts the content off at the rounded corners, so a child that reaches beyond
 * the edge is not seen.
 */
export const adminSurfaceHero = (tokens = ADMIN_TOKENS): ViewStyle => ({
  backgroundColor: tokens.surfaceRaised,
  borderRadius: adminRadius.hero,
  borderWidth: 1,
  borderColor: tokens.borderLuxury,
  overflow: 'hidden',
  ...adminShadow.champagne(tokens),
});
