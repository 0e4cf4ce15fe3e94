/** The colours of each product line and player segment: the master palette with one table laid over it. */
import type { PlayerSegment } from '@/core/lines/playerSegment';
import { isGenderedLine, isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { withAlpha } from './colour';
import { type AppColors, colors } from './tokens';

type Overrides = Partial<AppColors>;

/** The entries that follow from an accent. */
const accented = (accent: string, accentLight: string): Overrides => ({
  accent,
  accentLight,
  accentSoft: withAlpha(accent, 0.14),
  accentMuted: withAlpha(accent, 0.32),
  brand: accent,
  brandLight: accentLight,
  brandSoft: withAlpha(accent, 0.1),
  brandInverse: accent === '#FFFFFF' ? '#000000' : colors.brandInverse,
  borderStrong: withAlpha(accent, 0.55),
  borderMedium: withAlpha(accent, 0.28),
});
const tones = (tone1: string, tone2: string, tone3: string, tone4: string) => ({ tone1, tone2, tone3, tone4 });
const blues = (blueBright: string, bluePrimary: string, blueCyan: string) => ({ blueBright, bluePrimary, blueCyan });
const EMERALD_SUCCESS = { success: '#059669', successBg: withAlpha('#059669', 0.15) };

const amateurColorOverrides: Overrides = {
  ...accented('#FFFFFF', '#5B73FF'),
  ...tones('#1529CC', '#FFFFFF', '#5B73FF', '#93A4FF'),
  ...blues('#5B73FF', '#FFFFFF', '#5B73FF'),
  gradientEnd: '#1529CC',
};
const amateurFemaleOverrides: Overrides = {
  ...amateurColorOverrides,
  ...accented('#5B73FF', '#93A4FF'),
  ...tones('#1529CC', '#1E3AFF', '#5B73FF', '#93A4FF'),
  gradientEnd: '#1E3AFF',
};
const amateurMinorOverrides: Overrides = {
  ...amateurColorOverrides,
  ...accented('#FBBF24', '#FCD34D'),
  ...tones('#B45309', '#D97706', '#FBBF24', '#FCD34D'),
  gradientEnd: '#D97706',
};
const proPlayerMaleOverrides: Overrides = {
  ...accented('#FFFFFF', '#F5F5F5'),
  borderMedium: colors.borderMedium,
  gradientEnd: '#E5E5E5',
};
const proPlayerFemaleOverrides: Overrides = {
  ...accented('#5B73FF', '#93A4FF'),
  borderMedium: colors.borderMedium,
  gradientEnd: '#1E3AFF',
};
const proColorOverrides: Overrides = {
  ...accented('#C5A059', '#E8D5A3'),
  ...tones('#9A7B2F', '#C5A059', '#E8D5A3', '#F5E6C8'),
  ...EMERALD_SUCCESS,
};
const supporterColorOverrides: Overrides = {
  ...accented('#06B6D4', '#22D3EE'),
  ...tones('#0E7490', '#06B6D4', '#22D3EE', '#67E8F9'),
  ...blues('#22D3EE', '#06B6D4', '#22D3EE'),
  gradientEnd: '#0E7490',
};
const santeColorOverrides: Overrides = {
  ...accented('#2DD4BF', '#5EEAD4'),
  ...tones('#0F766E', '#14B8A6', '#2DD4BF', '#5EEAD4'),
  ...blues('#2DD4BF', '#14B8A6', '#5EEAD4'),
  ...EMERALD_SUCCESS,
  gradientEnd: '#0F766E',
};
const parentColorOverrides: Overrides = {
  ...accented('#8CC63F', '#B6E06A'),
  ...tones('#6B9A2E', '#8CC63F', '#B6E06A', '#D4F08A'),
  ...blues('#B6E06A', '#8CC63F', '#B6E06A'),
  ...EMERALD_SUCCESS,
  brandSoft: withAlpha('#8CC63F', 0.12),
  gradientEnd: '#6B9A2E',
};

export const SPONSOR_THEME = {
  primary: '#92278F',
  primaryDark: '#6B1A68',
  primarySoft: 'rgba(146, 39, 143, 0.14)',
  primaryBorder: 'rgba(146, 39, 143, 0.36)',
  background: '#000000',
  surface: '#0A0A0A',
  surfaceMuted: '#121212',
  border: 'rgba(146, 39, 143, 0.28)',
  borderSubtle: 'rgba(255,255,255,0.08)',
  text: '#FAFAF9',
  textSecondary: 'rgba(250,250,249,0.72)',
  textMuted: 'rgba(250,250,249,0.48)',
  heroSubtext: 'rgba(250, 250, 249, 0.58)',
};

export const getSponsorAppColors = (): AppColors => ({
  ...colors,
  background: SPONSOR_THEME.background,
  backgroundAlt: SPONSOR_THEME.surface,
  surface: SPONSOR_THEME.surface,
  surfaceMuted: SPONSOR_THEME.surfaceMuted,
  border: SPONSOR_THEME.borderSubtle,
  borderMedium: SPONSOR_THEME.border,
  text: SPONSOR_THEME.text,
  textSecondary: SPONSOR_THEME.textSecondary,
  textMuted: SPONSOR_THEME.textMuted,
  accent: SPONSOR_THEME.primary,
  accentSoft: SPONSOR_THEME.primarySoft,
  accentMuted: SPONSOR_THEME.primaryBorder,
  ink: SPONSOR_THEME.text,
  inkSecondary: SPONSOR_THEME.heroSubtext,
  brand: SPONSOR_THEME.primaryDark,
  brandLight: SPONSOR_THEME.primary,
});

const AMATEUR_SEGMENTS = { male: amateurColorOverrides, female: amateurFemaleOverrides, minor: amateurMinorOverrides };

function overridesOf(line?: ProductLine, segment?: PlayerSegment): Overrides {
  if (segment && line === 'pro_player') return segment === 'female' ? proPlayerFemaleOverrides : proPlayerMaleOverrides;
  if (segment && (line === 'amateur' || isGenderedLine(line))) return AMATEUR_SEGMENTS[segment];
  if (isProFamilyLine(line)) return proColorOverrides;
  if (line === 'woman') return amateurFemaleOverrides;
  if (line === 'supporter') return supporterColorOverrides;
  if (line === 'sante') return santeColorOverrides;
  return line === 'parent' ? parentColorOverrides : amateurColorOverrides;
}

/** A new record on each call: keep it for as long as the line and the segment stay. */
export const getThemedColorsForLine = (line?: ProductLine, segment?: PlayerSegment): AppColors =>
  line === 'sponsor' ? getSponsorAppColors() : { ...colors, ...overridesOf(line, segment) };

/** Before anybody is signed in, the role chosen for a sign-up may bring its own look. */
export function colorsForAuthContext(line?: ProductLine, presetRole?: UserRole, segment?: PlayerSegment): AppColors {
  if (line === 'sponsor' || presetRole === 'sponsor') return getSponsorAppColors();
  return getThemedColorsForLine(presetRole === 'parent' ? 'parent' : line, segment);
}
