/** A value outside React that tells its listeners when it is replaced; `useSyncExternalStore` takes it as it is. */
export interface Store<Value> {
  get: () => Value;
  set: (value: Value) => void;
  /** Gives the function that ends it. A listener is held once, however often it subscribes. */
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

/** Lays these fields over the held ones; nobody hears of it when they say what is held already. */
export function patchStore<Value extends object>(store: Store<Value>, changes: Partial<Value>): void {
  const held = store.get();
  const differs = Object.entries(changes).some(([field, value]) => Reflect.get(held, field) !== value);
  if (differs) store.set({ ...held, ...changes });
}

/** The held record where one that was read again says the same, so that nobody draws it again. */
export const keptIfSame = <Value>(held: Value, read: Value): Value =>
  JSON.stringify(held) === JSON.stringify(read) ? held : read;
