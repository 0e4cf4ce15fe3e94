import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { NO_TRAFFIC } from '../service/platformStats';
import { type AdminRecords, loadAdminData } from './loadAdminData';
import { computeKorvelHealth, computeRoleBreakdown, moderationLoadScore } from './metrics';
import { AdminDataContext } from './useAdminData';
import { DraftsContext } from './useDraft';
import { buildAdminWorkQueue } from './workQueue';

const NOTHING: Omit<AdminRecords, 'stats' | 'lastRefreshedAt'> = {
  users: [],
  events: [],
  matches: [],
  posts: [],
  clubs: [],
  payments: [],
  applications: [],
  announcements: [],
  communityReels: [],
  reelReports: [],
  sponsorOffers: [],
  fundingGoals: [],
  dailySnapshots: [],
  trafficTotals: NO_TRAFFIC,
  trafficDaily: [],
  stageOffers: [],
  tournaments: [],
  pendingMemberships: [],
  cameras: [],
  teams: [],
  userDocCounts: new Map(),
};

function derive(records: AdminRecords | undefined) {
  const { users, communityReels, reelReports, payments, applications, pendingMemberships, clubs } = records ?? NOTHING;
  const stats = records?.stats;
  const workQueue = buildAdminWorkQueue({
    users,
    communityReels,
    reelReports,
    payments,
    applications,
    memberships: pendingMemberships,
    clubsById: new Map(clubs.map(({ id, name }) => [id, name])),
  });
  const pendingPayments = payments.filter(({ status }) => status === 'pending').length;
  return {
    workQueue,
    roleBreakdown: computeRoleBreakdown(users),
    moderationScore: stats ? moderationLoadScore(stats) : 0,
    health: computeKorvelHealth({ stats, workCount: workQueue.length, pendingPayments }),
  };
}

/** Holds one snapshot of the platform for all panes. Mount it only once the claim is confirmed. */
export function AdminDataProvider({ children }: { children: ReactNode }) {
  const loads = useRef(0);
  const source = useLatest(async () => {
    const loaded = await loadAdminData();
    loads.current++;
    return loaded;
  });
  const records = loadedValue(source);
  const error = loadError(source);
  const { reload } = source;

  const running = useRef(0);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = useCallback(async () => {
    const before = loads.current;
    running.current++;
    setRefreshing(true);
    await reload();
    running.current--;
    if (running.current === 0) setRefreshing(false);
    return loads.current > before;
  }, [reload]);

  const derived = useMemo(() => derive(records), [records]);
  const loading = source.status === 'loading';
  const value = useMemo(
    () => ({ ...(records ?? NOTHING), ...derived, loading, refreshing, error, refresh }),
    [records, derived, loading, refreshing, error, refresh],
  );
  const [drafts] = useState(() => new Map());
  return (
    <AdminDataContext value={value}>
      <DraftsContext value={drafts}>{children}</DraftsContext>
    </AdminDataContext>
  );
}
