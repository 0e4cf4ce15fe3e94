import { useRef } from 'react';

/**
 * The row after or before the open one. A record that has just left the list, such as one that was approved, still has
 * its place: the next one has moved up into it.
 */
export function useListSteps<Row>(rows: readonly Row[], isOpen: (row: Row) => boolean, open: (row: Row) => void) {
  const place = useRef(-1);
  const index = rows.findIndex(isOpen);
  if (index >= 0) place.current = index;
  return (step: 1 | -1): void => {
    const next = index >= 0 ? index + step : step === 1 ? Math.max(place.current, 0) : place.current - 1;
    const row = rows[next];
    if (row !== undefined) open(row);
  };
}
