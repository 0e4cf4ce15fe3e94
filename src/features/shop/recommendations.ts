/** How well an article fits a person: their position on the pitch, and how tired they are. */
import type { ProductLine } from '@/core/lines/productLines';
import type { HealthState } from '@/core/userState/health';
import { rankScore } from '@/services/brain/ranking';
import type { ShopProduct } from './catalog/products';

export interface ShopRecommendation {
  productId: string;
  /** From 0 to 100. */
  iaScore: number;
  reason: string;
}

interface Situation {
  /** Where the person plays. */
  position: string | undefined;
  products: readonly ShopProduct[];
  healthState: HealthState;
  productLine: ProductLine;
}

/**
 * Tried in order, and the first key contained in the position wins. The words are compared with
 * lower-cased text, so they must be lower case too.
 */
const POSITION_WORDS: readonly [position: string, words: string[]][] = [
  ['gardien', ['gant', 'protection']],
  ['défenseur', ['chaussure', 'maillot']],
  ['milieu', ['chaussure', 'textile']],
  ['attaquant', ['chaussure', 'vitesse']],
];
/**
 * Fragments count as hits: 'rééduc' also finds 'rééducation'.
 */
const RECOVERY_WORDS = ['bande', 'cheville', 'prévention', 'soin', 'rééduc', 'protection'];
const TIRED: readonly HealthState[] = ['INJURY_RISK', 'OVERLOADED', 'FATIGUED'];

/**
 * 'Défenseur central' contains 'défenseur' and gives 'chaussure' and 'maillot'. A missing or
 * unlisted position gives no words, and so no bonus for position.
 */
function wordsOf(position = ''): string[] {
  const named = position.toLowerCase();
  return POSITION_WORDS.find(([key]) => named.includes(key))?.[1] ?? [];
}

/**
 * The order decides when several apply: recovery hides the position, though the position adds more
 * to the score.
 */
function reasonFor({ badge }: ShopProduct, helpsRecovery: boolean, fitsPosition: boolean): string {
  if (helpsRecovery) return 'Adapté récupération';
  if (fitsPosition) return 'Pour votre poste';
  return badge ? 'Coup de cœur' : 'Sélection Korvel';
}

/** The best fit first. */
export function buildShopProductRecommendations(situation: Situation): ShopRecommendation[] {
  const { position, products, healthState, productLine } = situation;
  const positionWords = wordsOf(position);
  const isTired = TIRED.includes(healthState);
  const recommendations = products.map(product => {
    const { id, name, description, highlights, category, badge } = product;
    const text = [name, description, ...highlights, category].join(' ').toLowerCase();
    const holdsOne = (words: string[]) => words.some(word => text.includes(word));
    const fitsPosition = holdsOne(positionWords);
    const helpsRecovery = isTired && holdsOne(RECOVERY_WORDS);
    const isEquipment = category === 'equipment';
    // For a tired defender, a badged article that has words of both kinds gets 0.6 + 0.22 + 0.1 =
    // 0.92, which becomes 92. All bonuses together make 1.12, so the upper bound of iaScore rests
    // on rankScore.
    const score =
      (fitsPosition ? 0.6 : 0.35) +
      (helpsRecovery ? 0.22 : 0) +
      (isTired && isEquipment ? 0.08 : 0) +
      (badge ? 0.1 : 0) +
      (productLine === 'sante' && isEquipment ? 0.12 : 0);
    return { productId: id, iaScore: rankScore(score), reason: reasonFor(product, helpsRecovery, fitsPosition) };
  });
  // Sorts the new array from map, so the catalog keeps its order; equal scores stay in catalog
  // order.
  return recommendations.sort((a, b) => b.iaScore - a.iaScore);
}

export const shopScoreMap = (recommendations: readonly ShopRecommendation[]): Map<string, ShopRecommendation> =>
  new Map(recommendations.map(recommendation => [recommendation.productId, recommendation]));

export function sortShopProductsByFit(
  products: readonly ShopProduct[],
  recommendations: readonly ShopRecommendation[],
  enabled: boolean,
): readonly ShopProduct[] {
  // Returns the given array itself here, and a copy below, so callers must not rely on getting a
  // new one.
  if (!enabled || recommendations.length === 0) return products;
  const ranks = new Map(recommendations.map(({ productId }, rank) => [productId, rank]));
  // Articles without a recommendation share the rank after the last and end up behind the others,
  // in their given order.
  const rankOf = ({ id }: ShopProduct) => ranks.get(id) ?? recommendations.length;
  return [...products].sort((a, b) => rankOf(a) - rankOf(b));
}
