/*
 * Joins the theme holder of one user to React, and turns the held preferences and club colours
 * into a theme and a palette for the screens below. The holder loads and stores, and the provider
 * resolves the colours.
 */
import { type PropsWithChildren, useCallback, useEffect, useMemo, useSyncExternalStore } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { PlayerPaletteContext, PlayerThemeContext } from '@/design/playerTheme';
import { PLAYER_DARK, resolvePlayerThemeColors } from '@/design/playerThemeColors';
import { createPlayerThemeHolder } from './playerThemeHolder';

/** Provides a player's own colours. */
export function PlayerThemeProvider({ children }: PropsWithChildren) {
  const user = useSessionProfile();
  const uid = user?.uid;
  const isPlayer = user?.role === 'player';
  const clubId = user?.profile.club_id;

  // One store per user, so the previous user's state and pending responses never reach the next.
  const { state, load, setPrefs, resetPrefs } = useMemo(() => createPlayerThemeHolder(uid, isPlayer), [uid, isPlayer]);
  const held = useSyncExternalStore(state.subscribe, state.get);
  // A change of club gives a new `refresh`, and so a new load, but keeps the holder and its
  // preferences.
  const refresh = useCallback(() => load(clubId), [load, clubId]);
  useEffect(() => void refresh(), [refresh]);

  const colors = useMemo(() => resolvePlayerThemeColors(held.prefs, held.clubColors), [held.prefs, held.clubColors]);
  // The resolved colours come last and replace those of the dark base.
  const palette = useMemo(() => ({ ...PLAYER_DARK, ...colors }), [colors]);
  const theme = useMemo(
    () => ({ ...held, colors, hasClub: Boolean(clubId), setPrefs, resetPrefs, refresh }),
    [held, colors, clubId, setPrefs, resetPrefs, refresh],
  );
  // Two contexts, so that components reading only the palette don't render again when just `ready`
  // or the club's name changes.
  return (
    <PlayerThemeContext value={theme}>
      <PlayerPaletteContext value={palette}>{children}</PlayerPaletteContext>
    </PlayerThemeContext>
  );
}
