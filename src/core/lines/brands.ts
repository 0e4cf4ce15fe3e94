/*
 * Holds the texts that present each product line and picks the set for a given line. A small
 * builder derives the name, the logo and the entry button from one word, and two brands then
 * replace some of the results. The lookup goes through a map and ends in the men's brand when the
 * map has no entry.
 */
import type { ProductLine } from './productLines';

/** How a line presents itself on logos, at launch and at sign-up. */
export interface ProductLineBrand {
  name: string;
  logoLine1: string;
  /**
   * Comes before the accent on the same logo line and brings its own space: 'For ' and 'Women'
   * make 'For Women'.
   */
  logoLine2Lead: string;
  logoLine2Accent: string;
  tagline: string;
  shortTagline: string;
  entryCta: string;
}

/**
 * The word in `space` appears three times: 'Coach' gives the name 'Korvel Coach', the accent
 * 'Coach' and the button 'Espace Coach'.
 */
const brand = (space: string, tagline: string, shortTagline: string): ProductLineBrand => ({
  name: `Korvel ${space}`,
  logoLine1: 'Korvel',
  logoLine2Lead: '',
  logoLine2Accent: space,
  tagline,
  shortTagline,
  entryCta: `Espace ${space}`,
});

/**
 * The spread must come first, so that the entryCta after it replaces 'Espace Man'. The name stays
 * 'Korvel Man'.
 */
export const KORVEL_HOMME_BRAND: ProductLineBrand = {
  ...brand('Man', 'CONNECTER. PROGRESSER. RÉVÉLER.', 'Le foot masculin amateur, par Korvel'),
  entryCta: 'For men',
};
export const KORVEL_WOMAN_BRAND: ProductLineBrand = {
  ...brand('Women', 'JOUER • BRILLER • GRANDIR', 'Le foot au féminin, par Korvel'),
  name: 'Korvel for Women',
  logoLine2Lead: 'For ',
  entryCta: 'For women',
};
export const KORVEL_AMATEUR_BRAND = brand(
  'Joueur',
  'CLUB • PROGRESSER • JOUER',
  'Les outils des clubs structurés, pour le football amateur et semi-pro',
);
export const KORVEL_SUPPORTER_BRAND = brand(
  'Supporter',
  'SUIVRE • VIBRER • PARTAGER',
  'Fans et communauté. Matchs, réels et fil en direct',
);
export const KORVEL_PRO_BRAND = brand(
  'Coach',
  'TACTIQUE • EFFECTIF • PERFORMANCE',
  'Pôle Coach. Tactique IA, IA et gestion d’équipes',
);
/**
 * Differs from KORVEL_AMATEUR_BRAND only in its shortTagline, so the name can't tell the two
 * apart.
 */
export const KORVEL_PRO_PLAYER_BRAND = brand(
  'Joueur',
  'CLUB • PROGRESSER • JOUER',
  'Profil, stats et progression — du district au haut niveau, sans changer d’app',
);
export const KORVEL_PRO_CLUB_BRAND = brand(
  'Club',
  'STRUCTURE • ÉQUIPES • ÉCOSYSTÈME',
  'Cœur de Korvel. Équipes, licenciés, compétitions, covoiturage et permissions',
);
export const KORVEL_PRO_STAFF_BRAND = brand(
  'Coach',
  'TACTIQUE • CONVOCATIONS • IA',
  'Profil coach rattaché au club. Tactique IA, préparation match et effectif',
);
export const KORVEL_SPONSOR_BRAND = brand(
  'Sponsor',
  'VISIBILITÉ • ROI • TERRAIN',
  'Marques et sponsors. Campagnes géo, ROI et vitrine vérifiée',
);
export const KORVEL_SANTE_BRAND = brand(
  'Santé',
  'SOIGNER • ACCOMPAGNER • PERFORMER',
  'Rôle médical intégré (pas un pôle). Annuaire, agenda et téléconsultation',
);
export const KORVEL_PARENT_BRAND = brand(
  'Parent',
  'SUPERVISER • PROTÉGER • ACCOMPAGNER',
  'Pôle Parent. Profil, messages, agenda et trajets de votre enfant',
);

/**
 * The key type admits undefined so that a missing line can be looked up without a check. Being a
 * map and not a Record, it compiles even when a product line has no entry.
 */
const BRANDS = new Map<ProductLine | undefined, ProductLineBrand>([
  ['woman', KORVEL_WOMAN_BRAND],
  ['amateur', KORVEL_AMATEUR_BRAND],
  ['supporter', KORVEL_SUPPORTER_BRAND],
  ['pro', KORVEL_PRO_BRAND],
  ['pro_player', KORVEL_PRO_PLAYER_BRAND],
  ['pro_club', KORVEL_PRO_CLUB_BRAND],
  ['pro_staff', KORVEL_PRO_STAFF_BRAND],
  ['sponsor', KORVEL_SPONSOR_BRAND],
  ['sante', KORVEL_SANTE_BRAND],
  ['parent', KORVEL_PARENT_BRAND],
]);

/**
 * 'homme' has no entry and gets its brand through this fallback, as does a missing line. A new
 * line that isn't added to the map would silently show the men's brand.
 */
export const brandForProductLine = (line?: ProductLine): ProductLineBrand => BRANDS.get(line) ?? KORVEL_HOMME_BRAND;
