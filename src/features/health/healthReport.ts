/** A player's health report as a document to print. */
import { escapeHtml } from '@/core/text';
import { now } from '@/core/time';
import type { HealthSnapshot } from '@/core/userState/health';
import { NO_MEASURES, type WearableMetrics } from '@/core/userState/wearable';
import { formatDateForOthers } from '@/i18n/format';
import type { WearableHistoryEntry } from '@/services/health/wearableHistoryService';

/**
 * Embedded in the document's own head, so printing needs no separate stylesheet. The
 * `break-inside: avoid` rules ask the printer to keep a card or a table row whole instead of
 * splitting it over two pages.
 */
const STYLE = `
  body { margin: 32px; color: #1a1a1a; background: #fff; font: 14px/1.5 system-ui, sans-serif; }
  h1 { margin: 0 0 4px; font-size: 24px; }
  h2 { margin: 28px 0 8px; font-size: 17px; }
  .muted { color: #666; }
  .cards { display: grid; grid-template-columns: repeat(3, 1fr); gap: 12px; margin-top: 20px; }
  .card { padding: 12px; border: 1px solid #ddd; border-radius: 8px; break-inside: avoid; }
  .card span { display: block; color: #666; font-size: 12px; }
  .card strong { font-size: 18px; }
  table { width: 100%; border-collapse: collapse; }
  th, td { padding: 8px 6px; border-bottom: 1px solid #ddd; text-align: left; }
  tr { break-inside: avoid; }
  footer { margin-top: 28px; font-size: 12px; }`;

/**
 * Tests for null and not for falsiness, so a reading of 0 still prints as `0`. The unit brings its
 * own leading space: 7.5 with `' h'` gives `7.5 h`, while null gives `…` without a unit.
 */
const shown = (value: number | null, unit = ''): string => (value === null ? '…' : `${value}${unit}`);

/**
 * Puts both arguments into the markup as they are. The calls below pass fixed labels and results
 * of `shown`; free text would have to go through `escapeHtml` first.
 */
const card = (label: string, value: string) => `<div class="card"><span>${label}</span><strong>${value}</strong></div>`;

const row = ({ date, steps, sleepHours, restingHr }: WearableHistoryEntry) =>
  `<tr><td>${escapeHtml(date)}</td><td>${shown(steps)}</td><td>${shown(sleepHours, ' h')}</td><td>${shown(restingHr, ' bpm')}</td></tr>`;

/**
 * The `colspan` has to equal the number of columns in the table head, which is four.
 */
const NO_HISTORY = '<tr><td colspan="4">Pas encore d’historique.</td></tr>';

export function buildHealthReportHtml(
  displayName: string,
  health: HealthSnapshot,
  metrics: WearableMetrics | null,
  history: readonly WearableHistoryEntry[],
): string {
  // Escaped once here because the name goes into both the title and the body.
  const name = escapeHtml(displayName);
  // With null metrics the six cards are still printed, from the values of `NO_MEASURES`.
  const read = metrics ?? NO_MEASURES;
  // A negative fatigue score is printed as 0, so -4 becomes 0, whereas the recovery score is
  // printed unchanged. An empty history joins to an empty string, and `||` then puts the
  // placeholder row in its place; `??` would leave the table body blank.
  return `<!DOCTYPE html>
<html lang="fr">
<head>
<meta charset="utf-8">
<title>Rapport santé. ${name} | Korvel</title>
<style>${STYLE}
</style>
</head>
<body>
<h1>Rapport santé Korvel</h1>
<p class="muted">${name} · généré le ${formatDateForOthers(now(), 'long')}</p>
<p>État estimé : <strong>${escapeHtml(health.state)}</strong> · Fatigue ${Math.max(0, health.fatigueScore)} · Récup. ${health.recoveryScore}</p>
<div class="cards">
${card('Pas', shown(read.stepsToday))}
${card('Sommeil', shown(read.sleepHoursLastNight, ' h'))}
${card('FC repos', shown(read.restingHeartRate, ' bpm'))}
${card('FC effort', shown(read.exerciseHeartRateAvg, ' bpm'))}
${card('Calories', shown(read.activeCaloriesToday, ' kcal'))}
${card('Distance', shown(read.distanceKmToday, ' km'))}
</div>
<h2>Historique récent</h2>
<table>
<thead><tr><th>Date</th><th>Pas</th><th>Sommeil</th><th>FC repos</th></tr></thead>
<tbody>
${history.map(row).join('\n') || NO_HISTORY}
</tbody>
</table>
<footer class="muted">Document informatif. Ne remplace pas un avis médical. Partagez uniquement avec votre consentement.</footer>
</body>
</html>`;
}
