/**
 * What commands need to know about a person to protect minors. It only shapes requests; the access
 * rules enforce.
 */

import { getFirebaseAuth } from '../backend/accounts';
import { isCheckedStaff } from '../roles';
import { cards, readAccountIfAllowed } from './accountRecords';
import { isSignedInAdmin } from './adminClaim';
import { guardianEmailsOf } from './guardianEmails';
import { isMinorUser } from './minors';

export interface Standing {
  uid: string;
  clubId?: string;
  isMinor: boolean;
  isCheckedStaff: boolean;
}

/** From the card, or from the account while it has no card. Undefined when neither can be read. */
export async function findStanding(uid: string): Promise<Standing | undefined> {
  const person = (await cards.get(uid)) ?? (await readAccountIfAllowed(uid));
  if (!person) return undefined;
  const isMinor = 'is_minor' in person ? person.is_minor : isMinorUser(person);
  return { uid, clubId: person.profile.club_id, isMinor, isCheckedStaff: isCheckedStaff(person) };
}

/** Somebody unknown counts as an adult without a club. */
export const readStanding = async (uid: string): Promise<Standing> =>
  (await findStanding(uid)) ?? { uid, isMinor: false, isCheckedStaff: false };

/** Checked staff or an operator. */
export async function isCallerChecked(): Promise<boolean> {
  return (await isSignedInAdmin()) || (await readStanding(getFirebaseAuth()?.currentUser?.uid ?? '')).isCheckedStaff;
}

/** Only the family, operators and checked staff learn them. */
export const findGuardianEmails = async (uid: string): Promise<string[]> =>
  guardianEmailsOf((await readAccountIfAllowed(uid))?.parental_settings);

/** The main guardian's, or else the co-guardian's. */
export const getGuardianEmailForMinor = async (uid: string): Promise<string | undefined> =>
  (await findGuardianEmails(uid))[0];
