import { useCallback, useMemo, useState } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useReading } from '@/core/useReading';
import { type ClubOverview, clubOverviewOf, NO_CLUB } from './clubOverview';
import { clubReadingOf } from './clubReading';

export interface ClubWorkspace extends ClubOverview {
  /** Until this screen has its first answer. A refresh of what is shown leaves it alone. */
  loading: boolean;
  refreshing: boolean;
  /** There is nothing to show because the club could not be read, which says nothing on whether there is one. */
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
    clubId: overview.clubId ?? profileClubId,
    loading: reading.loading && !(refreshing && value),
    refreshing,
    failed: error !== undefined && !value,
    error,
    refresh,
  };
}
