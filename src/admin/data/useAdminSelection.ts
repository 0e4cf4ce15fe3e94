/*
 * Keeps which rows an operator has ticked, as one list of ids from which the set and the count are
 * derived. The returned object stays the same until the ids change.
 */
import { useMemo, useState } from 'react';
import { toggled } from '@/core/toggled';

export interface AdminSelection {
  selected: ReadonlySet<string>;
  count: number;
  /** In the order in which they were added. */
  ids: readonly string[];
  toggle: (id: string) => void;
  clear: () => void;
  /** In place of whatever was selected. */
  selectAll: (ids: readonly string[]) => void;
  isSelected: (id: string) => boolean;
}

export function useAdminSelection(): AdminSelection {
  const [ids, setIds] = useState<readonly string[]>([]);
  return useMemo(() => {
    const selected = new Set(ids);
    return {
      selected,
      count: ids.length,
      ids,
      toggle: id => setIds(before => toggled(before, id)),
      clear: () => setIds([]),
      // The Set drops repeated ids and keeps their order, so `count` always equals the size of
      // `selected`.
      selectAll: chosen => setIds([...new Set(chosen)]),
      isSelected: id => selected.has(id),
    };
  }, [ids]);
}
