/** Everything that the console reads and changes. The access rules decide who may. */
import { adminClubs } from './clubs';
import { adminModeration } from './moderation';
import { adminPayments } from './payments';
import { adminPlatformRecords } from './platformRecords';
import { adminStats } from './platformStats';
import { adminUsers } from './users';

export const adminService = {
  ...adminUsers,
  ...adminClubs,
  ...adminPayments,
  ...adminPlatformRecords,
  ...adminModeration,
  ...adminStats,
};
