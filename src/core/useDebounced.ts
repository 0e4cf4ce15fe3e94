import { useEffect, useState } from 'react';

/**
 * The value once it has stopped changing for a moment, for a search that runs while somebody types:
 *
 *   const clubs = useLatest(searchClubs, useDebounced(text));
 */
export function useDebounced<Value>(value: Value, milliseconds = 300): Value {
  const [settled, settle] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => settle(value), milliseconds);
    return () => clearTimeout(timer);
  }, [value, milliseconds]);
  return settled;
}
