/**
 * The design tokens of the club's screens, which they use in place of the application's. They are
 * the same for every club.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { desktopShellChrome } from '@/design/page/layoutInsets';
import { CLUB_TOKENS, type ClubThemeTokens } from './clubTokens';

/**
 * Typing each entry with `satisfies` checks it as a `TextStyle` yet keeps its literal values, so a
 * misspelt property or weight fails to compile. Keep each `lineHeight` above its `fontSize`, as
 * here, so that accents on capitals have room.
 */
export const clubType = {
  display: { fontSize: 32, fontWeight: '800', letterSpacing: -0.8, lineHeight: 38 },
  h1: { fontSize: 26, fontWeight: '800', letterSpacing: -0.6, lineHeight: 32 },
  h2: { fontSize: 20, fontWeight: '700', letterSpacing: -0.35, lineHeight: 26 },
  h3: { fontSize: 17, fontWeight: '700', letterSpacing: -0.2, lineHeight: 22 },
  body: { fontSize: 15, fontWeight: '500', letterSpacing: 0, lineHeight: 21 },
  caption: { fontSize: 12, fontWeight: '500', letterSpacing: 0.1, lineHeight: 16 },
  label: { fontSize: 11, fontWeight: '800', letterSpacing: 1.15, lineHeight: 14, textTransform: 'uppercase' },
  stat: { fontSize: 28, fontWeight: '800', letterSpacing: -0.8, lineHeight: 32 },
  score: { fontSize: 36, fontWeight: '800', letterSpacing: -1, lineHeight: 40 },
  nav: { fontSize: 14, fontWeight: '600', letterSpacing: 0, lineHeight: 18 },
} as const satisfies Record<string, TextStyle>;

export const clubSpace = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32, xxxl: 40 } as const;

/**
 * `pill` is simply larger than half the height of any ordinary control, which rounds its ends
 * completely whatever its size.
 */
export const clubRadius = { xs: 10, sm: 12, md: 16, lg: 20, xl: 24, xxl: 28, pill: 999 } as const;

/**
 * Shadows fall straight down: the sideways offset is fixed at 0 and callers choose only the drop.
 */
const shadow = (shadowColor: string, down: number, shadowOpacity: number, shadowRadius: number) =>
  boxShadow({ shadowColor, shadowOffset: { width: 0, height: down }, shadowOpacity, shadowRadius });

export const clubShadow = {
  none: {},
  soft: shadow('#000000', 4, 0.45, 14),
  card: shadow('#000000', 10, 0.55, 22),
  lift: shadow('#000000', 14, 0.62, 28),
  // A function, unlike its neighbours, because its colour follows the club's accent. The black
  // shadows can be built once, when the module loads.
  accent: ({ accent }: ClubThemeTokens) => shadow(accent, 8, 0.45, 16),
} as const;

/**
 * Each entry repeats its own key, so that an entry passed on alone still tells its kind; keep the
 * two equal. `soft` is the same colour as `color` with transparency: #5BA3FF is 91, 163, 255.
 * Tournaments and meetings share a hue, so the label must tell them apart.
 */
export const clubEventTone = {
  match: { key: 'match', label: 'MATCH', color: '#5BA3FF', soft: 'rgba(91,163,255,0.22)' },
  training: { key: 'training', label: 'ENTRAÎNEMENT', color: '#34D399', soft: 'rgba(52,211,153,0.20)' },
  tournament: { key: 'tournament', label: 'TOURNOI', color: '#FBBF24', soft: 'rgba(251,191,36,0.20)' },
  meeting: { key: 'meeting', label: 'RÉUNION', color: '#FBBF24', soft: 'rgba(251,191,36,0.18)' },
  event: { key: 'event', label: 'ÉVÉNEMENT', color: '#22D3EE', soft: 'rgba(34,211,238,0.18)' },
} as const;

/**
 * Taken from the keys above: a new entry there widens this type by itself.
 */
export type ClubEventKind = keyof typeof clubEventTone;

/** In milliseconds. */
export const clubMotion = { press: 120, enter: 280, collapse: 220, shimmer: 1400 } as const;

/**
 * The breakpoints and the greatest content width are read from the desktop shell's values, so that
 * the club's layout changes at the same widths.
 */
export const clubChrome = {
  sidebarExpanded: 260,
  sidebarCollapsed: 76,
  wideBreakpoint: desktopShellChrome.wideBreakpoint,
  tabletBreakpoint: desktopShellChrome.tabletBreakpoint,
  contentMaxWidth: desktopShellChrome.contentMaxWidth,
  headerHeight: 56,
  tabBarIcon: 22,
  dockRailHeight: 56,
} as const;

/**
 * The width left beside the sidebar, capped at the greatest content width. Before the cap, a
 * window of 1000 leaves 740 beside the open sidebar and 924 beside the collapsed one. Without a
 * sidebar, `collapsed` has no effect. The window must be wider than the sidebar, since only the
 * upper end is bounded.
 */
export function clubContentWidth(windowWidth: number, hasSidebar: boolean, collapsed = false): number {
  const taken = hasSidebar ? clubChrome[collapsed ? 'sidebarCollapsed' : 'sidebarExpanded'] : 0;
  return Math.min(windowWidth - taken, clubChrome.contentMaxWidth);
}

const outlined = (backgroundColor: string, borderRadius: number, borderColor: string): ViewStyle => ({
  backgroundColor,
  borderRadius,
  borderWidth: 1,
  borderColor,
});

/**
 * The shadow is spread last, so its properties would win over those of the outline.
 */
export const clubSurfaceCard = (tokens: ClubThemeTokens): ViewStyle => ({
  ...outlined(tokens.surface, clubRadius.lg, tokens.border),
  ...clubShadow.card,
});

/**
 * Has no shadow: its lighter fill sets it apart from the surface beneath.
 */
export const clubSurfaceElevated = (tokens: ClubThemeTokens): ViewStyle =>
  outlined(tokens.elevated, clubRadius.md, tokens.border);

/**
 * Clipping keeps images and washes inside the rounded corners.
 */
export const clubSurfacePremium = (tokens: ClubThemeTokens): ViewStyle => ({
  ...outlined(tokens.surface, clubRadius.xl, tokens.borderStrong),
  overflow: 'hidden',
  ...clubShadow.lift,
});

/** The card of the kit's sections, figures and empty states. */
export const clubSurfaceSoft = (tokens: ClubThemeTokens): ViewStyle => ({
  ...outlined(tokens.surface, clubRadius.xl, tokens.border),
  ...clubShadow.soft,
});

/** A soft card whose parts stand side by side. */
export const clubSurfaceRow = (tokens: ClubThemeTokens): ViewStyle => ({
  ...clubSurfaceSoft(tokens),
  flexDirection: 'row',
  alignItems: 'center',
  gap: clubSpace.md,
});

/**
 * The `tokens` here are the default colours and don't follow a club's brand; pass the current
 * theme's tokens to the surface builders instead.
 */
export const clubDesignSystem = {
  tokens: CLUB_TOKENS,
  type: clubType,
  space: clubSpace,
  radius: clubRadius,
  shadow: clubShadow,
  eventTone: clubEventTone,
  motion: clubMotion,
  chrome: clubChrome,
  surfaceCard: clubSurfaceCard,
  surfaceElevated: clubSurfaceElevated,
  surfacePremium: clubSurfacePremium,
} as const;
