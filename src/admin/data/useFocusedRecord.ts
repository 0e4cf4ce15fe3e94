import { useState } from 'react';

/** Where a navigation leads: `visit` grows with each one, so that the same record can be asked for again. */
export interface AdminFocus {
  id?: string;
  visit: number;
}

/** Opens the record that a navigation names once, as soon as it is loaded. Closing it leaves it closed. */
export function useFocusedRecord<Row>(
  focus: AdminFocus,
  find: (id: string) => Row | undefined,
  open: (row: Row) => void,
): void {
  const [opened, setOpened] = useState<number>();
  if (!focus.id || focus.visit === opened) return;
  const row = find(focus.id);
  if (!row) return;
  setOpened(focus.visit);
  open(row);
}
