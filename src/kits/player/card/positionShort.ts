import { foldText } from '@/core/text';

/** The first match wins. A term is also found inside a longer word. */
const POSITIONS: [short: string, terms: RegExp][] = [
  ['GK', /gardien|goal|gk|gb/],
  ['DG', /lateral\s*g|arriere\s*g|dg/],
  ['DD', /lateral\s*d|arriere\s*d|dd/],
  ['MDC', /milieu\s*def|mdc|sentinelle/],
  ['DC', /defens|arriere|cb|dc/],
  ['MOC', /milieu\s*off|moc|meneur|10/],
  ['MC', /milieu|mid|mc|relayeur/],
  ['AG', /ailier\s*g|mg|ag/],
  ['AD', /ailier\s*d|md|ad/],
  ['ST', /attaqu|buteur|striker|avant|bu|st/],
];

/** The abbreviation of a position that somebody typed; undefined for an empty text. */
export function positionShort(position = ''): string | undefined {
  const text = position.trim();
  if (!text) return undefined;
  const folded = foldText(text);
  return POSITIONS.find(([, terms]) => terms.test(folded))?.[0] ?? text.slice(0, 3).toUpperCase();
}
