/** Which accounts wait for an operator, and what the operator's decision changes in them. */
import type { PlayerVerificationCheck, PlayerVerificationState, User, VerificationStatus } from '../records/user';
import {
  computePlayerVerificationStatus,
  defaultPlayerVerificationState,
  ROLES_REQUIRING_VERIFICATION,
} from './verification';

type Reviewed = Pick<User, 'role' | 'verification_status' | 'is_verified' | 'sponsor_approved' | 'player_verification'>;

function playerNeedsReview({ verification_status, is_verified, player_verification }: Reviewed): boolean {
  if (is_verified || verification_status === 'VERIFIED' || verification_status === 'REJECTED') return false;
  return verification_status === 'PENDING' || computePlayerVerificationStatus(player_verification) === 'PENDING';
}

export function userNeedsAdminVerificationReview(user: Reviewed): boolean {
  const { role, verification_status } = user;
  if (role === 'player') return playerNeedsReview(user);
  if (role !== 'sponsor') return ROLES_REQUIRING_VERIFICATION.includes(role) && verification_status === 'PENDING';
  return verification_status !== 'REJECTED' && (verification_status === 'PENDING' || user.sponsor_approved !== true);
}

export function adminEffectiveVerificationStatus(user: Reviewed): VerificationStatus {
  if (user.is_verified || user.verification_status === 'VERIFIED') return 'VERIFIED';
  if (user.role !== 'player' || !user.player_verification) return user.verification_status;
  return user.verification_status === 'REJECTED'
    ? 'REJECTED'
    : computePlayerVerificationStatus(user.player_verification);
}

const STATUS_LABELS: Record<VerificationStatus, string> = {
  NOT_REQUIRED: 'Non requise',
  PENDING: 'En attente',
  VERIFIED: 'Vérifié',
  REJECTED: 'Refusé',
};

export const adminEffectiveVerificationLabel = (user: Reviewed): string =>
  STATUS_LABELS[adminEffectiveVerificationStatus(user)];

export function applyForcedCheck(
  check: PlayerVerificationCheck = { status: 'not_submitted' },
  status: 'verified' | 'rejected',
  reason?: string,
): PlayerVerificationCheck {
  const { rejection_reason: _former, ...kept } = check;
  if (status === 'verified') return { ...kept, status };
  return { ...kept, status, rejection_reason: reason?.trim() || 'Refusé par l’administrateur' };
}

export interface PlayerReviewPatch {
  player_verification: PlayerVerificationState;
  verification_status: 'VERIFIED' | 'REJECTED';
  is_verified: boolean;
  onboarding_documents_submitted?: true;
}

/** Anything but "approve" is a refusal. */
export function applyAdminPlayerVerificationDecision(
  state: PlayerVerificationState | undefined,
  decision: string,
  reason?: string,
): PlayerReviewPatch {
  const approved = decision === 'approve';
  const status = approved ? 'verified' : 'rejected';
  const before = { ...defaultPlayerVerificationState(state?.parental_consent !== undefined), ...state };
  const player_verification = {
    ...before,
    identity: applyForcedCheck(before.identity, status, reason),
    club_license: applyForcedCheck(before.club_license, status, reason),
    ...(approved && before.parental_consent && { parental_consent: applyForcedCheck(before.parental_consent, status) }),
  };
  return {
    player_verification,
    verification_status: approved ? 'VERIFIED' : 'REJECTED',
    is_verified: approved,
    ...(approved && { onboarding_documents_submitted: true }),
  };
}
