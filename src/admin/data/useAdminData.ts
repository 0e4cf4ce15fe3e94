import { createContext } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { AdminRecords } from './loadAdminData';
import type { KorvelHealth, RoleCount } from './metrics';
import type { AdminWorkItem } from './workQueue';

export interface AdminData extends Omit<AdminRecords, 'stats' | 'lastRefreshedAt'> {
  /** Until the first load has ended, whether it succeeded or not. */
  loading: boolean;
  refreshing: boolean;
  /** Why the newest load failed. What an earlier one brought is still shown. */
  error: unknown;
  /** Undefined until a load has succeeded; the lists are empty until then. */
  stats?: AdminRecords['stats'];
  lastRefreshedAt?: Date;
  workQueue: AdminWorkItem[];
  roleBreakdown: RoleCount[];
  moderationScore: number;
  health: KorvelHealth;
  /** Resolves when the load has ended: false if it failed, which `error` explains. */
  refresh: () => Promise<boolean>;
}

export const AdminDataContext = createContext<AdminData | undefined>(undefined);

export const useAdminData = (): AdminData =>
  useRequiredContext(AdminDataContext, 'useAdminData doit être utilisé dans AdminDataProvider');
