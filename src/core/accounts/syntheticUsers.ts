/** Accounts made for seeding, demonstrations and load measurements. */
import { type Stored, textList, toMap } from '../records/read';
import type { User } from '../records/user';
import type { UserCard } from '../records/userCard';
import { settings } from '../settings';

/**
 * `isSyntheticUser` relies on how `markersOf` fills these lists: no text is empty, the three plain
 * e-mail lists are in lower case, and a pattern has to fit the whole text.
 */
export interface SyntheticUserMarkers {
  uidPrefixes: string[];
  emailEndings: string[];
  emailFragments: string[];
  emails: string[];
  emailPatterns: RegExp[];
  namePatterns: RegExp[];
}

/** A card has no e-mail to match, so it stores the result in `is_synthetic`. */
type Account = Pick<User, 'uid' | 'email' | 'display_name'>;

function markersOf(lists: Stored): SyntheticUserMarkers {
  const texts = (list: unknown) => textList(list).filter(Boolean); // an empty marker would fit everybody
  const addresses = (list: unknown) => texts(list).map(text => text.toLowerCase());
  // Without the group, `a|b` would be anchored only at the start of `a` and the end of `b`.
  // Patterns keep their case, because lower-casing would turn `\D` into `\d`; one for e-mails is
  // compared with a lower-cased address.
  const patterns = (list: unknown) => texts(list).map(pattern => new RegExp(`^(?:${pattern})$`));
  return {
    uidPrefixes: texts(lists.uidPrefixes),
    emailEndings: addresses(lists.emailEndings),
    emailFragments: addresses(lists.emailFragments),
    emails: addresses(lists.emails),
    emailPatterns: patterns(lists.emailPatterns),
    namePatterns: patterns(lists.namePatterns),
  };
}

/** A typo in the setting must not keep the application from starting. */
export function readSyntheticUserMarkers(setting: string): SyntheticUserMarkers {
  try {
    // A blank setting counts as `{}` and gives no markers, without a warning.
    return markersOf(toMap(JSON.parse(setting.trim() || '{}')));
  } catch (failure) {
    console.warn('[syntheticUsers] SYNTHETIC_USER_MARKERS is unreadable, so no account is left out:', failure);
    return markersOf({});
  }
}

/**
 * Read once, when the module loads; a later change of the setting has no effect on this default.
 */
export const SYNTHETIC_USER_MARKERS = readSyntheticUserMarkers(settings.syntheticUserMarkers);

/**
 * One fitting marker is enough. Case is ignored for the address, but not for the uid or the name.
 */
export function isSyntheticUser(user: Account, markers = SYNTHETIC_USER_MARKERS): boolean {
  const email = user.email.trim().toLowerCase();
  return (
    markers.uidPrefixes.some(prefix => user.uid.startsWith(prefix)) ||
    markers.emailEndings.some(ending => email.endsWith(ending)) ||
    markers.emailFragments.some(fragment => email.includes(fragment)) ||
    markers.emails.includes(email) ||
    markers.emailPatterns.some(pattern => pattern.test(email)) ||
    markers.namePatterns.some(pattern => pattern.test(user.display_name.trim()))
  );
}

/**
 * The presence of `is_synthetic` tells a card from an account, so the stored result is used
 * wherever there is one.
 */
const isSynthetic = (user: Account | Pick<UserCard, 'is_synthetic'>) =>
  'is_synthetic' in user ? user.is_synthetic : isSyntheticUser(user);

export const filterRealUsers = <Row extends Account | Pick<UserCard, 'is_synthetic'>>(users: readonly Row[]): Row[] =>
  users.filter(user => !isSynthetic(user));
