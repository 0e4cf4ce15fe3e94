/**
 * Turns a finished form into an account. It imports the documents' client, so the form loads it lazily. Once begun it runs
 * to its end, even when the form goes away.
 */
import { AuthNeedsProfileError } from '@/core/auth/authErrors';
import { authService } from '@/core/auth/authService';
import { bestEffort } from '@/core/bestEffort';
import { getErrorCode, getErrorMessage } from '@/core/errors';
import { resolveSignupProductLine } from '@/core/lines/lineRoles';
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { LineCommands } from '@/core/session/useProductLine';
import { joueurAgeGroupFromYears } from '@/kits/player/identity/joueurBirthAge';
import { writeJoueurGate } from '@/kits/player/identity/joueurGateStorage';
import { showMessage } from '@/platform/dialog';
import { promiseGuardianInvitation } from '@/services/guardians/guardianInvitation';
import { referralService } from '@/services/referralService';
import { accountInputOf } from './accountInput';
import { ageOf, type Signup } from './signup';
import { sponsorLeadOf, submitSponsorSignup } from './sponsorLead';

interface Device extends Pick<LineCommands, 'setProductLine'> {
  refreshProfile: () => Promise<void>;
}

/** The session admits a new record only on the line that the device is in. */
function lineToEnter({ productLine, role }: Signup): ProductLine | undefined {
  if (isProFamilyLine(productLine)) return resolveSignupProductLine(productLine, role);
  return ['sante', 'amateur', 'supporter'].includes(productLine) ? productLine : undefined;
}

/**
 * The account may exist although the last attempt failed, because only the answer was lost. Whoever knows the password then
 * goes on from there.
 */
async function resumeLostAttempt(signup: Signup): Promise<User> {
  const input = accountInputOf(signup);
  try {
    return await authService.signIn(input.email, signup.password);
  } catch (failure) {
    if (failure instanceof AuthNeedsProfileError) return authService.completeProfile(input);
    throw failure;
  }
}

/** The address belongs to somebody else, or to the same person with another password. */
const isWrongPassword = (failure: unknown) =>
  ['auth/invalid-credential', 'auth/wrong-password'].includes(getErrorCode(failure));

async function openAccount(signup: Signup, isRetry: boolean): Promise<User> {
  const input = accountInputOf(signup);
  if (signup.isOAuthCompletion) return authService.completeProfile(input);
  try {
    return await authService.signUp({ ...input, password: signup.password });
  } catch (failure) {
    if (!isRetry || getErrorCode(failure) !== 'auth/email-already-in-use') throw failure;
    return resumeLostAttempt(signup).catch(reason => Promise.reject(isWrongPassword(reason) ? failure : reason));
  }
}

/** Spares a new player the question that their form has just answered. */
async function rememberAge(uid: string, signup: Signup): Promise<void> {
  const { birthDateIso, parsedAge } = ageOf(signup);
  if (signup.role !== 'player' || !birthDateIso || parsedAge === undefined) return;
  const ageGroup = joueurAgeGroupFromYears(parsedAge);
  await writeJoueurGate(uid, { gender: signup.gender, ageGroup, age: parsedAge, birthDate: birthDateIso });
}

async function sendSponsorLead(signup: Signup): Promise<void> {
  const sent = await submitSponsorSignup(sponsorLeadOf(signup));
  if (!sent.ok) throw new Error(sent.error);
}

/** `isRetry` says that an earlier attempt with this address has failed half way. */
export async function createSignupAccount(signup: Signup, isRetry: boolean, device: Device): Promise<User> {
  const line = lineToEnter(signup);
  if (line) await device.setProductLine(line);
  if (signup.parentalRequired) await bestEffort('[signup] promiseGuardianInvitation', promiseGuardianInvitation);
  const user = await openAccount(signup, isRetry);
  await bestEffort('[signup] writeJoueurGate', () => rememberAge(user.uid, signup));
  await bestEffort('[signup] refreshProfile', device.refreshProfile);

  const { role, referralCode } = signup;
  referralService
    .bootstrapAfterSignup({ role, codeFromForm: referralCode })
    .catch(failure =>
      showMessage('Parrainage non enregistré', `${getErrorMessage(failure)} Votre compte est bien créé.`),
    );
  if (role === 'sponsor') void bestEffort('[signup] sponsor lead', () => sendSponsorLead(signup));
  return user;
}
