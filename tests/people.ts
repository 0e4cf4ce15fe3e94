import { type User, userFromFirestore } from '@/core/records/user';
import { LINES } from '../backend/demo/lines.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';

/** An administrator is a person with a claim in the token, whatever the role. */
export type Role = keyof typeof LINES | 'admin';

/** A complete, ordinary account document of this role. */
export function personOf(role: Role, number: number, email: string, now: Date): PlainRecord {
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
    profile: {},
    created_at: now,
    updated_at: now,
  };
}

/**
 * The record of an ordinary person of this role, for rules that need no backend; `stored` is merged
 * into the document.
 */
export const userOf = (role: Role, stored: Record<string, unknown> = {}): User =>
  userFromFirestore(`${role}-1`, { ...personOf(role, 1, `${role}1@korvel.test`, new Date(2026, 0, 1)), ...stored });
