/** A guardian is known only by the address that the minor's settings name. */

import { secureRandom } from '@/platform/random';
import { textOnly } from '../records/read';
import type { ParentalSettings } from '../records/user';

// The settings aren't validated when they are read, so the address may be of any type.
export const normalizeGuardianEmail = (email?: string | null): string => textOnly(email)?.trim().toLowerCase() ?? '';

export function guardianEmailsMatch(a?: string | null, b?: string | null): boolean {
  const address = normalizeGuardianEmail(a);
  return address !== '' && address === normalizeGuardianEmail(b);
}

export const isGuardianForMinorSettings = (settings: ParentalSettings | undefined, email?: string | null): boolean =>
  guardianEmailsMatch(settings?.guardian_email, email) ||
  guardianEmailsMatch(settings?.guardian_email_secondary, email);

/** A supervised minor's guardians, the main one first, each address once. */
export function guardianEmailsOf(settings?: ParentalSettings): string[] {
  if (settings?.is_minor !== true) return [];
  const named = [settings.guardian_email, settings.guardian_email_secondary].map(normalizeGuardianEmail);
  return [...new Set(named.filter(Boolean))];
}

/** Six digits, the first of which is never 0. */
export const generateGuardianInviteCode = (): string => String(100_000 + Math.floor(secureRandom() * 900_000));
