/** What a person's role and proofs open in their own profile. */
import {
  needsOnboardingDocumentUpload,
  playerVerificationProgress,
  shouldShowPlayerVerificationReminder,
  staffProofStatus,
} from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { canManageClubEntity, roleAmong } from '@/core/roles';

/** An operator checks the professional proof of these. */
const provesProfession = roleAmong('coach', 'agent', 'recruiter', 'club', 'organizer');

export type ProfileStanding = ReturnType<typeof profileStandingOf>;

export function profileStandingOf(user: User) {
  const { role } = user;
  /** Of a professional; undefined for everybody else. */
  const proof = provesProfession(role) ? staffProofStatus(user) : undefined;
  const needsDocumentUpload = needsOnboardingDocumentUpload(user);
  const lacksPlayerLicense = !needsDocumentUpload && shouldShowPlayerVerificationReminder(user);
  return {
    proof,
    canManageClub: canManageClubEntity(role),
    needsDocumentUpload,
    showPlayerVerificationReminder: lacksPlayerLicense,
    playerVerifyLabel: lacksPlayerLicense ? playerVerificationProgress(user).label : undefined,
    /** Marks the chapter of the settings. */
    hasProofToFollow: needsDocumentUpload || lacksPlayerLicense || proof === 'pending',
  };
}
