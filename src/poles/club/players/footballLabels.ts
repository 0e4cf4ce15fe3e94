import { foldText } from '@/core/text';

/** The first pattern that is found anywhere in the position gives its code. */
const POSITIONS: readonly [pattern: RegExp, code: string][] = [
  [/gardien|goal|gk|gb/, 'GK'],
  [/(lateral|arriere) *g|dg/, 'DG'],
  [/(lateral|arriere) *d|dd/, 'DD'],
  [/milieu *def|mdc|sentinelle/, 'MDC'],
  [/defens|arriere|cb|dc/, 'DC'],
  [/milieu *off|moc|meneur|10/, 'MOC'],
  [/milieu|mid|mc|relayeur/, 'MC'],
  [/ailier *g|mg|ag/, 'AG'],
  [/ailier *d|md|ad/, 'AD'],
  [/attaqu|buteur|striker|avant|bu|st/, 'ST'],
];

/** "Défenseur central" is DC. A position that isn't known keeps its first three letters. */
export function clubPositionShort(position?: string): string | undefined {
  if (!position?.trim()) return undefined;
  const folded = foldText(position);
  return POSITIONS.find(([pattern]) => pattern.test(folded))?.[1] ?? position.slice(0, 3).toUpperCase();
}

/** Shirts go from 0 to 99. */
export const clubJerseyLabel = (number?: number): string =>
  number === undefined || Number.isNaN(number) ? '—' : String(Math.min(99, Math.max(0, Math.floor(number))));
