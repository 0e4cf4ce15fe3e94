/** The colours of the carpool screens: those of the shell around them, or the player's theme. */
import { flatten, readableOn } from '@/design/colour';
import { perTheme } from '@/design/perTheme';
import { PLAYER_DARK, type PlayerPalette } from '@/design/playerThemeColors';
import type { AppColors } from '@/design/tokens';
import { type CoachThemeTokens, coachShellColors } from '@/kits/coach/look/coachTokens';

export interface CarpoolPalette {
  bg: string;
  surface: string;
  /** Text fields and quiet buttons. */
  surfaceMuted: string;
  ink: string;
  inkMuted: string;
  inkDim: string;
  /** The accent, for fills. */
  signal: string;
  signalSoft: string;
  /** The accent, for text. */
  signalDeep: string;
  /** The line of a route. */
  lane: string;
  /** The borders of cards and fields. */
  fog: string;
  onSignal: string;
}

/** The colours of the pole around it. */
export const carpoolPaletteFromShell = perTheme(
  (colors: AppColors): CarpoolPalette => ({
    bg: colors.background,
    surface: colors.surface,
    surfaceMuted: colors.surfaceMuted,
    ink: colors.text,
    inkMuted: colors.textSecondary,
    inkDim: colors.textMuted,
    signal: colors.accent,
    signalSoft: colors.accentSoft,
    signalDeep: colors.accentLight,
    lane: colors.borderMedium,
    fog: colors.border,
    onSignal: colors.brandInverse,
  }),
);

export const carpoolPaletteFromPlayerTheme = (colors: PlayerPalette): CarpoolPalette => ({
  bg: colors.bg,
  surface: colors.surface,
  surfaceMuted: colors.surfaceRaised,
  ink: PLAYER_DARK.text,
  inkMuted: PLAYER_DARK.textMuted,
  inkDim: PLAYER_DARK.textDim,
  signal: colors.accent,
  signalSoft: colors.accentSoft,
  signalDeep: colors.accentAlt,
  lane: PLAYER_DARK.border,
  fog: PLAYER_DARK.border,
  onSignal: PLAYER_DARK.bg,
});

export const carpoolPaletteFromCoach = (tokens: CoachThemeTokens): CarpoolPalette => ({
  bg: tokens.bg,
  surface: tokens.surface,
  surfaceMuted: tokens.elevated,
  ink: tokens.foreground,
  inkMuted: tokens.muted,
  inkDim: tokens.muted,
  signal: tokens.accent,
  signalSoft: tokens.soft,
  signalDeep: tokens.deep,
  lane: tokens.border,
  fog: tokens.border,
  onSignal: tokens.onAccent,
});

export type CarpoolInk = 'ink' | 'inkMuted' | 'inkDim' | 'signalDeep' | 'onSignal';

/** The palette's text colours, each in its nearest shade that is readable on the cards and on their soft fills. */
export const carpoolInks = perTheme((palette: CarpoolPalette): Record<CarpoolInk, string> => {
  const card = flatten(palette.surfaceMuted, flatten(palette.surface, palette.bg));
  const soft = flatten(palette.signalSoft, card);
  const readable = (colour: string) => readableOn(readableOn(flatten(colour, card), card), soft);
  return {
    ink: palette.ink,
    inkMuted: readable(palette.inkMuted),
    inkDim: readable(palette.inkDim),
    signalDeep: readable(palette.signalDeep),
    onSignal: readableOn(palette.onSignal, palette.signal),
  };
});

/** For the shared components inside a carpool card. */
export const carpoolAppColors = perTheme(
  (palette: CarpoolPalette): AppColors =>
    coachShellColors({
      accent: palette.signal,
      soft: palette.signalSoft,
      bg: palette.bg,
      surface: palette.surface,
      elevated: palette.surfaceMuted,
      border: palette.lane,
      foreground: palette.ink,
      muted: carpoolInks(palette).inkMuted,
      onAccent: palette.onSignal,
    }),
);
