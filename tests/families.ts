import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import { type User, userFromFirestore } from '@/core/records/user';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Kit } from './kit';

/** What makes a player of the kit a supervised minor: `kit.person('player', childOf(parent))`. */
export const childOf = (guardian: { email: string }, settings: PlainRecord = {}): PlainRecord => ({
  profile: { age: 14 },
  parental_settings: { ...DEFAULT_PARENTAL_SETTINGS, is_minor: true, guardian_email: guardian.email, ...settings },
});

/** An entry of a minor's contacts. */
export const contact = ({ uid }: { uid: string }, approved = true) => ({
  uid,
  name: 'Contact',
  role: 'coach',
  approved,
});

/** The account as the backend holds it now. */
export const storedUser = (kit: Kit, { uid }: { uid: string }): User =>
  userFromFirestore(uid, kit.backend.records.get(`users/${uid}`) ?? {});

/** Merges these entries into a minor's stored settings, bypassing the access rules. */
export function storeSettings(kit: Kit, { uid }: { uid: string }, settings: PlainRecord): void {
  const stored = kit.backend.records.get(`users/${uid}`)?.parental_settings;
  kit.changeAccount(uid, { parental_settings: Object.assign({}, stored, settings) });
}
