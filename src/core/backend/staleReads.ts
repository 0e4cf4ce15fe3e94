/**
 * Tells what may be newer on the server than in the lists that this device follows, which hear of it a moment later: what
 * it has written itself, or everything when somebody asks for what is new. Loads none of the clients.
 */
import { backendClient } from './app';

/** The paths of the collections; undefined when any may have changed. */
type Listener = (paths: ReadonlySet<string> | undefined) => void;

const getListeners = backendClient(() => new Set<Listener>());

export function markStale(paths?: ReadonlySet<string>): void {
  for (const listener of getListeners() ?? []) listener(paths);
}

/** Until the returned function is called. */
export function onStale(listener: Listener): () => void {
  const listeners = getListeners();
  listeners?.add(listener);
  return () => void listeners?.delete(listener);
}
