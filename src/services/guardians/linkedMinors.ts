/** The children of a guardian. */

import { limit, type QueryConstraint, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { orEmpty } from '@/core/backend/recordSet';
import type { ParentalRuntime, ParentalSettings, User } from '@/core/records/user';
import { resolveRuntimeMinutesUsed } from '../screenTime';
import { buildParentalAlerts, effectiveSettings } from './guardianSettings';

/** A supervised child as the guardian sees them. */
export interface LinkedMinor {
  uid: string;
  display_name: string;
  settings: ParentalSettings;
  runtime?: ParentalRuntime;
  minutesUsedToday: number;
  alerts: string[];
}

/** The access rules refuse a longer list. */
const LIST_SIZE = 20;

export function toLinkedMinor({ uid, display_name, parental_settings, parental_runtime: runtime }: User): LinkedMinor {
  const standing = {
    settings: effectiveSettings(parental_settings),
    minutesUsedToday: resolveRuntimeMinutesUsed(runtime),
  };
  return { uid, display_name, runtime, ...standing, alerts: buildParentalAlerts(standing) };
}

/** The entries of a minor's settings that name a guardian, the main one first. */
export const GUARDIAN_ENTRIES = ['guardian_email', 'guardian_email_secondary'] as const;

/** Takes a normalised address. */
export const minorsOf = (address: string, entry: (typeof GUARDIAN_ENTRIES)[number]): QueryConstraint[] => [
  where(`parental_settings.${entry}`, '==', address),
  where('parental_settings.is_minor', '==', true),
  limit(LIST_SIZE),
];

async function readLinkedMinors(address: string): Promise<LinkedMinor[]> {
  const lists = await Promise.all(GUARDIAN_ENTRIES.map(entry => accounts.find(...minorsOf(address, entry))));
  return [...new Map(lists.flat().map(minor => [minor.uid, minor])).values()].map(toLinkedMinor);
}

/** Minors whose main guardian has this address come first. */
export async function listLinkedMinors(email: string): Promise<LinkedMinor[]> {
  const address = normalizeGuardianEmail(email);
  return address ? orEmpty(readLinkedMinors(address), '[parentalGuardianService] listLinkedMinors') : [];
}
