import type { User } from '@/core/records/user';
import { isSponsorRole } from '@/core/roles';

export type SponsorGateResult =
  { allowed: true } | { allowed: false; reasonKey: `sponsor.gate.${'notSponsor' | 'verification' | 'approval'}` };

/** Whether this account may publish an offer, and if not, the text that says why. The access rules ask the same. */
export function isSponsorCampaignAllowed(user?: User): SponsorGateResult {
  if (!user || !isSponsorRole(user.role)) return { allowed: false, reasonKey: 'sponsor.gate.notSponsor' };
  if (user.verification_status !== 'VERIFIED' && user.verification_status !== 'NOT_REQUIRED')
    return { allowed: false, reasonKey: 'sponsor.gate.verification' };
  return user.sponsor_approved === true ? { allowed: true } : { allowed: false, reasonKey: 'sponsor.gate.approval' };
}
