/*
 * Holds the coach's choices of variant, accent and team in React state, and derives the whole
 * theme from them and from the club. A choice stays undefined until it is made or, for the variant
 * and the accent, read from the device; defaults fill in at render. The setters change the state
 * first, so the screen doesn't wait for storage, and store the choice only when there is a `uid`.
 */
import { useEffect, useMemo, useState } from 'react';
import { normalizeCoachHexColor } from '@/design/colour';
import {
  AUTO_ACCENT,
  keepAccent,
  keepActiveTeam,
  keepVariant,
  readAccent,
  readVariant,
  type StoredCoachAccent,
} from './coachPreferences';
import { buildCoachThemeTokens, type CoachShellVariant, resolveCoachTeamAccent } from './coachTokens';
import type { CoachTeamSummary, CoachTheme } from './useCoachTheme';

/** What the look needs to know of the coach's club. */
export interface CoachClub {
  name: string;
  /** Only a colour that the club has chosen. */
  accent?: string;
  teams: readonly CoachTeamSummary[];
  /** The last active team, which the coach may no longer have. */
  rememberedTeamId?: string;
  isBeingRead?: true;
}

/**
 * One coach's theme, with the choices stored on the device. Without a `uid` they last until
 * unmount.
 */
export function useCoachThemeState(uid: string | undefined, club: CoachClub): CoachTheme {
  // The default stands outside the state: as an initial value, "solid" would pass for a choice and
  // beat the stored variant below.
  const [variant = 'solid', showVariant] = useState<CoachShellVariant>();
  const [accent = AUTO_ACCENT, showAccent] = useState<StoredCoachAccent>();
  const [chosenTeamId, chooseTeam] = useState<string>();

  useEffect(() => {
    if (!uid) return;
    // A choice made while the stored value is loading wins.
    void readVariant(uid).then(stored => showVariant(chosen => chosen ?? stored));
    void readAccent(uid).then(stored => showAccent(chosen => chosen ?? stored));
  }, [uid]);

  const { teams, accent: clubAccent, isBeingRead } = club;
  const listed = (id: string | undefined) => teams.find(team => team.id === id);
  // An id counts only while its team is in `teams`. With teams A and B, a remembered C and no
  // choice, the result is A. Without teams it is undefined, and the club's name is used below.
  const team = listed(chosenTeamId) ?? listed(club.rememberedTeamId) ?? teams[0];
  const teamId = team?.id;
  const teamName = team?.name || club.name;
  const { mode: accentMode, color: accentOverride = '' } = accent;

  // `useCoachThemedStyles` builds its styles again whenever this object is a new one, so it has to
  // outlast renders that change no input.
  const tokens = useMemo(
    () => buildCoachThemeTokens({ variant, teamId, teamName, accentMode, accentOverride, clubAccent }),
    [variant, teamId, teamName, accentMode, accentOverride, clubAccent],
  );

  return useMemo(() => {
    const setAccent = (chosen: StoredCoachAccent) => {
      showAccent(chosen);
      if (uid) keepAccent(uid, chosen);
    };
    return {
      tokens,
      variant,
      setVariant(chosen) {
        showVariant(chosen);
        if (uid) keepVariant(uid, chosen);
      },
      accentMode,
      accentOverride,
      teamAccent: clubAccent ?? resolveCoachTeamAccent(teamId, teamName),
      // The mode can turn manual before a colour exists: the empty `accentOverride` is then stored
      // as undefined.
      setAccentMode: mode => setAccent(mode === 'auto' ? AUTO_ACCENT : { mode, color: accentOverride || undefined }),
      setAccentOverride(colour) {
        const color = normalizeCoachHexColor(colour);
        if (color) setAccent({ mode: 'manual', color });
      },
      resetAccentToTeam: () => setAccent(AUTO_ACCENT),
      coachTeams: teams,
      teamId,
      isTeamKnown: !isBeingRead,
      teamName,
      setActiveTeamId(id) {
        if (!teams.some(one => one.id === id)) return;
        chooseTeam(id);
        if (uid) keepActiveTeam(uid, id);
      },
    };
  }, [uid, tokens, variant, accentMode, accentOverride, clubAccent, teams, teamId, isBeingRead, teamName]);
}
