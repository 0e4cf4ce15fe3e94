/** The figures that the console derives from the platform's counts. */
import type { UserRole } from '@/core/roles';
import type { PlatformStats } from '../service/platformStats';

export interface RoleCount {
  role: UserRole;
  count: number;
}

/** The largest role first, without those that nobody has. */
export const computeRoleBreakdown = (counts: ReadonlyMap<UserRole, number>): RoleCount[] =>
  [...counts].flatMap(([role, count]) => (count > 0 ? { role, count } : [])).sort((a, b) => b.count - a.count);

/**
 * Just the counts that the score needs, so a caller can pass these four without the full
 * statistics.
 */
type ModerationCounts = Pick<
  PlatformStats,
  'pendingVerifications' | 'pendingCommunityReels' | 'reelReports' | 'pendingPayments'
>;

/**
 * A verification weighs as much as three payments, and a reel or a report as much as two.
 */
export const moderationLoadScore = (stats: ModerationCounts): number =>
  3 * stats.pendingVerifications + 2 * stats.pendingCommunityReels + 2 * stats.reelReports + stats.pendingPayments;

export interface KorvelHealth {
  /** From 0 to 100. */
  score: number;
  label: string;
}

/**
 * Undefined stats mean that nothing has been counted yet, which differs from counts of zero.
 */
interface HealthInput {
  stats: Pick<PlatformStats, 'pendingVerifications' | 'reelReports'> | undefined;
  workCount: number;
  pendingPayments: number;
}

/**
 * Must stay in falling order, because the first bound that the score reaches wins: 89 misses 90
 * and becomes "Stable". The bound 0 catches the rest.
 */
const HEALTH_LABELS: readonly [from: number, label: string][] = [
  [90, 'Excellent'],
  [75, 'Stable'],
  [55, 'Sous tension'],
  [0, 'Critique'],
];

export function computeKorvelHealth({ stats, workCount, pendingPayments }: HealthInput): KorvelHealth {
  if (!stats) return { score: 0, label: 'Indisponible' };
  // The cap means that a long queue by itself costs 30 points at most, which leaves 70, "Sous
  // tension".
  const penalty =
    2 * stats.pendingVerifications + 3 * stats.reelReports + 2 * pendingPayments + Math.min(30, workCount);
  const score = Math.max(0, 100 - penalty);
  return { score, label: HEALTH_LABELS.find(([from]) => score >= from)?.[1] ?? '' };
}

/** Null when there is nothing to compare with. */
export const computeStatDelta = (current: number, previous?: number): number | null =>
  previous ? current - previous : null;
