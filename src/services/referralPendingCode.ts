/** The code that somebody arrived with. The start of the application needs this much, and nothing of the backend. */
import { getStored, removeStored, setStored } from '@/platform/deviceStore';
import { extractReferralCodeFromUrl, readReferralCode } from './referralCodes';

/** It waits for an account that doesn't exist yet, so it carries no user's id. */
const PENDING_CODE_KEY = '@korvel/pending_referral_code';

/** An invalid code leaves an earlier one in place. */
export async function savePendingCode(text: string): Promise<string | null> {
  const code = readReferralCode(text);
  if (code) await setStored({ [PENDING_CODE_KEY]: code });
  return code;
}

export const savePendingCodeFromUrl = (url: string): Promise<string | null> =>
  savePendingCode(extractReferralCodeFromUrl(url) ?? '');

export const getPendingCode = async (): Promise<string | null> => readReferralCode(await getStored(PENDING_CODE_KEY));

export const clearPendingCode = (): Promise<void> => removeStored(PENDING_CODE_KEY);
