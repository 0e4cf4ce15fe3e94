/** Which rows of a long list a browser renders. */

/** Rows by their index, without the one at `end`. */
export interface Span {
  first: number;
  end: number;
}

/** What of the rows is in sight, in points from the first one's top. */
export interface Sight {
  top: number;
  height: number;
}

/** So many times the visible height is rendered ahead, and kept behind. */
const AHEAD = 1.5;
/** Until the first row has been measured. */
const LIKELY_HEIGHT = 100;

/** The heights of the rows that have been rendered, which stand in for the others' too. */
export function createHeights() {
  const heights = new Map<string, number>();
  let sum = 0;
  let last: { rows: readonly unknown[]; tops: readonly number[] } | undefined;
  return {
    /** Returns whether anything has moved. On a hidden screen, all heights are zero. */
    note(key: string, height: number): boolean {
      const before = heights.get(key) ?? 0;
      if (height === 0 || height === before) return false;
      heights.set(key, height);
      sum += height - before;
      last = undefined;
      return true;
    },
    /** Where each row starts, and at last where they all end. */
    topsOf(rows: readonly { key: string }[]): readonly number[] {
      if (last?.rows === rows) return last.tops;
      const likely = heights.size > 0 ? sum / heights.size : LIKELY_HEIGHT;
      const tops = [0];
      let top = 0;
      // Iterators would take most of a frame for thousands of rows.
      for (let index = 0; index < rows.length; index += 1) {
        top += heights.get(rows[index]?.key ?? '') ?? likely;
        tops.push(top);
      }
      last = { rows, tops };
      return tops;
    },
  };
}

/** The last row that starts at or above this place. */
function rowAt(tops: readonly number[], place: number): number {
  let [low, high] = [0, Math.max(0, tops.length - 2)];
  while (low < high) {
    const middle = Math.ceil((low + high) / 2);
    if ((tops[middle] ?? 0) <= place) low = middle;
    else high = middle - 1;
  }
  return low;
}

const spanOf = (tops: readonly number[], top: number, bottom: number): Span => ({
  first: rowAt(tops, top),
  end: Math.min(rowAt(tops, bottom) + 1, tops.length - 1),
});

/**
 * The next step towards what should be rendered: at once all that is in sight, and then row by row what lies around it,
 * so that a frame never has to draw more than one new row. The first rows are rendered even below a high header.
 */
export function nextSpan(shown: Span, tops: readonly number[], { top, height }: Sight, firstRows: number): Span {
  const seen = spanOf(tops, top, top + height);
  const wanted = spanOf(tops, top - AHEAD * height, top + height + AHEAD * height);
  if (wanted.first === 0) wanted.end = Math.max(wanted.end, Math.min(firstRows, tops.length - 1));
  const kept = { first: Math.max(shown.first, wanted.first), end: Math.min(shown.end, wanted.end) };
  if (kept.first >= kept.end) return seen;
  if (kept.first > seen.first || kept.end < seen.end)
    return { first: Math.min(kept.first, seen.first), end: Math.max(kept.end, seen.end) };
  if (kept.end < wanted.end) return { ...kept, end: kept.end + 1 };
  return { ...kept, first: Math.max(kept.first - 1, wanted.first) };
}

/** Whether a further page should be on its way. */
export const isNearEnd = (shown: Span, tops: readonly number[], { top, height }: Sight): boolean =>
  shown.end === tops.length - 1 && (tops.at(-1) ?? 0) - top - height < AHEAD * height;
