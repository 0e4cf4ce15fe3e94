import { useState } from 'react';
import { useLatest } from './useLatest';

/**
 * What the records of a list refer to, by id: the list asks once for all of its rows. Known values stay while others are
 * read, and a value is undefined where there is none. A failed read shows nothing, so use it for what can be missing.
 */
export function useReferred<Value>(
  ids: readonly string[],
  read: (ids: readonly string[]) => Promise<ReadonlyMap<string, Value>>,
): ReadonlyMap<string, Value | undefined> {
  const [known, setKnown] = useState<ReadonlyMap<string, Value | undefined>>(new Map());
  const reading = useLatest(
    async (...asked: string[]) => {
      const missing = asked.filter(id => !known.has(id));
      if (missing.length === 0) return known;
      const found = await read(missing);
      return new Map([...known, ...missing.map(id => [id, found.get(id)] as const)]);
    },
    ...[...new Set(ids)].filter(Boolean).sort(),
  );
  if (reading.status === 'ready' && reading.value !== known) setKnown(reading.value);
  return known;
}
