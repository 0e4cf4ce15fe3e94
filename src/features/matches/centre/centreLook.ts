import { flatten, readableOn, withAlpha } from '@/design/colour';
import { KORVEL_MASTER } from '@/design/tokens';
import type { MatchSkinTokens } from '@/kits/match/matchSkin';

/** A card's surface, flattened to an opaque colour. */
export const groundOf = ({ surface }: MatchSkinTokens): string => flatten(surface, KORVEL_MASTER.black);

/**
 * A card's surface tinted with a colour (`alphaByte` from 0 to 255), and the shade of that colour
 * which is readable on it.
 */
export function tintOf(colour: string, alphaByte: number, skin: MatchSkinTokens) {
  const fill = flatten(withAlpha(colour, alphaByte / 255), groundOf(skin));
  return { fill, ink: readableOn(colour, fill) };
}
