import { createContext } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { Figures, PlatformStats } from '../service/platformStats';
import type { Waiting } from '../service/waiting';
import type { KorvelHealth, RoleCount } from './metrics';
import type { AdminWorkItem } from './workQueue';

/** What waits, and the platform's figures. Lists of records belong to their panes, which read them page by page. */
export interface AdminData extends Waiting {
  /** Until the first load has ended, whether it succeeded or not. */
  loading: boolean;
  refreshing: boolean;
  /** Why the newest load failed. What an earlier one brought is still shown. */
  error: unknown;
  /** When the queue was last loaded. Undefined until then, while its lists are empty. */
  lastRefreshedAt?: Date;
  /** Undefined until they are counted. */
  figures?: Figures;
  stats?: PlatformStats;
  workQueue: AdminWorkItem[];
  /** Everything that waits, also what the queue doesn't list yet. */
  workCount: number;
  roleBreakdown: RoleCount[];
  moderationScore: number;
  health: KorvelHealth;
  /** Reads what waits and the figures. Resolves when the load has ended: false if it failed, which `error` explains. */
  refresh: () => Promise<boolean>;
  /** The same for what waits alone. */
  refreshQueue: () => Promise<boolean>;
  /** Takes a decided entry out of the queue and its count, for which nothing is read. */
  settle: (workItemId: string) => Promise<unknown>;
  /** Lists more of each kind. Undefined when all of it is listed. */
  showMore?: () => Promise<void>;
}

export const AdminDataContext = createContext<AdminData | undefined>(undefined);

export const useAdminData = (): AdminData =>
  useRequiredContext(AdminDataContext, 'useAdminData doit être utilisé dans AdminDataProvider');
