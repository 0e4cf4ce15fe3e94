/** The dark palette of the players' screens, and the colours that a player's choice lays over it. */
import type { PlayerThemeMode, PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { type ClubBrandColors, deriveClubSecondaryColor } from './clubBrandColours';
import { normalizeCoachHexColor, visibleOn, withAlpha } from './colour';

/**
 * These values are both the palette's base and the fallbacks of the resolver below. The accents
 * are repeated inside the gradients and the rating ring, which a player's choice doesn't recolour.
 */
export const PLAYER_DARK = {
  bg: '#000000',
  bgElevated: '#0A0A0F',
  surface: '#121218',
  surfaceRaised: '#1A1A24',
  border: 'rgba(255,255,255,0.08)',
  borderStrong: 'rgba(255,255,255,0.14)',
  text: '#FFFFFF',
  textMuted: '#8B8B9A',
  textDim: 'rgba(139,139,154,0.92)',
  accent: '#00E676',
  accentAlt: '#2DD4BF',
  accentSoft: 'rgba(0,230,118,0.14)',
  accentGlow: 'rgba(45,212,191,0.35)',
  statBlue: '#3B82F6',
  statYellow: '#EAB308',
  statGreen: '#22C55E',
  dockBg: 'rgba(18,18,24,0.96)',
  dockBorder: 'rgba(255,255,255,0.06)',
  cardGradient: ['#1A1A24', '#0A0A0F'] as const,
  shieldGradient: ['#222230', '#121218', '#0A0A0F'] as const,
  ratingRing: ['#3B82F6', '#EAB308', '#22C55E', '#2DD4BF', '#00E676'] as const,
};

export const PLAYER_DARK_RADIUS = { card: 18, shield: 20, pill: 999, dock: 24 };

/** The accents offered to players and clubs; a new custom choice starts with the first. */
export const PLAYER_THEME_SWATCHES = [
  '#00E676',
  '#2DD4BF',
  '#006CFC',
  '#FF6B35',
  '#FFD60A',
  '#BF5AF2',
  '#FF375F',
  '#30D158',
  '#FF9F0A',
  '#64D2FF',
  '#E53935',
  '#1E88E5',
] as const;

export interface PlayerThemeColors {
  /** The mode that could be applied: "default" when the chosen one lacks its colours. */
  mode: PlayerThemeMode;
  accent: string;
  accentAlt: string;
  accentSoft: string;
  accentGlow: string;
  bg: string;
  surface: string;
  surfaceRaised: string;
}

/**
 * The resolved colours must be spread after the dark palette, or its own accent and grounds would
 * cover them.
 */
export type PlayerPalette = typeof PLAYER_DARK & PlayerThemeColors;

/**
 * An unreadable colour comes back empty, so that callers can fall back with `??` or a plain test.
 */
const validColour = (text = '') => normalizeCoachHexColor(text);

type Grounds = Pick<PlayerThemeColors, 'bg' | 'surface' | 'surfaceRaised'>;

const withAccents = (
  mode: PlayerThemeMode,
  chosen: string,
  accentAlt: string,
  { bg, surface, surfaceRaised }: Grounds = PLAYER_DARK,
): PlayerThemeColors => {
  // The accent is fitted to the raised surface first, and its soft tint is made from the fitted
  // colour. The second accent is used as it is given.
  const accent = visibleOn(chosen, surfaceRaised);
  return {
    mode,
    accent,
    accentAlt,
    accentSoft: withAlpha(accent, 0.14),
    accentGlow: withAlpha(accentAlt, 0.35),
    bg,
    surface,
    surfaceRaised,
  };
};

/** `prefs` may be an unsaved preview that hasn't been validated. */
export function resolvePlayerThemeColors(prefs?: PlayerThemePrefs, club?: ClubBrandColors): PlayerThemeColors {
  const custom = prefs?.mode === 'custom' ? prefs.custom : undefined;
  // Without a readable accent the whole custom set is passed over, its grounds included.
  const accent = validColour(custom?.accent);
  if (custom && accent) {
    // The fixed seed stands where a club's identity would: #00E676 without a second accent gets
    // #6366F1.
    const accentAlt = validColour(custom.accentSecondary) ?? deriveClubSecondaryColor(accent, 'player-theme');
    // A custom surface also replaces the raised one: #0E1624 serves as both, whereas no custom
    // surface leaves #121218 and #1A1A24.
    const surface = validColour(custom.surface) ?? PLAYER_DARK.surface;
    return withAccents('custom', accent, accentAlt, {
      bg: validColour(custom.background) ?? PLAYER_DARK.bg,
      surface,
      surfaceRaised: custom.surface ? surface : PLAYER_DARK.surfaceRaised,
    });
  }
  // A club changes the accents alone; the grounds stay those of the dark palette. With no club
  // colours, the mode returned is "default", although "club" was asked for.
  if (prefs?.mode === 'club' && club?.primary) return withAccents('club', club.primary, club.secondary);
  return withAccents('default', PLAYER_DARK.accent, PLAYER_DARK.accentAlt);
}
