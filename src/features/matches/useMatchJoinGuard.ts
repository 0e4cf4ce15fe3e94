import { useMemo } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useOnce } from '@/core/useOnce';
import {
  distanceToMatch,
  levelScoreOf,
  type MatchJoinCheck,
  validateMatchJoin,
} from '@/features/home/brain/matchRecommendations';
import { useKorvelBrain } from '@/features/home/brain/useKorvelBrain';
import { confirm } from '@/platform/dialog';
import { trackV3Event } from '@/services/usageEvents';

/** A convocation comes from the person's own club, so its level fits. */
const CONVOCATION_LEVEL_SCORE = 80;

type GuardedAction = 'accept_match' | 'rsvp_yes';

/** It reports its own failures, and keeps itself from running twice. */
type Proceed = () => unknown;

export interface MatchJoinGuard {
  checkMatch: (match: FriendlyMatch) => MatchJoinCheck;
  guardAcceptMatch: (match: FriendlyMatch, proceed: Proceed) => void;
  guardRsvpYes: (proceed: Proceed) => void;
  /** Only for the friendlies that are recommended. */
  getMatchIaScore: (matchId: string) => number | undefined;
}

async function warn(action: GuardedAction, reasons: string[], proceed: Proceed): Promise<void> {
  trackV3Event('match_join_blocked', { action, reasons });
  const insists = await confirm({
    title: 'Participation déconseillée',
    message: reasons.join('\n'),
    confirm: 'Continuer quand même',
    destructive: true,
  });
  if (!insists) return;
  trackV3Event('match_join_override', { action });
  proceed();
}

/** Advises against a match that is too much or too far. The last word is the person's. */
export function useMatchJoinGuard(profile: User | undefined): MatchJoinGuard {
  const { health, matchRecommendations } = useKorvelBrain(profile, useAppTheme().productLine).ai;
  const [warnOnce] = useOnce(warn);

  return useMemo(() => {
    const recommendationOf = (matchId: string) => matchRecommendations.find(({ id }) => id === matchId);

    function checkMatch(match: FriendlyMatch): MatchJoinCheck {
      const known = recommendationOf(match.id);
      return validateMatchJoin({
        health,
        distanceKm: known?.distanceKm ?? distanceToMatch(profile?.location, match.location),
        levelScore: known?.iaLevelScore ?? levelScoreOf(profile?.profile.level, match.level),
      });
    }

    function guard(action: GuardedAction, { allowed, reasons }: MatchJoinCheck, proceed: Proceed): void {
      if (!allowed) return void warnOnce(action, reasons, proceed);
      trackV3Event('match_join_allowed', { action });
      proceed();
    }

    return {
      checkMatch,
      guardAcceptMatch: (match, proceed) => guard('accept_match', checkMatch(match), proceed),
      guardRsvpYes: proceed =>
        guard('rsvp_yes', validateMatchJoin({ health, levelScore: CONVOCATION_LEVEL_SCORE }), proceed),
      getMatchIaScore: matchId => recommendationOf(matchId)?.iaScore,
    };
  }, [profile, health, matchRecommendations, warnOnce]);
}
