import { useMemo } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useAppTheme } from '@/core/session/useProductLine';
import { useOnce } from '@/core/useOnce';
import { confirm } from '@/platform/dialog';
import {
  distanceToMatch,
  levelScoreOf,
  type MatchJoinCheck,
  validateMatchJoin,
} from '@/services/brain/matchRecommendations';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { isCoachMatchEvent } from '@/services/events/eventRules';

/** A convocation comes from the user's own club, so its level fits. */
const CONVOCATION_LEVEL_SCORE = 80;

/** The guarded command. It shows its own failures and ignores a double tap. */
type Proceed = () => unknown;

export interface MatchJoinGuard {
  checkMatch: (match: FriendlyMatch) => MatchJoinCheck;
  guardAcceptMatch: (match: FriendlyMatch, proceed: Proceed) => void;
  /** The advice is about playing a match, so a training or a meeting is accepted without it. */
  guardRsvpYes: (proceed: Proceed, event?: TeamEvent) => void;
  /** Only for the friendlies that are recommended. */
  getMatchIaScore: (matchId: string) => number | undefined;
}

async function warn(reasons: string[], proceed: Proceed): Promise<void> {
  const insists = await confirm({
    title: 'Participation déconseillée',
    message: reasons.join('\n'),
    confirm: 'Continuer quand même',
    destructive: true,
  });
  if (insists) proceed();
}

/** Warns before a match that is too demanding or too far away. The user can go ahead anyway. */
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

    const checkConvocation = (event?: TeamEvent): MatchJoinCheck =>
      event && !isCoachMatchEvent(event)
        ? { allowed: true, reasons: [] }
        : validateMatchJoin({ health, levelScore: CONVOCATION_LEVEL_SCORE });

    function guard({ allowed, reasons }: MatchJoinCheck, proceed: Proceed): void {
      if (allowed) proceed();
      else void warnOnce(reasons, proceed);
    }

    return {
      checkMatch,
      guardAcceptMatch: (match, proceed) => guard(checkMatch(match), proceed),
      guardRsvpYes: (proceed, event) => guard(checkConvocation(event), proceed),
      getMatchIaScore: matchId => recommendationOf(matchId)?.iaScore,
    };
  }, [profile, health, matchRecommendations, warnOnce]);
}
