/** The player's own colours, as every screen reads them. Their provider is in the players' pole. */
import { createContext, useContext } from 'react';
import { DEFAULT_PLAYER_THEME_PREFS, type PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import type { ClubBrandColors } from './clubBrandColours';
import { PLAYER_DARK, type PlayerPalette, type PlayerThemeColors, resolvePlayerThemeColors } from './playerThemeColors';

export interface PlayerTheme {
  /** False while a load is under way. */
  ready: boolean;
  prefs: PlayerThemePrefs;
  colors: PlayerThemeColors;
  clubColors: ClubBrandColors | undefined;
  clubName: string | undefined;
  /** The profile names a club, whether or not it could be read. */
  hasClub: boolean;
  /** Recolours the screens at once, and resolves when the device has stored the choice. */
  setPrefs: (prefs: PlayerThemePrefs) => Promise<void>;
  resetPrefs: () => Promise<void>;
  refresh: () => Promise<void>;
}

const nothing = async () => {};

export const DEFAULT_PLAYER_THEME: PlayerTheme = {
  ready: true,
  prefs: DEFAULT_PLAYER_THEME_PREFS,
  colors: resolvePlayerThemeColors(),
  clubColors: undefined,
  clubName: undefined,
  hasClub: false,
  setPrefs: nothing,
  resetPrefs: nothing,
  refresh: nothing,
};

export const PlayerThemeContext = createContext(DEFAULT_PLAYER_THEME);
/**
 * A separate context, because every text reads it and should re-render only when the colours
 * change.
 */
export const PlayerPaletteContext = createContext<PlayerPalette>({ ...PLAYER_DARK, ...DEFAULT_PLAYER_THEME.colors });

export const usePlayerTheme = (): PlayerTheme => useContext(PlayerThemeContext);
export const usePlayerThemeColors = (): PlayerPalette => useContext(PlayerPaletteContext);
