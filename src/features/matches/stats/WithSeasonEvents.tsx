import { type ReactNode, useEffect, useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { canManageClubEntity } from '@/core/roles';
import { useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { eventLists } from '@/services/events/eventLists';
import type { SeasonStatsProps } from './MatchSeasonStatsPanel';

interface Props extends Pick<SeasonStatsProps, 'profile'> {
  /** The home's events, which are more up to date than the season's. */
  events: readonly TeamEvent[];
  /** The season is reloaded each time this turns true. */
  refreshing?: boolean;
  children: (season: readonly TeamEvent[]) => ReactNode;
}

const loadSeason = async (uid?: string, clubId?: string) => (uid ? eventLists.listSeasonSoFar(uid, clubId) : []);

/**
 * The home's events reach back one day. The rest of the season is read only when its figures are
 * shown.
 */
export function WithSeasonEvents({ profile, events, refreshing, children }: Props) {
  const clubId = profile && canManageClubEntity(profile.role) ? profile.profile.club_id : undefined;
  const reading = useLatest(loadSeason, profile?.uid, clubId);
  const { reload } = reading;
  useEffect(() => {
    if (refreshing) void reload();
  }, [refreshing, reload]);

  const past = reading.status === 'ready' ? reading.value : undefined;
  const season = useMemo(
    () => past && [...new Map([...past, ...events].map(event => [event.id, event])).values()],
    [past, events],
  );

  if (!profile) return children(events);
  if (reading.status === 'loading') return <SkeletonList count={3} />;
  return (
    <>
      <ReadFailedBanner error={reading.error} onRetry={reload} />
      {season && children(season)}
    </>
  );
}
