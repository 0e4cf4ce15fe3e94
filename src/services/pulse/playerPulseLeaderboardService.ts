/** The Pulse leaderboard: one entry for each player, which the player's own phone writes after a logged match. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { childsPublicName } from '@/core/accounts/minors';
import { readStanding } from '@/core/accounts/standing';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import type { PlayerActivity } from '@/core/records/playerActivity';
import { type PlayerPulseEntry, playerPulseFromFirestore } from '@/core/records/playerPulse';
import { startOfWeek } from '@/core/time';
import { averagePulseRating } from './pulseRating';

export type PulseDraft = Omit<PlayerPulseEntry, 'updated_at' | 'motm_count'> & { motm_count?: number };

export interface PulseFilters {
  city?: string;
  level?: string;
}

const BEST = 80;

const entries = new RecordSet('player_pulse', playerPulseFromFirestore);

async function upsert(entry: PulseDraft): Promise<void> {
  if (!getDb()) return;
  const { isMinor } = await readStanding(entry.uid);
  await transact(async tx =>
    tx.set(
      entries.at(entry.uid),
      {
        display_name: isMinor ? childsPublicName(entry.display_name) : entry.display_name,
        city: entry.city ?? null,
        level: entry.level ?? null,
        category: entry.category ?? null,
        club_id: isMinor ? null : (entry.club_id ?? null),
        pulse_avg: entry.pulse_avg,
        matches_count: entry.matches_count,
        goals: entry.goals,
        assists: entry.assists,
        motm_count: entry.motm_count ?? 0,
        updated_at: serverTimestamp(),
      },
      { merge: true },
    ),
  );
}

/** The totals are those of the activities, newest first; the input's average counts while no match is rated. */
function upsertFromActivities({ activities, ...entry }: PulseDraft & { activities: PlayerActivity[] }): Promise<void> {
  const matches = activities.filter(({ type }) => type === 'match');
  const total = (field: 'goals' | 'assists') => matches.reduce((sum, match) => sum + (match[field] ?? 0), 0);
  return upsert({
    ...entry,
    pulse_avg: averagePulseRating(activities) ?? entry.pulse_avg,
    matches_count: matches.length,
    goals: total('goals'),
    assists: total('assists'),
  });
}

const folded = (text = '') => text.trim().toLowerCase();

function isAmong({ city, level }: PulseFilters) {
  const [place, tier] = [folded(city), folded(level)];
  return (entry: PlayerPulseEntry) =>
    (!place || (entry.city ?? '').toLowerCase().includes(place)) &&
    (!tier || (entry.level ?? '').toLowerCase() === tier);
}

/**
 * The filters are loose, so they are applied here to the best of the whole country. Few towns have a player among them:
 * the list is filled up with those whose profile names the same town and level.
 */
async function listTop(max = 25, filters: PulseFilters = {}): Promise<PlayerPulseEntry[]> {
  const byRating = orderBy('pulse_avg', 'desc');
  const best = await entries.find(byRating, limit(BEST));
  const found = best.filter(isAmong(filters));
  if (found.length >= max || best.length < BEST) return found.slice(0, max);
  const same = (['city', 'level'] as const).flatMap(field => {
    const value = filters[field]?.trim();
    return value ? [where(field, '==', value)] : [];
  });
  const own = await entries.find(...same, byRating, limit(max));
  const known = new Set(found.map(({ uid }) => uid));
  return [...found, ...own.filter(({ uid }) => !known.has(uid))].slice(0, max);
}

const teamOfTheWeek = (max = 11): Promise<PlayerPulseEntry[]> =>
  entries.find(
    where('updated_at', '>=', startOfWeek()),
    orderBy('pulse_avg', 'desc'),
    orderBy('goals', 'desc'),
    orderBy('updated_at', 'desc'),
    limit(max),
  );

export const playerPulseLeaderboardService = { upsertFromActivities, upsert, listTop, teamOfTheWeek };
