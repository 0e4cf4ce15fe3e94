/** An operator's answer to one entry of the work queue. */
import { signedInAccount } from '@/core/auth/signedInAccount';
import { membershipsService } from '@/services/clubs/membershipsService';
import { recruitmentService } from '@/services/recruitment/recruitmentService';
import { parseReelIdFromBookmark } from '@/services/reels/reelSeeds';
import { adminService } from '../service/adminService';
import type { AdminWorkItem, AdminWorkKind } from './workQueue';

export type WorkAction = 'approve' | 'reject';

interface Decision {
  prefix: string;
  /** `id` is the record's. */
  approve: (id: string, item: AdminWorkItem) => Promise<unknown>;
  reject: (id: string, item: AdminWorkItem) => Promise<unknown>;
}

const currentAdminUid = (): string => signedInAccount()?.uid.trim() || 'admin';

const UNSUPPORTED = 'Action non supportée pour ce type de décision.';

function accountOf({ entityId }: AdminWorkItem): string {
  if (!entityId) throw new Error(UNSUPPORTED);
  return entityId;
}

/** Upholds the report. A reel that is gone already counts as taken down. */
async function takeDown(reportId: string, { entityId }: AdminWorkItem): Promise<void> {
  const reelId = parseReelIdFromBookmark(entityId);
  if (reelId && (await adminService.hasReel(reelId))) await adminService.updateCommunityReelStatus(reelId, 'rejected');
  await adminService.deleteReelReport(reportId);
}

const DECISIONS = new Map<AdminWorkKind, Decision>([
  [
    'verification',
    {
      prefix: 'verify',
      approve: async (_id, item) => adminService.validateProfile(accountOf(item), 'approve'),
      reject: async (_id, item) => adminService.validateProfile(accountOf(item), 'reject', 'Refus admin'),
    },
  ],
  [
    'reel',
    {
      prefix: 'reel',
      approve: id => adminService.updateCommunityReelStatus(id, 'approved'),
      reject: id => adminService.updateCommunityReelStatus(id, 'rejected'),
    },
  ],
  ['report', { prefix: 'report', approve: takeDown, reject: id => adminService.deleteReelReport(id) }],
  [
    'payment',
    {
      prefix: 'pay',
      approve: id => adminService.updatePaymentStatus(id, 'paid'),
      reject: id => adminService.deletePaymentRequest(id),
    },
  ],
  [
    'application',
    {
      prefix: 'app',
      approve: id => recruitmentService.updateApplicationStatus(id, 'ACCEPTED'),
      reject: id => recruitmentService.updateApplicationStatus(id, 'REJECTED'),
    },
  ],
  [
    'membership',
    {
      prefix: 'mem',
      approve: id => membershipsService.approve(id, currentAdminUid()),
      reject: id => membershipsService.reject(id, currentAdminUid()),
    },
  ],
]);

/** An id without its prefix is the record's own. */
export const parseWorkItemId = (id: string, prefix: string): string =>
  id.startsWith(`${prefix}-`) ? id.slice(prefix.length + 1) : id;

/** A report on a clip of somebody's profile can only be dismissed: there is no reel to take down. */
export function canAdminWorkInlineAction({ kind, entityId }: AdminWorkItem, action: WorkAction): boolean {
  if (kind === 'report' && action === 'approve') return !entityId?.startsWith('korvel-highlight-');
  return DECISIONS.has(kind);
}

async function execute(item: AdminWorkItem, action: WorkAction): Promise<void> {
  const decision = DECISIONS.get(item.kind);
  if (!decision || !canAdminWorkInlineAction(item, action)) throw new Error(UNSUPPORTED);
  await decision[action](parseWorkItemId(item.id, decision.prefix), item);
}

export const executeAdminWorkApprove = (item: AdminWorkItem): Promise<void> => execute(item, 'approve');
export const executeAdminWorkReject = (item: AdminWorkItem): Promise<void> => execute(item, 'reject');
