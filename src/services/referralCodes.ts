/** What a referral code looks like, who gets one, and the link that carries it. */
import type { UserRole } from '@/core/roles';
import { settings } from '@/core/settings';
import { secureRandom } from '@/platform/random';

export const REFERRAL_ELIGIBLE_ROLES: readonly UserRole[] = [
  'player',
  'coach',
  'club',
  'recruiter',
  'agent',
  'physio',
  'sponsor',
  'organizer',
];

/** Without the characters that people mix up: I and 1, O and 0. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

export const normalizeReferralCode = (text: string): string => text.toUpperCase().replace(/[^A-Z0-9]/g, '');

export const isValidReferralCodeFormat = (text: string): boolean => /^.{6,12}$/.test(normalizeReferralCode(text));

/** The normalised code, or null for an invalid one. */
export const readReferralCode = (text?: string | null): string | null =>
  text && isValidReferralCodeFormat(text) ? normalizeReferralCode(text) : null;

export const isReferralEligibleRole = (role: UserRole): boolean => REFERRAL_ELIGIBLE_ROLES.includes(role);

export const generateReferralCode = (randomSource = secureRandom): string =>
  Array.from({ length: 8 }, () => SIGNS[Math.floor(randomSource() * SIGNS.length)]).join('');

/** Empty without a web site: there is no page to invite to. */
export const buildReferralLink = (code: string, siteBase = settings.siteUrl): string =>
  siteBase && `${siteBase.replace(/\/$/, '')}/?ref=${normalizeReferralCode(code)}`;

/** What somebody who isn't on Korvel yet is sent. `clubName` is the club that awaits them. */
export const referralInvitation = (code: string, link: string, clubName?: string): string =>
  [`Rejoins ${clubName ? `${clubName} sur Korvel` : 'Korvel'} avec mon code ${code}`, link].filter(Boolean).join(' : ');

/** Only the query is read, so the application's own scheme and a bare path do as well as a web address. */
export function extractReferralCodeFromUrl(url: string): string | null {
  const text = url.trim();
  try {
    const { searchParams } = new URL(/^[a-z][a-z\d+.-]*:/i.test(text) ? text : `https://korvel.invalid/${text}`);
    return readReferralCode(searchParams.get('ref') ?? searchParams.get('referral'));
  } catch {
    return null;
  }
}

export const referralDocId = (first: string, second: string): string => `${first}_${second}`;
