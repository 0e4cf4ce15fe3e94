/** The badge of a player whose licence or club has been checked. */
import type { PlayerVerificationState, User } from '../records/user';

export type ProPlayerVerificationSource = 'license' | 'club_certification' | 'both';

export const JOUEUR_VERIFIE_BADGE = {
  id: 'joueur_verifie',
  label: 'Joueur vérifié',
  shortLabel: 'Vérifié',
  colorHex: '#0EA5E9',
} as const;

type Certified = Pick<
  User,
  'role' | 'player_verification' | 'club_certification_verified' | 'is_verified' | 'verification_status'
>;

/**
 * A missing verification or licence compares as undefined and gives false.
 */
export const isPlayerLicenseVerified = (verification?: PlayerVerificationState): boolean =>
  verification?.club_license?.status === 'verified';

/**
 * Either the club's explicit certification suffices, or the account's flag and status together.
 * The flag without the status 'VERIFIED' proves nothing.
 */
export const isClubCertificationVerified = (user: Omit<Certified, 'role'>): boolean =>
  user.club_certification_verified === true || (user.is_verified && user.verification_status === 'VERIFIED');

/** Null without any proof, and for everybody who isn't a player. */
export function resolveProPlayerVerificationSource(user: Certified): ProPlayerVerificationSource | null {
  // The role is tested first, so a verified coach gets no source and no badge.
  if (user.role !== 'player') return null;
  const isCertified = isClubCertificationVerified(user);
  // Certification is worked out before this test because a verified licence still has to tell
  // 'both' from 'license'.
  if (isPlayerLicenseVerified(user.player_verification)) return isCertified ? 'both' : 'license';
  return isCertified ? 'club_certification' : null;
}

export const hasJoueurVerifieBadge = (user: Certified): boolean => resolveProPlayerVerificationSource(user) !== null;
