import { useState } from 'react';

/** Where a navigation leads: `visit` grows with each one, so that the same record can be asked for again. */
export interface AdminFocus {
  id?: string;
  visit: number;
}

/** Opens the record that a navigation names, once. Closing it leaves it closed. */
export function useFocusedRecord({ id, visit }: AdminFocus, open: (id: string) => void): void {
  const [opened, setOpened] = useState<number>();
  if (!id || visit === opened) return;
  setOpened(visit);
  open(id);
}
