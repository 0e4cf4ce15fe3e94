import type { ImageSourcePropType } from 'react-native';
import type { BrandVariant } from '../tokens';

export type SymbolTone = 'white' | 'black';

/** Separate from the other images, because the first screen needs only a symbol. */
export const SYMBOL_ASSETS = picturesNamed({
  symbolWhite: require('../../../assets/branding/korvel-symbol-white.png'),
  symbolBlack: require('../../../assets/branding/korvel-symbol-black.png'),
  polePlayer: require('../../../assets/branding/korvel-symbol-pole-player.png'),
  poleCoach: require('../../../assets/branding/korvel-symbol-pole-coach.png'),
  poleClub: require('../../../assets/branding/korvel-symbol-pole-club.png'),
  poleParent: require('../../../assets/branding/korvel-symbol-pole-parent.png'),
  poleSponsor: require('../../../assets/branding/korvel-symbol-pole-sponsor.png'),
  poleEvents: require('../../../assets/branding/korvel-symbol-pole-events.png'),
  polePresident: require('../../../assets/branding/korvel-symbol-pole-president.png'),
  poleSupporter: require('../../../assets/branding/korvel-symbol-pole-supporter.png'),
  poleAdmin: require('../../../assets/branding/korvel-symbol-pole-admin.png'),
});

/** Keeps the names of a table, and types its pictures, which `require` doesn't. */
export function picturesNamed<Name extends string>(pictures: Record<Name, ImageSourcePropType>) {
  return pictures;
}

const POLE_SYMBOLS = new Map<BrandVariant, ImageSourcePropType>([
  ['player', SYMBOL_ASSETS.polePlayer],
  ['coach', SYMBOL_ASSETS.poleCoach],
  ['club', SYMBOL_ASSETS.poleClub],
  ['parent', SYMBOL_ASSETS.poleParent],
  ['sponsor', SYMBOL_ASSETS.poleSponsor],
  ['events', SYMBOL_ASSETS.poleEvents],
  ['president', SYMBOL_ASSETS.polePresident],
  ['supporter', SYMBOL_ASSETS.poleSupporter],
  ['admin', SYMBOL_ASSETS.poleAdmin],
  ['joueur', SYMBOL_ASSETS.polePlayer],
  ['evenements', SYMBOL_ASSETS.poleEvents],
]);

/**
 * A pole's symbol works on dark and on light, so the tone only chooses between the master symbols.
 */
export const poleSymbolAsset = (variant: BrandVariant, tone: SymbolTone = 'white'): ImageSourcePropType =>
  POLE_SYMBOLS.get(variant) ?? (tone === 'black' ? SYMBOL_ASSETS.symbolBlack : SYMBOL_ASSETS.symbolWhite);
