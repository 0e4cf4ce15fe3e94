/**
 * The colours of each product line and player segment: the master palette with one table of
 * overrides.
 */
import { brandForProductLine, type ProductLineBrand } from '@/core/lines/brands';
import { lineUsesPlayerSegment, type PlayerSegment } from '@/core/lines/playerSegment';
import { isGenderedLine, isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { readableInk, withAlpha } from './colour';
import { getSponsorAppColors } from './sponsorTheme';
import { type AppColors, colors, poleAccent, poleAccentSoft, statusFill } from './tokens';

/**
 * An entry left out of a table keeps the master palette's value.
 */
type Overrides = Partial<AppColors>;

/** The entries derived from an accent, and their background. */
export const accented = (accent: string, accentLight: string) => ({
  accent,
  accentLight,
  accentSoft: withAlpha(accent, 0.14),
  accentMuted: withAlpha(accent, 0.32),
  brand: accent,
  brandLight: accentLight,
  brandSoft: withAlpha(accent, 0.1),
  brandInverse: readableInk(accent),
  borderStrong: withAlpha(accent, 0.55),
  borderMedium: withAlpha(accent, 0.28),
  background: colors.background,
});
const tones = (tone1: string, tone2: string, tone3: string, tone4: string) => ({ tone1, tone2, tone3, tone4 });
const blues = (blueBright: string, bluePrimary: string, blueCyan: string) => ({ blueBright, bluePrimary, blueCyan });
/**
 * The green and its background go together, so that a line that changes one doesn't keep the
 * master's other.
 */
const EMERALD_SUCCESS = { success: '#059669', successBg: statusFill('#059669') };

/**
 * The base of the other amateur tables. `satisfies` checks the entries while keeping their exact
 * type, so a spread of this table is known to contain them.
 */
export const amateurColorOverrides = {
  ...accented(poleAccent('player'), '#5B73FF'),
  ...tones('#1529CC', '#FFFFFF', '#5B73FF', '#93A4FF'),
  ...blues('#5B73FF', '#FFFFFF', '#5B73FF'),
  gradientEnd: '#1529CC',
} satisfies Overrides;
/**
 * The same object under a second name, so a change to the amateur table also reaches men.
 */
export const amateurMaleOverrides = amateurColorOverrides;
/**
 * The base is spread first and then overridden. The blues aren't replaced, so `bluePrimary` stays
 * #FFFFFF here.
 */
export const amateurFemaleOverrides = {
  ...amateurColorOverrides,
  ...accented('#5B73FF', '#93A4FF'),
  ...tones('#1529CC', '#1E3AFF', '#5B73FF', '#93A4FF'),
  gradientEnd: '#1E3AFF',
} satisfies Overrides;
export const amateurMinorOverrides = {
  ...amateurColorOverrides,
  ...accented('#FBBF24', '#FCD34D'),
  ...tones('#B45309', '#D97706', '#FBBF24', '#FCD34D'),
  gradientEnd: '#D97706',
} satisfies Overrides;
/**
 * `borderMedium` has to follow the spread, because it puts back the master's border in place of a
 * 28% tint of the accent. With no tones of its own, this table leaves the master's gold in
 * `tone1`.
 */
export const proPlayerMaleOverrides = {
  ...accented(poleAccent('player'), '#F5F5F5'),
  borderMedium: colors.borderMedium,
  gradientEnd: '#E5E5E5',
} satisfies Overrides;
export const proPlayerFemaleOverrides = {
  ...accented('#5B73FF', '#93A4FF'),
  borderMedium: colors.borderMedium,
  gradientEnd: '#1E3AFF',
} satisfies Overrides;
export const proColorOverrides = {
  ...accented(poleAccent('coach'), '#E8D5A3'),
  ...tones('#9A7B2F', '#C5A059', '#E8D5A3', '#F5E6C8'),
  ...EMERALD_SUCCESS,
} satisfies Overrides;
export const supporterColorOverrides = {
  ...accented(poleAccent('supporter'), '#22D3EE'),
  ...tones('#0E7490', '#06B6D4', '#22D3EE', '#67E8F9'),
  ...blues('#22D3EE', '#06B6D4', '#22D3EE'),
  gradientEnd: '#0E7490',
} satisfies Overrides;
export const santeColorOverrides = {
  ...accented('#2DD4BF', '#5EEAD4'),
  ...tones('#0F766E', '#14B8A6', '#2DD4BF', '#5EEAD4'),
  ...blues('#2DD4BF', '#14B8A6', '#5EEAD4'),
  ...EMERALD_SUCCESS,
  gradientEnd: '#0F766E',
} satisfies Overrides;
/**
 * `brandSoft` comes after `accented` to replace its 10% tint with one of 12%.
 */
export const parentColorOverrides = {
  ...accented(poleAccent('parent'), '#B6E06A'),
  ...tones('#6B9A2E', '#8CC63F', '#B6E06A', '#D4F08A'),
  ...blues('#B6E06A', '#8CC63F', '#B6E06A'),
  ...EMERALD_SUCCESS,
  brandSoft: poleAccentSoft('parent', 0.12),
  gradientEnd: '#6B9A2E',
} satisfies Overrides;

// These two colour the tab bars of the former men's and women's lines, whose screens take the amateur tables.
export const hommeColorOverrides = {
  ...accented('#FFFFFF', '#F5F5F5'),
  tone4: '#FFFFFF',
  gradientEnd: '#E5E5E5',
} satisfies Overrides;
export const womanColorOverrides = {
  ...accented('#F472B6', '#F9A8D4'),
  ...tones('#BE185D', '#DB2777', '#F472B6', '#F9A8D4'),
  ...blues('#F472B6', '#DB2777', '#F9A8D4'),
  ...EMERALD_SUCCESS,
  gradientEnd: '#BE185D',
} satisfies Overrides;

/** The community feed in the supporters' look. */
export const SUPPORTER_SITE = {
  accent: poleAccent('supporter'),
  soft: poleAccentSoft('supporter'),
  glow: poleAccentSoft('supporter', 0.22),
  border: colors.border,
  foreground: colors.text,
  muted: colors.textMuted,
  live: poleAccent('coach'),
};

/**
 * Indexed directly by segment, so a new segment needs an entry here.
 */
const AMATEUR_SEGMENTS = { male: amateurColorOverrides, female: amateurFemaleOverrides, minor: amateurMinorOverrides };

/**
 * Adults and minors share the male table on "pro_player" unless the segment is "female"; on
 * "woman" the segment makes no difference.
 */
export function getSegmentColorOverrides(line: ProductLine | undefined, segment: PlayerSegment): Overrides {
  // Must come before the family test at the end, which also accepts "pro_player" and would make it
  // gold.
  if (line === 'pro_player') return segment === 'female' ? proPlayerFemaleOverrides : proPlayerMaleOverrides;
  if (line === 'amateur' || line === 'homme') return AMATEUR_SEGMENTS[segment];
  if (line === 'woman') return amateurFemaleOverrides;
  // Lines outside the pro family get no overrides here, so "supporter" asked for by segment shows
  // the plain master palette.
  return isProFamilyLine(line) ? proColorOverrides : {};
}

export function getThemedColorsForSegment(line?: ProductLine, segment?: PlayerSegment): AppColors {
  // A segment that the line doesn't use is dropped and then read as male: "homme" with "female"
  // gives #FFFFFF, not the women's blue.
  const counted = lineUsesPlayerSegment(line) ? segment : undefined;
  return { ...colors, ...getSegmentColorOverrides(line, counted ?? 'male') };
}

/**
 * The choice when no segment applies. An undefined line, like any line not named here, ends at the
 * amateur table.
 */
function overridesOfLine(line?: ProductLine): Overrides {
  if (isProFamilyLine(line)) return proColorOverrides;
  if (line === 'woman') return amateurFemaleOverrides;
  if (line === 'supporter') return supporterColorOverrides;
  if (line === 'sante') return santeColorOverrides;
  return line === 'parent' ? parentColorOverrides : amateurColorOverrides;
}

/** Returns a new object on each call: memoise it by line and segment. */
export function getThemedColorsForLine(line?: ProductLine, segment?: PlayerSegment): AppColors {
  // Gendered lines are looked up as "amateur" so that their segment counts: "homme" with "minor"
  // gets the amber #FBBF24.
  const playerLine = isGenderedLine(line) ? 'amateur' : line;
  // Without a segment this is skipped, and "pro_player" then takes the gold of its family instead
  // of the white of its male table.
  if (segment && lineUsesPlayerSegment(playerLine)) return getThemedColorsForSegment(playerLine, segment);
  // Uses the original line again, so that "woman" without a segment still gets the blue #5B73FF.
  // The sponsors' palette comes from its own builder and isn't laid over the master here.
  return line === 'sponsor' ? getSponsorAppColors() : { ...colors, ...overridesOfLine(line) };
}

/**
 * No segment is passed, so this gives the women's blue for true and the amateur white for false.
 */
export const getThemedColors = (isWoman: boolean): AppColors => getThemedColorsForLine(isWoman ? 'woman' : 'homme');

export const isSponsorAuthPreset = (presetRole?: UserRole): boolean => presetRole === 'sponsor';
export const isParentAuthPreset = (presetRole?: UserRole): boolean => presetRole === 'parent';

/** Before anybody is signed in, the role chosen for a sign-up may bring its own look. */
function lineForAuthContext(line?: ProductLine, presetRole?: UserRole): ProductLine | undefined {
  // Sponsor is tested before parent, so a sponsor line keeps its look when the role chosen is
  // "parent".
  if (line === 'sponsor' || isSponsorAuthPreset(presetRole)) return 'sponsor';
  // Other roles leave the line as it is, and it may still be undefined.
  return isParentAuthPreset(presetRole) ? 'parent' : line;
}

/**
 * The segment still applies after the line is replaced, but the sponsor and parent looks ignore
 * it.
 */
export const colorsForAuthContext = (line?: ProductLine, presetRole?: UserRole, segment?: PlayerSegment): AppColors =>
  getThemedColorsForLine(lineForAuthContext(line, presetRole), segment);

/**
 * Resolves the line exactly as the colours do, so the name shown and the palette belong to the
 * same line.
 */
export const brandForAuthContext = (line?: ProductLine, presetRole?: UserRole): ProductLineBrand =>
  brandForProductLine(lineForAuthContext(line, presetRole));
