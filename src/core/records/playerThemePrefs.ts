/** The document `users/{uid}/v3_prefs/theme`, and its copy on the device. */
import { normalizeCoachHexColor } from '@/design/colour';
import { toMap, toText } from './read';

export type PlayerThemeMode = 'default' | 'club' | 'custom';

/** Each "#RRGGBB". */
export interface PlayerCustomColors {
  accent: string;
  accentSecondary?: string;
  background?: string;
  surface?: string;
}

export interface PlayerThemePrefs {
  mode: PlayerThemeMode;
  /** Only in mode "custom". */
  custom?: PlayerCustomColors;
}

/**
 * Returned as the same object by each fallback below, so callers must copy it before changing
 * anything.
 */
export const DEFAULT_PLAYER_THEME_PREFS: PlayerThemePrefs = { mode: 'default' };

/**
 * Accepts any value and rebuilds the preferences from scratch, so members that aren't listed here
 * are dropped.
 */
export function sanitizePlayerThemePrefs(raw: unknown): PlayerThemePrefs {
  const stored = toMap(raw);
  if (stored.mode === 'club') return { mode: 'club' };
  const colourOf = (member: keyof PlayerCustomColors) => normalizeCoachHexColor(toText(toMap(stored.custom)[member]));
  const accent = colourOf('accent');
  // The accent is the one colour that "custom" can't do without: a document with only a background
  // reads as the default theme, and its background is lost.
  if (stored.mode !== 'custom' || !accent) return DEFAULT_PLAYER_THEME_PREFS;
  const custom: PlayerCustomColors = { accent };
  for (const member of ['accentSecondary', 'background', 'surface'] as const) {
    const colour = colourOf(member);
    if (colour) custom[member] = colour; // a document can't hold an undefined member
  }
  return { mode: 'custom', custom };
}
