import { useEffect, useRef } from 'react';
import type { MorePages } from '@/core/usePages';

const ENOUGH_ROWS = 8;
const MOST_PAGES_IN_A_ROW = 8;

/**
 * A list asks for its next page when it is scrolled, which can't happen while the filters leave too few rows. After some
 * pages without a find, the list's own button goes on. `search` tells one search from the next.
 */
export function useFilledList({ more }: { more?: MorePages }, rows: number, search: string): void {
  const asked = useRef({ search, pages: 0 });
  useEffect(() => {
    if (asked.current.search !== search || rows >= ENOUGH_ROWS) asked.current = { search, pages: 0 };
    if (rows >= ENOUGH_ROWS || !more || more.isLoading || more.error) return;
    if (asked.current.pages++ < MOST_PAGES_IN_A_ROW) void more.load();
  });
}
