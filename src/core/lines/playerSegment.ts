/** Within the two player lines, a player is shown as a man, a woman or a minor. */
import type { ProductLine } from './productLines';

export type PlayerSegment = 'male' | 'female' | 'minor';

export const lineUsesPlayerSegment = (line?: ProductLine): boolean => line === 'amateur' || line === 'pro_player';

/** The segment that a former men's or women's line stands for. */
export function segmentOfLine(line?: ProductLine): PlayerSegment | undefined {
  if (line === 'woman') return 'female';
  return line === 'homme' ? 'male' : undefined;
}

export const isFemalePlayerPresentation = (segment?: PlayerSegment, line?: ProductLine): boolean =>
  segment === 'female' || line === 'woman';
