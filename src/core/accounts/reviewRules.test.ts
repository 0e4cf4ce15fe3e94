/*
 * Checks when an account waits for an operator, which label it gets, and what a decision changes.
 * The first two work on whole accounts made by userOf with a few fields replaced. The decision
 * tests pass a player's papers directly and compare the returned changes, including which fields
 * are left out.
 */
import { userOf } from '@tests/people';
import {
  adminEffectiveVerificationLabel,
  applyAdminPlayerVerificationDecision,
  userNeedsAdminVerificationReview,
} from './reviewRules';

/**
 * Has no onboarding flag. A coach like this waits for an operator, while signedUp, where the flag
 * is false, does not.
 */
const unchecked = { is_verified: false, verification_status: 'PENDING' };
const signedUp = { ...unchecked, onboarding_documents_submitted: false };
const none = { is_verified: false, verification_status: 'NOT_REQUIRED' };
/**
 * Sets only the papers, so a player built from it keeps the verified status that userOf gives.
 */
const consentSent = { player_verification: { parental_consent: { status: 'pending' } } };
const identitySent = { player_verification: { identity: { status: 'pending' } } };

// Sponsors depend on their own approval and stop waiting once refused. A player's pending paper
// counts whatever the status says: a verified player with a new consent and a refused one with a
// new identity both wait. A supporter doesn't wait even at PENDING.
test.each([
  ['a sponsor whom nobody has approved', userOf('sponsor', none), true],
  ['an approved sponsor', userOf('sponsor', { ...none, sponsor_approved: true }), false],
  ['a refused sponsor', userOf('sponsor', { ...none, verification_status: 'REJECTED' }), false],
  ['a coach who has just signed up', userOf('coach', signedUp), false],
  ['a coach who has sent a diploma', userOf('coach', unchecked), true],
  ['a club that has sent its statutes', userOf('club', unchecked), true],
  ['a supporter', userOf('supporter', unchecked), false],
  ['a player who has sent an identity', userOf('player', { ...none, ...identitySent }), true],
  ['a player who has just signed up', userOf('player', signedUp), false],
  ['a verified player', userOf('player'), false],
  ['a verified player whose parents send their consent', userOf('player', consentSent), true],
  [
    'a refused player who sends another identity',
    userOf('player', { ...none, verification_status: 'REJECTED', ...identitySent }),
    true,
  ],
])('%s waits for an operator: %s', (_who, user, waits) => {
  expect(userNeedsAdminVerificationReview(user)).toBe(waits);
});

// The first two players have the same status, NOT_REQUIRED; the pending identity alone turns the
// label into "En attente".
test('the label follows the checks of a player, and the status of everybody else', () => {
  const labels = [
    userOf('player', { ...none, ...identitySent }),
    userOf('player', none),
    userOf('coach', { ...unchecked, verification_status: 'REJECTED' }),
    userOf('coach'),
  ].map(adminEffectiveVerificationLabel);
  expect(labels).toEqual(['En attente', 'Non requise', 'Refusé', 'Vérifié']);
});

describe('a decision about a player', () => {
  const sent = { status: 'pending' as const, document_id: 'd1' };
  const unsent = { status: 'not_submitted' as const };
  // Has no rejection_reason: approving a paper that was once refused must also drop the old
  // reason.
  const accepted = { status: 'verified' as const, document_id: 'd1' };

  test('covers what was filed, and nothing that nobody has sent', () => {
    const state = { identity: { ...sent, rejection_reason: 'Flou' }, club_license: unsent, parental_consent: unsent };
    // The licence and the consent were not sent and stay that way, yet the identity is enough to
    // verify the player.
    expect(applyAdminPlayerVerificationDecision(state, 'approve')).toEqual({
      player_verification: { identity: accepted, club_license: unsent, parental_consent: unsent },
      verification_status: 'VERIFIED',
      is_verified: true,
      onboarding_documents_submitted: true,
    });
    const withConsent = { ...state, parental_consent: sent };
    expect(applyAdminPlayerVerificationDecision(withConsent, 'approve').player_verification.parental_consent).toEqual(
      accepted,
    );
    // An approved licence doesn't verify a player whose identity has not been sent.
    const alone = { identity: unsent, club_license: sent };
    expect(applyAdminPlayerVerificationDecision(alone, 'approve')).toMatchObject({ is_verified: false });
  });

  test('refuses the papers with their reason, and the consent only when it came alone', () => {
    // With an identity and a consent both pending, the refusal and its reason go to the identity,
    // and the consent stays pending.
    const state = { identity: sent, club_license: unsent, parental_consent: sent };
    expect(applyAdminPlayerVerificationDecision(state, 'reject', 'Flou')).toEqual({
      player_verification: { ...state, identity: { ...sent, status: 'rejected', rejection_reason: 'Flou' } },
      verification_status: 'REJECTED',
      is_verified: false,
    });
    // The identity is already accepted, so the consent is the one paper to decide on. The result
    // has no verification_status or is_verified, which leaves the account's standing as it was,
    // and the licence missing from the input is filled in as not submitted.
    const later = { identity: accepted, parental_consent: sent };
    const refused = applyAdminPlayerVerificationDecision(later, 'reject', 'Non signé');
    expect(refused).toEqual({
      player_verification: {
        club_license: unsent,
        identity: accepted,
        parental_consent: { ...sent, status: 'rejected', rejection_reason: 'Non signé' },
      },
    });
  });

  test('that once refused a licence which was never sent doesn’t keep the player refused', () => {
    // The refused licence has no document_id, which marks it as never sent. Approving the identity
    // must therefore lead to VERIFIED in spite of it.
    const state = { identity: sent, club_license: { status: 'rejected' as const, rejection_reason: 'Flou' } };
    expect(applyAdminPlayerVerificationDecision(state, 'approve')).toMatchObject({ verification_status: 'VERIFIED' });
  });

  test('without any record of papers is about the main two', () => {
    const refused = { status: 'rejected', rejection_reason: 'Refusé par l’administrateur' };
    // A blank reason is replaced by the default text. With no state at all, the identity and the
    // licence are marked as refused and no consent entry is made up.
    expect(applyAdminPlayerVerificationDecision(undefined, 'reject', ' ').player_verification).toEqual({
      identity: refused,
      club_license: refused,
    });
  });
});
