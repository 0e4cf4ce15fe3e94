/** Who must prove what, and how far they have come. */
import { showMessage } from '@/platform/dialog';
import { isUnderU13AppSpace } from '../lines/appSpaces';
import type { PlayerVerificationCheck, PlayerVerificationState, User, VerificationStatus } from '../records/user';
import type { VerificationDocumentType } from '../records/verificationDocument';
import { roleAmong, type UserRole } from '../roles';

export type PlayerVerificationCheckId = keyof PlayerVerificationState;

export interface VerificationBadge {
  label: string;
  color: 'green' | 'orange' | 'red' | 'gray';
}

/** A public view fits this type too, though it has no checks. */
type Standing = Pick<User, 'role' | 'is_verified' | 'verification_status' | 'player_verification' | 'app_space'> &
  Partial<Pick<User, 'onboarding_documents_submitted'>>;
type Filing = Pick<User, 'onboarding_documents_submitted' | 'verification_status'>;
export type CheckedPlayer = Pick<User, 'player_verification' | 'app_space'>;
type Onboarding = Filing & CheckedPlayer & Pick<User, 'role'>;

export const ROLES_REQUIRING_VERIFICATION: readonly UserRole[] = ['coach', 'club', 'agent', 'organizer'];
export const ROLES_REQUIRING_ONBOARDING_DOCUMENTS: readonly UserRole[] = [
  'player',
  ...ROLES_REQUIRING_VERIFICATION,
  'physio',
];
/** The checks that make up a player's status; a minor's parental consent is separate. */
export const PLAYER_VERIFICATION_CHECK_IDS = ['identity', 'club_license'] as const;

export const roleRequiresVerification = roleAmong(...ROLES_REQUIRING_VERIFICATION);

export const defaultPlayerVerificationState = (isMinor: boolean): PlayerVerificationState => ({
  identity: { status: 'not_submitted' },
  club_license: { status: 'not_submitted' },
  ...(isMinor && { parental_consent: { status: 'not_submitted' } }),
});

export function verificationDocumentTypeForRole(role: UserRole): VerificationDocumentType {
  if (role === 'player') return 'id';
  if (role === 'agent') return 'license';
  return role === 'recruiter' || role === 'organizer' || role === 'club' ? 'authorization' : 'diploma';
}

export const documentTypeForPlayerCheck = (check: PlayerVerificationCheckId): VerificationDocumentType =>
  check === 'club_license' ? 'club_license' : 'id';

/** The identity is enough, unless a licence was refused or still waits for its answer. */
export function computePlayerVerificationStatus(state?: PlayerVerificationState): VerificationStatus {
  if (!state) return 'NOT_REQUIRED';
  const [identity, license] = [state.identity?.status, state.club_license?.status];
  if (identity === 'rejected' || license === 'rejected') return 'REJECTED';
  return identity === 'verified' && license !== 'pending' ? 'VERIFIED' : 'PENDING';
}

const isUnsent = (check?: PlayerVerificationCheck) => (check?.status ?? 'not_submitted') === 'not_submitted';

/**
 * The papers that a player owes: what the pages ask for, what counts as progress and what a reminder is about. Under 13
 * there is no licence to show, but one that was sent keeps its place, since a refusal has to be answered.
 */
export const playerCheckIdsOf = ({ app_space, player_verification }: CheckedPlayer) =>
  PLAYER_VERIFICATION_CHECK_IDS.filter(
    id => id === 'identity' || !isUnderU13AppSpace(app_space) || !isUnsent(player_verification?.[id]),
  );

export function playerVerificationProgress(player: CheckedPlayer): { done: number; total: number; label: string } {
  const ids = playerCheckIdsOf(player);
  const done = ids.filter(id => player.player_verification?.[id]?.status === 'verified').length;
  return { done, total: ids.length, label: `${done}/${ids.length}` };
}

function staffBadge({ verification_status: status, onboarding_documents_submitted }: Standing): VerificationBadge {
  if (status === 'VERIFIED') return { label: 'Profil vérifié ✓', color: 'green' };
  if (status === 'REJECTED') return { label: 'Document rejeté', color: 'red' };
  // Staff accounts start as "PENDING", before anything was sent.
  if (status === 'PENDING' && onboarding_documents_submitted)
    return { label: 'Vérification en cours…', color: 'orange' };
  return { label: 'Non vérifié', color: 'gray' };
}

export function getVerificationBadge(user: Standing): VerificationBadge {
  const { role, verification_status, player_verification } = user;
  if (roleRequiresVerification(role)) return staffBadge(user);
  if (role !== 'player' || !player_verification) return { label: 'Joueur', color: 'gray' };
  const { done, total, label } = playerVerificationProgress(user);
  const status = verification_status === 'VERIFIED' ? 'VERIFIED' : computePlayerVerificationStatus(player_verification);
  if (status === 'VERIFIED' && done === total) return { label: `Profil vérifié ${label}`, color: 'green' };
  if (status === 'REJECTED') return { label: 'Vérification refusée', color: 'red' };
  return { label: `Vérification ${label}`, color: 'orange' };
}

const isFiled = (check?: PlayerVerificationCheck) => check?.status === 'verified' || check?.status === 'pending';

/**
 * Where the professional proof of a staff account stands. Such accounts start as "PENDING", before anything was sent.
 */
export function staffProofStatus(user: Filing): PlayerVerificationCheck['status'] {
  if (user.verification_status === 'VERIFIED') return 'verified';
  if (user.verification_status === 'REJECTED') return 'rejected';
  return user.onboarding_documents_submitted ? 'pending' : 'not_submitted';
}

/** Nothing was sent yet, or what was sent has been refused. */
export function needsOnboardingDocumentUpload(user: Onboarding): boolean {
  if (!ROLES_REQUIRING_ONBOARDING_DOCUMENTS.includes(user.role)) return false;
  if (user.role !== 'player') return ['not_submitted', 'rejected'].includes(staffProofStatus(user));
  const identity = user.player_verification?.identity;
  return identity?.status === 'rejected' || (!user.onboarding_documents_submitted && !isFiled(identity));
}

/** The identity is in, another paper is not. */
export const shouldShowPlayerVerificationReminder = (user: Onboarding): boolean =>
  user.role === 'player' &&
  isFiled(user.player_verification?.identity) &&
  !playerCheckIdsOf(user).every(id => isFiled(user.player_verification?.[id]));

/** Missing documents block single actions, never navigation. */
export const isNavigationLockedUntilDocuments = (_user?: Onboarding): boolean => false;

export const isStaffVerificationPending = (user?: Standing): boolean =>
  user !== undefined && roleRequiresVerification(user.role) && !user.is_verified;

export const canContactMinors = (user: Standing): boolean => !isStaffVerificationPending(user);

export const canPerformSensitiveAction = (user: Standing): boolean =>
  user.role === 'player'
    ? user.player_verification?.identity?.status === 'verified'
    : !isStaffVerificationPending(user);

/** True when the action may go on. Otherwise tells unverified staff why it can't. */
export function guardStaffVerification(user?: Standing): boolean {
  if (!isStaffVerificationPending(user)) return user !== undefined;
  void showMessage(
    'Vérification requise',
    'Validez votre justificatif depuis l’onglet Profil pour accéder à cette action.',
  );
  return false;
}
