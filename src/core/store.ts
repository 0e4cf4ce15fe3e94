/** A value outside React that tells its listeners when it is replaced; `useSyncExternalStore` takes it as it is. */
export interface Store<Value> {
  get: () => Value;
  set: (value: Value) => void;
  /** Returns the unsubscribe function. Subscribing the same listener twice registers it once. */
  subscribe: (listener: (value: Value) => void) => () => void;
}

export function createStore<Value>(initial: Value): Store<Value> {
  let held = initial;
  const listeners = new Set<(value: Value) => void>();
  return {
    get: () => held,
    set(value) {
      held = value;
      for (const listener of [...listeners]) listener(held); // the newest value, should a listener have set another
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Merges these fields into the value; listeners aren't notified when nothing changes. */
export function patchStore<Value extends object>(store: Store<Value>, changes: Partial<Value>): void {
  const held = store.get();
  const differs = Object.entries(changes).some(([field, value]) => Reflect.get(held, field) !== value);
  if (differs) store.set({ ...held, ...changes });
}

/** Keeps the old object when a new read is equal to it, to avoid a re-render. */
export const keptIfSame = <Value>(held: Value, read: Value): Value =>
  JSON.stringify(held) === JSON.stringify(read) ? held : read;
