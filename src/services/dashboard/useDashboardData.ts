import { useMemo } from 'react';
import type { User } from '@/core/records/user';
import { useReading } from '@/core/useReading';
import { dashboardReading } from './dashboardReading';
import { BLANK_DASHBOARD, type Dashboard, revisionOf, withCachedCalendar } from './dashboardRules';
import { useCachedCalendar } from './useCachedCalendar';

export interface DashboardData extends Dashboard {
  loading: boolean;
}

export interface DashboardState {
  data: DashboardData;
  /** The same object for all screens, so that what is computed from it can be shared. */
  dashboard: Dashboard;
  /** False until the first response. A reload leaves it. */
  isKnown: boolean;
  refresh: () => Promise<void>;
}

/**
 * One user's home, with the device's cached calendar until the first response. A refresh updates
 * every card.
 */
export function useDashboardData(user?: User): DashboardState {
  const revision = useMemo(() => user && revisionOf(user), [user]);
  const { value, loading, refresh } = useReading(user && dashboardReading(user), revision);
  const cached = useCachedCalendar(user?.uid);
  const dashboard = useMemo(
    () => value ?? (cached.length > 0 ? withCachedCalendar(BLANK_DASHBOARD, cached) : BLANK_DASHBOARD),
    [value, cached],
  );
  const data = useMemo(() => ({ ...dashboard, loading }), [dashboard, loading]);
  return { data, dashboard, isKnown: value !== undefined, refresh };
}
