/*
 * Gives an account its referral code, claims the code of whoever invited it, and lists the people
 * it has brought in. Issuing and claiming are done by server functions; this side checks the
 * format, words the errors and looks after the pending code on the device. A code saved from a
 * link waits there until bootstrapAfterSignup claims it, and a successful claim clears it.
 */
import { collection, getDocsFromServer, limit, orderBy, query, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { callFunction } from '@/core/backend/functions';
import { bestEffort } from '@/core/bestEffort';
import { optionalText, toMap } from '@/core/records/read';
import { type ReferralInvitee, referralInviteeFromFirestore } from '@/core/records/referral';
import type { UserRole } from '@/core/roles';
import { buildReferralLink, isReferralEligibleRole, readReferralCode } from './referralCodes';
import { clearPendingCode, getPendingCode, savePendingCode, savePendingCodeFromUrl } from './referralPendingCode';

const MOST_INVITEES = 50;

/** The signed-in account's own code, which the server issues when there is none yet. */
async function ensureCode(): Promise<{ referral_code: string; referral_link: string }> {
  const answer = toMap(await callFunction('ensureReferralCode', {}));
  const referral_code = optionalText(answer.referral_code);
  // An answer without a code becomes an error here, so callers can count on a code that isn't
  // missing.
  if (!referral_code) throw new Error('Code de parrainage indisponible. Réessayez.');
  return { referral_code, referral_link: optionalText(answer.referral_link) ?? buildReferralLink(referral_code) };
}

async function claimCode(text: string): Promise<void> {
  const code = readReferralCode(text);
  if (!code) throw new Error('Code de parrainage invalide');
  await callFunction('claimReferralCode', { code });
  // Cleared only once the server has accepted the claim. A failed call throws before this line and
  // leaves the pending code for another attempt.
  await clearPendingCode();
}

/** Fails only for a code that the person has typed: they can say so to whoever gave it to them. */
async function bootstrapAfterSignup({ role, codeFromForm }: { role?: UserRole; codeFromForm?: string } = {}) {
  // This return also skips a typed code: a role that isn't eligible neither gets a code nor claims
  // one.
  if (role && !isReferralEligibleRole(role)) return clearPendingCode();
  // Kept apart from the claim, so that a failure to issue a code doesn't stop the account from
  // claiming one.
  await bestEffort('[referral] issuing a code', ensureCode);
  // A well-formed typed code goes before the pending one, and its failure reaches the caller. A
  // malformed one is passed over and the pending code gets its chance.
  if (readReferralCode(codeFromForm)) return claimCode(codeFromForm ?? '');
  const code = await getPendingCode();
  if (code) await bestEffort('[referral] claiming a code', () => claimCode(code));
}

/** Newest first. */
async function listInvitees(uid: string): Promise<ReferralInvitee[]> {
  const db = getDb();
  if (!db) return [];
  const newest = [where('referrer_uid', '==', uid), orderBy('created_at', 'desc'), limit(MOST_INVITEES)];
  try {
    // A cached read could give an empty list while offline; asking the server makes that a failure
    // that the caller can show.
    const { docs } = await getDocsFromServer(query(collection(db, 'referrals'), ...newest));
    return docs.map(document => referralInviteeFromFirestore(document.id, document.data()));
  } catch (failure) {
    throw readableFailure(failure);
  }
}

export const referralService = {
  isEligibleRole: isReferralEligibleRole,
  savePendingCode,
  savePendingCodeFromUrl,
  getPendingCode,
  clearPendingCode,
  ensureCode,
  claimCode,
  bootstrapAfterSignup,
  listInvitees,
};
