/**
 * What seemed to fail may have been stored, so whoever tries again must not store it twice. The id of a new record
 * therefore stays with what the record says, until a try succeeds. `RecordSet.add` and `RecordSet.addWith` do this for
 * every new record; call `underSameId` only for an id that isn't a record's.
 */
import { FieldValue } from 'firebase/firestore';
import { now } from '../time';
import { type TypedTexts, typedTexts } from '../typedTexts';
import { getFirebaseAuth } from './accounts';
import { backendClient } from './app';
import { isRefusal } from './failures';

type Content = Readonly<Record<string, unknown>> | readonly unknown[];

/** What one try would have stored. */
interface Try {
  content: Map<string, unknown>;
  typed: TypedTexts;
  at: Date;
}

interface Attempt {
  id: string;
  /** Any of them may have been stored. */
  tries: Try[];
}

/** Later, and from another form, the same content is more likely to be meant as a second record. */
const FORGOTTEN_AFTER_MS = 15 * 60_000;
const MOMENT_MS = 60_000;
/** The time and the random end of an id that a device makes. */
const STAMP = /_(\d{13}|[0-9a-z]{8})_[0-9a-z]{5,6}$/;

/** By account: another one on the same device never meets them. */
const getAttempts = backendClient(() => new Map<string | undefined, Set<Attempt>>());

/** The value as text, without what differs between two tries anyway: the present time, and ids made from it. */
function outlineOf(value: unknown, at: Date): string {
  const plain = (part: unknown): unknown => {
    if (part instanceof FieldValue) return '(server)';
    if (part instanceof Date)
      return Math.abs(part.getTime() - at.getTime()) < MOMENT_MS ? '(now)' : `(${part.getTime()})`;
    if (typeof part === 'string') return part.replace(STAMP, '');
    if (Array.isArray(part)) return part.map(plain);
    if (typeof part !== 'object' || part === null) return part ?? null;
    return Object.entries(part).map(([name, inner]) => [name, plain(inner)]);
  };
  return JSON.stringify(plain(value));
}

const textOf = (value: unknown): string | undefined =>
  value === undefined || value === null ? '' : typeof value === 'string' ? value.trim() : undefined;

/** True when a field in which the first text was typed now holds the second. */
function isRetyped(before: unknown, after: unknown, earlier: TypedTexts, current: TypedTexts): boolean {
  const [first, second] = [textOf(before), textOf(after)];
  if (first === undefined || second === undefined) return false;
  return [...new Set([...earlier.keys(), ...current.keys()])].some(
    field => textOf(earlier.get(field)) === first && textOf(current.get(field)) === second,
  );
}

/**
 * The texts that were corrected since the attempt, by the names of their fields: none when it is the same record again,
 * and undefined when it is another one.
 */
function correctionsSince({ tries }: Attempt, next: Try): string[] | undefined {
  const corrected = new Set<string>();
  for (const { content, typed, at } of tries)
    for (const name of new Set([...content.keys(), ...next.content.keys()])) {
      const [before, after] = [content.get(name), next.content.get(name)];
      if (outlineOf(before, at) === outlineOf(after, next.at)) continue;
      if (!isRetyped(before, after, typed, next.typed)) return undefined;
      corrected.add(name);
    }
  return [...corrected];
}

/** Those of the signed-in account whose form is still open, or that are recent. */
function ownAttempts(): Set<Attempt> {
  const all = getAttempts();
  const uid = getFirebaseAuth()?.currentUser?.uid;
  const own = all?.get(uid) ?? new Set<Attempt>();
  all?.set(uid, own);
  const [oldest, open] = [now().getTime() - FORGOTTEN_AFTER_MS, typedTexts()];
  const isWanted = ({ at, typed }: Try) => at.getTime() > oldest || [...typed.keys()].some(field => open.has(field));
  for (const attempt of own) if (!attempt.tries.some(isWanted)) own.delete(attempt);
  return own;
}

/**
 * Calls `write` with a new id, or with that of a failed attempt to store the same `what`. A record whose texts were
 * corrected since is the same one only with `takesCorrections`; `write` then gets their names.
 */
export async function underSameId<Result>(
  what: Content,
  newId: () => string,
  write: (id: string, corrected: readonly string[]) => Promise<Result>,
  takesCorrections = false,
): Promise<Result> {
  const attempts = ownAttempts();
  const current: Try = { content: new Map(Object.entries(what)), typed: typedTexts(), at: now() };
  const [known] = [...attempts]
    .flatMap(attempt => {
      const corrected = correctionsSince(attempt, current);
      return corrected && (takesCorrections || corrected.length === 0) ? { attempt, corrected } : [];
    })
    .sort((a, b) => a.corrected.length - b.corrected.length);
  // Taken out while it runs: the same record, stored at the same time on purpose, is a second one.
  if (known) attempts.delete(known.attempt);
  const { id, tries } = known?.attempt ?? { id: newId(), tries: [] };
  const corrected = known?.corrected ?? [];
  try {
    return await write(id, corrected);
  } catch (failure) {
    // The earlier text was stored, and the access rules let its writer neither change nor withdraw it.
    if (corrected.length > 0 && isRefusal(failure)) return underSameId(what, newId, write, takesCorrections);
    attempts.add({ id, tries: [...tries, current] });
    throw failure;
  }
}
