/*
 * Reads the waiting work and the platform's figures separately, so that one can be shown or
 * reloaded without the other, and shares with the panes what derive makes of both. A decision
 * doesn't read the queue again at once: its id is set aside and subtracted from the lists and
 * counts until a new read replaces them.
 */
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { now } from '@/core/time';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { adminService } from '../service/adminService';
import type { Figures } from '../service/platformStats';
import { readWaiting, type Waiting } from '../service/waiting';
import { computeKorvelHealth, computeRoleBreakdown, moderationLoadScore } from './metrics';
import { AdminDataContext } from './useAdminData';
import { DraftsContext } from './useDraft';
import { buildAdminWorkQueue, countWorkByKind, WORK_KINDS } from './workQueue';

/** Of each kind. */
const FIRST = 6;

/**
 * One shared array, so that the memoised values below see the same reference in each render while
 * nothing is decided.
 */
const NONE: readonly string[] = [];
const NOTHING: Waiting = {
  counts: countWorkByKind([]),
  users: [],
  communityReels: [],
  reelReports: [],
  payments: [],
  memberships: [],
  clubsById: new Map(),
};

/**
 * The counts can exceed what is listed. With 9 payments counted and 6 listed, settling one leaves
 * 8 counted and 5 listed.
 */
function derive(waiting: Waiting | undefined, figures: Figures | undefined, settled: readonly string[]) {
  const listed = buildAdminWorkQueue(waiting ?? NOTHING);
  // Counted from the listed items, so an id that isn't listed subtracts nothing and one given
  // twice subtracts once.
  const decided = countWorkByKind(listed.filter(({ id }) => settled.includes(id)));
  // Copied because the loop subtracts in place: otherwise each new derivation would lower the same
  // counts again.
  const counts = { ...(waiting ?? NOTHING).counts };
  for (const kind of WORK_KINDS) counts[kind] -= decided[kind];
  const stats = figures?.stats;
  const workCount = Object.values(counts).reduce((sum, count) => sum + count, 0);
  // Undefined until the figures are read. The four waiting counts replace those of the figures, so
  // that they agree with the queue and with the decisions just taken.
  const current = stats && {
    ...stats,
    pendingVerifications: counts.verification,
    pendingCommunityReels: counts.reel,
    reelReports: counts.report,
    pendingPayments: counts.payment,
  };
  return {
    workQueue: listed.filter(({ id }) => !settled.includes(id)),
    workCount,
    counts,
    stats: current,
    roleBreakdown: computeRoleBreakdown(figures?.roles ?? new Map()),
    moderationScore: current ? moderationLoadScore(current) : 0,
    health: computeKorvelHealth({ stats: current, workCount, pendingPayments: counts.payment }),
  };
}

/** Holds what waits and the platform's figures for all panes. Mount it only once the claim is confirmed. */
export function AdminDataProvider({ children }: { children: ReactNode }) {
  // The limit for each kind, read when a load starts. showMore raises it from 6 to 12, then 18,
  // and later refreshes keep the larger size.
  const size = useRef(FIRST);
  // Goes up only after a read has succeeded, because a failing one throws before reaching the
  // increment.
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
    // The reloads return no result, so success is judged by the counter: starting at 4 with two
    // reloads, 6 means that both succeeded and 5 that one failed.
    async function load(...reloads: (() => Promise<void>)[]): Promise<boolean> {
      const before = loads.current;
      // Loads can overlap, so they are counted: when one of two ends, 1 is left and the panes
      // still show a refresh.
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

  /** Decided since the queue was read. */
  const [settled, setSettled] = useState({ in: waiting, ids: NONE });
  // Decisions count only for the read they were made on. A new read is another object, so the old
  // ids lapse by themselves in the same render.
  const ids = settled.in === waiting ? settled.ids : NONE;
  const derived = useMemo(() => derive(waiting, figures, ids), [waiting, figures, ids]);
  const { workQueue, workCount } = derived;
  // Usually just hides the item. With 1 listed and 4 counted, hiding it would leave an empty list
  // although 3 still wait, so the queue is read again instead; with 1 listed and 1 counted it is
  // simply hidden.
  const settle = useCallback(
    async (id: string) => {
      // Others wait behind the last one that was listed.
      if (workQueue.length <= 1 && workCount > workQueue.length) return commands.refreshQueue();
      setSettled({ in: waiting, ids: [...ids, id] });
    },
    [commands, waiting, ids, workQueue, workCount],
  );
  const loading = queue.status === 'loading';
  const error = loadError(queue) ?? loadError(counted);
  // derived is spread after waiting, so its lowered counts win over those that were read. showMore
  // is undefined once everything counted is listed, which tells panes that there is nothing more
  // to ask for.
  const value = useMemo(
    () => ({
      ...(waiting ?? NOTHING),
      ...derived,
      ...commands,
      settle,
      showMore: derived.workQueue.length < derived.workCount ? commands.showMore : undefined,
      figures,
      loading,
      refreshing,
      error,
    }),
    [waiting, derived, commands, settle, figures, loading, refreshing, error],
  );
  // The same map for as long as the provider is mounted, so drafts outlive a change of pane or a
  // reload. Writing to it renders nothing by itself.
  const [drafts] = useState(() => new Map());
  return (
    <AdminDataContext value={value}>
      <DraftsContext value={drafts}>{children}</DraftsContext>
    </AdminDataContext>
  );
}
