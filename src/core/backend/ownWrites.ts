/** Tells what this device has written, since its listeners hear of it a moment later. Loads none of the clients. */
import { backendClient } from './app';

/** The paths of the collections; undefined when any may have changed. */
type Listener = (paths: ReadonlySet<string> | undefined) => void;

const getListeners = backendClient(() => new Set<Listener>());

export function tellOfWrite(paths?: ReadonlySet<string>): void {
  for (const listener of getListeners() ?? []) listener(paths);
}

/** Until the returned function is called. */
export function onOwnWrite(listener: Listener): () => void {
  const listeners = getListeners();
  listeners?.add(listener);
  return () => void listeners?.delete(listener);
}
