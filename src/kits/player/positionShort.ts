import { foldText } from '@/core/text';

/** Tried in this order: "milieu défensif" must not be taken for a "milieu", nor a "défenseur" for a striker. */
const CODES: readonly [fragments: RegExp, code: string][] = [
  [/gardien|goal|gk|gb/, 'GK'],
  [/lateral\s*g|arriere\s*g|dg/, 'DG'],
  [/lateral\s*d|arriere\s*d|dd/, 'DD'],
  [/milieu\s*def|mdc|sentinelle/, 'MDC'],
  [/defens|arriere|cb|dc/, 'DC'],
  [/milieu\s*off|moc|meneur|10/, 'MOC'],
  [/milieu|mid|mc|relayeur/, 'MC'],
  [/ailier\s*g|mg|ag/, 'AG'],
  [/ailier\s*d|md|ad/, 'AD'],
  [/attaqu|buteur|striker|avant|bu|st/, 'ST'],
];

/** The code on a player's badge: "Arrière gauche" is DG. An unknown position gives its first three letters. */
export function positionShort(position = ''): string {
  if (!position.trim()) return '—';
  const folded = foldText(position);
  return CODES.find(([fragments]) => fragments.test(folded))?.[1] ?? position.slice(0, 3).toUpperCase();
}
