/**
 * The documents that other people read in place of an account. Access rules open a document whole or not at all, so
 * each audience gets its own:
 *
 *   user_cards/{uid}                       every member
 *   user_cards/{uid}/contacts/{field}      an adult's phone, e-mail or other contact: the audience its owner chose,
 *                                          for the roles whose contacts a screen shows
 *   user_cards/{uid}/approvals/{sender}    that a minor's list approves this sender: the sender alone
 *
 * The demonstration data and the test kit use this file too, so its imports are relative and need no backend client.
 */
import { isDocumentId } from '../../backend/documentId';
import { round } from '../../numbers';
import { type Stored, toMap } from '../../records/read';
import { type User, userFromFirestore } from '../../records/user';
import {
  CARD_FIELDS,
  CARD_PROFILE_ENTRIES,
  FORMER_CARD_FIELDS,
  LONGEST_CARD_TEXTS,
  MINORS_CARD_ENTRIES,
} from '../../records/userCard';
import { foldText } from '../../text';
import { approvalsOf } from '../approvedContacts';
import { CONTACT_FIELDS, sharesContacts } from '../contactPrivacy';
import { isPlatformAdminEmail } from '../listedAccounts';
import { isMinorUser } from '../minors';
import { isSyntheticUser } from '../syntheticUsers';

/** Documents by their paths. */
export type Copies = ReadonlyMap<string, Stored>;

export const cardPath = (uid: string) => `user_cards/${uid}`;
export const contactsPath = (uid: string) => `${cardPath(uid)}/contacts`;
export const approvalsPath = (uid: string) => `${cardPath(uid)}/approvals`;

const MAX_NAME_WORDS = 6;
const MAX_PREFIX_LENGTH = 10;

/** The words of a name, as they are compared in a search. */
export const nameWords = (name: string): string[] => foldText(name).match(/[^\s'.,()-]+/g) ?? [];

/** A word as `name_prefixes` can hold it: its first letters. */
export const searchedPrefix = (word: string): string => [...word].slice(0, MAX_PREFIX_LENGTH).join('');

/** The backend has no text search, so a card lists the beginnings of its name's words (see `findPeopleByName`). */
function namePrefixes(name: string): string[] {
  const prefixesOf = (word: string) =>
    [...searchedPrefix(word)].map((_letter, last, letters) => letters.slice(0, last + 1).join(''));
  return [...new Set(nameWords(name).slice(0, MAX_NAME_WORDS).flatMap(prefixesOf))];
}

function fitsOnCard(name: string, value: unknown): boolean {
  const longest = LONGEST_CARD_TEXTS[name];
  return longest === undefined || value === null || (typeof value === 'string' && value.length <= longest);
}

const pick = (map: Stored, names: readonly string[]): Stored =>
  Object.fromEntries(
    names.flatMap(name => (map[name] === undefined || !fitsOnCard(name, map[name]) ? [] : [[name, map[name]]])),
  );

function profileEntries({ role }: User, isMinor: boolean): readonly string[] {
  if (isMinor) return MINORS_CARD_ENTRIES;
  // A coach's licence is a credential to show; a player's number identifies them at the federation.
  return role === 'player' ? CARD_PROFILE_ENTRIES : [...CARD_PROFILE_ENTRIES, 'license_number'];
}

/**
 * The card's fields. Values are copied without mapping, because the access rules compare them with
 * the account's. A minor's family and club see as much as an adult's card holds; that is never stored.
 */
export function cardOf(uid: string, account: Stored, { isForOwnPeople = false } = {}): Stored {
  const user = userFromFirestore(uid, account);
  const is_minor = isMinorUser(user);
  const place = is_minor ? undefined : user.location;
  const isOnEarth = place && Number.isFinite(place.latitude + place.longitude);
  return {
    ...pick(account, [...CARD_FIELDS, ...FORMER_CARD_FIELDS]),
    profile: pick(toMap(account.profile), profileEntries(user, is_minor && !isForOwnPeople)),
    ...(isOnEarth && { location: { latitude: round(place.latitude, 2), longitude: round(place.longitude, 2) } }),
    name_prefixes: namePrefixes(user.display_name),
    is_minor,
    is_synthetic: isSyntheticUser(user),
  };
}

const contactCopies = (user: User): [string, Stored][] =>
  CONTACT_FIELDS.flatMap(([field, name]) =>
    user[name] ? [[`${contactsPath(user.uid)}/${field}`, { value: user[name] }]] : [],
  );

const approvalCopies = (minor: User): [string, Stored][] =>
  approvalsOf(minor)
    .filter(({ uid }) => isDocumentId(uid))
    .map(({ uid, position }) => [`${approvalsPath(minor.uid)}/${uid}`, { position }]);

/**
 * Empty for a missing account. An operator's address is half of the console's sign-in, so operators
 * have no contacts.
 */
export function publicCopiesOf(uid: string, account: Stored | undefined, { isOperator = false } = {}): Copies {
  if (!account) return new Map();
  const user = userFromFirestore(uid, account);
  const card: [string, Stored] = [cardPath(uid), cardOf(uid, account)];
  if (isMinorUser(user)) return new Map([card, ...approvalCopies(user)]);
  const isReachable = sharesContacts(user.role) && !isOperator && !isPlatformAdminEmail(user.email);
  return new Map(isReachable ? [card, ...contactCopies(user)] : [card]);
}

/** The backend returns a map's entries in no fixed order. */
const withSortedKeys = (_key: string, value: unknown) =>
  toMap(value) === value
    ? Object.fromEntries(Object.entries(toMap(value)).sort(([a], [b]) => (a < b ? -1 : 1)))
    : value;
const isSame = (a?: Stored, b?: Stored) => JSON.stringify(a, withSortedKeys) === JSON.stringify(b, withSortedKeys);

/** The writes that turn `before` into `after`; a path without fields is to be deleted. */
export const changedCopies = (before: Copies, after: Copies): [path: string, fields: Stored | undefined][] =>
  [...new Set([...before.keys(), ...after.keys()])]
    .filter(path => !isSame(before.get(path), after.get(path)))
    .map(path => [path, after.get(path)]);
