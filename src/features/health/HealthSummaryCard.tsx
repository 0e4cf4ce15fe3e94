import type { HealthSnapshot } from '@/core/userState/health';
import type { WearableMetrics } from '@/core/userState/wearable';
import type { WearableHistoryEntry } from '@/services/health/wearableHistoryService';
import type { RecoverySuggestion } from './recoverySuggestions';

/** A control is shown only with its callback. */
export interface HealthSummaryCardProps {
  health: HealthSnapshot;
  onExplainPress?: () => void;
  wearableConnected?: boolean;
  wearableMetrics?: WearableMetrics | null;
  wearablePlatformLabel?: string;
  wearableSyncing?: boolean;
  wearableError?: string | null;
  onWearableConnect?: () => void;
  onWearableRefresh?: () => void;
  wearableHistory?: readonly WearableHistoryEntry[];
  recoverySuggestions?: readonly RecoverySuggestion[];
  onExportHealthReport?: () => void;
}

/** A player's load and recovery, with what their wearable has measured. */
export function HealthSummaryCard(_props: HealthSummaryCardProps) {
  return null;
}
