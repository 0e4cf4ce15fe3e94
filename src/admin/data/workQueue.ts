/** What waits for an operator, most urgent first. */
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import type { Membership } from '@/core/records/membership';
import type { RecruitmentApplication } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import type { CommunityReel } from '@/services/reels/communityReel';
import type { ReelReport, TeamPaymentRequest } from '../service/adminRecords';
import type { AdminSectionId } from './adminNav';

export const WORK_KINDS = ['verification', 'reel', 'report', 'payment', 'application', 'membership'] as const;
export type AdminWorkKind = (typeof WORK_KINDS)[number];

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
  targetSection: AdminSectionId;
  /** Handed to that section as its focus. */
  entityId?: string;
  createdAt?: Date;
}

export interface WorkSources {
  users: readonly User[];
  communityReels: readonly CommunityReel[];
  reelReports: readonly ReelReport[];
  payments: readonly TeamPaymentRequest[];
  applications: readonly RecruitmentApplication[];
  memberships: readonly Membership[];
  clubsById: ReadonlyMap<string, string>;
}

const verificationItem = (user: User): AdminWorkItem => ({
  id: `verify-${user.uid}`,
  kind: 'verification',
  priority: 'critical',
  title: `Vérifier ${user.display_name}`,
  subtitle: `${getRoleLabel(user.role)} · ${user.email}`,
  meta: user.city || undefined,
  targetSection: 'utilisateurs',
  entityId: user.uid,
  createdAt: user.created_at,
});

const reelItem = (reel: CommunityReel): AdminWorkItem => ({
  id: `reel-${reel.id}`,
  kind: 'reel',
  priority: 'high',
  title: `Modérer publication · ${reel.author_name}`,
  subtitle: reel.caption.slice(0, 80) || 'Sans légende',
  meta: reel.theme,
  targetSection: 'support',
  createdAt: reel.created_at,
});

const reportItem = (report: ReelReport): AdminWorkItem => ({
  id: `report-${report.id}`,
  kind: 'report',
  priority: 'high',
  title: 'Signalement publication',
  subtitle: report.reason,
  meta: report.bookmark_key.slice(0, 24),
  targetSection: 'securite',
  entityId: report.bookmark_key,
  createdAt: report.created_at,
});

const paymentItem = (payment: TeamPaymentRequest): AdminWorkItem => ({
  id: `pay-${payment.id}`,
  kind: 'payment',
  priority: 'medium',
  title: `Paiement en attente · ${payment.label}`,
  // Several members may owe the same.
  subtitle: [`${payment.amount_eur} €`, payment.member_name].filter(Boolean).join(' · '),
  meta: payment.club_id,
  targetSection: 'finances',
  createdAt: payment.created_at,
});

const applicationItem = (application: RecruitmentApplication): AdminWorkItem => ({
  id: `app-${application.id}`,
  kind: 'application',
  priority: 'medium',
  title: `Candidature · ${application.player_name || 'Joueur'}`,
  subtitle: application.cover_letter.slice(0, 72),
  targetSection: 'clubs',
  createdAt: application.created_at,
});

const membershipItem = (membership: Membership, clubsById: ReadonlyMap<string, string>): AdminWorkItem => ({
  id: `mem-${membership.id}`,
  kind: 'membership',
  priority: 'high',
  title: `Adhésion · ${membership.player_name}`,
  subtitle: clubsById.get(membership.club_id) ?? membership.club_id,
  meta: membership.license_number,
  targetSection: 'clubs',
  entityId: membership.id,
  createdAt: membership.requested_at,
});

export function buildAdminWorkQueue(sources: WorkSources): AdminWorkItem[] {
  const isPending = ({ status }: { status: string }) => status === 'pending';
  const items = [
    ...sources.users.filter(userNeedsAdminVerificationReview).map(verificationItem),
    ...sources.communityReels.filter(isPending).map(reelItem),
    ...sources.reelReports.map(reportItem),
    ...sources.payments.filter(isPending).map(paymentItem),
    ...sources.applications.filter(({ status }) => status === 'PENDING').map(applicationItem),
    // Anybody can found a club and invite somebody else's player, so an invitation waits for the player alone.
    ...sources.memberships
      .filter(membership => isPending(membership) && !membership.invited_by_uid)
      .map(membership => membershipItem(membership, sources.clubsById)),
  ];
  const rank = ({ priority }: AdminWorkItem) => PRIORITIES.indexOf(priority);
  const age = ({ createdAt }: AdminWorkItem) => createdAt?.getTime() ?? 0;
  return items.sort((a, b) => rank(a) - rank(b) || age(b) - age(a));
}

export function countWorkByKind(items: readonly AdminWorkItem[]): Record<AdminWorkKind, number> {
  const counts = { verification: 0, reel: 0, report: 0, payment: 0, application: 0, membership: 0 };
  for (const { kind } of items) counts[kind]++;
  return counts;
}
