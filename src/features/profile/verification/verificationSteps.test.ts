/*
 * Checks the functions behind the verification pages: the states of the steps, the fields of a
 * certificate and the sentence about a refusal. The cases build a coach and vary only the account
 * fields that matter to them.
 */
import { userOf } from '@tests/people';
import { filedProofFromFirestore } from '@/core/records/verificationDocument';
import { buildSteps, certificateOf, describeRefusal } from './verificationSteps';

/**
 * Noon UTC is still 14 March in zones up to eleven hours ahead or twelve behind.
 */
const proof = filedProofFromFirestore('p', { type: 'diploma', uploaded_at: '2026-03-14T12:00:00Z' });
const coach = (verification_status: string, onboarding_documents_submitted = true, over = {}) =>
  userOf('coach', { verification_status, onboarding_documents_submitted, ...over });

// The last column is the date of the first step. It is undefined for the accepted account because
// that row passes no proof, not because of its status.
it.each([
  ['nothing sent', coach('PENDING', false), undefined, 'active pending pending pending', undefined],
  ['sent, the proofs not read yet', coach('PENDING'), undefined, 'done active pending pending', undefined],
  ['sent', coach('PENDING'), proof, 'done active pending pending', '14/03/2026'],
  ['refused', coach('REJECTED'), proof, 'done done active pending', '14/03/2026'],
  ['accepted', coach('VERIFIED'), undefined, 'done done done done', undefined],
])('%s', (_case, user, last, states, date) => {
  const steps = buildSteps(user, last);
  expect([steps.map(({ state }) => state).join(' '), steps[0]?.date]).toEqual([states, date]);
});

// toEqual treats a key that holds undefined as absent, so {} matches a certificate with nothing to
// show.
it('certifies only what the account holds', () => {
  const bare = { profile: {}, city: '', verification_date: null };
  expect(certificateOf(coach('VERIFIED', true, bare))).toEqual({});
  const full = { profile: { diploma: ' BMF ' }, city: 'Bourg', verification_date: '2026-03-14T12:00:00Z' };
  expect(certificateOf(coach('VERIFIED', true, full))).toEqual({
    diplomaName: 'BMF',
    institution: 'Bourg',
    verifiedAt: '14 mars 2026',
  });
});

// The two full stops after "Photo floue" become one, and a blank reason drops the "Motif" part
// altogether.
it.each([
  ['Photo floue..', 'Votre dernier document n’a pas été accepté. Motif : Photo floue. Envoyez-en un autre.'],
  [' ', 'Votre dernier document n’a pas été accepté. Envoyez-en un autre.'],
])('gives the reason "%s"', (rejection_reason, text) =>
  expect(describeRefusal(coach('REJECTED', true, { rejection_reason }))).toBe(text),
);
