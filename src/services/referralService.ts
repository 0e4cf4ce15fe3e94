import { setStored } from '@/platform/deviceStore';
import { extractReferralCodeFromUrl } from './referralCodes';

/** It waits for an account that doesn't exist yet, so it carries no user's id. */
const PENDING_CODE_KEY = '@korvel/pending_referral_code';

export const referralService = {
  /** Keeps the code of an invitation's link for the sign-up. A link without one leaves an earlier code alone. */
  async savePendingCodeFromUrl(url: string): Promise<string | null> {
    const code = extractReferralCodeFromUrl(url);
    if (code) await setStored({ [PENDING_CODE_KEY]: code });
    return code;
  },
};
