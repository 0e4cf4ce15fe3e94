/**
 * The six-digit code with which a second guardian joins a minor. Checked staff can read a player's
 * account, so the code is the id of a separate document. Against brute force, the access rules
 * allow reading, creating or using only the code that the caller has just written to
 * `family_code_tries`, where they count the day's tries.
 */
import { serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { accounts, cards, readAccountIfAllowed } from '@/core/accounts/accountRecords';
import { generateGuardianInviteCode, guardianEmailsMatch } from '@/core/accounts/guardianEmails';
import { isKnownMinor, isMinorUser } from '@/core/accounts/minors';
import { requireAuth } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { optionalDate, toDate, toNumber, toText } from '@/core/records/read';
import type { ParentalSettings } from '@/core/records/user';
import { DAY_MS, now } from '@/core/time';
import { newPushId } from '../notices/notificationService';
import { tellWithin } from '../notices/tell';
import { coGuardianJoins, coGuardianLeaves } from '../notices/whoHears';
import { emergencyNumbers } from './emergencyNumbers';
import { guardianCommands, requireGuardianAddress } from './guardianCommands';
import { forgetNoticesToFormer } from './guardianNotifications';
import { effectiveSettings } from './guardianSettings';

const TRIES_PER_DAY = 10;
/** Must match the lifetime in the access rules. */
const CODE_LIFETIME_MS = 2 * DAY_MS;
const NO_SUCH_MINOR = 'Aucun compte mineur ne correspond à ce code.';

const isCode = (text: string) => /^\d{6}$/.test(text);

const codes = new RecordSet('family_codes', (code, data) => ({
  code,
  child_uid: toText(data.child_uid),
  isExpired: now().getTime() - (optionalDate(data.created_at)?.getTime() ?? 0) >= CODE_LIFETIME_MS,
}));
const tries = new RecordSet('family_code_tries', (_uid, data) => ({
  code: toText(data.code),
  count: toNumber(data.count),
  since: toDate(data.since),
}));

/**
 * With `replaces`, the code may take the place of the minor's present co-guardian. Returns the id of the notice that must
 * tell the other guardians.
 */
async function nameCode(uid: string, code: string, replaces = false): Promise<string> {
  const notice_id = newPushId();
  await transact(async tx => {
    const earlier = await tries.getIn(tx, uid);
    const named = { code, replaces, notice_id };
    if (earlier?.code === code) tx.update(tries.at(uid), named);
    else if (!earlier || now().getTime() - earlier.since.getTime() >= DAY_MS)
      tx.set(tries.at(uid), { ...named, count: 1, since: serverTimestamp() });
    else if (earlier.count < TRIES_PER_DAY) tx.update(tries.at(uid), { ...named, count: earlier.count + 1 });
    else throw new Error('Trop de codes essayés. Réessayez demain.');
  });
  return notice_id;
}

const listCodesOf = (uid: string) => codes.find(where('child_uid', '==', uid));
const deleteCodes = (old: readonly { code: string }[]): Promise<void> =>
  transact(async tx => {
    for (const { code } of old) tx.delete(codes.at(code));
  });

/** The minor's valid code. Expired ones are deleted on the way, which frees their digits. */
async function findCodeOf(uid: string): Promise<string | undefined> {
  const own = await listCodesOf(uid);
  const expired = own.filter(({ isExpired }) => isExpired);
  await bestEffort('[familyCodes] delete expired', () => deleteCodes(expired));
  return own.find(({ isExpired }) => !isExpired)?.code;
}

/** Marks the account as supervised and takes a code out of its settings; `work` decides whether that happens. */
const settleAccount = (uid: string, work: (tx: Transaction) => Promise<boolean>): Promise<boolean> =>
  changeAccount(uid, async ({ user, write }, tx) => {
    if (!isKnownMinor(user) && user.parental_settings?.is_minor !== true)
      throw new Error('Ce compte n’est pas supervisé.');
    if (!(await work(tx))) return false;
    const settings = { ...effectiveSettings(user.parental_settings), guardian_invite_code: undefined };
    write(changesOf(settings, 'parental_settings'));
    return true;
  });

/** False when another minor holds it. */
const takeCode = (uid: string, code: string): Promise<boolean> =>
  settleAccount(uid, async tx => {
    const holder = await codes.getIn(tx, code);
    if (!holder) tx.set(codes.at(code), { child_uid: uid, created_at: serverTimestamp() });
    return !holder || (holder.child_uid === uid && !holder.isExpired);
  });

async function findOrDraw(uid: string, formerCode = ''): Promise<string> {
  const own = await findCodeOf(uid);
  if (own) {
    if (formerCode) await settleAccount(uid, async () => true);
    return own;
  }
  // The daily limit of tries ends this loop.
  for (
    let code = isCode(formerCode) ? formerCode : generateGuardianInviteCode();
    ;
    code = generateGuardianInviteCode()
  ) {
    await nameCode(uid, code);
    // Writing a try stops the child's other phone from taking a code, but it may have taken one
    // already.
    const taken = await findCodeOf(uid);
    if (taken) return taken;
    if (await takeCode(uid, code)) return code;
  }
}

/**
 * Calls in flight are shared: creating a code changes the settings, which makes the screen ask
 * again.
 */
const underWay = new Map<string, Promise<string>>();

/**
 * On the minor's own device. Generates a new code when the last one has expired. A code that older
 * settings still hold is kept for one more lifetime, unless another minor has it by now.
 */
export function ensureInviteCode(uid: string, settings: ParentalSettings): Promise<string> {
  if (!getDb()) return Promise.resolve(settings.guardian_invite_code || generateGuardianInviteCode());
  const code = underWay.get(uid) ?? findOrDraw(uid, settings.guardian_invite_code).finally(() => underWay.delete(uid));
  underWay.set(uid, code);
  return code;
}

/** The main guardian hears of it in the same transaction, so nobody joins unnoticed. */
const becomeCoGuardian = (childUid: string, address: string, noticeId: string): Promise<void> =>
  transact(async tx => {
    const changes = { 'parental_settings.guardian_email_secondary': address, updated_at: serverTimestamp() };
    tx.update(accounts.at(childUid), changes);
    tellWithin(tx, { ...coGuardianJoins(childUid, address), id: noticeId });
  });

/** Whether the present co-guardian, if there is one, should give way. Takes the minor's name. */
export type AskToReplace = (childName: string) => Promise<boolean>;

const staysInPlace: AskToReplace = async () => {
  throw new Error('Ce compte a déjà un co-tuteur.');
};

/**
 * Returns the minor's name, or undefined when the present co-guardian stays. Somebody new may read the account only
 * after joining, so the rules tell whether there is one: without `replaces`, they refuse to write over it.
 */
export async function linkWithInviteCode(
  email: string,
  typed: string,
  askToReplace = staysInPlace,
): Promise<string | undefined> {
  const address = requireGuardianAddress(email);
  const code = typed.trim();
  if (!isCode(code)) throw new Error('Code invalide (6 chiffres).');
  const account = requireAuth().currentUser;
  if (!account || !guardianEmailsMatch(account.email, address)) throw new Error('Email tuteur invalide.');
  const noticeId = await nameCode(account.uid, code);
  const holder = await codes.get(code);
  if (!holder) throw new Error(NO_SUCH_MINOR);
  if (holder.isExpired)
    throw new Error('Ce code a expiré. L’enfant en trouvera un nouveau dans son contrôle parental.');
  const { child_uid } = holder;
  const known = await readAccountIfAllowed(child_uid);
  const settings = known?.parental_settings;
  if (known && settings?.is_minor !== true) throw new Error(NO_SUCH_MINOR);
  if (guardianEmailsMatch(settings?.guardian_email, address))
    throw new Error('Vous êtes déjà le tuteur principal de ce compte.');
  const card = known ?? (await cards.get(child_uid));
  const name = card?.display_name ?? '';
  if (!guardianEmailsMatch(settings?.guardian_email_secondary, address)) {
    try {
      await becomeCoGuardian(child_uid, address, noticeId);
    } catch (failure) {
      if (!isRefusal(failure)) throw failure;
      if (!isMinorUser(card)) throw new Error(NO_SUCH_MINOR, { cause: failure });
      if (isMinorUser(await readAccountIfAllowed(account.uid))) throw new Error('Un tuteur doit être majeur.');
      if (!(await askToReplace(name))) return undefined;
      await becomeCoGuardian(child_uid, address, await nameCode(account.uid, code, true));
    }
    await forgetNoticesToFormer(child_uid);
  }
  return name;
}

/**
 * The co-guardian steps down, or the main guardian removes them. The child's codes go first: the one that has let them
 * in would do so again.
 */
export async function removeSecondaryGuardian(uid: string, email: string): Promise<void> {
  const address = requireGuardianAddress(email);
  await deleteCodes(await listCodesOf(uid));
  await forgetNoticesToFormer(uid, { coGuardianLeaves: true });
  await guardianCommands.updateChildParental(uid, email, async (minor, tx) => {
    const { guardian_email_secondary, ...settings } = effectiveSettings(minor.parental_settings);
    await emergencyNumbers.dropGuardian(tx, uid, guardian_email_secondary);
    if (guardianEmailsMatch(guardian_email_secondary, address)) tellWithin(tx, coGuardianLeaves(uid, address));
    return settings;
  });
}
