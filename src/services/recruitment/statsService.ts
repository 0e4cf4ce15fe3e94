/** The headline numbers of public screens. Operators count and publish them; everybody reads what they published. */
import { collection, limit, type QueryConstraint, query, serverTimestamp, where } from 'firebase/firestore';
import { USER_LIST_SIZE } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { countFound } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type RecruitmentStats, recruitmentStatsFromFirestore } from '@/core/records/recruitment';
import type { UserRole } from '@/core/roles';

const STATS_ID = 'recruitment';
const published = new RecordSet('platform_stats', (_id, data) => recruitmentStatsFromFirestore(data));

const count = (name: string, ...constraints: QueryConstraint[]): Promise<number> =>
  countFound(query(collection(requireDb(), name), ...constraints));

async function countPlatform(
  people: 'users' | 'user_cards',
  ...peopleLimit: QueryConstraint[]
): Promise<RecruitmentStats> {
  const countPeople = (role: UserRole) =>
    count(people, where('role', '==', role), where('is_active', '==', true), ...peopleLimit);
  const [players, coaches, agents, clubs, recruitment_posts_open] = await Promise.all([
    countPeople('player'),
    countPeople('coach'),
    countPeople('agent'),
    count('clubs'),
    count('recruitment_posts', where('status', '==', 'OPEN')),
  ]);
  return { players, coaches, agents, clubs, recruitment_posts_open };
}

/** Never fails: what can't be read is 0. */
async function getRecruitmentStats(): Promise<RecruitmentStats> {
  try {
    const stats = await published.get(STATS_ID);
    if (stats) return stats;
    // The access rules treat a count as a list, so a member who could count all cards could read
    // them all. Until the first publication, each role's count is therefore capped at a member's
    // list limit.
    if (signedInAccount()) return await countPlatform('user_cards', limit(USER_LIST_SIZE));
  } catch (failure) {
    if (!isRefusal(failure)) console.warn('[statsService] Erreur lecture stats:', failure);
  }
  return recruitmentStatsFromFirestore({});
}

const publishRecruitmentStats = (stats: RecruitmentStats): Promise<void> =>
  transact(async tx => {
    tx.set(published.at(STATS_ID), { ...stats, updated_at: serverTimestamp() }, { merge: true });
  });

async function refreshAndPublishRecruitmentStats(): Promise<RecruitmentStats> {
  const stats = await countPlatform('users');
  await publishRecruitmentStats(stats);
  return stats;
}

export const statsService = { getRecruitmentStats, publishRecruitmentStats, refreshAndPublishRecruitmentStats };
