/** How members say that they feel, day by day. The club's checked staff read it, and nobody else but the member. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { createReadings, type Reading } from '@/core/readings';
import {
  type WellnessByUid,
  type WellnessCheckin,
  type WellnessSignals,
  wellnessCheckinFromFirestore,
} from '@/core/records/wellness';
import { dayKey, now } from '@/core/time';

const MAX_OF_CLUB = 80;
const MAX_OF_USER = 5;

const checkins = new RecordSet('wellness_checkins', wellnessCheckinFromFirestore);
const NEWEST_FIRST = orderBy('created_at', 'desc');

const todayKey = (date = now()): string => dayKey(date);

interface NewCheckin {
  uid: string;
  club_id?: string;
  date_key?: string;
  signals: WellnessSignals;
}

/** Without a backend the check-in is returned but not stored. */
async function submit({ uid, club_id, date_key = todayKey(), signals }: NewCheckin): Promise<WellnessCheckin> {
  const created_at = now();
  if (!getDb()) return { id: `local_${created_at.getTime()}`, uid, club_id, date_key, ...signals, created_at };
  return checkins.add({ uid, club_id: club_id ?? null, date_key, ...signals, created_at: serverTimestamp() });
}

/**
 * The newest signals of each member who checked in on that day. Rejects if the read fails: a simpler query would read
 * all that the club's members ever sent.
 */
export async function readLatestForClub(
  clubId: string,
  dateKey = todayKey(),
  max = MAX_OF_CLUB,
): Promise<WellnessByUid> {
  if (!clubId) return {};
  const found = await checkins.find(
    where('club_id', '==', clubId),
    where('date_key', '==', dateKey),
    NEWEST_FIRST,
    limit(max),
  );
  const byUid: WellnessByUid = {};
  for (const { id: _id, uid, club_id: _club, date_key: _day, created_at: _time, ...signals } of found)
    if (uid) byUid[uid] ??= signals;
  return byUid;
}

/** The member's newest check-in. Rejects if the read fails. */
export async function readLatestForUser(uid: string, max = MAX_OF_USER): Promise<WellnessCheckin | null> {
  if (!uid) return null;
  return (await checkins.find(where('uid', '==', uid), NEWEST_FIRST, limit(max)))[0] ?? null;
}

const ownCheckins = createReadings<WellnessCheckin | null>();

/** The member's newest check-in, for the screens that show it. Whoever stores a new one refreshes it. */
export const ownCheckinReading = (uid: string): Reading<WellnessCheckin | null> =>
  ownCheckins([uid], () => readLatestForUser(uid));

/** For screens that can do without check-ins. The others use the two reads above, and show their failure. */
const orElse = <Value>(fallback: Value, reading: Promise<Value>): Promise<Value> =>
  reading.catch(failure => {
    console.warn('[wellnessCheckinsService]', failure);
    return fallback;
  });

export const wellnessCheckinsService = {
  todayKey,
  submit,
  listLatestForClub: (...query: Parameters<typeof readLatestForClub>): Promise<WellnessByUid> =>
    orElse({}, readLatestForClub(...query)),
  listLatestForUser: (...query: Parameters<typeof readLatestForUser>): Promise<WellnessCheckin | null> =>
    orElse(null, readLatestForUser(...query)),
};
