/** One load of everything that the console shows. */
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { adminService } from '../service/adminService';
import { countPlatform, readCountedRecords } from '../service/platformStats';

/**
 * Each count is a separate call to listUserDocuments, so this bounds how many calls one load adds.
 */
const MOST_DOCUMENT_COUNTS = 24;

/** How many proofs came with each of the newest accounts that wait. */
async function countProofs(users: readonly User[]): Promise<ReadonlyMap<string, number>> {
  // Filled as each answer arrives. An account beyond the limit has no entry, which means "not
  // counted" and not "no proofs".
  const counts = new Map<string, number>();
  // The filter runs before the cut, so accounts that don't wait use up none of the 24 places.
  const waiting = users.filter(userNeedsAdminVerificationReview).slice(0, MOST_DOCUMENT_COUNTS);
  await bestEffort('[admin] proofs', () =>
    Promise.all(
      waiting.map(async ({ uid }) => void counts.set(uid, (await adminService.listUserDocuments(uid)).length)),
    ),
  );
  return counts;
}

/** Fails as a whole: half of the platform must not look like all of it. */
export async function loadAdminData() {
  // The names match the calls below by position alone: a read that is added or moved must change
  // in both lists. The reads run side by side, and the first that fails rejects the load before
  // anything below is written.
  const [
    counted,
    sponsorOffers,
    fundingGoals,
    dailySnapshots,
    trafficTotals,
    trafficDaily,
    stageOffers,
    tournaments,
    pendingMemberships,
    cameras,
    teams,
  ] = await Promise.all([
    readCountedRecords(),
    adminService.listAllSponsorOffers(),
    adminService.listAllFundingGoals(),
    adminService.listDailyPlatformSnapshots(14),
    adminService.getTrafficTotals(),
    adminService.listTrafficDaily(30),
    adminService.listAllStageOffers(100),
    adminService.listAllTournaments(100),
    adminService.listPendingMemberships(100),
    adminService.listAllClubCameras(120),
    adminService.listAllTeams(200),
  ]);
  const stats = countPlatform(counted);
  // Not awaited, so the console doesn't wait for it. The snapshots returned below were read before
  // this write.
  void adminService.recordDailyPlatformSnapshot(stats);
  void bestEffort('[admin] public counts', adminService.refreshPublicStats);
  return {
    ...counted,
    stats,
    sponsorOffers,
    fundingGoals,
    dailySnapshots,
    trafficTotals,
    trafficDaily,
    stageOffers,
    tournaments,
    pendingMemberships,
    cameras,
    teams,
    userDocCounts: await countProofs(counted.users),
    lastRefreshedAt: now(),
  };
}

/**
 * Derived from the return value, so a field added there reaches the consumers' type by itself.
 */
export type AdminRecords = Awaited<ReturnType<typeof loadAdminData>>;
