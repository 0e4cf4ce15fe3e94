/*
 * Shows staff what to deal with first, then their modules and the map in its network variant, with
 * the priorities counted from the home reading and the recruitment pipeline.
 */
import { useMemo } from 'react';
import { useStaffMercatoPipeline } from '@/services/recruitment/useStaffMercatoPipeline';
import { KorvelModuleGrid } from '../components/KorvelModuleGrid';
import { type HomeCardsProps, HomeMap } from './HomeMap';
import { StaffPrioritiesStrip } from './StaffPrioritiesStrip';
import { buildStaffPriorities } from './staffPriorities';

/** The cards of everybody who is no player. */
export function StaffCards({ home, actions }: HomeCardsProps) {
  const { profile, dashboard } = home;
  // Only the applications fall back to 0. An unknown number of posts has to stay undefined, since
  // 0 would add the advice to publish a first post. The module grid below may treat unknown as
  // none, as it only asks whether recruitment is live.
  const { myPostsCount, pendingApplications = 0 } = useStaffMercatoPipeline(profile);
  const priorities = useMemo(
    () =>
      buildStaffPriorities({
        pendingConvocations: dashboard.pendingConvocations.length,
        pendingApplications,
        myPostsCount,
        upcomingEvents: dashboard.myUpcomingEvents.length,
      }),
    [dashboard, pendingApplications, myPostsCount],
  );
  return (
    <>
      <StaffPrioritiesStrip items={priorities} onPress={actions.openPriority} />
      <KorvelModuleGrid
        role={profile.role}
        liveRecruitment={(myPostsCount ?? 0) > 0}
        onModulePress={actions.openModule}
      />
      <HomeMap home={home} actions={actions} variant="network" />
    </>
  );
}
