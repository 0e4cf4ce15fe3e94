/** The shop's texts for each line, and what it promises to everybody. */
import type { ProductLine } from '@/core/lines/productLines';
import { settings } from '@/core/settings';
import { getUniverseIdentity } from '@/design/brand/universeIdentity';
import type { IconName } from '@/design/iconNames';
import type { ShopCategoryId } from './products';

export interface ShopCategory {
  id: ShopCategoryId;
  label: string;
  icon: IconName;
}

export interface ShopCopy {
  title: string;
  subtitle: string;
  /**
   * Shown on the detail screen, and under the price when a pre-order is confirmed.
   */
  preorderNote: string;
  /** Who receives the pre-orders; empty when the build names nobody. */
  contactEmail: string;
}

/**
 * Serves the lines without a list of their own, and supplies the label when a line's own list
 * lacks a category.
 */
const CATEGORIES: readonly ShopCategory[] = [
  { id: 'equipment', label: 'Équipement', icon: 'camera' },
  { id: 'apparel', label: 'Textile', icon: 'shirt' },
  { id: 'jersey', label: 'Maillots', icon: 'football' },
];

/**
 * A list here replaces the common one whole. Supporter has no equipment, in step with
 * adaptCatalogForLine, which takes those articles out; if one changes, so must the other.
 */
const OWN_CATEGORIES: Partial<Record<ProductLine, readonly ShopCategory[]>> = {
  sante: [
    { id: 'equipment', label: 'Matériel', icon: 'camera' },
    { id: 'apparel', label: 'Textile pro', icon: 'shirt' },
    { id: 'jersey', label: 'Tenues cabinet', icon: 'heart' },
  ],
  supporter: [
    { id: 'apparel', label: 'Collection fan', icon: 'shirt' },
    { id: 'jersey', label: 'Maillots tribune', icon: 'football' },
  ],
};

export const getShopCategories = (line: ProductLine): readonly ShopCategory[] => OWN_CATEGORIES[line] ?? CATEGORIES;

/**
 * Tries the line's own label, then the common one, then the id itself. A jersey on sante is
 * "Tenues cabinet"; equipment on supporter has no label of its own and falls back to "Équipement".
 * Without a line the common label is used directly.
 */
export function getShopCategoryLabel(id: ShopCategoryId, line?: ProductLine): string {
  const labelIn = (categories: readonly ShopCategory[]) => categories.find(category => category.id === id)?.label;
  return (line && labelIn(getShopCategories(line))) ?? labelIn(CATEGORIES) ?? id;
}

function subtitleOf(line: ProductLine): string {
  const { productName } = getUniverseIdentity(line);
  if (line === 'sante') return `Textile et matériel ${productName} pour votre cabinet.`;
  if (line === 'supporter') return 'Textile et maillots Korvel Supporter. Soutenez votre tribune.';
  return `Équipement et textile ${productName}. Collection officielle.`;
}

/**
 * Makes a new object at each call, which is why ShopScreen memoizes it for each line.
 */
export const getShopCopy = (line: ProductLine): ShopCopy => ({
  title: line === 'supporter' ? 'Boutique Supporter' : 'Korvel Store',
  subtitle: subtitleOf(line),
  preorderNote: 'Précommande ouverte. Livraison estimée sous 3 à 4 semaines. Paiement sécurisé par carte dans l’app.',
  contactEmail: settings.contactEmail,
});

/**
 * The delay of 3 to 4 weeks is also written out in preorderNote and in the specs of products.ts,
 * so a new delay has to be entered in each place.
 */
export const SHOP_TRUST_ITEMS: readonly { icon: IconName; title: string; body: string }[] = [
  { icon: 'shield', title: 'Logo brodé', body: 'Qualité officielle Korvel' },
  { icon: 'time', title: '3 à 4 semaines', body: 'Livraison France' },
  { icon: 'bag', title: 'Précommande', body: 'Carte ou email' },
];

export const SHOP_DELIVERY_STEPS: readonly { title: string; body: string }[] = [
  { title: 'Précommande', body: 'Vous recevez un email de confirmation sous 24 h.' },
  { title: 'Production', body: 'Fabrication et broderie logo. 2 à 3 semaines.' },
  { title: 'Expédition', body: 'Livraison suivie en France métropolitaine.' },
];

/**
 * The 8 € option exists only as text, here and in the highlights of jersey-home. A cart line has
 * no field for a name or number, and the pre-order mail has no row for them, so buyers add them to
 * the mail by hand.
 */
export const SHOP_FAQ: readonly { q: string; a: string }[] = [
  {
    q: 'Paiement dans l’app ?',
    a: 'Oui. Ajoutez au panier puis payez par carte. La précommande par email reste disponible.',
  },
  { q: 'Échanges & retours', a: '14 jours après réception pour les articles non personnalisés.' },
  {
    q: 'Personnalisation maillot',
    a: 'Nom et numéro en option (+8 €). Indiquez-les dans votre email de précommande.',
  },
];
