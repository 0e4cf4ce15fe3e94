/*
 * Gathers what the career score needs for the signed-in player's own view and recomputes it when
 * an input changes. The streak comes from the player's progress, the weekly target from the caller
 * or the stored preference, and the rest from the user record and the options. A target chosen
 * here is stored first and then kept in local state, so the score follows it without another read.
 */
import { useCallback, useMemo, useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { clamp, round } from '@/core/numbers';
import type { PlayerActivity } from '@/core/records/playerActivity';
import type { User } from '@/core/records/user';
import { loadedValue, useLatest } from '@/core/useLatest';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { careerPreferencesService, DEFAULT_WEEKLY_SESSIONS_TARGET } from '@/services/career/careerPreferencesService';
import { type CareerProgression, computeCareerProgressionScore } from './careerScore';

export interface OwnCareer extends CareerProgression {
  weeklySessionTarget: number;
  /** Between 1 and 7. Resolves once the device has stored it. */
  setWeeklySessionTarget: (sessions: number) => Promise<void>;
}

interface Options {
  activities?: readonly PlayerActivity[];
  /** In place of the player's stored target. */
  weeklySessionTarget?: number;
  mercatoApplicationsCount?: number;
}

/**
 * One shared array, since a fresh [] on each render would make the memo below recompute every
 * time.
 */
const NONE: readonly PlayerActivity[] = [];

/**
 * A given target wins and spares the read; without a user there is nothing to read.
 */
const readTarget = async (uid: string | undefined, given?: number): Promise<number | undefined> =>
  given ?? (uid ? careerPreferencesService.getWeeklySessionsTarget(uid) : undefined);

/** A player's own career score. Undefined for every other role. */
export function useCareerProgression(user?: User, options: Options = {}): OwnCareer | undefined {
  const { activities = NONE, weeklySessionTarget: given, mercatoApplicationsCount } = options;
  const streakDays = useJoueurProgress()?.progress.streakDays;
  const player = user?.role === 'player' ? user : undefined;
  const uid = player?.uid;
  const stored = loadedValue(useLatest(readTarget, uid, given));
  // Kept with its uid so that a choice made for one player is ignored once another is shown.
  const [chosen, setChosen] = useState<{ uid: string; target: number }>();
  // The latest choice comes first, then the given or stored target. Until that has loaded, the
  // default stands in.
  const target = (chosen?.uid === uid ? chosen?.target : undefined) ?? stored ?? DEFAULT_WEEKLY_SESSIONS_TARGET;

  const setWeeklySessionTarget = useCallback(
    async (sessions: number) => {
      if (!uid) return;
      // Rounded before it is clamped: 0.2 becomes 0 and then 1, and 9 becomes 7.
      const next = clamp(round(sessions), 1, 7);
      // Stored before it is shown: if storing fails, the promise rejects and the old target stays
      // on screen.
      await careerPreferencesService.setWeeklySessionsTarget(uid, next);
      setChosen({ uid, target: next });
    },
    [uid],
  );

  return useMemo(() => {
    if (!player) return undefined;
    // The visibility facet is only hidden from a minor further down. The total still includes its
    // share, so the facets shown don't add up to it by the weights.
    const { facets, ...career } = computeCareerProgressionScore({
      seasonStats: player.profile.season_stats,
      activities,
      profileCompletionPercent: getProfileCompletion(player).percent,
      mercatoApplicationsCount,
      streakDays,
      weeklySessionTarget: target,
    });
    return {
      ...career,
      // A child isn't told to be seen by recruiters.
      facets: isMinorUser(player) ? facets.filter(({ id }) => id !== 'visibility') : facets,
      weeklySessionTarget: target,
      setWeeklySessionTarget,
    };
  }, [player, activities, mercatoApplicationsCount, streakDays, target, setWeeklySessionTarget]);
}
