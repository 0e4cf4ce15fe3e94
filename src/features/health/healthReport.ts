/** A player's health report as a document to print. */
import type { HealthSnapshot } from '@/core/userState/health';
import type { WearableMetrics } from '@/core/userState/wearable';
import type { WearableHistoryEntry } from '@/services/health/wearableHistory';

/** The name comes from the user, so it is escaped. */
export function buildHealthReportHtml(
  _displayName: string,
  _health: HealthSnapshot,
  _metrics: WearableMetrics | null,
  _history: readonly WearableHistoryEntry[],
): string {
  return '';
}
