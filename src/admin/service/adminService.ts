/** Everything that the console reads and changes. The access rules decide who may. */
import { adminClubs } from './clubs';
import { adminFamily } from './family';
import { adminModeration } from './moderation';
import { adminPayments } from './payments';
import { adminPlatformRecords } from './platformRecords';
import { adminStats } from './platformStats';
import { adminPublications } from './publications';
import { adminReports } from './reports';
import { adminUsers } from './users';

export const adminService = {
  ...adminUsers,
  ...adminFamily,
  ...adminClubs,
  ...adminPayments,
  ...adminPlatformRecords,
  ...adminModeration,
  ...adminReports,
  ...adminPublications,
  ...adminStats,
};
