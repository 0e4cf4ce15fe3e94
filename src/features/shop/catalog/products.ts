/** The articles of the shop, in the words of each universe. The server prices what is bought. */
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import { getUniverseIdentity } from '@/design/brand/universeIdentity';
import type { IconName } from '@/design/iconNames';

/**
 * An id added here also needs an entry in CATEGORIES of shopCopy.ts, or getShopCategoryLabel shows
 * the bare id.
 */
export type ShopCategoryId = 'equipment' | 'apparel' | 'jersey';

export interface ShopProduct {
  /** The same on every line: the cart, the server and the pictures go by it. */
  id: string;
  category: ShopCategoryId;
  name: string;
  /** For cards. */
  description: string;
  longDescription: string;
  highlights: string[];
  specs: { label: string; value: string }[];
  /**
   * In euros, not cents, for display and for the mails. Cart lines carry no price, so a change
   * here doesn't reach the card payment by itself.
   */
  priceEur: number;
  /** Drawn where the article has no picture. */
  icon: IconName;
  /**
   * Also decides the spotlight: the first article with a badge is the one shown in large.
   */
  badge?: string;
  /**
   * Left out when there is nothing to choose; needsSize asks for a size only where this list has
   * entries.
   */
  sizes?: string[];
}

/**
 * A size is part of what identifies a cart line, and carts are kept on the device: after a
 * renaming, lines already kept no longer join with new ones. The highlights repeat these sizes as
 * plain text and must be changed along with them.
 */
const SIZES = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];
const JERSEY_SIZES = ['10-14', 'S', 'M', 'L', 'XL'];

/**
 * Read only for lines outside the pro family, which shopLineTag tests first. A line with no entry
 * is tagged "Amateur".
 */
const LINE_TAGS: Partial<Record<ProductLine, string>> = {
  woman: 'Woman',
  sante: 'Santé',
  supporter: 'Supporter',
  sponsor: 'Sponsor',
};

export const shopLineTag = (line: ProductLine): string =>
  isProFamilyLine(line) ? 'Pro' : (LINE_TAGS[line] ?? 'Amateur');

/**
 * Rows keep the order in which they are written, as JavaScript does for keys that aren't whole
 * numbers: { Poids: '420 g', Usage: '…' } gives Poids first.
 */
const specs = (rows: Record<string, string>) => Object.entries(rows).map(([label, value]) => ({ label, value }));

/**
 * Takes no parameters: these texts are the same for each line until adaptCatalogForLine changes
 * them. The ids must match the keys of SHARED in pictures.ts.
 */
function equipment(): ShopProduct[] {
  return [
    {
      id: 'tripod-pro',
      category: 'equipment',
      name: 'Trépied Korvel',
      description:
        'Trépied smartphone stable pour filmer vos matchs, skills et highlights CV. Sac de transport inclus.',
      longDescription:
        'Conçu pour les joueurs et les staffs qui veulent des vidéos nettes sans matériel professionnel. Hauteur réglable, rotation fluide et fixation sûre pour iPhone et Android.',
      highlights: [
        'Hauteur 28 à 110 cm',
        'Rotation panoramique 360°',
        'Compatible smartphones 5,5″ à 7″',
        'Sac de transport Korvel inclus',
      ],
      specs: specs({
        Poids: '420 g',
        Matériau: 'Aluminium + ABS',
        Usage: 'CV, skills, matchs',
        Livraison: '3 à 4 semaines',
      }),
      priceEur: 34.9,
      icon: 'camera',
      badge: 'Best-seller',
    },
    {
      id: 'tripod-flex',
      category: 'equipment',
      name: 'Mini-trépied flexible',
      description: 'Pince universelle + pieds flexibles. Idéal touche et banc de touche.',
      longDescription:
        'Le compagnon discret du banc et du vestiaire. Il se pose sur une rambarde, s’accroche à un poteau ou tient debout sur une table.',
      highlights: [
        'Pieds flexibles multi-surfaces',
        'Pince universelle rotative',
        'Format poche',
        'Idéal touche & banc',
      ],
      specs: specs({
        Poids: '180 g',
        'Hauteur max': '28 cm',
        Compatibilité: 'Tous smartphones',
        Livraison: '3 à 4 semaines',
      }),
      priceEur: 19.9,
      icon: 'camera',
    },
  ];
}

/**
 * Both parameters end up inside sentences and names: with the tag "Pro", the second article is
 * called "T-shirt training Pro".
 */
function textiles(product: string, tag: string): ShopProduct[] {
  return [
    {
      id: 'tee-classic',
      category: 'apparel',
      name: `T-shirt ${product}`,
      description: `Coton premium, logo ${product} poitrine. Coupe unisexe.`,
      longDescription: `Le t-shirt lifestyle ${product}, à porter au club, en déplacement ou tous les jours. Logo officiel brodé et coupe unisexe confortable.`,
      highlights: [
        `Logo ${product} brodé`,
        'Coton peigné 180 g/m²',
        'Coupe unisexe droite',
        'Disponible : XS · S · M · L · XL · XXL',
      ],
      specs: specs({
        Matière: '100 % coton',
        Entretien: 'Lavage 30°',
        Univers: product,
        Livraison: '3 à 4 semaines',
      }),
      priceEur: 29.9,
      icon: 'shirt',
      sizes: SIZES,
    },
    {
      id: 'tee-training',
      category: 'apparel',
      name: `T-shirt training ${tag}`,
      description: 'Dry-fit, respirant. Pour l’entraînement et l’échauffement.',
      longDescription:
        'Le t-shirt technique des entraînements, des échauffements et des footings. Il évacue la transpiration et sèche vite.',
      highlights: [
        'Tissu dry-fit respirant',
        'Zones mesh sous les bras',
        'Logo Korvel réfléchissant',
        'Tailles : XS · S · M · L · XL · XXL',
      ],
      specs: specs({
        Matière: 'Polyester recyclé',
        Usage: 'Entraînement / match',
        Univers: product,
        Livraison: '3 à 4 semaines',
      }),
      priceEur: 34.9,
      icon: 'shirt',
      badge: 'Nouveau',
      sizes: SIZES,
    },
  ];
}

/**
 * The accent is set in the middle of French sentences, after "bandeau" and "finitions", so its
 * label has to read well there.
 */
function jerseys(product: string, tag: string, accent: string): ShopProduct[] {
  // Both jerseys hold this same array, so it must not be changed in place.
  const jerseySpecs = specs({
    Matière: 'Polyester mesh 150 g/m²',
    Personnalisation: 'Nom & numéro optionnels',
    Univers: product,
    Livraison: '4 à 5 semaines',
  });
  // Spells out JERSEY_SIZES by hand, with "10-14" as the children's size; the two change together.
  const sizes = 'Tailles : Enfant 10 à 14 ans · S · M · L · XL';
  return [
    {
      id: 'jersey-home',
      category: 'jersey',
      name: `Maillot domicile ${tag}`,
      description: `Maillot match avec logo Korvel et bandeau ${accent}. Personnalisation nom + numéro en option.`,
      longDescription: `Le maillot domicile officiel ${tag}. Tissu de match léger, coupe athlétique et finitions ${accent}. Pour les tournois, les photos de profil et l’effectif.`,
      highlights: [`Bandeau ${accent}`, 'Logo Korvel brodé poitrine', 'Nom + numéro en option (+8 €)', sizes],
      specs: jerseySpecs,
      priceEur: 59.9,
      icon: 'football',
      badge: 'Officiel',
      sizes: JERSEY_SIZES,
    },
    {
      id: 'jersey-away',
      category: 'jersey',
      name: `Maillot extérieur ${tag}`,
      description: 'Version alternative. Même qualité technique, logo brodé.',
      longDescription: `Le maillot extérieur ${tag}, dans un coloris alternatif et de la même qualité que le domicile. Pour les déplacements et les week-ends à deux matchs.`,
      highlights: ['Coloris extérieur exclusif', 'Même coupe que le domicile', 'Logo brodé haute densité', sizes],
      specs: jerseySpecs,
      priceEur: 59.9,
      icon: 'football-outline',
      sizes: JERSEY_SIZES,
    },
  ];
}

/**
 * Keyed by product id. Each entry names only the fields to replace, and an id that the catalogue
 * doesn't have changes nothing.
 */
type Changes = Record<string, Partial<ShopProduct>>;

/**
 * The tripods need no entry, as adaptCatalogForLine leaves equipment out for this line.
 */
const forSupporters = (): Changes => ({
  'tee-training': {
    name: 'T-shirt tribune Supporter',
    description: 'Dry-fit violet Korvel. Pour les soirs de match et les tournois suivis.',
    longDescription:
      'Les couleurs des supporters, en tribune, au club ou devant l’écran. Un tissu léger qui reste frais jusqu’au coup de sifflet final.',
  },
  'jersey-home': { description: 'Maillot domicile Korvel Supporter. Personnalisation nom en option.' },
});

/**
 * The jerseys become a polo and a jacket here but keep their ids and category, so cart lines,
 * pictures and category labels still find them. Fields that aren't named, such as the price of
 * 59.9, stay as they were. Where sizes are replaced, the highlights that list them are replaced
 * too.
 */
const forPractitioners = (product: string): Changes => ({
  'tripod-pro': {
    description: 'Trépied stable pour filmer des exercices, bilans ou visios patients. Sac de transport inclus.',
    longDescription:
      'Pour les praticiens qui filment des exercices ou des bilans vidéo. Hauteur réglable, fixation sûre du téléphone, et un format qui passe facilement du cabinet au terrain.',
    highlights: [
      'Hauteur 28 à 110 cm',
      'Idéal exercices & bilans vidéo',
      'Compatible smartphones 5,5″ à 7″',
      'Sac de transport Korvel inclus',
    ],
    specs: specs({ Poids: '420 g', Usage: 'Cabinet · terrain', Univers: product, Livraison: '3 à 4 semaines' }),
  },
  'tripod-flex': {
    description: 'Mini support flexible. Banc, table de soin ou vestiaire club.',
    longDescription:
      'Pour filmer une séance d’exercices en salle ou au bord du terrain. Il tient sur un banc, une table de soin ou une rambarde.',
  },
  'tee-training': {
    name: 'Polo technique cabinet',
    description: 'Dry-fit, respirant. Pour les consultations et déplacements club.',
    longDescription:
      'Le polo du quotidien des praticiens : léger en consultation, présentable au bord du terrain, sec en quelques minutes.',
  },
  'jersey-home': {
    name: 'Polo cabinet Santé',
    description: `Polo professionnel ${product}. Logo brodé, coupe soignée.`,
    longDescription: `Le polo officiel du cabinet ${product}. Une tenue nette pour recevoir les joueurs et accompagner les clubs.`,
    highlights: [
      `Logo ${product} brodé`,
      'Coupe professionnelle',
      'Confort journée complète',
      'Tailles : XS · S · M · L · XL · XXL',
    ],
    sizes: SIZES,
    icon: 'heart',
    badge: 'Officiel',
  },
  'jersey-away': {
    name: 'Veste softshell cabinet',
    description: 'Veste légère. Déplacements club, matchs et interventions extérieures.',
    longDescription:
      'Une softshell coupe-vent pour les praticiens en déplacement. Elle protège au bord du terrain sans gêner les gestes.',
    icon: 'heart',
  },
});

/**
 * Leaves the given products untouched and returns a new array. A replaced list, such as highlights
 * or specs, takes the place of the whole former one; nothing is merged inside it. On sante,
 * tripod-flex gets new descriptions but keeps its highlights and its price of 19.9.
 */
export function adaptCatalogForLine(line: ProductLine, products: readonly ShopProduct[]): ShopProduct[] {
  // An article without changes is simply copied, since spreading undefined adds nothing.
  const changed = (changes: Changes) => products.map(product => ({ ...product, ...changes[product.id] }));
  if (line === 'sante') return changed(forPractitioners(getUniverseIdentity(line).productName));
  if (line === 'supporter') return changed(forSupporters()).filter(({ category }) => category !== 'equipment');
  // The array is new, but the products in it are the same objects as those given.
  return [...products];
}

/**
 * The order built here is the "featured" order, and it also settles the spotlight. That is
 * tripod-pro, the first with a badge, except on supporter: with the equipment gone and no badge on
 * tee-classic, tee-training comes up.
 */
export function getShopCatalog(line: ProductLine): ShopProduct[] {
  const { productName, accentLabel } = getUniverseIdentity(line);
  const tag = shopLineTag(line);
  return adaptCatalogForLine(line, [
    ...equipment(),
    ...textiles(productName, tag),
    ...jerseys(productName, tag, accentLabel),
  ]);
}

/** Shown in large above the others. */
export const getShopSpotlight = (products: readonly ShopProduct[]): ShopProduct | undefined =>
  products.find(({ badge }) => badge) ?? products[0];

/**
 * 34.9 becomes "34,90 €". The no-break space keeps the sign on the same line as the amount.
 * Thousands aren't grouped: 1234.5 gives "1234,50 €".
 */
export const formatShopPrice = (euros: number): string => `${euros.toFixed(2).replace('.', ',')}\u00A0€`;

/**
 * The type below is derived from this list, so a key added here is accepted everywhere at once.
 * Until ORDERS has a comparison for it, it sorts like "featured".
 */
export const SHOP_SORT_KEYS = ['featured', 'price-asc', 'price-desc', 'name'] as const;
export type ShopSortKey = (typeof SHOP_SORT_KEYS)[number];

/**
 * Partial, because "featured" has no comparison: it stands for the catalogue's own order.
 */
const ORDERS: Partial<Record<ShopSortKey, (a: ShopProduct, b: ShopProduct) => number>> = {
  'price-asc': (a, b) => a.priceEur - b.priceEur,
  'price-desc': (a, b) => b.priceEur - a.priceEur,
  // The French collation sorts é with e, where comparing character codes would put it after z.
  name: (a, b) => a.name.localeCompare(b.name, 'fr'),
};

/**
 * Sorts a copy, since sort works in place and the caller's list is read-only. The sort is stable:
 * a comparison that gives 0 leaves the catalogue order, and the two jerseys at 59.9 stay home
 * before away in both price orders.
 */
export const sortShopProducts = (products: readonly ShopProduct[], key: ShopSortKey): ShopProduct[] =>
  [...products].sort(ORDERS[key] ?? (() => 0));

/** Those of the same category first, the cheapest first. */
export function getRelatedProducts(products: readonly ShopProduct[], productId: string, limit = 3): ShopProduct[] {
  const shown = products.find(({ id }) => id === productId);
  // The filter makes a new array, which is why sorting it in place below doesn't disturb the
  // catalogue.
  const others = products.filter(({ id }) => id !== productId);
  const distance = ({ category }: ShopProduct) => (category === shown?.category ? 0 : 1);
  // The price only counts between articles at the same distance. For tee-classic this gives
  // tee-training, then tripod-flex at 19.9 and tripod-pro at 34.9, and the limit of 3 cuts off the
  // jerseys. For an unknown id the catalogue order stays.
  if (shown) others.sort((a, b) => distance(a) - distance(b) || a.priceEur - b.priceEur);
  return others.slice(0, limit);
}
