/*
 * Tables of users and expected results that pin down who counts as verified, what badge they see
 * and which actions they may take. The rows build users through `newcomer` and `player`, which lay
 * a not yet verified state over a ready-made person, while a bare `userOf` row stands for somebody
 * already through the process. Each user then goes to several functions at once, so that a status,
 * its badge and its reminder can't drift apart unnoticed. The recorded dialogs are shared between
 * tests, so those that look at them reset them first.
 */
import { type Role, userOf } from '@tests/people';
import { fakeDialogs } from '@/platform/dialog.fake';
import {
  canContactMinors,
  canPerformSensitiveAction,
  computePlayerVerificationStatus,
  getVerificationBadge,
  guardStaffVerification,
  needsOnboardingDocumentUpload,
  playerCheckIdsOf,
  shouldShowPlayerVerificationReminder,
  verificationDocumentTypeForRole,
} from './verification';

const NEW = { is_verified: false, verification_status: 'PENDING', onboarding_documents_submitted: false };
const SENT = { onboarding_documents_submitted: true };
/**
 * `stored` is spread last, so a row can override each of the three defaults, as SENT does with the
 * submitted flag.
 */
const newcomer = (role: Role, stored = {}) => userOf(role, { ...NEW, ...stored });
/** Identity, licence and consent, as far as they are given. */
function player(statuses: string, stored = {}) {
  // A shorter string leaves the later checks undefined instead of "not_submitted": "verified"
  // gives an identity and no licence entry at all. Both forms have to count as unsent.
  const [identity, club_license, parental_consent] = statuses.split(' ').map(status => ({ status }));
  return newcomer('player', { player_verification: { identity, club_license, parental_consent }, ...stored });
}

// Status and progress are counted differently. "pending verified" has one paper of two, yet stays
// PENDING because the identity is missing. "verified not_submitted" is VERIFIED by its identity
// alone, but 1 of 2 isn't complete, so the badge stays orange.
it.each([
  ['not_submitted not_submitted not_submitted', 'PENDING', 'Vérification 0/2', 'orange'],
  ['pending verified', 'PENDING', 'Vérification 1/2', 'orange'],
  ['verified pending', 'PENDING', 'Vérification 1/2', 'orange'],
  ['verified not_submitted', 'VERIFIED', 'Vérification 1/2', 'orange'],
  ['verified', 'VERIFIED', 'Vérification 1/2', 'orange'],
  ['verified verified', 'VERIFIED', 'Profil vérifié 2/2', 'green'],
  ['verified verified not_submitted', 'VERIFIED', 'Profil vérifié 2/2', 'green'],
  ['rejected pending', 'REJECTED', 'Vérification refusée', 'red'],
  ['verified rejected', 'REJECTED', 'Vérification refusée', 'red'],
])('the checks "%s" add up to %s', (statuses, status, label, color) => {
  const user = player(statuses);
  expect(computePlayerVerificationStatus(user.player_verification)).toBe(status);
  expect(getVerificationBadge(user)).toEqual({ label, color });
});

// An unsent licence isn't owed here, so one verified identity makes 1/1 and a green badge. A
// refused licence brings the total back to two and triggers the reminder, because the identity is
// filed and the licence is not.
it.each([
  ['pending not_submitted', ['identity'], 'Vérification 0/1', false],
  ['verified not_submitted', ['identity'], 'Profil vérifié 1/1', false],
  ['verified rejected', ['identity', 'club_license'], 'Vérification refusée', true],
])('under 13, the papers "%s" are %j: %s', (statuses, owed, label, reminder) => {
  const child = player(`${statuses} not_submitted`, { app_space: 'under_u13' });
  expect(playerCheckIdsOf(child)).toEqual(owed);
  expect(getVerificationBadge(child).label).toBe(label);
  expect(shouldShowPlayerVerificationReminder(child)).toBe(reminder);
});

// In the last row the stored VERIFIED takes precedence over the refused licence, which would
// otherwise compute to REJECTED. The count is still 1 of 2, so the result is orange, neither red
// nor green.
it.each([
  [userOf('coach'), 'Profil vérifié ✓', 'green'],
  [newcomer('club'), 'Non vérifié', 'gray'],
  [newcomer('club', SENT), 'Vérification en cours…', 'orange'],
  [newcomer('organizer', { verification_status: 'REJECTED' }), 'Document rejeté', 'red'],
  [newcomer('coach', { verification_status: 'NOT_REQUIRED' }), 'Non vérifié', 'gray'],
  [userOf('sponsor'), 'Joueur', 'gray'],
  [userOf('player'), 'Joueur', 'gray'],
  [player('verified rejected', { verification_status: 'VERIFIED' }), 'Vérification 1/2', 'orange'],
])('badge %#', (user, label, color) => {
  expect(getVerificationBadge(user)).toEqual({ label, color });
});

// A refused identity asks for documents even when the submitted flag is set, and a VERIFIED coach
// is asked for nothing even when it is not. The reminder needs a filed identity, so for these
// players at most one of the two results is true.
it.each([
  ['a new coach', newcomer('coach'), true, false],
  ['a coach who sent his', newcomer('coach', SENT), false, false],
  ['a coach whose diploma was refused', newcomer('coach', { ...SENT, verification_status: 'REJECTED' }), true, false],
  ['a verified coach', userOf('coach', { onboarding_documents_submitted: false }), false, false],
  ['a player whose second identity was refused', player('rejected pending', SENT), true, false],
  ['a physio', newcomer('coach', { role: 'physio' }), true, false],
  ['a supporter', newcomer('supporter'), false, false],
  ['a player whose identity was refused', player('rejected not_submitted'), true, false],
  ['a player without a licence', player('pending not_submitted'), false, true],
  ['a player whose licence was refused', player('verified rejected'), false, true],
  ['a player who sent both', player('pending pending'), false, false],
])('%s: documents and reminder', (_who, user, documents, reminder) => {
  expect(needsOnboardingDocumentUpload(user)).toBe(documents);
  expect(shouldShowPlayerVerificationReminder(user)).toBe(reminder);
});

// The guard looks at staff roles alone, so a player passes it unchecked. Sensitive actions read
// the player's identity check and ignore `is_verified`, which the third row sets to true to show
// this.
it.each([
  ['an unverified coach', newcomer('coach'), false, false],
  ['a verified coach', userOf('coach'), true, true],
  ['an unchecked player', player('pending verified', { is_verified: true }), true, false],
  ['a checked player', player('verified'), true, true],
  ['a parent', newcomer('parent'), true, true],
])('%s: the guard and sensitive actions', (_who, user, passes, sensitive) => {
  fakeDialogs.reset();
  expect([guardStaffVerification(user), canContactMinors(user)]).toEqual([passes, passes]);
  // Exactly one title is expected for a stopped user, so `canContactMinors` must answer without
  // opening a dialog of its own.
  expect(fakeDialogs.shown.map(({ title }) => title)).toEqual(passes ? [] : ['Vérification requise']);
  expect(canPerformSensitiveAction(user)).toBe(sensitive);
});

// Without a user there is no pending staff check, so the guard returns false before it reaches the
// message.
it('stops a guest without a word', () => {
  fakeDialogs.reset();
  expect(guardStaffVerification()).toBe(false);
  expect(fakeDialogs.shown).toEqual([]);
});

it.each([
  ['player', 'id'],
  ['agent', 'license'],
  ['club', 'authorization'],
  ['coach', 'diploma'],
] as const)('asks a %s for %s', (role, type) => {
  expect(verificationDocumentTypeForRole(role)).toBe(type);
});
