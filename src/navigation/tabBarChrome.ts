/** The look of each pole's tab bar, as data. */
import type { PlayerSegment } from '@/core/lines/playerSegment';
import { isProProductLine, type ProductLine } from '@/core/lines/productLines';
import { isProStaffRole, type UserRole } from '@/core/roles';
import {
  amateurColorOverrides,
  amateurFemaleOverrides,
  amateurMinorOverrides,
  hommeColorOverrides,
  proColorOverrides,
  proPlayerFemaleOverrides,
  proPlayerMaleOverrides,
  santeColorOverrides,
  supporterColorOverrides,
  womanColorOverrides,
} from '@/design/themes';
import { type AppColors, KORVEL_POLE_ACCENTS, poleAccentSoft } from '@/design/tokens';

/**
 * `makeChrome` fills in every field, so whoever reads a chrome has no defaults left to apply.
 */
export interface TabBarChrome {
  /** A pill floats between margins; a dock spans the width. */
  layout: 'pill' | 'dock';
  /** Without a raised centre button. */
  flatLayout: boolean;
  /** Plain black: a hairline on top, bigger icons without labels, dots for badges. */
  cleanStyle: boolean;
  accent: string;
  /** The selected tab of a clean bar. */
  activeIcon: string;
  inactiveIcon: string;
  barBackground: string;
  barBorderColor: string;
  /** Behind and below the bar. */
  rootBackground: string;
  centerButtonIdle: string;
  /**
   * The palette's soft accent, even where a pole overrides `accent`: "pro_club" has a green accent
   * and keeps the gold border of the professional palette.
   */
  centerButtonBorder: string;
  centerButtonBorderWidth: number;
  /** Negative upwards. */
  centerButtonLift: number;
  centerButtonSize: number;
  barBorderRadius: number;
  barBorderWidth: number;
  topAccentColor: string;
  /** 0 for no strip along the top edge. */
  topAccentHeight: number;
  barShadow: boolean;
  badgeColor: string;
}

/**
 * Without a `background`, the root falls back to black.
 */
type Palette = Pick<AppColors, 'accent' | 'accentSoft'> & { background?: string };
type Option =
  | 'flatLayout'
  | 'cleanStyle'
  | 'accent'
  | 'activeIcon'
  | 'centerButtonIdle'
  | 'centerButtonLift'
  | 'centerButtonSize'
  | 'topAccentColor';
type ChromeOptions = Pick<TabBarChrome, 'layout'> & Partial<Pick<TabBarChrome, Option>>;

/**
 * One option sets the default of the next: `flatLayout` turns on `cleanStyle` unless that is
 * given, and `accent` colours the badge, the idle centre button and the top strip unless the last
 * two have colours of their own. A pill with no other option gets a button of 56 raised by 14, a
 * radius of 22 and a strip of 3.
 */
export function makeChrome(palette: Palette, options: ChromeOptions): TabBarChrome {
  const { layout, flatLayout: flat = false, cleanStyle: clean = flat, accent = palette.accent } = options;
  // Used only by a bar that isn't clean; a clean one has square corners in either layout.
  const cornerRadius = layout === 'pill' ? 22 : 18;
  // The 2 shows only on a flat bar that is explicitly not clean, since a clean one has no strip.
  const stripHeight = flat ? 2 : 3;
  return {
    layout,
    flatLayout: flat,
    cleanStyle: clean,
    accent,
    activeIcon: options.activeIcon ?? (clean ? '#FAFAFA' : accent),
    inactiveIcon: clean ? '#737373' : '#A3A3A3',
    barBackground: clean ? '#000000' : 'rgba(8, 8, 8, 0.92)',
    barBorderColor: clean ? 'rgba(255,255,255,0.12)' : 'rgba(255, 255, 255, 0.1)',
    rootBackground: clean ? '#000000' : (palette.background ?? '#000000'),
    centerButtonIdle: options.centerButtonIdle ?? accent,
    centerButtonBorder: palette.accentSoft,
    centerButtonBorderWidth: flat ? 0 : 3,
    centerButtonLift: options.centerButtonLift ?? (flat ? 0 : -14),
    centerButtonSize: options.centerButtonSize ?? (flat ? 0 : 56),
    barBorderRadius: clean ? 0 : cornerRadius,
    barBorderWidth: clean ? 0.5 : 1,
    topAccentColor: options.topAccentColor ?? accent,
    topAccentHeight: clean ? 0 : stripHeight,
    barShadow: !clean,
    badgeColor: accent,
  };
}

/**
 * Leaving out `accent` passes undefined, for which `makeChrome` takes the accent of the palette.
 * Being flat, the bar is also clean and has a centre button of size 0.
 */
const cleanDock = (palette: Palette, accent?: string) =>
  makeChrome(palette, { layout: 'dock', flatLayout: true, accent });

/**
 * Built once, when the module loads, and shared by all callers, so a chrome must not be changed in
 * place. The record type demands an entry for each product line.
 */
export const POLE_TAB_BAR_CHROME: Readonly<Record<ProductLine, TabBarChrome>> = {
  homme: makeChrome(hommeColorOverrides, { layout: 'pill' }),
  woman: makeChrome(womanColorOverrides, { layout: 'pill', centerButtonLift: -18, centerButtonSize: 58 }),
  pro: makeChrome(proColorOverrides, { layout: 'dock', centerButtonLift: -12, centerButtonSize: 54 }),
  amateur: cleanDock(amateurColorOverrides),
  supporter: cleanDock(supporterColorOverrides),
  sante: cleanDock(santeColorOverrides),
  pro_player: cleanDock(proPlayerMaleOverrides),
  pro_club: cleanDock(proColorOverrides, KORVEL_POLE_ACCENTS.club),
  pro_staff: cleanDock(proColorOverrides, KORVEL_POLE_ACCENTS.coach),
  sponsor: cleanDock({ accent: KORVEL_POLE_ACCENTS.sponsor, accentSoft: poleAccentSoft('sponsor', 0.12) }),
  parent: cleanDock(amateurColorOverrides, KORVEL_POLE_ACCENTS.parent),
};

/**
 * A pair without an entry uses the chrome of its pole: a minor on "pro_player" gets the same bar
 * as the men there.
 */
export const SEGMENT_TAB_BAR_CHROME: Readonly<Partial<Record<`${ProductLine}_${PlayerSegment}`, TabBarChrome>>> = {
  pro_player_male: POLE_TAB_BAR_CHROME.pro_player,
  pro_player_female: cleanDock(proPlayerFemaleOverrides),
  amateur_male: POLE_TAB_BAR_CHROME.amateur,
  amateur_female: cleanDock(amateurFemaleOverrides),
  amateur_minor: cleanDock(amateurMinorOverrides),
};

/** On the professional lines, the role takes priority over the line. */
function chromeKeyOf(line: ProductLine, role?: UserRole): ProductLine {
  // Elsewhere the role changes nothing. On a professional line, a player on "pro_club" gets
  // "pro_player", while a role that matches none of the checks below keeps the line's own key.
  if (!isProProductLine(line)) return line;
  if (role === 'player') return 'pro_player';
  if (role === 'club') return 'pro_club';
  return isProStaffRole(role) ? 'pro_staff' : line;
}

export function getPoleTabBarChrome(
  line: ProductLine = 'homme',
  role?: UserRole,
  segment?: PlayerSegment,
): TabBarChrome {
  const key = chromeKeyOf(line, role);
  // Looked up by the resolved key, not the line: a female player on "pro" finds
  // "pro_player_female". The segment counts for players only, so a coach on "amateur" with
  // "female" keeps the plain amateur bar.
  const ofSegment = segment && role === 'player' ? SEGMENT_TAB_BAR_CHROME[`${key}_${segment}`] : undefined;
  // The table covers every `ProductLine`, so the last fallback matters only for a value outside
  // that type at run time.
  return ofSegment ?? POLE_TAB_BAR_CHROME[key] ?? POLE_TAB_BAR_CHROME.homme;
}

/** Every chrome has an accent, so the theme's colours never decide. */
export const resolveTabBarAccent = (
  line?: ProductLine,
  role?: UserRole,
  _colors?: AppColors,
  segment?: PlayerSegment,
): string => getPoleTabBarChrome(line, role, segment).accent;
