/** The colours of the club's screens: black, with the club's own colour for what can be pressed. */
import { deriveClubSecondaryColor } from '@/design/clubBrandColours';
import {
  blendHex,
  flatten,
  luminance,
  normalizeCoachHexColor,
  readableOn,
  resolveCoachOnAccent,
  visibleOn,
  withAlpha,
} from '@/design/colour';
import { accented } from '@/design/themes';
import { type AppColors, colors, KORVEL_POLE_ACCENTS, poleAccentSoft } from '@/design/tokens';

const POLE_ACCENT = KORVEL_POLE_ACCENTS.club;
/** The lightest background. */
const RAISED = '#1A1A1A';

function accentTokens(colour: string) {
  const accent = visibleOn(colour, RAISED);
  const accentSoft = withAlpha(accent, 0.22);
  return {
    /** For fills and borders. */
    accent,
    accentSoft,
    /** The accent for text and icons: readable on every background, and on `accentSoft`. */
    accentInk: readableOn(accent, flatten(accentSoft, RAISED)),
    /** For text on an accent fill. */
    onAccent: resolveCoachOnAccent(accent),
  };
}

export const CLUB_TOKENS = {
  bg: '#000000',
  surface: '#0A0A0A',
  elevated: '#141414',
  raised: RAISED,
  border: 'rgba(255, 255, 255, 0.10)',
  borderStrong: 'rgba(255, 255, 255, 0.18)',
  foreground: '#F4F7FC',
  muted: 'rgba(244, 247, 252, 0.68)',
  faint: 'rgba(244, 247, 252, 0.48)', // any fainter, and labels lack contrast
  ...accentTokens(POLE_ACCENT),
  accentDeep: '#047857',
  secondary: '#34D399',
  glow: poleAccentSoft('club', 0.5),
  headerWash: '#000000',
  bgWash: 'rgba(16, 185, 129, 0.06)',
  bgWashMid: 'rgba(16, 185, 129, 0.03)',
  success: '#10B981',
  successSoft: 'rgba(16, 185, 129, 0.18)',
  warning: '#FBBF24',
  warningSoft: 'rgba(251, 191, 36, 0.16)',
  danger: '#F87171',
  dangerSoft: 'rgba(248, 113, 113, 0.16)',
  pitch: '#059669',
  pitchSoft: poleAccentSoft('club', 0.28),
  scrim: 'rgba(0, 0, 0, 0.78)',
  isLight: false,
};

export type ClubThemeTokens = Readonly<typeof CLUB_TOKENS>;

/** Controls must stand out on black: a club that plays in black or navy is shown in its second colour. */
export function resolveClubControlColor(primary: string, secondary = ''): string {
  const first = normalizeCoachHexColor(primary) ?? POLE_ACCENT;
  if (luminance(first) >= 0.06) return first;
  const second = normalizeCoachHexColor(secondary);
  return second && luminance(second) >= 0.08 ? second : POLE_ACCENT;
}

export function buildClubThemeTokens(brand?: { primary?: string; secondary?: string }): ClubThemeTokens {
  const primary = normalizeCoachHexColor(brand?.primary ?? '') ?? POLE_ACCENT;
  const given = brand?.secondary ?? '';
  const secondary = normalizeCoachHexColor(given) ?? deriveClubSecondaryColor(primary, given ? '' : 'club');
  const ofAccent = accentTokens(resolveClubControlColor(primary, secondary));
  return {
    ...CLUB_TOKENS,
    ...ofAccent,
    accentDeep: blendHex('#000000', ofAccent.accent, 0.62),
    secondary,
    glow: withAlpha(ofAccent.accent, 0.42),
  };
}

/**
 * The colours of shared components inside the shell: the club's colour replaces the line's gold.
 */
export const clubShellColors = ({ accent, accentInk, bg }: ClubThemeTokens): AppColors => ({
  ...colors,
  ...accented(accent, accentInk),
  background: bg,
  tone4: accentInk,
});
