/**
 * A write that seemed to fail may have been stored, so whoever repeats it must not store it twice:
 *
 *   await underSameId(['gift', goalId, cents], () => gifts.newId(), id => gifts.add(fields, id));
 */
import { backendClient } from './app';

const getUnconfirmed = backendClient(() => new Map<string, string>());

/** Calls `write` with a new id, or with the id of the last attempt if the same `what` has failed before. */
export async function underSameId<Result>(
  what: readonly unknown[],
  newId: () => string,
  write: (id: string) => Promise<Result>,
): Promise<Result> {
  const unconfirmed = getUnconfirmed();
  const key = JSON.stringify(what);
  const id = unconfirmed?.get(key) ?? newId();
  unconfirmed?.delete(key);
  try {
    return await write(id);
  } catch (failure) {
    unconfirmed?.set(key, id);
    throw failure;
  }
}
