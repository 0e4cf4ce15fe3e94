/*
 * Checks which route an authentication e-mail takes: the deployed function's own letter or the
 * backend's plain one. Each test sets `answer` before it calls the service, both functions reply
 * with it, and the number of plain mails shows whether the service fell back.
 */
import { startKit } from '@tests/kit';
import { FunctionError } from '../../../backend/server/index.ts';
import { AuthEmailSendError, isEmailRateLimit } from './authErrors';
import { authService } from './authService';
import { consumeVerificationEmailAutoResend } from './resendMarks';

type Answer = { enabled?: boolean; sent?: boolean } | FunctionError | null;

// These functions send nothing, so whatever is in the outbox is the backend's plain e-mail.
let answer: Answer;
/**
 * Reads `answer` at call time, since the kit is set up once while the tests keep changing it.
 */
const answerAsTold = () => (answer instanceof FunctionError ? Promise.reject(answer) : answer);
const kit = startKit({
  functions: { 'europe-west1': { sendAuthVerificationEmail: answerAsTold, sendAuthPasswordResetEmail: answerAsTold } },
});
const plainMails = () => kit.backend.outbox.list().length;

/**
 * The flag is changed on the backend after signing in, so the account has to be reloaded before
 * the client sees it.
 */
async function signIn(emailVerified: boolean) {
  const { uid } = await kit.signIn('player');
  kit.backend.accounts.update(uid, { emailVerified });
  await authService.reloadAuthUser();
}

// An enabled function that sent nothing leads to a plain mail for an unverified address and to
// none for a verified one.
test.each<[string, Answer, boolean, number]>([
  ['has sent its own', { enabled: true, sent: true }, false, 0],
  ['skips an unverified address', { enabled: true }, false, 1],
  ['skips a verified address', { enabled: true, sent: false }, true, 0],
  ['is switched off', { enabled: false, sent: true }, false, 1],
  ['answers nothing', null, false, 1],
  ['is not deployed', new FunctionError('NOT_FOUND', 'not found'), false, 1],
])('verification when the function %s', async (_name, told, isVerified, expected) => {
  answer = told;
  await signIn(isVerified);
  await authService.resendEmailVerification();
  expect(plainMails()).toBe(expected);
});

// Both refusals must surface as errors with no plain mail, but only RESOURCE_EXHAUSTED counts as a
// rate limit.
test.each([
  ['PERMISSION_DENIED', 'droits d’administrateur', false],
  ['RESOURCE_EXHAUSTED', 'Trop de tentatives', true],
] as const)('a function that refuses with %s is not gone round', async (status, words, isLimit) => {
  answer = new FunctionError(status, 'no');
  await signIn(false);
  // Turns the rejection into a value for several checks. Had the call succeeded, `failure` would
  // not be an AuthEmailSendError and the next line would fail.
  const failure = await authService.resendEmailVerification().catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(AuthEmailSendError);
  expect(authService.getAuthErrorMessage(failure)).toContain(words);
  expect(isEmailRateLimit(failure)).toBe(isLimit);
  expect(plainMails()).toBe(0);
});

test('a sign-up goes on without its e-mail, and is marked for one more try', async () => {
  answer = new FunctionError('PERMISSION_DENIED', 'no');
  const { uid } = await authService.signUp({
    email: 'a@b.fr',
    password: 'secret',
    role: 'player',
    display_name: 'Léa',
  });
  expect(kit.backend.records.get(`users/${uid}`)).toBeDefined();
  // Reading the mark uses it up: the first call gives true, the second false.
  expect([consumeVerificationEmailAutoResend(uid), consumeVerificationEmailAutoResend(uid)]).toEqual([true, false]);
});

test('a password reset isn’t sent another way once the address has had enough letters', async () => {
  answer = new FunctionError('RESOURCE_EXHAUSTED', 'no');
  const { email } = await kit.person('player');
  await expect(authService.sendPasswordReset(email)).rejects.toThrow('Trop de tentatives');
  expect(plainMails()).toBe(0);
});

// Differs from verification in two rows: a skipped reset sends no plain mail, and
// PERMISSION_DENIED does lead to one.
test.each<[string, Answer, number]>([
  ['has sent its own', { enabled: true, sent: true }, 0],
  ['skips', { enabled: true, sent: false }, 0],
  ['is switched off', {}, 1],
  ['refuses', new FunctionError('PERMISSION_DENIED', 'no'), 1],
])('a password reset when the function %s', async (_name, told, expected) => {
  answer = told;
  const { email } = await kit.person('player');
  // The spaces around the address check that a pasted one still works.
  await authService.sendPasswordReset(` ${email} `);
  expect(plainMails()).toBe(expected);
});
