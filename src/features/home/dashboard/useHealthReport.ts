/*
 * Turns the player's health data into an HTML report and opens it for printing, with a message as
 * the fallback.
 */
import { useOnce } from '@/core/useOnce';
import type { HealthSnapshot } from '@/core/userState/health';
import { buildHealthReportHtml } from '@/features/health/healthReport';
import type { WearableHealthValue } from '@/features/health/wearable/useWearableHealth';
import { showMessage } from '@/platform/dialog';
import { openPrintable } from '@/platform/print';

async function openReport(html: string): Promise<void> {
  // A rejected call counts like a false result, so both lead to the message and neither leaves an
  // unhandled rejection.
  if (await openPrintable(html).catch(() => false)) return;
  void showMessage('Export', 'Ouvrez le rapport dans le navigateur puis « Imprimer → PDF ».');
}

/** Prints the player's health report, or saves it as a PDF. */
export function useHealthReport(
  displayName: string,
  health: HealthSnapshot,
  { metrics, history }: Pick<WearableHealthValue, 'metrics' | 'history'>,
): () => void {
  const [open] = useOnce(openReport);
  // The report is built on the press and not on each render, from the values of the render that
  // made this function.
  return () => void open(buildHealthReportHtml(displayName, health, metrics, history));
}
