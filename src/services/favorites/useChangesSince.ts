import { useState } from 'react';

const NONE = new Map<string, never>();

/** What the user has changed in a list since it was read. A new reading of the list includes it, and drops it here. */
export function useChangesSince<Value>(list: unknown) {
  const [noted, setNoted] = useState<{ list: unknown; changes: ReadonlyMap<string, Value> }>({ list, changes: NONE });
  return {
    changes: noted.list === list ? noted.changes : NONE,
    note: (key: string, value: Value) =>
      setNoted(before => ({
        list,
        changes: new Map([...(before.list === list ? before.changes : NONE), [key, value]]),
      })),
  };
}
