import type { PlainRecord } from '../backend/server/documents/records.ts';

/** The product line in which each role is at home. */
const LINES = {
  player: 'amateur',
  coach: 'amateur',
  club: 'amateur',
  organizer: 'pro',
  parent: 'parent',
  supporter: 'supporter',
  sponsor: 'sponsor',
};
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
