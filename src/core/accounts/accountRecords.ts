/** The two collections that describe people. */
import { unlessRefused } from '../backend/failures';
import { RecordSet } from '../backend/recordSet';
import { type User, userFromFirestore } from '../records/user';
import { userCardFromFirestore } from '../records/userCard';

/** Read by the owner, operators and guardians, and a player's by checked staff. */
export const accounts = new RecordSet('users', userFromFirestore);

/** Read by every member. An account that a server function made has none until its first sign-in or a sweep. */
export const cards = new RecordSet('user_cards', userCardFromFirestore);

/**
 * Undefined for an account that is missing or closed to the caller. Any other failure is thrown.
 */
export const readAccountIfAllowed = (uid: string): Promise<User | undefined> => unlessRefused(accounts.get(uid));
