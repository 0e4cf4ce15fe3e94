/** The people whom a minor may exchange messages with. */
import { listOf, textList, textOnly, toMap } from '../records/read';
import type { User } from '../records/user';

type Supervised = Pick<User, 'parental_settings'>;

/**
 * The index of this person's approval in the minor's list. The access rules can't search a list, so
 * they are given the index.
 */
export function approvalPosition({ parental_settings: settings }: Supervised, uid: string): number | undefined {
  const contacts = settings?.approved_contacts;
  if (!Array.isArray(contacts) || textList(settings?.guardian_limits?.blocked_uids).includes(uid)) return undefined;
  const position = contacts.map(toMap).findIndex(contact => contact.uid === uid && contact.approved === true);
  return position < 0 ? undefined : position;
}

export const approvalsOf = (minor: Supervised): { uid: string; position: number }[] =>
  listOf(minor.parental_settings?.approved_contacts, contact => textOnly(contact.uid) ?? '').flatMap(uid => {
    const position = approvalPosition(minor, uid);
    return position === undefined ? [] : [{ uid, position }];
  });
