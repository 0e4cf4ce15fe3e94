/*
 * Joins the live team events, the newest wellness check-in, the game record and the club's theme
 * into one flat object for the hub. Events and the current minute go through `playerDayOf`, and
 * its fields are spread into the result ahead of the rest. `loading` and `error` speak for the
 * events alone; the check-ins report through `isFormKnown`. Without a profile, the hook still
 * returns a full object with fallback values, such as level 1 and 0 stars.
 */
import { useCallback, useMemo } from 'react';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { User } from '@/core/records/user';
import type { WellnessCheckin } from '@/core/records/wellness';
import { useReading } from '@/core/useReading';
import { usePlayerTheme } from '@/design/playerTheme';
import { ratingOf, userToKorvelCard } from '@/kits/player/card/cardMappers';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { useMinute } from '@/motion/useMinute';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { ownCheckinReading } from '@/services/health/wellnessCheckinsService';
import { firstNameFromUser, formPercentOf, type PlayerDay, playerDayOf } from './hubRules';

export interface PlayerHubData extends PlayerDay {
  firstName: string;
  /** Undefined without a club. */
  clubName: string | undefined;
  /** The player's latest. */
  wellnessCheckin: WellnessCheckin | undefined;
  wellnessScore: number | undefined;
  /** From 0 to 100. */
  formPercent: number | undefined;
  /** The check-ins could be read. */
  isFormKnown: boolean;
  profileCompletion: number;
  level: number;
  /** The rating on the player's card, which others see too. Undefined before a first match. */
  rating: number | undefined;
  stars: number;
  streakDays: number;
  /** Until the events are known. */
  loading: boolean;
  /** Why the events couldn't be read. */
  error: unknown;
  refresh: () => Promise<void>;
}

/** All that the football hub shows of the signed-in player. The events are live. */
export function usePlayerHubData(profile?: User): PlayerHubData {
  const uid = profile?.uid;
  const calendar = useLiveTeamEvents(uid, profile && clubIdOf(profile));
  const checkin = useReading(uid ? ownCheckinReading(uid) : undefined);
  const game = useJoueurProgress();
  const minute = useMinute();
  const { clubName } = usePlayerTheme();
  const { events } = calendar;
  // The minute is a dependency so that the day is worked out again as time passes, even when no
  // event has changed.
  const day = useMemo(() => playerDayOf(events, uid ?? '', minute), [events, uid, minute]);
  // A null value means that the check-ins were read and there is none; undefined means that they
  // aren't known. Both become undefined here, so `isFormKnown` has to test `checkin.value` itself.
  const wellnessCheckin = checkin.value ?? undefined;
  const wellnessScore = wellnessCheckin?.wellness_score;

  // Reads the events and the check-ins side by side; the game record isn't read again. It depends
  // on the two functions, not on the objects that hold them, so it changes only when one of those
  // does.
  const refresh = useCallback(async () => {
    await Promise.all([calendar.refresh(), checkin.refresh()]);
  }, [calendar.refresh, checkin.refresh]);

  return {
    ...day,
    firstName: firstNameFromUser(profile),
    clubName: profile?.profile.club_id ? (clubName ?? 'Mon club') : undefined,
    wellnessCheckin,
    wellnessScore,
    formPercent: formPercentOf(wellnessScore),
    isFormKnown: checkin.value !== undefined,
    profileCompletion: profile ? getProfileCompletion(profile).percent : 0,
    level: game?.level.level ?? 1,
    rating: profile && ratingOf(userToKorvelCard(profile)),
    stars: game?.progress.stars ?? 0,
    streakDays: game?.progress.streakDays ?? 0,
    loading: calendar.loading,
    error: calendar.error,
    refresh,
  };
}
