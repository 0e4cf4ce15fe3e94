/**
 * Keeps what `userStateStore` holds between two starts: a copy on the device, and a document that follows the person to
 * other devices. Nothing is saved before an account's own state has been read, or an empty start would replace it.
 */
import { getDocFromServer, serverTimestamp } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { getDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { UserStateSnapshot } from '@/core/userState/heldUserState';
import { addXp, mergeProgression } from '@/core/userState/progression';
import { userStateStore } from '@/core/userState/userStateStore';
import { getStored, getStoredJson, removeStored, setStored } from '@/platform/deviceStore';
import {
  BRAIN_STATE_VERSION,
  type BrainState,
  fromDeviceCopy,
  fromFirestoreDoc,
  isNewerState,
  toFirestoreDoc,
} from './brainStateRecord';

const deviceKey = (uid: string) => `korvel_v3_brain_v1:${uid}`;
/** Marks a device copy with points that the document hasn't got yet. */
const unsentKey = (uid: string) => `korvel_unsent_v1:${deviceKey(uid)}`;
const DOCUMENT = ['v3_brain', 'state'] as const;

export const loadBrainStateLocal = async (uid: string): Promise<BrainState | undefined> =>
  fromDeviceCopy(await getStoredJson(deviceKey(uid)));

export const clearBrainStateLocal = (uid: string): Promise<void> => removeStored(deviceKey(uid), unsentKey(uid));

/** Fails when it can't be read, which is something else than an account without a state. */
export async function loadBrainStateRemote(uid: string): Promise<BrainState | undefined> {
  const db = getDb();
  return db && fromFirestoreDoc((await getDocFromServer(documentAt(db, 'users', uid, ...DOCUMENT))).data());
}

/** Leaves a newer version's document alone, and points that another device has earned meanwhile. */
export const saveBrainStateRemote = (uid: string, state: BrainState): Promise<void> =>
  transact(async (tx, db) => {
    const reference = documentAt(db, 'users', uid, ...DOCUMENT);
    const stored = (await tx.get(reference)).data();
    if (stored && isNewerState(stored)) return;
    const progression = mergeProgression(state.progression, fromFirestoreDoc(stored)?.progression);
    const fields = toFirestoreDoc({ ...state, progression });
    tx.set(reference, { ...fields, updated_at: serverTimestamp() }, { merge: true });
  });

/** One account's time in the store, which its sign-out empties. */
interface Visit {
  uid: string;
  /** Whether the document has been read. Undefined after a failure, so that the next save tries again. */
  reading?: Promise<boolean>;
  hasDeviceCopy?: boolean;
  /** The points that were read. What the store has beyond them was earned since. */
  readXp: number;
  saving: Promise<void>;
  saved?: UserStateSnapshot;
}

let visit: Visit | undefined;
userStateStore.subscribe(snapshot => {
  if (!snapshot) visit = undefined;
});

function visitOf(uid: string): Visit | undefined {
  if (signedInAccount()?.uid !== uid) return undefined;
  if (visit?.uid !== uid) visit = { uid, readXp: 0, saving: Promise.resolve() };
  return visit;
}

/** The document wins, unless the device has points that never reached it. */
async function readDevice(uid: string, remote: BrainState | undefined): Promise<BrainState | undefined> {
  const [copy, unsent] = await Promise.all([loadBrainStateLocal(uid), getStored(unsentKey(uid))]);
  const isAhead = unsent !== undefined && copy && remote && copy.progression.xp > remote.progression.xp;
  return isAhead || !remote ? copy : remote;
}

/** For a start without a network. */
async function copyToDevice(uid: string, state: BrainState): Promise<void> {
  await setStored({ [deviceKey(uid)]: JSON.stringify(state) });
  await removeStored(unsentKey(uid));
}

/** Adds the points earned while the state was being read. What the document lacks is saved with the next change. */
function take(own: Visit, state: BrainState, isInDocument: boolean): void {
  const held = userStateStore.get();
  if (held && state.progression.xp <= own.readXp) return;
  const gained = (held?.progression.xp ?? own.readXp) - own.readXp;
  own.readXp = state.progression.xp;
  userStateStore.setFromBrain(held?.health ?? state.health, addXp(state.progression, gained));
  if (gained === 0 && isInDocument) own.saved = userStateStore.get();
}

async function read(own: Visit): Promise<boolean> {
  let isRead = true;
  const remote = await loadBrainStateRemote(own.uid).catch(failure => {
    console.warn('[brain] reading the state:', failure);
    isRead = false;
    return undefined;
  });
  const state = own.hasDeviceCopy ? remote : await readDevice(own.uid, remote);
  if (visit !== own) return false;
  own.hasDeviceCopy = true;
  if (!isRead) own.reading = undefined;
  if (state) take(own, state, state === remote);
  if (remote && state === remote) await bestEffort('[brain] copying the state', () => copyToDevice(own.uid, remote));
  return isRead;
}

/** Once for each visit; later calls share it. */
function opened(own: Visit): Promise<boolean> {
  own.reading ??= read(own);
  return own.reading;
}

async function save(own: Visit): Promise<void> {
  const isRead = await opened(own);
  const snapshot = userStateStore.get();
  if (visit !== own || !snapshot || snapshot === own.saved) return;
  const { health, progression, lastAction } = snapshot;
  const state: BrainState = { version: BRAIN_STATE_VERSION, health, progression, lastAction };
  await setStored({ [deviceKey(own.uid)]: JSON.stringify(state), [unsentKey(own.uid)]: '1' });
  if (!isRead || visit !== own) return;
  await saveBrainStateRemote(own.uid, state);
  own.saved = snapshot;
  if (userStateStore.get() === snapshot) await removeStored(unsentKey(own.uid));
}

/** Brings back what this account had earned, from the backend or else from the device. */
export async function hydrateBrainState(uid: string): Promise<void> {
  const own = visitOf(uid);
  if (own) await opened(own);
}

/** Saves what the store holds, if it is this account's. A failure is logged, and the next change tries again. */
export async function flushBrainState(uid: string): Promise<void> {
  const own = visitOf(uid);
  if (!own) return;
  own.saving = own.saving.then(() => bestEffort('[brain] saving the state', () => save(own)));
  await own.saving;
}
