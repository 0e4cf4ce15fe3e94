/** What waits for an operator, most urgent first. */
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import { formatEuros } from '@/i18n/format';
import type { CommunityReel } from '@/services/reels/communityReel';
import type { ReelReport, TeamPaymentRequest } from '../service/adminRecords';
import type { AdminSectionId } from './adminNav';

/**
 * AdminWorkKind is derived from this tuple, so a kind added here won't compile until it also has a
 * label in WORK_KIND_LABELS and a starting count in countWorkByKind.
 */
export const WORK_KINDS = ['report', 'verification', 'reel', 'payment', 'membership'] as const;
export type AdminWorkKind = (typeof WORK_KINDS)[number];

export const WORK_KIND_LABELS: Record<AdminWorkKind, string> = {
  report: 'Signalements',
  verification: 'Vérifications',
  reel: 'Vidéos à publier',
  payment: 'Paiements',
  membership: 'Adhésions',
};

/**
 * The position is the rank: 'critical' is 0 and 'low' is 3. buildAdminWorkQueue sorts by it, so
 * moving an entry reorders the queue.
 */
const PRIORITIES = ['critical', 'high', 'medium', 'low'] as const;
export type AdminWorkPriority = (typeof PRIORITIES)[number];

export interface AdminWorkItem {
  /** A prefix for the kind, a hyphen and the record's id. */
  id: string;
  kind: AdminWorkKind;
  priority: AdminWorkPriority;
  title: string;
  subtitle: string;
  meta?: string;
  /** Where it is decided: an account beside its proofs, everything else in "support". */
  targetSection: AdminSectionId;
  /** Handed to that section as its focus. */
  entityId: string;
  /**
   * Orders items of equal priority, newest first. An item without a date counts as time 0 and goes
   * after the dated ones.
   */
  createdAt?: Date;
}

export interface WorkSources {
  users: readonly User[];
  communityReels: readonly CommunityReel[];
  reelReports: readonly ReelReport[];
  payments: readonly TeamPaymentRequest[];
  memberships: readonly Membership[];
  /**
   * From a club's id to the text shown for it. An id that isn't in the map is shown itself.
   */
  clubsById: ReadonlyMap<string, string>;
}

export const PRIORITY_LABELS: Record<AdminWorkPriority, string> = {
  critical: 'Urgent',
  high: 'Important',
  medium: 'Normal',
  low: 'Peut attendre',
};

/**
 * Built without ticket(), because the two ids differ here: for the uid 'u1', the item's id is
 * 'verify-u1' but the section gets the bare 'u1'. An empty city becomes undefined, so that meta is
 * absent and not blank.
 */
const verificationItem = (user: User): AdminWorkItem => ({
  id: `verify-${user.uid}`,
  kind: 'verification',
  priority: 'high',
  title: `Vérifier ${user.display_name}`,
  subtitle: `${getRoleLabel(user.role)} · ${user.email}`,
  meta: user.city || undefined,
  targetSection: 'utilisateurs',
  entityId: user.uid,
  createdAt: user.updated_at,
});

/**
 * One string serves as id and as entityId, so "support" receives the prefix too: 'reel-7' and
 * 'pay-7' stay apart though both records have the id 7. The Omit matters because the spread comes
 * last and would overwrite these fields.
 */
const ticket = (id: string, item: Omit<AdminWorkItem, 'id' | 'targetSection' | 'entityId'>): AdminWorkItem => ({
  id,
  targetSection: 'support',
  entityId: id,
  ...item,
});

/**
 * The caption is cut at 80 characters, and an empty one falls through to the fixed text.
 */
const reelItem = (reel: CommunityReel): AdminWorkItem =>
  ticket(`reel-${reel.id}`, {
    kind: 'reel',
    priority: 'medium',
    title: `Modérer publication · ${reel.author_name}`,
    subtitle: reel.caption.slice(0, 80) || 'Sans légende',
    meta: reel.theme,
    createdAt: reel.created_at,
  });

/** First of all: children may be watching what somebody complains about. */
const reportItem = (report: ReelReport): AdminWorkItem =>
  ticket(`report-${report.id}`, {
    kind: 'report',
    priority: 'critical',
    title: 'Signalement publication',
    subtitle: report.reason,
    createdAt: report.created_at,
  });

/**
 * Filtering before the join drops a missing member name together with its separator, which leaves
 * the amount alone.
 */
const paymentItem = (payment: TeamPaymentRequest): AdminWorkItem =>
  ticket(`pay-${payment.id}`, {
    kind: 'payment',
    priority: 'medium',
    title: `Paiement en attente · ${payment.label}`,
    // Several members may owe the same.
    subtitle: [formatEuros(payment.amount_eur), payment.member_name].filter(Boolean).join(' · '),
    meta: payment.club_id,
    createdAt: payment.created_at,
  });

const membershipItem = (membership: Membership, clubsById: ReadonlyMap<string, string>): AdminWorkItem =>
  ticket(`mem-${membership.id}`, {
    kind: 'membership',
    priority: 'medium',
    title: `Adhésion · ${membership.player_name}`,
    subtitle: clubsById.get(membership.club_id) ?? membership.club_id,
    meta: membership.license_number,
    createdAt: membership.requested_at,
  });

/** Applications are the clubs' to answer, and invitations the players': neither is here. */
export function buildAdminWorkQueue(sources: WorkSources): AdminWorkItem[] {
  const isPending = ({ status }: { status: string }) => status === 'pending';
  // Reports are taken whatever their state, so the caller decides which ones to pass. Sorting is
  // stable, so items equal in priority and time keep the order of these lines.
  const items = [
    ...sources.users.filter(userNeedsAdminVerificationReview).map(verificationItem),
    ...sources.communityReels.filter(isPending).map(reelItem),
    ...sources.reelReports.map(reportItem),
    ...sources.payments.filter(isPending).map(paymentItem),
    ...sources.memberships
      .filter(membership => isPending(membership) && !membership.invited_by_uid)
      .map(membership => membershipItem(membership, sources.clubsById)),
  ];
  const rank = ({ priority }: AdminWorkItem) => PRIORITIES.indexOf(priority);
  const age = ({ createdAt }: AdminWorkItem) => createdAt?.getTime() ?? 0;
  // Equal ranks give 0, which is falsy, so the dates decide. A report against a payment is 0 - 2,
  // and the report goes first; of two payments at times 1000 and 5000, the second leads. The sort
  // is in place, but on the new array and not on the sources.
  return items.sort((a, b) => rank(a) - rank(b) || age(b) - age(a));
}

/**
 * A kind without items comes out as 0 and is not missing from the result.
 */
export function countWorkByKind(items: readonly AdminWorkItem[]): Record<AdminWorkKind, number> {
  const counts = { verification: 0, reel: 0, report: 0, payment: 0, membership: 0 };
  for (const { kind } of items) counts[kind]++;
  return counts;
}
