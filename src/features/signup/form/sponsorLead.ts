/*
 * Turns a finished sign-up into the lead for sponsors and posts it as JSON. The lead is built
 * first, with its texts tidied, and then sent. Whatever happens on the way comes back as a result
 * with a message in French, so the caller has to look at ok instead of catching.
 */
import { httpFunctionAddress } from '@/core/backend/app';
import { textOnly, toMap } from '@/core/records/read';
import { settings } from '@/core/settings';
import { normalizeEmail } from '../validation/fieldRules';
import type { Signup } from './signup';

/** What the product's web site is told of a new sponsor. The choices are the French texts of the form. */
export interface SponsorSignupLead {
  companyName: string;
  sector: string;
  contactName: string;
  budget: string;
  goals: readonly string[];
  audience: readonly string[];
  regions: readonly string[];
  sports: readonly string[];
  email: string;
  /**
   * Undefined when left blank, and JSON.stringify then drops the key from the body.
   */
  phone?: string;
  message?: string;
}

export type SponsorSignupResult = { ok: true } | { ok: false; error: string };

/**
 * Has no leading slash, since the slash is added where the address is put together.
 */
const PATH = 'api/sponsor/signup';

export const sponsorLeadOf = (signup: Signup): SponsorSignupLead => ({
  companyName: signup.structureName.trim(),
  sector: signup.sponsorSector,
  contactName: signup.displayName.trim(),
  budget: signup.sponsorBudget,
  goals: signup.sponsorGoals,
  audience: signup.sponsorAudience,
  regions: signup.sponsorRegions,
  sports: signup.sponsorSports,
  email: normalizeEmail(signup.email),
  phone: signup.sponsorPhone.trim() || undefined,
  message: signup.professionalHeadline.trim() || undefined,
});

/** Never rejects. A build without a web site asks the backend's own stand-in. */
export async function submitSponsorSignup(
  lead: SponsorSignupLead,
  { siteUrl, mobileClientKey }: Pick<typeof settings, 'siteUrl' | 'mobileClientKey'> = settings,
): Promise<SponsorSignupResult> {
  try {
    const answer = await fetch(siteUrl ? `${siteUrl}/${PATH}` : (httpFunctionAddress(PATH) ?? `/${PATH}`), {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        ...(mobileClientKey && { 'x-korvel-mobile-key': mobileClientKey }),
      },
      body: JSON.stringify(lead),
    });
    // fetch resolves for HTTP errors too, so a refusal shows only here.
    if (answer.ok) return { ok: true };
    // A body that isn't JSON must not land in the outer catch, which would blame the connection.
    const refusal = toMap(await answer.json().catch(() => undefined));
    return { ok: false, error: textOnly(refusal.error) ?? 'Inscription sponsor impossible' };
  } catch {
    return { ok: false, error: 'Connexion impossible. Réessayez plus tard' };
  }
}
