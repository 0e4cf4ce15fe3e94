/** The platform's counts, their daily record, and its traffic. */
import { and, limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { optionalDate, type Stored, timestampOnly, toNumber, toText } from '@/core/records/read';
import { ROLE_LABELS, type UserRole } from '@/core/roles';
import { DAY_MS, now, utcDayKey } from '@/core/time';
import { statsService } from '@/services/recruitment/statsService';
import { countRecords } from './pages';
import { countWaiting } from './waiting';

/**
 * Taken from the labels, so a role that is added there is counted here without another change.
 */
const ROLES = Object.keys(ROLE_LABELS) as UserRole[];

async function countRoles(): Promise<ReadonlyMap<UserRole, number>> {
  // One count for each role, all at once. `Promise.all` keeps the order of `ROLES`, and that is
  // what lets the next line pair each count with its role by position.
  const counts = await Promise.all(ROLES.map(role => countRecords('users', and(where('role', '==', role)))));
  return new Map(ROLES.map((role, place) => [role, counts[place] ?? 0]));
}

const EXACT_UP_TO = 10_000;

/** The service charges a read for each thousand that it counts, so a long list is counted once a day. */
async function countEvents(): Promise<number> {
  // Today's snapshot serves as the cache. If it is missing or can't be read, the figure becomes 0
  // and the events are simply counted.
  const counted = (await snapshots.get(utcDayKey(now())).catch(() => undefined))?.teamEvents ?? 0;
  // With 12,000 in today's snapshot, that number is returned and stays the same until the next UTC
  // day, whose key has no record yet. With 9,500, or exactly 10,000, the events are counted again
  // at each load.
  return counted > EXACT_UP_TO ? counted : countRecords('team_events');
}

/** Counted by the server, so the totals cover everything, and no record is read for them. */
async function countPlatform(roles: ReadonlyMap<UserRole, number>) {
  // These names follow the order of the calls below. Nearly all of the results are plain numbers,
  // so two that are swapped would still compile and show under the wrong heading.
  const [
    users,
    clubs,
    teamEvents,
    friendlyMatches,
    recruitmentPosts,
    paymentRequests,
    applications,
    announcements,
    waiting,
  ] = await Promise.all([
    countRecords('users'),
    countRecords('clubs'),
    countEvents(),
    countRecords('friendly_matches'),
    countRecords('recruitment_posts'),
    countRecords('team_payment_requests'),
    countRecords('recruitment_applications'),
    countRecords('club_announcements'),
    countWaiting(),
  ]);
  return {
    users,
    players: roles.get('player') ?? 0,
    coaches: roles.get('coach') ?? 0,
    agents: roles.get('agent') ?? 0,
    clubs,
    teamEvents,
    friendlyMatches,
    recruitmentPosts,
    paymentRequests,
    applications,
    announcements,
    pendingVerifications: waiting.verification,
    pendingCommunityReels: waiting.reel,
    reelReports: waiting.report,
    pendingPayments: waiting.payment,
  };
}
/**
 * Derived from what `countPlatform` returns, so a count that is added there becomes required in
 * the daily snapshot too, and `snapshotFromFirestore` doesn't compile until it reads it.
 */
export type PlatformStats = Awaited<ReturnType<typeof countPlatform>>;

export interface DailyPlatformSnapshot extends PlatformStats {
  /** The UTC day, which is also the record's id. */
  day_key: string;
  recorded_at?: Date;
}

/**
 * Every field is read on its own, as a stored record may be older than a count. The day falls back
 * on the record's id, which is the same key.
 */
const snapshotFromFirestore = (id: string, data: Stored): DailyPlatformSnapshot => ({
  users: toNumber(data.users),
  players: toNumber(data.players),
  coaches: toNumber(data.coaches),
  agents: toNumber(data.agents),
  clubs: toNumber(data.clubs),
  teamEvents: toNumber(data.teamEvents),
  friendlyMatches: toNumber(data.friendlyMatches),
  recruitmentPosts: toNumber(data.recruitmentPosts),
  paymentRequests: toNumber(data.paymentRequests),
  applications: toNumber(data.applications),
  announcements: toNumber(data.announcements),
  pendingVerifications: toNumber(data.pendingVerifications),
  pendingCommunityReels: toNumber(data.pendingCommunityReels),
  reelReports: toNumber(data.reelReports),
  pendingPayments: toNumber(data.pendingPayments),
  day_key: toText(data.day_key, id),
  recorded_at: timestampOnly(data.recorded_at),
});

export const SITE_VISITS_DISPLAY_BASE = 20_000;
export const SITE_VISITS_DISPLAY_PER_DAY = 150;

/** Whole UTC days. */
export function daysSinceTrackingStart(start?: Date | null): number {
  // A missing or invalid start counts as no days, so an unusable date never reaches the sum of
  // visits.
  if (!start || Number.isNaN(start.getTime())) return 0;
  // Both ends are reduced to their UTC day before the subtraction, so the hours don't matter: from
  // 23:50 to 00:10 the next day is one day, though only twenty minutes have passed.
  const days = (Date.parse(utcDayKey()) - Date.parse(utcDayKey(start))) / DAY_MS;
  // A start in the future would give a negative number and lower the total.
  return Math.max(0, days);
}

/**
 * With 500 visits counted and a start ten days ago, the total shown is 500 + 20,000 + 150 × 10 =
 * 22,000. It grows by 150 each UTC day even when nothing is counted.
 */
export const boostDisplayedSiteVisitsTotal = (counted: number, start?: Date | null): number =>
  counted + SITE_VISITS_DISPLAY_BASE + SITE_VISITS_DISPLAY_PER_DAY * daysSinceTrackingStart(start);
/**
 * A day gets the same 150 that it adds to the total, but no share of the base: 40 counted visits
 * show as 190.
 */
export const boostDisplayedDailySiteVisits = (counted: number): number => counted + SITE_VISITS_DISPLAY_PER_DAY;

export interface TrafficTotals {
  /** As the console displays them; `counted_site_visits` is what was measured. */
  site_visits: number;
  counted_site_visits: number;
  app_opens: number;
  tracking_started_at: Date | null;
  updated_at: Date | null;
  /** The totals couldn't be read, so the zeros mean nothing. */
  isUnknown?: true;
}

export interface TrafficDay {
  day_key: string;
  site_visits: number;
  app_opens: number;
}

/**
 * Plain zeros, without the display base, for when there is no record of totals.
 */
export const NO_TRAFFIC: TrafficTotals = {
  site_visits: 0,
  counted_site_visits: 0,
  app_opens: 0,
  tracking_started_at: null,
  updated_at: null,
};

function totalsFromFirestore(_id: string, data: Stored): TrafficTotals {
  const counted = toNumber(data.site_visits);
  // The start feeds both the displayed total and the field itself. Without one, the total gets the
  // base but nothing for the days.
  const start = optionalDate(data.tracking_started_at) ?? null;
  return {
    site_visits: boostDisplayedSiteVisitsTotal(counted, start),
    counted_site_visits: counted,
    app_opens: toNumber(data.app_opens),
    tracking_started_at: start,
    updated_at: optionalDate(data.updated_at) ?? null,
  };
}

const trafficDayFromFirestore = (id: string, data: Stored): TrafficDay => ({
  day_key: toText(data.day_key, id),
  site_visits: boostDisplayedDailySiteVisits(toNumber(data.site_visits)),
  app_opens: toNumber(data.app_opens),
});

/**
 * These sets come after the converters because a `const` can't be used before its line has run.
 * `countEvents` stands above them, but it only needs `snapshots` when it is called.
 */
const snapshots = new RecordSet('platform_stats_daily', snapshotFromFirestore);
const trafficTotals = new RecordSet('traffic_stats', totalsFromFirestore);
const trafficDays = new RecordSet('traffic_stats_daily', trafficDayFromFirestore);

/** A history that can't be read leaves the rest of the console usable. */
const orNone =
  <Row>(what: string) =>
  (failure: unknown): Row[] => {
    console.warn(`[admin] ${what}:`, failure);
    return [];
  };

/** One record for each UTC day, with the counts of the day's last load. */
const recordDailyPlatformSnapshot = (stats: PlatformStats): Promise<void> =>
  bestEffort('[admin] daily snapshot', async () => {
    if (!getDb()) return;
    const day_key = utcDayKey(now());
    await transact(async tx => {
      // Each load of the same day writes over the counts of the one before, and `merge` keeps
      // whatever else the record holds. `countEvents` reads `teamEvents` back from here.
      tx.set(snapshots.at(day_key), { ...stats, day_key, recorded_at: serverTimestamp() }, { merge: true });
    });
  });

/**
 * A failed read resolves with `isUnknown` instead of rejecting, so it can't take down the
 * `Promise.all` of `readFigures`. A record that doesn't exist yet gives the same zeros without
 * that mark.
 */
const getTrafficTotals = (): Promise<TrafficTotals> =>
  trafficTotals.get('totals').then(
    totals => totals ?? NO_TRAFFIC,
    failure => {
      console.warn('[admin] traffic:', failure);
      return { ...NO_TRAFFIC, isUnknown: true };
    },
  );

/** The figures of the console's first pages. Public screens show those that operators count, so they are published too. */
async function readFigures() {
  // The roles are counted first because `countPlatform` needs them. Everything else runs side by
  // side, and one count that fails makes the whole call fail.
  const roles = await countRoles();
  const [stats, verifiedClubs, suspendedClubs, cameras, tournaments, trafficTotals] = await Promise.all([
    countPlatform(roles),
    countRecords('clubs', and(where('verified', '==', true))),
    countRecords('clubs', and(where('suspended', '==', true))),
    countRecords('club_cameras'),
    countRecords('tournaments'),
    getTrafficTotals(),
  ]);
  // Neither this nor the publishing below is awaited, so the console gets its figures without
  // waiting for the writes. They start only once all the counts have succeeded.
  void recordDailyPlatformSnapshot(stats);
  void bestEffort('[admin] public counts', statsService.refreshAndPublishRecruitmentStats);
  return { stats, roles, verifiedClubs, suspendedClubs, cameras, tournaments, trafficTotals };
}
export type Figures = Awaited<ReturnType<typeof readFigures>>;

export const adminStats = {
  readFigures,
  // Goes through all of `readFigures`, so asking for the counts alone also records the day and
  // publishes the public figures.
  getPlatformStats: async (): Promise<PlatformStats> => (await readFigures()).stats,
  recordDailyPlatformSnapshot,
  // The latest days first. A failed read gives an empty list, which looks the same as having no
  // history.
  listDailyPlatformSnapshots: (max = 14) =>
    snapshots.find(orderBy('day_key', 'desc'), limit(max)).catch(orNone<DailyPlatformSnapshot>('snapshots')),
  getTrafficTotals,
  listTrafficDaily: (max = 30) =>
    trafficDays.find(orderBy('day_key', 'desc'), limit(max)).catch(orNone<TrafficDay>('traffic')),
};
