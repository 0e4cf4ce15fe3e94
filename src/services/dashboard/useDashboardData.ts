import { useMemo } from 'react';
import type { User } from '@/core/records/user';
import { useReading } from '@/core/useReading';
import { dashboardReading } from './dashboardReading';
import {
  BLANK_DASHBOARD,
  buildDashboard,
  type Dashboard,
  NO_RECORDS,
  revisionOf,
  withCachedCalendar,
} from './dashboardRules';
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
  /** Until the first response or its failure. */
  isWaiting: boolean;
  /** Why the newest read failed. What was shown stays. */
  error?: unknown;
  refresh: () => Promise<void>;
}

/**
 * One user's home, with the device's cached calendar until the first response. A refresh updates
 * every card.
 */
export function useDashboardData(user?: User): DashboardState {
  const revision = useMemo(() => user && revisionOf(user), [user]);
  const { value, loading, error, refresh } = useReading(user && dashboardReading(user), revision);
  const cached = useCachedCalendar(user?.uid);
  const isKnown = value !== undefined;
  const hasFailed = error !== undefined;
  const dashboard = useMemo(() => {
    if (value) return value;
    const blank = hasFailed && user ? buildDashboard(user, NO_RECORDS) : BLANK_DASHBOARD;
    return cached.length > 0 ? withCachedCalendar(blank, cached) : blank;
  }, [value, hasFailed, cached, user]);
  const fromCache = dashboard.fromCache || (isKnown && hasFailed);
  const data = useMemo(() => ({ ...dashboard, fromCache, loading }), [dashboard, fromCache, loading]);
  return { data, dashboard, isKnown, isWaiting: !isKnown && loading, error, refresh };
}
