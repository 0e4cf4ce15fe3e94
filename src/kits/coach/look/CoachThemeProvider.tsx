/*
 * Reads the signed-in coach's club, teams and remembered team, turns them into a theme, and offers
 * that theme and the matching shared colours to the components below. The account id is the key of
 * the inner component, so a new account starts from fresh state, while a change of club under the
 * same account only runs the loading effect again. A failed read ends in the empty club rather
 * than in an error.
 */
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import { teamsService } from '@/core/clubs/teamsService';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { resolveClubBrandColors } from '@/design/clubBrandColours';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { listCoachTeams, pickCoachTeam } from '../coachTeams';
import { readActiveTeam } from './coachPreferences';
import { coachShellColors } from './coachTokens';
import { CoachThemeContext } from './useCoachTheme';
import { type CoachClub, useCoachThemeState } from './useCoachThemeState';

/**
 * Recognized by reference in useCoachClub, so pass on this very object and not a copy.
 */
const NO_CLUB: CoachClub = { name: '', teams: [] };
const UNREAD_CLUB: CoachClub = { ...NO_CLUB, isBeingRead: true };

async function loadCoachClub(uid: string, clubId: string): Promise<CoachClub> {
  const [club, teams, rememberedTeamId] = await Promise.all([
    clubsService.getById(clubId),
    teamsService.listByClubId(clubId),
    readActiveTeam(uid),
  ]);
  const brand = resolveClubBrandColors(club);
  const coached = listCoachTeams(teams, uid);
  const picked = pickCoachTeam(teams, uid);
  // With no coached team, the one pickCoachTeam finds, if there is one, becomes the whole list.
  const own = coached.length === 0 && picked ? [picked] : coached;
  return {
    name: club?.name ?? '',
    accent: brand?.source === 'stored' ? brand.primary : undefined,
    teams: own.map(({ id, name, category }) => ({ id, name, category })),
    rememberedTeamId,
  };
}

/**
 * Keeps the previous club until the next has loaded, so that the shell changes colour only once.
 */
function useCoachClub(uid: string | undefined, clubId: string | undefined): CoachClub {
  const [club, setClub] = useState(UNREAD_CLUB);
  useEffect(() => {
    if (!uid || !clubId) return setClub(NO_CLUB);
    // Coming from no club there is nothing to keep on screen, so the state says that one is being
    // read; a club already shown stays.
    setClub(shown => (shown === NO_CLUB ? UNREAD_CLUB : shown));
    // Each run of the effect has its own flag. Moving from one club to the next clears the first
    // one's, so its answer is dropped even when it arrives last.
    let isWanted = true;
    void loadCoachClub(uid, clubId)
      .catch(() => NO_CLUB)
      .then(loaded => isWanted && setClub(loaded));
    return () => {
      isWanted = false;
    };
  }, [uid, clubId]);
  return club;
}

function ThemeOfCoach({ uid, clubId, children }: PropsWithChildren<{ uid?: string; clubId?: string }>) {
  const theme = useCoachThemeState(uid, useCoachClub(uid, clubId));
  const colors = useMemo(() => coachShellColors(theme.tokens), [theme.tokens]);
  return (
    <CoachThemeContext value={theme}>
      <ShellColorsContext value={colors}>{children}</ShellColorsContext>
    </CoachThemeContext>
  );
}

/** Provides the signed-in coach's theme and teams. Its state is reset when the account changes. */
export function CoachThemeProvider({ children }: PropsWithChildren) {
  const user = useSessionProfile();
  return (
    <ThemeOfCoach key={user?.uid} uid={user?.uid} clubId={user?.profile.club_id}>
      {children}
    </ThemeOfCoach>
  );
}
