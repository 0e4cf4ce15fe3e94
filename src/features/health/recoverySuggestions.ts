/** What a player could do today, judging by the wearable's reading and the estimate of their load. */
import type { HealthSnapshot } from '@/core/userState/health';
import type { WearableMetrics } from '@/core/userState/wearable';

/**
 * What the caller receives; the condition that led to a suggestion isn't part of it.
 */
export interface RecoverySuggestion {
  id: string;
  title: string;
  body: string;
  priority: 'high' | 'medium' | 'low';
}

/** None without a reading. */
export function buildRecoverySuggestions(
  metrics: WearableMetrics | null | undefined,
  health: HealthSnapshot,
): RecoverySuggestion[] {
  // Without a reading even the rules that rest on the health snapshot alone are skipped, such as a
  // recovery score below 45.
  if (!metrics) return [];
  const { sleepHoursLastNight: sleep, hrvMs, stepsToday } = metrics;
  // Each rule is judged by itself, so several suggestions can come back, in this order from high
  // to low priority. The warnings use strict bounds: exactly 6 h of sleep, a score of 45, an HRV
  // of 35 or 12,000 steps triggers none of them. An unknown measure raises no warning, and unknown
  // sleep counts as 0 for the last rule, so it can't earn the green light.
  const rules: (RecoverySuggestion & { holds: boolean })[] = [
    {
      holds: (sleep !== null && sleep < 6) || health.recoveryScore < 45,
      id: 'light-session',
      title: 'Récupération faible',
      body: 'Allégez la séance du jour : échauffement, mobilité et pas d’intensité maximale.',
      priority: 'high',
    },
    {
      holds: hrvMs !== null && hrvMs < 35,
      id: 'hrv-low',
      title: 'Variabilité cardiaque basse',
      body: 'Privilégiez le sommeil et une charge réduite dans les 24 h.',
      priority: 'high',
    },
    {
      holds: stepsToday !== null && stepsToday > 12_000,
      id: 'high-load',
      title: 'Charge élevée',
      body: 'Beaucoup de pas aujourd’hui. Évitez un double entraînement intense.',
      priority: 'medium',
    },
    {
      holds: health.state === 'OPTIMAL' && (sleep ?? 0) >= 7.5,
      id: 'green-light',
      title: 'Bonne forme',
      body: 'Sommeil et récupération OK. Vous pouvez viser l’intensité prévue.',
      priority: 'low',
    },
  ];
  // Strips `holds`, so that the results carry just the fields of `RecoverySuggestion`.
  return rules.filter(({ holds }) => holds).map(({ holds: _, ...suggestion }) => suggestion);
}
