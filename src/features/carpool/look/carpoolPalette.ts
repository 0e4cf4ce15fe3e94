/** The colours of the carpool screens: a light look of their own, the coach's shell, or the player's theme. */
import { flatten, readableOn } from '@/design/colour';
import { perTheme } from '@/design/perTheme';
import { PLAYER_DARK, type PlayerPalette } from '@/design/playerThemeColors';
import { type AppColors, FLASH_CYAN, FLASH_CYAN_DIM, fontFamily } from '@/design/tokens';
import { type CoachThemeTokens, coachShellColors } from '@/kits/coach/look/coachTokens';
import { JOUEUR_CARPOOL } from '@/kits/player/look/joueurTokens';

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

export const CARPOOL_SITE = {
  sky: '#E8F4F8',
  surface: '#FFFFFF',
  surfaceMuted: '#F3F9FB',
  ink: '#0B1220',
  inkMuted: '#5B6B7C',
  inkDim: '#8A9AAB',
  signal: FLASH_CYAN,
  signalSoft: 'rgba(34, 211, 238, 0.16)',
  signalDeep: FLASH_CYAN_DIM,
  lane: 'rgba(11, 18, 32, 0.14)',
  fog: 'rgba(11, 18, 32, 0.08)',
  asphalt: '#0B1220',
  /** The face of titles and figures, in every look. */
  display: fontFamily.extrabold,
};

type Site = Record<Exclude<keyof CarpoolPalette, 'bg' | 'onSignal'> | 'sky' | 'asphalt', string>;

const paletteFromSite = (site: Site): CarpoolPalette => ({
  bg: site.sky,
  surface: site.surface,
  surfaceMuted: site.surfaceMuted,
  ink: site.ink,
  inkMuted: site.inkMuted,
  inkDim: site.inkDim,
  signal: site.signal,
  signalSoft: site.signalSoft,
  signalDeep: site.signalDeep,
  lane: site.lane,
  fog: site.fog,
  onSignal: site.asphalt,
});

export const carpoolPaletteDefault = (): CarpoolPalette => paletteFromSite(CARPOOL_SITE);
export const carpoolPaletteFromJoueur = (): CarpoolPalette => paletteFromSite(JOUEUR_CARPOOL);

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
