import { useCallback, useMemo, useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useReading } from '@/core/useReading';
import { type ClubOverview, clubOverviewOf, NO_CLUB } from './clubOverview';
import { clubReadingOf } from './clubReading';

export interface ClubWorkspace extends ClubOverview {
  /** There are records to show, though this screen's own read may still run: other screens share the reading. */
  isRead: boolean;
  /** True until this screen's first response. A refresh doesn't set it. */
  loading: boolean;
  refreshing: boolean;
  /**
   * The club couldn't be read and there is nothing to show. It doesn't mean that there is no club.
   */
  failed: boolean;
  /** Why the last read failed; what was read before it is still shown. */
  error: unknown;
  /** Reads again for every screen that shows the club; never fails. */
  refresh: () => Promise<void>;
}

/** The account's club with its teams, members and events. */
export function useClubWorkspace(): ClubWorkspace {
  const user = useSessionProfile();
  const profileClubId = user?.profile.club_id?.trim() || undefined;
  const reading = useReading(user && clubReadingOf({ profileClubId, role: user.role, uid: user.uid }));
  const { value, error, refresh: readAgain } = reading;

  const [refreshes, setRefreshes] = useState(0);
  const refresh = useCallback(async () => {
    setRefreshes(count => count + 1);
    await readAgain();
    setRefreshes(count => count - 1);
  }, [readAgain]);

  const accountName = user?.display_name;
  const overview = useMemo(() => clubOverviewOf(value ?? NO_CLUB, accountName), [value, accountName]);
  const refreshing = refreshes > 0;
  return {
    ...overview,
    isRead: value !== undefined,
    clubId: overview.clubId ?? profileClubId,
    loading: reading.loading && !(refreshing && value),
    refreshing,
    failed: error !== undefined && !value,
    error,
    refresh,
  };
}
