import { createContext, useContext } from 'react';
import { accentInk } from './colour';
import { usePlayerThemeColors } from './playerTheme';
import { useThemeColors } from './useThemedScreen';

/** Whether the screens are a player's. Every text asks, and shouldn't be drawn again for each change of the profile. */
export const IsPlayerContext = createContext(false);
export const useIsPlayer = (): boolean => useContext(IsPlayerContext);

/** For fills and borders: a player's own accent, and the line's for everybody else. */
export function useAccent(): string {
  const ofLine = useThemeColors().accent;
  const ofPlayer = usePlayerThemeColors().accent;
  return useIsPlayer() ? ofPlayer : ofLine;
}

/** The same for words and icons. */
export const useAccentInk = (): string => accentInk(useAccent(), useThemeColors());
