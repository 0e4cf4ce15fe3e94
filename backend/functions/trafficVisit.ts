/*
 * Adds one to app_opens in two documents, a running total and one for the day. Each is read and
 * written back with its other fields, or begun if it doesn't exist yet.
 */
import type { Page } from '../server/pages.ts';
import { number } from './shared/stored.ts';

/** Counts one start of the application, in all and for the day. */
export const recordTrafficVisit: Page = ({ method, backend: { records, now } }) => {
  if (method !== 'POST') return { status: 405 };
  const updated_at = now();
  // The day is that of UTC: 00:30 in Paris still counts for the day before.
  const day_key = updated_at.toISOString().slice(0, 10);
  const totals = records.get('traffic_stats/totals') ?? { site_visits: 0, tracking_started_at: updated_at };
  const today = records.get(`traffic_stats_daily/${day_key}`) ?? { site_visits: 0, day_key };
  records.set('traffic_stats/totals', { ...totals, app_opens: number(totals.app_opens) + 1, updated_at });
  records.set(`traffic_stats_daily/${day_key}`, { ...today, app_opens: number(today.app_opens) + 1, updated_at });
  return { status: 204 };
};
