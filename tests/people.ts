import { type Stored, toMap } from '@/core/records/read';
import { type User, userFromFirestore } from '@/core/records/user';
import { LINES } from '../backend/demo/lines.ts';
import { record } from '../backend/functions/shared/stored.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';

/** An administrator is a person with a claim in the token, whatever the role. */
export type Role = keyof typeof LINES | 'admin';

/** Without an age a player counts as a minor, so those who aren't marked as one get an adult's. */
const usualAge = (role: Role, { parental_settings }: Stored) =>
  (role === 'player' || role === 'admin') && !('is_minor' in toMap(parental_settings)) && { age: 26 };

/** A complete, ordinary account document of this role; `over` replaces fields, and adds entries to the profile. */
export function personOf(role: Role, number: number, email: string, now: Date, over: PlainRecord = {}): PlainRecord {
  const stored = role === 'admin' ? 'player' : role;
  return {
    display_name: `${role} ${number}`,
    email,
    role: stored,
    product_line: LINES[stored],
    email_verified: true,
    onboarding_documents_submitted: true,
    is_verified: true,
    verification_status: 'VERIFIED',
    is_active: true,
    city: 'Lyon',
    created_at: now,
    updated_at: now,
    ...over,
    profile: { ...usualAge(role, over), ...record(over.profile) },
  };
}

/** The same as the record of the application, for rules that need no backend. */
export const userOf = (role: Role, over: Stored = {}): User =>
  userFromFirestore(`${role}-1`, {
    ...personOf(role, 1, `${role}1@korvel.test`, new Date(2026, 0, 1)),
    ...over,
    profile: { ...usualAge(role, over), ...toMap(over.profile) },
  });
