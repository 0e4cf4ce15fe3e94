/** Who answers for which child: how operators see it, set it up and end it. */
import { where } from 'firebase/firestore';
import { changesOf, openAccount } from '@/core/accounts/accountDocument';
import { accounts } from '@/core/accounts/accountRecords';
import { guardianEmailsMatch, normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { findForAll } from '@/core/backend/findForAll';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import type { ParentalSettings, User } from '@/core/records/user';
import { emergencyNumbers } from '@/services/guardians/emergencyNumbers';
import { forgetNoticesToFormer } from '@/services/guardians/guardianNotifications';
import { GUARDIAN_ENTRIES, minorsOf } from '@/services/guardians/linkedMinors';
import { logByOperator } from './operator';

/** An adult's access to a child's account. */
export interface FamilyTie {
  child: { uid: string; name: string };
  /** A guardian without an account is known by the address alone. */
  guardian: { uid?: string; name: string; address: string };
}

/**
 * A code is mapped to its id alone, which is all that `endGuardianship` needs to delete it.
 */
const codes = new RecordSet('family_codes', code => code);

/**
 * Drops the accounts that weren't found and keeps one entry for each uid, in the order of first
 * appearance: [A, undefined, B, A] gives [A, B].
 */
const byUid = (people: readonly (User | undefined)[]): User[] => [
  ...new Map(people.flatMap(person => (person ? [[person.uid, person] as const] : []))).values(),
];

const tieOf = (child: User, guardian: User): FamilyTie => ({
  child: { uid: child.uid, name: child.display_name },
  guardian: { uid: guardian.uid, name: guardian.display_name, address: normalizeGuardianEmail(guardian.email) },
});

async function readGuardians(child: User): Promise<FamilyTie[]> {
  const settings = child.parental_settings ?? {};
  // Empty entries are filtered out, so that they neither reach the query nor become a guardian
  // without an address.
  const addresses = GUARDIAN_ENTRIES.map(entry => normalizeGuardianEmail(settings[entry])).filter(Boolean);
  // A guardian is recorded in two places: by address in the child's settings, and by the child's
  // uid in the adult's `parent_of`. Either may exist without the other, so both are searched, and
  // `byUid` merges whoever turns up twice.
  const [named, linked] = await Promise.all([
    findForAll(addresses, some => accounts.find(where('email', 'in', some))),
    accounts.find(where('parent_of', 'array-contains', child.uid)),
  ]);
  const ties = byUid([...named, ...linked]).map(guardian => tieOf(child, guardian));
  // An address that belongs to an account found above is already in a tie. With addresses A and B,
  // and an account for A only, B alone is listed here without a uid. Both sides are normalized, so
  // differences in spelling that this removes don't produce a second tie.
  const withoutAccount = addresses.filter(address => !ties.some(({ guardian }) => guardian.address === address));
  return [
    ...ties,
    ...withoutAccount.map(address => ({
      child: { uid: child.uid, name: child.display_name },
      guardian: { name: settings.guardian_name ?? '', address },
    })),
  ];
}

async function readChildren(guardian: User): Promise<FamilyTie[]> {
  const address = normalizeGuardianEmail(guardian.email);
  // The first result holds the children named in `parent_of`; the rest hold one list for each of
  // `GUARDIAN_ENTRIES`. Without an address those lookups are skipped and give empty lists. A uid
  // whose account is gone yields undefined, which `byUid` drops.
  const [linked, ...named] = await Promise.all([
    Promise.all((guardian.parent_of ?? []).map(uid => accounts.get(uid))),
    ...GUARDIAN_ENTRIES.map(entry => (address ? accounts.find(...minorsOf(address, entry)) : [])),
  ]);
  return byUid([...linked, ...named.flat()]).map(child => tieOf(child, guardian));
}

/** Those who answer for this person, and those for whom they answer. */
async function readFamily(uid: string): Promise<FamilyTie[]> {
  const user = await accounts.get(uid);
  // An unknown uid gives an empty list. Otherwise the guardians come before the children.
  return user ? (await Promise.all([readGuardians(user), readChildren(user)])).flat() : [];
}

async function linkParentToChild(parentUid: string, childUid: string): Promise<void> {
  if (parentUid === childUid) throw new Error('Un compte ne peut pas être son propre parent.');
  await transact(async (tx, db) => {
    // Both accounts are read before either is written, because a Firestore transaction refuses
    // reads after writes. The checks below therefore judge the same state that is changed.
    const [parent, child] = await Promise.all([openAccount(tx, db, parentUid), openAccount(tx, db, childUid)]);
    if (!parent) throw new Error('Compte parent introuvable.');
    if (!child) throw new Error('Compte enfant introuvable.');
    if (parent.user.role !== 'parent') throw new Error('Le compte source n’est pas un parent.');
    const settings = child.user.parental_settings ?? {};
    // The set makes linking twice harmless: ['a', 'b'] with 'b' added stays as it is. A missing
    // `parent_of` starts an empty set.
    const children = new Set(parent.user.parent_of).add(childUid);
    parent.write(changesOf({ parent_of: [...children], product_line: 'parent' }));
    // An address or name that is already stored is kept, and the parent's own only fills a gap.
    // Supervision is switched on unless it was explicitly false. `parent_uid`, by contrast, is
    // replaced by the newly linked parent.
    child.write(
      changesOf(
        {
          is_minor: true,
          parent_uid: parentUid,
          guardian_email: settings.guardian_email || normalizeGuardianEmail(parent.user.email),
          guardian_name: settings.guardian_name || parent.user.display_name || 'Parent',
          supervision_enabled: settings.supervision_enabled !== false,
        },
        'parental_settings',
      ),
    );
    // Awaited inside the callback, so that the copies are dealt with before the transaction can
    // finish.
    await parent.writeCopies();
    await child.writeCopies();
  });
}

/** The remaining guardian, if there is one, becomes the main one. */
function withoutGuardian(settings: ParentalSettings, uid?: string, address?: string) {
  // Only the settings that change are returned, with null to clear one. A condition that isn't met
  // spreads nothing, and so leaves its stored value alone.
  const { guardian_email, guardian_email_secondary: second, approved_contacts = [] } = settings;
  const leavesSecond = guardianEmailsMatch(second, address);
  const leavesMain = guardianEmailsMatch(guardian_email, address);
  // With A as main and B as second address, removing A makes B the main one and clears the second
  // address and the name, which belonged to A. Removing B clears only the second. If both entries
  // match, nobody is left to move up, and both become null. The order counts: the later spread
  // overrides the earlier one.
  return {
    ...(uid && settings.parent_uid === uid && { parent_uid: null }),
    ...(leavesSecond && { guardian_email_secondary: null }),
    ...(leavesMain && {
      guardian_email: (!leavesSecond && second) || null,
      guardian_email_secondary: null,
      guardian_name: null,
    }),
    ...(uid &&
      approved_contacts.some(contact => contact.uid === uid) && {
        approved_contacts: approved_contacts.filter(contact => contact.uid !== uid),
      }),
  };
}

/** The address alone makes somebody a guardian, so it goes with the link. */
async function endGuardianship(childUid: string, { uid, address }: Partial<FamilyTie['guardian']>): Promise<void> {
  // A code that the guardian may have seen would let them in again.
  const shown = await codes.find(where('child_uid', '==', childUid));
  // The codes are looked up beforehand because a transaction of the Firestore web SDK reads single
  // documents and can't run a query.
  await transact(async (tx, db) => {
    // A guardian known only by address has no account to open, and the child's may be gone, so
    // each later step copes with either being undefined.
    const [parent, child] = await Promise.all([
      uid ? openAccount(tx, db, uid) : undefined,
      openAccount(tx, db, childUid),
    ]);
    // The account's current address comes before the one in the tie, which may have been listed
    // earlier. `unlinkParentFromChild` passes no address at all and relies on this.
    const formerAddress = parent?.user.email ?? address;
    await emergencyNumbers.dropGuardian(tx, childUid, formerAddress);
    // Removes every occurrence of the child; a missing list is written as an empty one.
    parent?.write(changesOf({ parent_of: (parent.user.parent_of ?? []).filter(each => each !== childUid) }));
    const settings = child?.user.parental_settings;
    if (settings) child.write(changesOf(withoutGuardian(settings, uid, formerAddress), 'parental_settings'));
    await parent?.writeCopies();
    await child?.writeCopies();
    // Deleted together with the link, so the guardianship can't end while a code found above stays
    // behind.
    for (const code of shown) tx.delete(codes.at(code));
  });
  // Runs only after the transaction has gone through.
  await forgetNoticesToFormer(childUid);
}

/**
 * Needs a uid only, and writes no log entry, unlike `removeGuardian`.
 */
const unlinkParentFromChild = (parentUid: string, childUid: string): Promise<void> =>
  endGuardianship(childUid, { uid: parentUid });

async function removeGuardian({ child, guardian }: FamilyTie): Promise<void> {
  // Awaited first, so a removal that failed isn't logged as done.
  await endGuardianship(child.uid, guardian);
  await logByOperator({
    action: 'guardian_removed',
    target_type: 'user',
    target_id: child.uid,
    summary: `Responsable retiré · ${guardian.address || guardian.uid}`,
  });
}

export const adminFamily = { readFamily, linkParentToChild, unlinkParentFromChild, removeGuardian };
