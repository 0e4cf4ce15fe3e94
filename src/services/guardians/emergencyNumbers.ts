/**
 * Whom a coach calls when a child is hurt: the guardians, and those whom they have named. Checked staff of every club may
 * read a player's account, so the numbers have a record of their own, for the child's club only.
 */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { accounts, readAccountIfAllowed } from '@/core/accounts/accountRecords';
import { guardianEmailsMatch, guardianEmailsOf, normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { RecordSet } from '@/core/backend/recordSet';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { listOf, optionalText, toText } from '@/core/records/read';
import type { ParentalSettings } from '@/core/records/user';
import type { Listener } from '@/core/useLive';

export type EmergencyContact = NonNullable<ParentalSettings['emergency_contacts']>[number];

export interface GuardianNumber {
  email: string;
  name: string;
  /** Empty until the guardian has given one. */
  phone: string;
}

export interface EmergencyNumbers {
  guardians: GuardianNumber[];
  contacts: EmergencyContact[];
}

const contactsIn = (stored: unknown): EmergencyContact[] =>
  listOf(stored, ({ id, name, phone, relation }) => ({
    id: toText(id),
    name: toText(name),
    phone: toText(phone),
    relation: optionalText(relation),
  }));

const records = new RecordSet(
  'emergency_contacts',
  (_childUid, data): EmergencyNumbers => ({
    guardians: listOf(data.guardians, ({ email, name, phone }) => ({
      email: toText(email),
      name: toText(name),
      phone: toText(phone),
    })),
    contacts: contactsIn(data.contacts),
  }),
);

/** Older accounts hold the contacts themselves, until a guardian's application has moved them. */
const formerNumbers = (settings: ParentalSettings = {}): EmergencyNumbers => ({
  guardians: settings.guardian_name
    ? [{ email: normalizeGuardianEmail(settings.guardian_email), name: settings.guardian_name, phone: '' }]
    : [],
  contacts: contactsIn(settings.emergency_contacts),
});

const change = (childUid: string, next: (stored: EmergencyNumbers) => Partial<EmergencyNumbers>): Promise<void> =>
  transact(async tx => {
    const [child, stored] = await Promise.all([accounts.getIn(tx, childUid), records.getIn(tx, childUid)]);
    if (!child) throw new Error('Compte mineur introuvable.');
    const settings = child.parental_settings;
    const before = stored ?? formerNumbers(settings);
    const after = { ...before, ...next(before) };
    // The present ones, the main one first.
    const guardians = guardianEmailsOf(settings).flatMap(
      address => after.guardians.find(({ email }) => email === address) ?? [],
    );
    tx.set(records.at(childUid), stripUndefinedDeep({ ...after, guardians }));
    if (settings?.emergency_contacts?.length)
      tx.update(accounts.at(childUid), {
        'parental_settings.emergency_contacts': [],
        updated_at: serverTimestamp(),
      });
  });

const put = (childUid: string, contact: EmergencyContact): Promise<void> =>
  change(childUid, ({ contacts }) => ({ contacts: [...contacts.filter(({ id }) => id !== contact.id), contact] }));

const remove = (childUid: string, contactId: string): Promise<void> =>
  change(childUid, ({ contacts }) => ({ contacts: contacts.filter(({ id }) => id !== contactId) }));

/** Brings a guardian's own name and number in line beside each child. Never fails. */
async function shareOwn(own: GuardianNumber, ...childUids: string[]): Promise<void> {
  const isOwn = ({ email }: GuardianNumber) => email === own.email;
  for (const childUid of childUids)
    await bestEffort('[emergencyNumbers] shareOwn', async () => {
      const known = (await records.get(childUid))?.guardians.find(isOwn);
      if (known?.name === own.name && known.phone === own.phone) return;
      await change(childUid, ({ guardians }) => ({ guardians: [...guardians.filter(other => !isOwn(other)), own] }));
    });
}

/** With the transaction that ends the guardianship. It reads first, as a transaction must. */
async function dropGuardian(tx: Transaction, childUid: string, address?: string | null): Promise<void> {
  const stored = await records.getIn(tx, childUid);
  if (stored?.guardians.some(({ email }) => guardianEmailsMatch(email, address)))
    tx.update(records.at(childUid), {
      guardians: stored.guardians.filter(({ email }) => !guardianEmailsMatch(email, address)),
    });
}

/** For the child's checked coaches. */
const read = async (childUid: string): Promise<EmergencyNumbers> =>
  (await records.get(childUid)) ?? formerNumbers((await readAccountIfAllowed(childUid))?.parental_settings);

/** For the guardians. Undefined until one of their phones has written it. */
const follow = ({ onChange, onFailure }: Listener<EmergencyNumbers | undefined>, childUid: string): (() => void) =>
  records.followOne(childUid, onChange, onFailure);

export const emergencyNumbers = { read, follow, formerNumbers, put, remove, shareOwn, dropGuardian };
