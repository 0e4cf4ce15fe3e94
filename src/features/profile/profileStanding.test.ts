/*
 * Runs `profileStandingOf` over one table of people and compares three of the fields it returns.
 * `toMatchObject` leaves the other fields unchecked, so the club and label results are not covered
 * here.
 */
import { type Role, userOf } from '@tests/people';
import { profileStandingOf } from './profileStanding';

const SENT = { onboarding_documents_submitted: true, is_verified: false };
/**
 * Sets the two player checks separately, over an account whose documents count as sent.
 */
const checks = (identity: string, club_license: string) => ({
  ...SENT,
  player_verification: { identity: { status: identity }, club_license: { status: club_license } },
});

// The last three columns are `proof`, `needsDocumentUpload` and `hasProofToFollow`. In the licence
// row the first two are undefined and false, so its final true can come only from the player
// reminder; in the club row it comes from the pending proof.
it.each<[string, Role, Record<string, unknown>, string | undefined, boolean, boolean]>([
  [
    'sent nothing yet',
    'coach',
    { verification_status: 'PENDING', onboarding_documents_submitted: false },
    'not_submitted',
    true,
    true,
  ],
  ['waits for an operator', 'club', { ...SENT, verification_status: 'PENDING' }, 'pending', false, true],
  ['was refused', 'organizer', { ...SENT, verification_status: 'REJECTED' }, 'rejected', true, true],
  ['was accepted', 'organizer', {}, 'verified', false, false],
  ['lacks a licence', 'player', checks('pending', 'not_submitted'), undefined, false, true],
  ['has a refused identity', 'player', checks('rejected', 'pending'), undefined, true, true],
  ['has sent both', 'player', checks('pending', 'pending'), undefined, false, false],
  ['owes nothing', 'supporter', {}, undefined, false, false],
])('somebody who %s (%s)', (_case, role, account, proof, needsDocumentUpload, hasProofToFollow) => {
  expect(profileStandingOf(userOf(role, account))).toMatchObject({ proof, needsDocumentUpload, hasProofToFollow });
});
