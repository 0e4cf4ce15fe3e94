import type { User } from '@/core/records/user';
import { useOnce } from '@/core/useOnce';
import { useDashboardData } from '@/services/dashboard/useDashboardData';

/** Pull to refresh: reads again what the dashboard and its recommendations show. */
export function useHomeRefresh(profile: User | undefined) {
  const { refresh } = useDashboardData(profile);
  const [reload, refreshing] = useOnce(refresh);
  return { refreshing, onRefresh: () => void reload() };
}
