import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { isRefusal } from '@/core/backend/failures';
import type { User } from '@/core/records/user';
import { computeOpportunityScore } from '@/core/scoring/opportunityScore';
import { scorePlayerForScouting } from '@/core/scoring/scoutingScore';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { usePlayerActivitiesForStaff } from '@/features/activity/usePlayerActivities';
import { computePlayerCareerForStaff } from '@/features/career/careerScore';

/** What staff learn of a player; undefined for every other viewer. */
export function useScoutedPlayer(player: PublicUser, viewer: User | undefined) {
  const staff = isSubScreenShellEnabled(viewer, 'staff') ? viewer : undefined;
  const journal = usePlayerActivitiesForStaff(staff && player.uid);
  const { activities } = journal;
  const scores = useMemo(
    () =>
      staff && {
        staff,
        opportunity: computeOpportunityScore({ player, viewer: staff }),
        scoutingScore: scorePlayerForScouting(staff, player).score,
        career: computePlayerCareerForStaff(player, activities),
      },
    [staff, player, activities],
  );
  // A child's journal is closed to most staff, and then simply isn't on the page.
  return scores && { ...scores, journal: isRefusal(journal.error) ? undefined : journal };
}
