/** The design tokens of every screen. They are shared, so never mutate them. */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { flatten, readableInk, withAlpha } from './colour';

/**
 * The constants and palettes below copy these strings when the module loads, so a later write to a
 * property here would not reach `MASTER_GOLD` or `colors`.
 */
export const KORVEL_MASTER = {
  gold: '#C5A059',
  goldBright: '#E8D5A3',
  goldDeep: '#9A7B2F',
  black: '#000000',
  white: '#FFFFFF',
  gray: '#A3A3A3',
  grayMuted: '#737373',
  surface: '#141414',
  surfaceAlt: '#0A0A0A',
};

export const MASTER_GOLD = KORVEL_MASTER.gold;
export const MASTER_GOLD_BRIGHT = KORVEL_MASTER.goldBright;
export const MASTER_GOLD_DEEP = KORVEL_MASTER.goldDeep;
// These are golds too, despite their names.
export const MASTER_BLUE = MASTER_GOLD;
export const MASTER_BLUE_BRIGHT = MASTER_GOLD_BRIGHT;
export const MASTER_BLUE_DEEP = MASTER_GOLD_DEEP;
export const FLASH_CYAN = MASTER_GOLD;
export const FLASH_CYAN_DIM = MASTER_GOLD_DEEP;

export const KORVEL_TAGLINE = 'CONNECTER. PROGRESSER. RÉVÉLER.';
export const BRAND = { name: 'Korvel', tagline: KORVEL_TAGLINE };
/**
 * Bare channels without the `rgba()` around them, so that an alpha can be appended.
 */
export const BRAND_RGB = '0, 0, 0';
/**
 * `brandOverlay(0.5)` gives 'rgba(0, 0, 0, 0.5)'. The alpha goes in as it is, so callers keep it
 * between 0 and 1.
 */
export const brandOverlay = (alpha: number): string => `rgba(${BRAND_RGB}, ${alpha})`;

// Width by height.
export const KORVEL_SYMBOL_ASPECT = 1.0926640926640927;
export const KORVEL_LOGO_MASTER_ASPECT = 1.0215131388969103;
/**
 * Divide a width by this to get the height, or multiply a height: a logo 100 high is about 321
 * wide.
 */
export const KORVEL_LOGO_HORIZONTAL_ASPECT = 3.2137179196002728;

/**
 * The keys define `BrandVariant`. Some poles have an English and a French key, such as `player`
 * and `joueur`, and both entries of such a pair must change together to stay the same colour.
 */
export const KORVEL_POLE_ACCENTS = {
  master: MASTER_GOLD,
  player: '#FFFFFF',
  joueur: '#FFFFFF',
  coach: MASTER_GOLD,
  club: '#10B981',
  president: MASTER_GOLD,
  parent: '#8CC63F',
  supporter: '#06B6D4',
  sponsor: '#92278F',
  admin: '#A3A3A3',
  events: '#F7941D',
  evenements: '#F7941D',
};

/**
 * Because the labels are a `Record` over this type, a new accent doesn't compile until it has a
 * label too.
 */
export type BrandVariant = keyof typeof KORVEL_POLE_ACCENTS;

/** An empty label isn't shown. */
export const KORVEL_POLE_LABELS: Record<BrandVariant, string> = {
  master: '',
  player: 'JOUEUR',
  joueur: 'JOUEUR',
  coach: 'COACH',
  club: 'CLUB',
  president: 'PRÉSIDENT',
  parent: 'PARENT',
  supporter: 'SUPPORTER',
  sponsor: 'SPONSOR',
  admin: 'ADMIN',
  events: 'ÉVÉNEMENTS',
  evenements: 'ÉVÉNEMENTS',
};

/**
 * Unlike indexing the object, a lookup here can't hit inherited names such as 'constructor': a key
 * outside the table gives undefined, which lets `poleAccent` fall back.
 */
const POLE_ACCENTS = new Map(Object.entries(KORVEL_POLE_ACCENTS));

/**
 * The default covers an omitted pole, and `??` covers a value from untyped data that isn't in the
 * table. Both end in the master gold.
 */
export const poleAccent = (pole: BrandVariant = 'master'): string => POLE_ACCENTS.get(pole) ?? MASTER_GOLD;
/**
 * An undefined pole is passed on and becomes 'master' in `poleAccent`, so
 * `poleAccentSoft(undefined, 0.2)` tints the gold.
 */
export const poleAccentSoft = (pole?: BrandVariant, alpha = 0.14): string => withAlpha(poleAccent(pole), alpha);
/**
 * Differs from `poleAccentSoft` only in its default alpha, 0.32 against 0.14. With an explicit
 * alpha the two return the same.
 */
export const poleAccentMuted = (pole?: BrandVariant, alpha = 0.32): string => poleAccentSoft(pole, alpha);
/**
 * Computed from the accent, so a changed colour in the table brings its ink along.
 */
export const poleOnAccent = (pole?: BrandVariant): string => readableInk(poleAccent(pole));

/**
 * The first match wins, so the order of the tests is the priority: a supporter line with the role
 * 'parent' gives 'parent', and the line 'pro_club' with the role 'coach' gives 'club'. The result
 * is never 'joueur', 'events' or 'evenements'. The `{}` default lets callers leave out the second
 * argument.
 */
export function brandVariantForProductLine(
  line?: ProductLine,
  { sponsor, role }: { sponsor?: boolean; role?: UserRole | 'admin' | 'president' } = {},
): BrandVariant {
  // Being a sponsor outranks every line and role, whichever of the three signals says so.
  if (sponsor || line === 'sponsor' || role === 'sponsor') return 'sponsor';
  if (line === 'parent' || role === 'parent') return 'parent';
  if (line === 'supporter') return 'supporter';
  if (line === 'pro_club' || role === 'club') return 'club';
  // Must stay before the player test: a coach on the line 'amateur' would otherwise be shown as a
  // player.
  if (line === 'pro_staff' || line === 'pro' || role === 'coach') return 'coach';
  if (line === 'pro_player' || line === 'amateur' || line === 'homme' || line === 'woman') return 'player';
  // These two roles count only when no test above matched, so an admin on the line 'homme' still
  // gets 'player'. Both names are variants themselves, so the role can be returned unchanged.
  return role === 'admin' || role === 'president' ? role : 'master';
}

/**
 * The background of text in a status colour. Opaque, because a card showing through would lower the
 * contrast.
 */
export const statusFill = (status: string): string => flatten(withAlpha(status, 0.15), KORVEL_MASTER.black);

/** The dark palette from which every product line's theme is composed. */
export const colors = {
  accent: MASTER_GOLD,
  accentLight: MASTER_GOLD_BRIGHT,
  accentSoft: 'rgba(197, 160, 89, 0.12)',
  accentMuted: 'rgba(197, 160, 89, 0.28)',
  brand: MASTER_GOLD,
  brandLight: MASTER_GOLD_BRIGHT,
  brandSoft: 'rgba(197, 160, 89, 0.1)',
  /** Readable on `brand`, so it is black on most lines. Text over a photo must set white itself. */
  brandInverse: readableInk(MASTER_GOLD),
  ink: '#FAFAFA',
  inkSecondary: '#D4D4D4',
  inkMuted: '#A3A3A3',
  inkFaint: '#828282',
  background: '#000000',
  backgroundAlt: '#0A0A0A',
  surface: '#141414',
  surfaceMuted: '#1A1A1A',
  surfaceInverse: '#FAFAFA',
  heroMuted: 'rgba(255, 255, 255, 0.72)',
  border: 'rgba(255, 255, 255, 0.1)',
  borderStrong: 'rgba(255, 255, 255, 0.22)',
  borderMedium: 'rgba(255, 255, 255, 0.14)',
  text: '#FAFAFA',
  textSecondary: '#D4D4D4',
  textMuted: '#A3A3A3',
  success: '#16A34A',
  successBg: statusFill('#16A34A'),
  warning: '#EA580C',
  warningBg: statusFill('#EA580C'),
  warningText: '#EA580C',
  pending: '#A3A3A3',
  pendingBg: 'rgba(163, 163, 163, 0.12)',
  error: '#EF4444',
  errorBg: statusFill('#EF4444'),
  bookmark: '#F59E0B',
  statusOk: '#34D399',
  statusBusy: '#FBBF24',
  tone1: MASTER_GOLD,
  tone2: MASTER_GOLD_DEEP,
  tone3: MASTER_GOLD_BRIGHT,
  tone4: '#93C5FD',
  // Despite their names, the navies are dark grounds and the blues are forms of the accent.
  navy: '#0A0A0A',
  navySoft: '#171717',
  blueBright: MASTER_GOLD_BRIGHT,
  bluePrimary: MASTER_GOLD,
  blueCyan: MASTER_GOLD_BRIGHT,
  gradientStart: '#000000',
  gradientEnd: MASTER_GOLD_DEEP,
};

/**
 * Without `as const` on `colors`, its values have the type string. Another palette may therefore
 * hold other colours, but needs every key.
 */
export type AppColors = typeof colors;

/**
 * `as const` makes each entry a readonly pair, so its length is known to the type checker. `cta`
 * takes the master golds directly and doesn't follow a line's accent.
 */
export const gradients = {
  hero: ['#000000', '#0A0A0A'],
  heroDark: ['#000000', '#000000'],
  card: ['#1A1A1A', '#0A0A0A'],
  cta: [MASTER_GOLD, MASTER_GOLD_DEEP],
} as const;

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 };
/**
 * `pill` is far more than half the height of an ordinary control, which rounds its ends
 * completely.
 */
export const radius = { sm: 10, md: 14, lg: 18, xl: 24, xxl: 32, pill: 999 };

/** The minimum width and height of a touch target. */
export const TOUCH_TARGET = 44;

/** Each weight is a family of its own, under the name with which it is loaded. */
export const fontFamily = {
  regular: 'Inter_400Regular',
  semibold: 'Inter_600SemiBold',
  bold: 'Inter_700Bold',
  extrabold: 'Inter_800ExtraBold',
  black: 'Inter_900Black',
  display: 'Syne_700Bold',
  displayBold: 'Syne_800ExtraBold',
  brand: 'Sora_700Bold',
  brandSemi: 'Sora_600SemiBold',
} as const;

/**
 * `as const` keeps the weights as literals such as '700'. React Native's `fontWeight` type rejects
 * a plain string.
 */
export const typography = {
  fontFamily: fontFamily.regular,
  displayFamily: fontFamily.display,
  brandFamily: fontFamily.brand,
  brandSlant: '0deg',
  sizes: { hero: 30, title: 22, section: 17, body: 15, caption: 12, chip: 11 },
  weights: { regular: '400', semibold: '600', bold: '700', extrabold: '800', black: '900' },
} as const;

/**
 * iOS draws the four `shadow…` properties, while Android uses `elevation`, so both are set. The
 * last four arguments are all numbers, and a swapped pair would still compile: `4, 0.18, 12, 3` is
 * a drop of 4, an opacity of 0.18, a blur of 12 and an elevation of 3.
 */
const shadow = (shadowColor: string, drop: number, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height: drop },
  shadowOpacity,
  shadowRadius,
  elevation,
});

// The golden shadows and the pill stay golden on every line.
export const shadows = {
  card: shadow(KORVEL_MASTER.black, 4, 0.18, 12, 3),
  interactive: shadow(MASTER_GOLD, 4, 0.12, 14, 4),
  fab: shadow(MASTER_GOLD, 4, 0.18, 12, 6),
  soft: shadow(KORVEL_MASTER.black, 1, 0.15, 6, 2),
};

/**
 * Shared by both cards, so that they differ only in fill and shadow.
 */
const cardFrame = { borderRadius: radius.lg, borderWidth: 1, borderColor: colors.border };

/**
 * These take the master palette's colours at load. A component that should follow the active line
 * must override the background and border with those from `useThemeColors`.
 */
export const surfaces = {
  card: { ...cardFrame, ...shadows.card, backgroundColor: colors.surface },
  cardFlat: { ...cardFrame, backgroundColor: colors.surfaceMuted },
  pill: {
    backgroundColor: colors.accentSoft,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.accentMuted,
  },
};

/** The palette of the screens that guests discover the application with. */
export const discover = {
  bg: colors.background,
  bgElevated: colors.surface,
  bgMuted: colors.surfaceMuted,
  bgInverse: colors.surfaceInverse,
  ink: colors.ink,
  inkSecondary: colors.inkSecondary,
  inkMuted: colors.inkMuted,
  inkFaint: colors.inkFaint,
  hero: colors.background,
  heroText: KORVEL_MASTER.white,
  heroMuted: colors.heroMuted,
  heroLine: 'rgba(255, 255, 255, 0.2)',
  accent: colors.accent,
  accentText: KORVEL_MASTER.black,
  tone1: colors.tone1,
  tone2: colors.tone2,
  tone3: colors.tone3,
  tone4: colors.tone4,
  border: colors.border,
  borderSoft: colors.border,
  borderMedium: colors.borderMedium,
  radius: { sm: radius.sm, md: radius.md, lg: radius.lg, xl: radius.xl },
};

/**
 * The colours come from the master palette, like those of `discover`. `as const` keeps 'uppercase'
 * and the weights narrow enough for a text style.
 */
export const discoverType = {
  sectionLabel: {
    fontSize: 11,
    fontWeight: '700',
    letterSpacing: 1.8,
    color: colors.accent,
    textTransform: 'uppercase',
  },
  sectionTitle: { fontSize: 22, fontWeight: '800', letterSpacing: -0.4, color: colors.text },
  body: { fontSize: 15, lineHeight: 23, color: colors.textSecondary },
} as const;
