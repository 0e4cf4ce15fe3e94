import { useMemo, useState } from 'react';
import type { Input } from '@/core/useAnswer';
import { loadedValue } from '@/core/useLatest';
import { type RowPage, usePages } from '@/core/usePages';

interface Stamped {
  updated_at?: Date;
}

/** The newer of two readings of a record. */
export const newerOf = <Listed extends Stamped>(listed: Listed, read: Partial<Listed> | undefined): Listed =>
  read && Number(read.updated_at ?? 0) >= Number(listed.updated_at ?? 0) ? { ...listed, ...read } : listed;

/**
 * `usePages` for records that are edited beside their list. `note` puts into a row what its editor has read since, or
 * takes out a deleted one, so the list keeps its pages and its place.
 */
export function useRecordPages<Inputs extends Input[], Row extends Stamped>(
  idOf: (row: Row) => string,
  readFirst: (...inputs: Inputs) => Promise<RowPage<Row>>,
  ...inputs: Inputs
) {
  const source = usePages(readFirst, ...inputs);
  const loaded = loadedValue(source);
  const [noted, setNoted] = useState<ReadonlyMap<string, Partial<Row> | 'deleted'>>(new Map());
  const rows = useMemo(
    () =>
      loaded?.flatMap(row => {
        const since = noted.get(idOf(row));
        return since === 'deleted' ? [] : newerOf(row, since);
      }),
    [loaded, noted, idOf],
  );
  const [note] = useState(
    () => (id: string, since: Partial<Row> | 'deleted') => setNoted(before => new Map(before).set(id, since)),
  );
  return { source, rows, note };
}
