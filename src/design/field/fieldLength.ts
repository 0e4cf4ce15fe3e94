import type { FieldKind } from './fieldKinds';

/** In characters, where a form sets no limit of its own. */
const LONGEST: Record<FieldKind, number> = {
  text: 200,
  search: 200,
  email: 254,
  phone: 30,
  url: 2000,
  date: 20,
  time: 20,
  count: 20,
  amount: 20,
};
const LONGEST_PARAGRAPHS = 5000;

export const longestText = (kind: FieldKind, isMultiline = false): number =>
  isMultiline ? LONGEST_PARAGRAPHS : LONGEST[kind];

/**
 * Shortens what was typed or pasted into a text until the whole fits, and leaves the text around it alone. An older text
 * that is longer than the limit stays, and can't grow.
 */
export function fitInsertion(before: string, after: string, limit: number): string {
  const excess = after.length - Math.max(limit, before.length);
  if (excess <= 0) return after;
  let end = 0;
  while (end < before.length && before.at(-1 - end) === after.at(-1 - end)) end++;
  const tail = after.length - end;
  const kept = after.slice(0, Math.max(0, tail - excess)).replace(/[\uD800-\uDBFF]$/, ''); // half an emoji
  return kept + after.slice(tail);
}
