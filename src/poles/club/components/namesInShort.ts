const MOST_NAMES = 3;

/** "Ana, Bo, Cy…", or `none` for an empty list. */
export const namesInShort = (names: readonly string[], none: string): string =>
  names.length === 0 ? none : names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? '…' : '');
