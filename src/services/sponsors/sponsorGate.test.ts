/*
 * Walks an account through the gate's checks in their order: role, then verification, then
 * approval.
 */
import { userOf } from '@tests/people';
import { isSponsorCampaignAllowed } from './sponsorGate';

test.each([
  [undefined, 'sponsor.gate.notSponsor'],
  [userOf('club', { sponsor_approved: true }), 'sponsor.gate.notSponsor'],
  [userOf('sponsor', { sponsor_approved: true, verification_status: 'PENDING' }), 'sponsor.gate.verification'],
  [userOf('sponsor', { verification_status: 'REJECTED' }), 'sponsor.gate.verification'],
  [userOf('sponsor'), 'sponsor.gate.approval'],
  [userOf('sponsor', { sponsor_approved: true, verification_status: 'NOT_REQUIRED' }), undefined],
])('the first thing that an account lacks is named: %#', (user, reasonKey) => {
  // toEqual ignores properties that are undefined, so this one expression also fits the allowed
  // result, which has no reasonKey.
  expect(isSponsorCampaignAllowed(user)).toEqual({ allowed: !reasonKey, reasonKey });
});
