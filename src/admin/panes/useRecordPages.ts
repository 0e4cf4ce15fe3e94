import { useMemo, useState } from 'react';
import type { Input } from '@/core/useAnswer';
import { loadedValue, useLatest } from '@/core/useLatest';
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

interface OpenRecord<Row> {
  id: string;
  read: (id: string) => Promise<Row | null | undefined>;
  /** As the list has it, which may not hold it. */
  listed: Row | undefined;
  onRead: (id: string, row: Row) => void;
}

/** The record that an editor shows: the list's at once, and the newer one as soon as it is read. */
export function useOpenRecord<Row extends Stamped>({ id, read, listed, onRead }: OpenRecord<Row>) {
  const source = useLatest(async (asked: string) => {
    const row = (await read(asked)) ?? undefined;
    if (row) onRead(asked, row);
    return row;
  }, id);
  const row = loadedValue(source);
  return { source, record: listed ? newerOf(listed, row) : row };
}
