import { createContext, useContext } from 'react';
import { accentInk } from './colour';
import { usePlayerThemeColors } from './playerTheme';
import { useThemeColors } from './useThemedScreen';

/**
 * Whether the user is a player. Its own context, because every text reads it and shouldn't
 * re-render on each profile change.
 */
export const IsPlayerContext = createContext(false);
export const useIsPlayer = (): boolean => useContext(IsPlayerContext);

/** For fills and borders: a player's own accent, and the line's for everybody else. */
export function useAccent(): string {
  const ofLine = useThemeColors().accent;
  const ofPlayer = usePlayerThemeColors().accent;
  return useIsPlayer() ? ofPlayer : ofLine;
}

/** The same for text and icons. */
export const useAccentInk = (): string => accentInk(useAccent(), useThemeColors());
