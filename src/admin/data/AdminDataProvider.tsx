import { type ReactNode, useMemo, useRef, useState } from 'react';
import { now } from '@/core/time';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { adminService } from '../service/adminService';
import type { Figures } from '../service/platformStats';
import { readWaiting, type Waiting } from '../service/waiting';
import { computeKorvelHealth, computeRoleBreakdown, moderationLoadScore } from './metrics';
import { AdminDataContext } from './useAdminData';
import { DraftsContext } from './useDraft';
import { buildAdminWorkQueue, countWorkByKind } from './workQueue';

/** Of each kind. */
const FIRST = 20;

const NOTHING: Waiting = {
  counts: countWorkByKind([]),
  users: [],
  communityReels: [],
  reelReports: [],
  payments: [],
  memberships: [],
  clubsById: new Map(),
};

function derive(waiting: Waiting | undefined, figures: Figures | undefined) {
  const { counts } = waiting ?? NOTHING;
  const stats = figures?.stats;
  const workCount = Object.values(counts).reduce((sum, count) => sum + count, 0);
  const current = stats && {
    ...stats,
    pendingVerifications: counts.verification,
    pendingCommunityReels: counts.reel,
    reelReports: counts.report,
    pendingPayments: counts.payment,
  };
  return {
    workQueue: buildAdminWorkQueue(waiting ?? NOTHING),
    workCount,
    stats: current,
    roleBreakdown: computeRoleBreakdown(figures?.roles ?? new Map()),
    moderationScore: current ? moderationLoadScore(current) : 0,
    health: computeKorvelHealth({ stats: current, workCount, pendingPayments: counts.payment }),
  };
}

/** Holds what waits and the platform's figures for all panes. Mount it only once the claim is confirmed. */
export function AdminDataProvider({ children }: { children: ReactNode }) {
  const size = useRef(FIRST);
  const loads = useRef(0);
  const queue = useLatest(async () => {
    const waiting = await readWaiting(size.current);
    loads.current++;
    return { ...waiting, lastRefreshedAt: now() };
  });
  const counted = useLatest(async () => {
    const figures = await adminService.readFigures();
    loads.current++;
    return figures;
  });
  const waiting = loadedValue(queue);
  const figures = loadedValue(counted);
  const { reload: reloadQueue } = queue;
  const { reload: reloadFigures } = counted;

  const running = useRef(0);
  const [refreshing, setRefreshing] = useState(false);
  const [commands] = useState(() => {
    async function load(...reloads: (() => Promise<void>)[]): Promise<boolean> {
      const before = loads.current;
      running.current++;
      setRefreshing(true);
      await Promise.all(reloads.map(reload => reload()));
      running.current--;
      if (running.current === 0) setRefreshing(false);
      return loads.current >= before + reloads.length;
    }
    return {
      refresh: () => load(reloadQueue, reloadFigures),
      refreshQueue: () => load(reloadQueue),
      async showMore() {
        size.current += FIRST;
        await load(reloadQueue);
      },
    };
  });

  const derived = useMemo(() => derive(waiting, figures), [waiting, figures]);
  const loading = queue.status === 'loading';
  const error = loadError(queue) ?? loadError(counted);
  const value = useMemo(
    () => ({
      ...(waiting ?? NOTHING),
      ...derived,
      ...commands,
      showMore: derived.workQueue.length < derived.workCount ? commands.showMore : undefined,
      figures,
      loading,
      refreshing,
      error,
    }),
    [waiting, derived, commands, figures, loading, refreshing, error],
  );
  const [drafts] = useState(() => new Map());
  return (
    <AdminDataContext value={value}>
      <DraftsContext value={drafts}>{children}</DraftsContext>
    </AdminDataContext>
  );
}
