/**
 * Which days of a program a player has done. The device has it at once, and a document follows the player to other
 * devices. Only the days that changed here are changed there, so that two devices never undo each other's.
 */
import { doc, serverTimestamp } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readMirror } from '@/core/backend/mirror';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { turns } from '@/core/turns';
import { getStoredJson, setStored } from '@/platform/deviceStore';

interface Progress {
  days: number[];
  /** The days whose state the document hasn't got yet. */
  unsent: number[];
}

const WHAT = '[healthProgramPreferencesService]';

const keyOf = (uid: string, programId: string) => `v3_health_prog_${uid}_${programId}`;
const unsentKeyOf = (uid: string, programId: string) => `korvel_unsent_v1:${keyOf(uid, programId)}`;
const pathOf = (uid: string, programId: string) => `users/${uid}/health_program_progress/${programId}`;

const daysOf = (value: unknown): number[] =>
  Array.isArray(value) ? value.filter((day): day is number => typeof day === 'number') : [];

async function readDevice(uid: string, programId: string): Promise<Progress> {
  const [days, unsent] = await Promise.all([
    getStoredJson(keyOf(uid, programId)),
    getStoredJson(unsentKeyOf(uid, programId)),
  ]);
  return { days: daysOf(days), unsent: daysOf(unsent) };
}

const writeDevice = (uid: string, programId: string, { days, unsent }: Progress) =>
  setStored({
    [keyOf(uid, programId)]: JSON.stringify(days),
    [unsentKeyOf(uid, programId)]: JSON.stringify(unsent),
  });

const ascending = (days: readonly number[]) => [...new Set(days)].sort((a, b) => a - b);

/** The document's days, with those that changed on this device as they are here. */
const withUnsent = (stored: readonly number[], { days, unsent }: Progress) =>
  unsent.length === 0
    ? [...stored]
    : ascending([...stored.filter(day => !unsent.includes(day)), ...days.filter(day => unsent.includes(day))]);

/** Undefined without a document. */
async function readDocument(uid: string, programId: string): Promise<number[] | undefined> {
  const days: unknown = (await readMirror(pathOf(uid, programId)))?.completed_days;
  return Array.isArray(days) ? daysOf(days) : undefined;
}

const onDevice = turns();
const toDocument = turns();

/** Grows with each change, so that a document which was read before it is known to be stale. */
let changes = 0;

/** One at a time, so that an older state never lands after a newer one. What fails is sent by the next load. */
const send = (uid: string, programId: string) =>
  toDocument(() =>
    bestEffort(`${WHAT} writing`, async () => {
      const sent = await onDevice(() => readDevice(uid, programId));
      if (sent.unsent.length === 0 || !getDb()) return;
      await transact(async (tx, db) => {
        const document = doc(db, pathOf(uid, programId));
        const stored = daysOf((await tx.get(document)).data()?.completed_days);
        const completed_days = withUnsent(stored, sent);
        tx.set(document, { completed_days, updated_at: serverTimestamp() }, { merge: true });
      });
      await onDevice(async () => {
        const { days, unsent } = await readDevice(uid, programId);
        const hasChanged = (day: number) => days.includes(day) !== sent.days.includes(day);
        const waiting = unsent.filter(day => !sent.unsent.includes(day) || hasChanged(day));
        await writeDevice(uid, programId, { days, unsent: waiting });
      });
    }),
  );

export const healthProgramPreferencesService = {
  /** The document's days, else the device's. `meanwhile` gets the device's while the document loads. */
  async getCompletedDays(uid: string, programId: string, meanwhile?: (days: number[]) => void): Promise<number[]> {
    const before = changes;
    const held = await onDevice(() => readDevice(uid, programId));
    if (held.days.length > 0) meanwhile?.(held.days);
    let stored: number[] | undefined;
    await bestEffort(`${WHAT} reading`, async () => {
      stored = await readDocument(uid, programId);
    });
    const days = await onDevice(async () => {
      const now = await readDevice(uid, programId);
      if (!stored || changes !== before) return now.days;
      const followed = withUnsent(stored, now);
      await writeDevice(uid, programId, { ...now, days: followed }).catch(() => {}); // only a copy for the next start
      return followed;
    });
    void send(uid, programId);
    return days;
  },

  /** Resolves when the device has it; the document is written when the network allows. */
  async setCompletedDays(uid: string, programId: string, days: readonly number[]): Promise<void> {
    changes += 1;
    await onDevice(async () => {
      const held = await readDevice(uid, programId);
      const changed = [...held.days, ...days].filter(day => held.days.includes(day) !== days.includes(day));
      await writeDevice(uid, programId, { days: ascending(days), unsent: ascending([...held.unsent, ...changed]) });
    });
    void send(uid, programId);
  },
};
