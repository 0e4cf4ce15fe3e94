/*
 * Ties the signed-in account to a club theme and hands it down through two contexts, one for the
 * kit and one for the shell's colours. A holder outside React's state keeps the loaded club. The
 * component subscribes to it, asks it to load when the club or team changes, and derives the
 * tokens from the brand it holds.
 */
import { type PropsWithChildren, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { logoUrlOf } from './clubBrand';
import { createClubThemeHolder } from './clubThemeHolder';
import { buildClubThemeTokens, clubShellColors } from './clubTokens';
import { ClubThemeContext } from './useClubTheme';

/** Provides the colours of the account's club to everything below it. */
export function ClubThemeProvider({ activeTeamId, children }: PropsWithChildren<{ activeTeamId?: string }>) {
  // Without a profile or a club this is undefined, and the load still runs with it.
  const clubId = useSessionProfile()?.profile.club_id?.trim();
  // Passing the function itself makes one holder per mounted provider, on the first render only.
  const [{ state, load, commands }] = useState(createClubThemeHolder);
  const held = useSyncExternalStore(state.subscribe, state.get);
  // The void drops what the load returns, since React would take a returned value for a cleanup.
  useEffect(() => void load(clubId, activeTeamId), [load, clubId, activeTeamId]);

  const tokens = useMemo(() => buildClubThemeTokens(held.brand), [held.brand]);
  // Memoized so that readers of the context are drawn again only when one of its parts changes.
  const theme = useMemo(
    () => ({ tokens, ...held, logoUrl: logoUrlOf(held.club), activeTeamId, ...commands }),
    [tokens, held, activeTeamId, commands],
  );
  const colors = useMemo(() => clubShellColors(tokens), [tokens]);
  return (
    <ClubThemeContext value={theme}>
      <ShellColorsContext value={colors}>{children}</ShellColorsContext>
    </ClubThemeContext>
  );
}
