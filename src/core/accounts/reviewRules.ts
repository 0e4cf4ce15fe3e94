/** Which accounts wait for an operator, and what the operator's decision changes in them. */
import type { PlayerVerificationCheck, PlayerVerificationState, User, VerificationStatus } from '../records/user';
import {
  computePlayerVerificationStatus,
  defaultPlayerVerificationState,
  PLAYER_VERIFICATION_CHECK_IDS,
  ROLES_REQUIRING_VERIFICATION,
  staffProofStatus,
} from './verification';

type Reviewed = Pick<
  User,
  | 'role'
  | 'verification_status'
  | 'is_verified'
  | 'sponsor_approved'
  | 'player_verification'
  | 'onboarding_documents_submitted'
>;

const CHECKS = [...PLAYER_VERIFICATION_CHECK_IDS, 'parental_consent'] as const;
type Check = (typeof CHECKS)[number];

const checksThat = (state: PlayerVerificationState | undefined, ...statuses: PlayerVerificationCheck['status'][]) =>
  CHECKS.filter(id => statuses.includes(state?.[id]?.status ?? 'not_submitted'));

/** A consent that came with a refused identity waits for the next one. */
function playerNeedsReview({ verification_status, player_verification }: Reviewed): boolean {
  const waiting = checksThat(player_verification, 'pending');
  return waiting.some(id => id !== 'parental_consent' || verification_status !== 'REJECTED');
}

/** True once something was filed that nobody has answered. Sponsors file nothing: they wait from their sign-up on. */
export function userNeedsAdminVerificationReview(user: Reviewed): boolean {
  const { role, verification_status } = user;
  if (role === 'sponsor')
    return verification_status !== 'REJECTED' && (verification_status === 'PENDING' || user.sponsor_approved !== true);
  if (role === 'player' && playerNeedsReview(user)) return true;
  return (role === 'player' || ROLES_REQUIRING_VERIFICATION.includes(role)) && staffProofStatus(user) === 'pending';
}

/** What a decision answers. It changes with a colleague's decision and with each paper that a player sends. */
export const reviewedState = ({ verification_status, player_verification }: Reviewed): string =>
  JSON.stringify([
    verification_status,
    ...CHECKS.map(id => [player_verification?.[id]?.status, player_verification?.[id]?.document_id]),
  ]);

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
  /** Missing when only the parental consent was judged, which isn't part of the status. */
  verification_status?: VerificationStatus;
  is_verified?: boolean;
  onboarding_documents_submitted?: true;
}

/** Those that wait, or else those that were answered before. An account without a record of any has sent the main two. */
function judgedChecks(state: PlayerVerificationState | undefined, approved: boolean): readonly Check[] {
  const waiting = checksThat(state, 'pending');
  const judged = waiting.length > 0 ? waiting : checksThat(state, 'verified', 'rejected');
  // A refusal is about the papers. The consent is refused only when it came alone.
  const papers = judged.filter(id => id !== 'parental_consent');
  const chosen = approved || papers.length === 0 ? judged : papers;
  return chosen.length > 0 ? chosen : PLAYER_VERIFICATION_CHECK_IDS;
}

/** Older refusals also covered papers that had never been sent, and those would keep the player refused for good. */
const withoutUnsentRefusals = (state: PlayerVerificationState): PlayerVerificationState =>
  Object.fromEntries(
    Object.entries(state).map(([id, check]) => [
      id,
      check.status === 'rejected' && !check.document_id ? { status: 'not_submitted' } : check,
    ]),
  );

/** Only what was filed is judged. Anything but "approve" is a refusal. */
export function applyAdminPlayerVerificationDecision(
  state: PlayerVerificationState | undefined,
  decision: string,
  reason?: string,
): PlayerReviewPatch {
  const approved = decision === 'approve';
  const before = { ...defaultPlayerVerificationState(state?.parental_consent !== undefined), ...state };
  const judged = judgedChecks(state, approved);
  const player_verification = {
    ...(approved ? withoutUnsentRefusals(before) : before),
    ...Object.fromEntries(
      judged.map(id => [id, applyForcedCheck(before[id], approved ? 'verified' : 'rejected', reason)]),
    ),
  };
  if (judged.every(id => id === 'parental_consent')) return { player_verification };
  const verification_status = computePlayerVerificationStatus(player_verification);
  const is_verified = verification_status === 'VERIFIED';
  return {
    player_verification,
    verification_status,
    is_verified,
    ...(is_verified && { onboarding_documents_submitted: true }),
  };
}
