/** The platform's shares of a coaching session, which operators can change at any time. */
import { doc, getDoc } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { toMap, toNumber } from '@/core/records/read';
import { type CoachingCommission, DEFAULT_COACHING_COMMISSION } from './coachingPrice';

/** The defaults stand in for whatever is missing or can't be read. Never rejects. */
async function getConfig(): Promise<CoachingCommission> {
  const db = getDb();
  if (!db) return DEFAULT_COACHING_COMMISSION;
  const found = await getDoc(doc(db, 'platform_config/main')).catch(failure => {
    console.warn('[coachingCommission] getConfig:', failure);
    return undefined;
  });
  const stored = toMap(found?.data()?.coaching_commission);
  const entry = (name: keyof CoachingCommission) => {
    const value = toNumber(stored[name], DEFAULT_COACHING_COMMISSION[name]);
    return Number.isFinite(value) ? value : DEFAULT_COACHING_COMMISSION[name];
  };
  return {
    korvel_percent: entry('korvel_percent'),
    club_percent: entry('club_percent'),
    hourly_rate_min_eur: entry('hourly_rate_min_eur'),
    hourly_rate_max_eur: entry('hourly_rate_max_eur'),
  };
}

export const coachingCommissionService = { getConfig };
