import { userOf } from '@tests/people';
import {
  adminEffectiveVerificationLabel,
  applyAdminPlayerVerificationDecision,
  userNeedsAdminVerificationReview,
} from './reviewRules';

const unchecked = { is_verified: false, verification_status: 'PENDING' };
const none = { is_verified: false, verification_status: 'NOT_REQUIRED' };
const identitySent = { player_verification: { identity: { status: 'pending' } } };

test.each([
  ['a sponsor whom nobody has approved', userOf('sponsor', none), true],
  ['an approved sponsor', userOf('sponsor', { ...none, sponsor_approved: true }), false],
  ['a refused sponsor', userOf('sponsor', { ...none, verification_status: 'REJECTED' }), false],
  ['a coach', userOf('coach', unchecked), true],
  ['a club', userOf('club', unchecked), true],
  ['a supporter', userOf('supporter', unchecked), false],
  ['a player who has sent an identity', userOf('player', { ...none, ...identitySent }), true],
  ['a verified player', userOf('player', { ...identitySent, verification_status: 'PENDING' }), false],
  ['a player without checks', userOf('player', none), false],
])('%s waits for an operator: %s', (_who, user, waits) => {
  expect(userNeedsAdminVerificationReview(user)).toBe(waits);
});

test('the label follows the checks of a player, and the status of everybody else', () => {
  const labels = [
    userOf('player', { ...none, ...identitySent }),
    userOf('player', none),
    userOf('coach', { ...unchecked, verification_status: 'REJECTED' }),
    userOf('coach'),
  ].map(adminEffectiveVerificationLabel);
  expect(labels).toEqual(['En attente', 'Non requise', 'Refusé', 'Vérifié']);
});

test('an approval covers the parental consent, and a refusal gives its reason and leaves the consent', () => {
  const sent = { status: 'pending' as const, document_id: 'd1' };
  const state = { identity: { ...sent, rejection_reason: 'Flou' }, club_license: sent, parental_consent: sent };
  expect(applyAdminPlayerVerificationDecision(state, 'approve')).toEqual({
    player_verification: {
      identity: { status: 'verified', document_id: 'd1' },
      club_license: { status: 'verified', document_id: 'd1' },
      parental_consent: { status: 'verified', document_id: 'd1' },
    },
    verification_status: 'VERIFIED',
    is_verified: true,
    onboarding_documents_submitted: true,
  });
  const refused = { status: 'rejected', rejection_reason: 'Refusé par l’administrateur' };
  expect(applyAdminPlayerVerificationDecision(undefined, 'reject', ' ')).toEqual({
    player_verification: { identity: refused, club_license: refused },
    verification_status: 'REJECTED',
    is_verified: false,
  });
  expect(applyAdminPlayerVerificationDecision(state, 'reject', 'Flou').player_verification.parental_consent).toBe(sent);
});
