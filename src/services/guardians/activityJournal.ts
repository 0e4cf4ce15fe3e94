/**
 * What a supervised minor does in the application: sign-ins, time in each section, messages sent, and never their text.
 * It is kept on the device, and in the minor's settings for the guardian and for the minor's other devices.
 */
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { isKnownMinor } from '@/core/accounts/minors';
import { getDb } from '@/core/backend/documents';
import { bestEffort } from '@/core/bestEffort';
import { listOf, oneOf, optionalNumber, optionalText, toText } from '@/core/records/read';
import type { User } from '@/core/records/user';
import { randomBase36 } from '@/core/stampedId';
import { now } from '@/core/time';
import { turns } from '@/core/turns';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import { getScreenTimeDayKey } from '../screenTime';

const ENTRY_TYPES = ['login', 'section_time', 'message_sent'] as const;
export type ParentalJournalEntryType = (typeof ENTRY_TYPES)[number];

export interface ParentalJournalEntry {
  id: string;
  /** ISO 8601, in UTC. */
  at: string;
  type: ParentalJournalEntryType;
  label: string;
  /** The main tab whose time it is. */
  section?: string;
  minutes?: number;
}

const MAX_ENTRIES = 40;

// The account's settings aren't validated when they are read.
const entriesOf = (stored: unknown): ParentalJournalEntry[] =>
  listOf(stored, entry => {
    const type = oneOf(entry.type, ENTRY_TYPES);
    const minutes = optionalNumber(entry.minutes);
    const section = optionalText(entry.section);
    return {
      id: toText(entry.id),
      at: toText(entry.at),
      type: type ?? 'login',
      label: type ? toText(entry.label) : '',
      ...(section && { section }),
      ...(minutes && { minutes }),
    };
  }).filter(({ id, label }) => id && label);

/** Of two entries with one id, the later list's counts. */
function merged(...lists: ParentalJournalEntry[][]): ParentalJournalEntry[] {
  const entries = [...new Map(lists.flat().map(entry => [entry.id, entry])).values()];
  return entries.sort((a, b) => b.at.localeCompare(a.at)).slice(0, MAX_ENTRIES);
}

const deviceKey = (uid: string) => `korvel_parental_journal:${uid}:${getScreenTimeDayKey()}`;

async function list(uid: string, remote?: unknown): Promise<ParentalJournalEntry[]> {
  const onDevice = await getStoredJson(deviceKey(uid)).catch(() => undefined);
  return merged(entriesOf(remote), entriesOf(onDevice));
}

/** Each entry is added to the list that the one before it has stored, on the device and in the account. */
const inTurn = turns();
const mirrorInTurn = turns();

/** Merged with what the minor's other devices have stored meanwhile. */
async function mirror(uid: string, entries: ParentalJournalEntry[]): Promise<void> {
  if (!getDb()) return;
  await changeAccount(uid, ({ user, write }) => {
    const activity_journal = merged(entriesOf(user.parental_settings?.activity_journal), entries);
    write(changesOf({ activity_journal }, 'parental_settings'));
  });
}

type Details = Pick<ParentalJournalEntry, 'section' | 'minutes'>;

async function add(
  uid: string,
  type: ParentalJournalEntryType,
  label: string,
  details: Details = {},
  remote?: unknown,
): Promise<ParentalJournalEntry[]> {
  const time = now();
  const entry = { id: `${time.getTime()}-${randomBase36(6)}`, at: time.toISOString(), type, label, ...details };
  const entries = merged(await list(uid, remote), [entry]);
  await setStored({ [deviceKey(uid)]: JSON.stringify(entries) });
  void bestEffort('[parentalActivityJournalService] mirror', () => mirrorInTurn(() => mirror(uid, entries)));
  return entries;
}

const log = (...entry: Parameters<typeof add>): Promise<ParentalJournalEntry[]> => inTurn(() => add(...entry));

const SECTION_LABELS = new Map([
  ['home', 'Accueil'],
  ['matchs', 'Matchs'],
  ['recrutement', 'Mercato'],
  ['messages', 'Messages'],
  ['covoiturage', 'Covoiturage'],
  ['profil', 'Profil'],
  ['shop', 'Boutique'],
  ['reels', 'Reels'],
  ['sante', 'Santé'],
]);

const sectionLabel = (section: string): string => SECTION_LABELS.get(section) ?? section;

export const parentalActivityJournalService = { list, log, sectionLabel };

/** For the chat, after each message that it has sent. Does nothing for an adult. */
export async function logParentalMessageSent(profile?: User): Promise<void> {
  if (!profile || !isKnownMinor(profile)) return;
  await log(profile.uid, 'message_sent', 'Message envoyé', {}, profile.parental_settings?.activity_journal);
}
