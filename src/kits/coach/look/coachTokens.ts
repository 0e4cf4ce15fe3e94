/** The coach's look, which follows the team's colour unless the coach has chosen another. */
import {
  blendHex,
  flatten,
  normalizeCoachHexColor,
  paletteColourOf,
  readableOn,
  resolveCoachOnAccent,
  visibleOn,
  withAlpha,
} from '@/design/colour';
import { type AppColors, colors } from '@/design/tokens';
import { COACH_SITE } from './coachSite';

/** The dark look and the light one. */
export type CoachShellVariant = 'solid' | 'clear';
export type CoachAccentMode = 'auto' | 'manual';

export interface CoachThemeInput {
  variant: CoachShellVariant;
  teamId?: string;
  teamName?: string;
  accentMode?: CoachAccentMode;
  accentOverride?: string;
  clubAccent?: string | null;
}

export interface CoachThemeTokens {
  /** For fills and borders: the chosen colour, or the nearest shade that stands out on the look's controls. */
  accent: string;
  /** The accent for text and icons: readable on every background of the look, and on `soft`. */
  accentInk: string;
  /** For text on an accent fill. */
  onAccent: string;
  deep: string;
  soft: string;
  glow: string;
  bg: string;
  surface: string;
  elevated: string;
  border: string;
  foreground: string;
  muted: string;
  isLight: boolean;
  variant: CoachShellVariant;
  teamLabel: string;
}

const COACH_CLEAR_SURFACES = {
  bg: '#FFFFFF',
  surface: '#F2F2F7',
  elevated: '#E5E5EA',
  border: 'rgba(0, 0, 0, 0.12)',
  foreground: '#1C1C1E',
  muted: 'rgba(60, 60, 67, 0.76)', // any fainter, and it lacks contrast on `elevated`
};

export function resolveCoachTeamAccent(teamId?: string, teamName?: string): string {
  const key = teamId?.trim() || teamName?.trim();
  return key ? paletteColourOf(key) : COACH_SITE.accent;
}

/** The coach's own choice, else the club's colour, else the team's. */
export function resolveCoachEffectiveAccent(input: CoachThemeInput): string {
  const chosen = input.accentMode === 'manual' ? input.accentOverride : undefined;
  return (
    normalizeCoachHexColor(chosen ?? '') ??
    normalizeCoachHexColor(input.clubAccent ?? '') ??
    resolveCoachTeamAccent(input.teamId, input.teamName)
  );
}

export function buildCoachThemeTokens(input: CoachThemeInput): CoachThemeTokens {
  const isLight = input.variant === 'clear';
  const { bg, surface, elevated, border, foreground, muted } = isLight ? COACH_CLEAR_SURFACES : COACH_SITE;
  const accent = visibleOn(resolveCoachEffectiveAccent(input), elevated);
  const soft = withAlpha(accent, isLight ? 0.12 : 0.22);
  return {
    accent,
    // Of the three backgrounds, `elevated` has the least contrast with text in both looks.
    accentInk: readableOn(readableOn(accent, elevated), flatten(soft, elevated)),
    onAccent: resolveCoachOnAccent(accent),
    deep: blendHex('#000000', accent, 0.55).toLowerCase(),
    soft,
    glow: withAlpha(accent, isLight ? 0.18 : 0.28),
    bg,
    surface,
    elevated,
    border,
    foreground,
    muted,
    isLight,
    variant: input.variant,
    teamLabel: input.teamName?.trim() ?? '',
  };
}

/** What the colours of shared components are made from. */
export type ShellLook = Pick<
  CoachThemeTokens,
  'accent' | 'soft' | 'bg' | 'surface' | 'elevated' | 'border' | 'foreground' | 'muted' | 'onAccent'
>;

/** The look for components that also serve other poles. */
export function coachTokensAsAppColors(tokens: ShellLook): AppColors {
  const { accent, soft, surface, border, foreground, muted } = tokens;
  return {
    ...colors,
    background: tokens.bg,
    backgroundAlt: surface,
    surface,
    surfaceMuted: tokens.elevated,
    border,
    borderStrong: border,
    borderMedium: border,
    text: foreground,
    ink: foreground,
    textSecondary: muted,
    textMuted: muted,
    inkSecondary: muted,
    inkMuted: muted,
    accent,
    accentLight: accent,
    brand: accent,
    brandLight: accent,
    tone4: accent,
    accentSoft: soft,
    accentMuted: soft,
    brandSoft: soft,
    brandInverse: tokens.onAccent,
  };
}

/**
 * The colours of shared components inside the shell. The master palette's status colours are made
 * for black.
 */
export function coachShellColors(tokens: ShellLook): AppColors {
  const fillOf = (status: string) => flatten(withAlpha(status, 0.15), tokens.bg);
  const inkOf = (status: string) => readableOn(readableOn(status, tokens.elevated), fillOf(status));
  const { success, warning, error } = colors;
  return {
    ...coachTokensAsAppColors(tokens),
    inkFaint: tokens.muted,
    success: inkOf(success),
    successBg: fillOf(success),
    warning: inkOf(warning),
    warningText: inkOf(warning),
    warningBg: fillOf(warning),
    error: inkOf(error),
    errorBg: fillOf(error),
  };
}

/**
 * The red of sign-out controls, in the nearest shade that is readable on every background of the
 * look.
 */
export const coachDestructiveInk = ({ elevated }: CoachThemeTokens): string => readableOn('#DC2626', elevated);
