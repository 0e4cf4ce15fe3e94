/** How each universe names itself, its market and its members. */
import {
  KORVEL_AMATEUR_BRAND,
  KORVEL_HOMME_BRAND,
  KORVEL_PARENT_BRAND,
  KORVEL_PRO_BRAND,
  KORVEL_SANTE_BRAND,
  KORVEL_SPONSOR_BRAND,
  KORVEL_SUPPORTER_BRAND,
  KORVEL_WOMAN_BRAND,
  type ProductLineBrand,
} from '@/core/lines/brands';
import { isProFamilyLine, type ProductLine, type ProSplitLine } from '@/core/lines/productLines';

/**
 * The French texts with which one universe presents itself. No field is optional, so an identity
 * that lacks one doesn't compile.
 */
export interface UniverseIdentity {
  /**
   * A line of ProSplitLine can't be an id here. The pro family shares PRO_IDENTITY, so pro_club
   * gets the same texts as pro.
   */
  readonly id: Exclude<ProductLine, ProSplitLine>;
  readonly productName: string;
  readonly tagline: string;
  /** Two lines. */
  readonly heroLine: string;
  readonly mission: string;
  readonly accentLabel: string;
  /**
   * The name of the place where members meet, which isn't a transfer market everywhere: supporters
   * read Communauté, and parents read Famille.
   */
  readonly mercatoLabel: string;
  /**
   * What the universe calls its member, so not a player everywhere: Praticien for sante, Marque
   * for sponsor, Enfant for parent.
   */
  readonly playerLabel: string;
  readonly cvLabel: string;
  /** Who the universe is for. */
  readonly entrySub: string;
}

/**
 * Renames a brand's name to productName and keeps its tagline, so neither text is written twice.
 * The result is spread right after id, and a field written below the spread wins over it.
 */
const namedAfter = ({ name, tagline }: ProductLineBrand) => ({ productName: name, tagline });

/**
 * Serves the homme line, and getBrandIdentity when it is called with false.
 */
export const HOMME_IDENTITY: UniverseIdentity = {
  id: 'homme',
  ...namedAfter(KORVEL_HOMME_BRAND),
  heroLine: 'Le foot masculin,\namateur & club.',
  mission: 'CV en ligne, Mercato, matchs, covoiturage équipe et saison de club.',
  accentLabel: 'Korvel Man',
  mercatoLabel: 'Mercato',
  playerLabel: 'Joueur',
  cvLabel: 'CV foot en ligne',
  entrySub: 'Football masculin & jeunes. Joueurs, clubs, coachs',
};

/**
 * Serves the woman line, and getBrandIdentity when it is called with true.
 */
export const WOMAN_IDENTITY: UniverseIdentity = {
  id: 'woman',
  ...namedAfter(KORVEL_WOMAN_BRAND),
  heroLine: 'Le foot féminin,\nconnecté.',
  mission: 'CV en ligne, Mercato F, matchs et covoiturage dédiés au foot au féminin.',
  accentLabel: 'Univers Woman',
  mercatoLabel: 'Mercato F',
  playerLabel: 'Joueuse',
  cvLabel: 'CV joueuse en ligne',
  entrySub: 'Foot au féminin. Joueuses, clubs F, sponsors',
};

/**
 * Doubles as the fallback of getUniverseIdentity, so these texts also appear when no line is
 * given.
 */
export const AMATEUR_IDENTITY: UniverseIdentity = {
  id: 'amateur',
  ...namedAfter(KORVEL_AMATEUR_BRAND),
  heroLine: 'Le foot amateur,\nconnecté.',
  mission: 'Joueurs uniquement. Mercato local, matchs, CV et progression en club.',
  accentLabel: 'Korvel Joueur',
  mercatoLabel: 'Mercato',
  playerLabel: 'Joueur',
  cvLabel: 'CV foot en ligne',
  entrySub: 'Joueur Homme ou Femme — football amateur et club',
};

export const SUPPORTER_IDENTITY: UniverseIdentity = {
  id: 'supporter',
  ...namedAfter(KORVEL_SUPPORTER_BRAND),
  heroLine: 'Le score.\nEn direct.',
  mission:
    'Une tribune entièrement gratuite : scores en direct, suivis illimités, débats et moments forts, sans Mercato.',
  accentLabel: 'Korvel Supporter',
  mercatoLabel: 'Communauté',
  playerLabel: 'Supporter',
  cvLabel: 'Profil supporter',
  entrySub: 'Fans de foot. Tribune numérique gratuite',
};

export const PRO_IDENTITY: UniverseIdentity = {
  id: 'pro',
  ...namedAfter(KORVEL_PRO_BRAND),
  heroLine: 'Le club\net le banc.',
  mission:
    'Club, coach et staff. Matchs, convocations, covoiturage et outils sportifs — pour le foot amateur et semi-pro.',
  accentLabel: 'Korvel Club',
  mercatoLabel: 'Recrutement',
  playerLabel: 'Structure',
  cvLabel: 'Profil club',
  entrySub: 'Club · Coach · Dirigeants',
};

/**
 * The tagline must stay below the spread, where it replaces the one from KORVEL_SANTE_BRAND. Above
 * it, the brand's tagline would win.
 */
export const SANTE_IDENTITY: UniverseIdentity = {
  id: 'sante',
  ...namedAfter(KORVEL_SANTE_BRAND),
  tagline: 'SUR INVITATION',
  heroLine: 'La santé\nau service du jeu.',
  mission: 'La santé fait toujours partie de Korvel, en toute discrétion et sur invitation.',
  accentLabel: 'Korvel Santé',
  mercatoLabel: 'Annuaire santé',
  playerLabel: 'Praticien',
  cvLabel: 'Profil cabinet',
  entrySub: 'Sur invitation · annuaire · agenda',
};

export const SPONSOR_IDENTITY: UniverseIdentity = {
  id: 'sponsor',
  ...namedAfter(KORVEL_SPONSOR_BRAND),
  heroLine: 'Votre marque\nsur le terrain.',
  mission: 'Campagnes géolocalisées, tableau de bord ROI et vitrine vérifiée. Pour les équipes marketing.',
  accentLabel: 'Sponsor',
  mercatoLabel: 'Campagnes',
  playerLabel: 'Marque',
  cvLabel: 'Offres & ROI',
  entrySub: 'Visibilité mesurée · clubs · financement local',
};

export const PARENT_IDENTITY: UniverseIdentity = {
  id: 'parent',
  ...namedAfter(KORVEL_PARENT_BRAND),
  heroLine: 'Accompagner\nsans étouffer.',
  mission: 'Messages, agenda, retards coach et trajets — le suivi de votre enfant, sans bruit.',
  accentLabel: 'Parent',
  mercatoLabel: 'Famille',
  playerLabel: 'Enfant',
  cvLabel: 'Contrôle parental',
  entrySub: 'Pôle dédié — lié au compte joueur mineur',
};

/**
 * Searched by id, so the order has no effect as long as no two entries share an id. An identity
 * left out of this list would silently give way to AMATEUR_IDENTITY.
 */
const IDENTITIES = [
  HOMME_IDENTITY,
  WOMAN_IDENTITY,
  AMATEUR_IDENTITY,
  SUPPORTER_IDENTITY,
  PRO_IDENTITY,
  SANTE_IDENTITY,
  SPONSOR_IDENTITY,
  PARENT_IDENTITY,
];

/**
 * The pro family is tested first, because pro_club matches no id in the list and would otherwise
 * end at the amateur identity. An undefined line matches no id either, and does end there.
 */
export const getUniverseIdentity = (line?: ProductLine): UniverseIdentity =>
  isProFamilyLine(line) ? PRO_IDENTITY : (IDENTITIES.find(({ id }) => id === line) ?? AMATEUR_IDENTITY);

/**
 * Knows only two answers, so it never gives the amateur identity that getUniverseIdentity falls
 * back to.
 */
export const getBrandIdentity = (isWoman: boolean): UniverseIdentity => (isWoman ? WOMAN_IDENTITY : HOMME_IDENTITY);

/**
 * The const assertion makes the texts literal types and the pillars a readonly tuple. It works at
 * compile time only and freezes nothing at run time.
 */
export const KORVEL_BRAND_DNA = {
  name: 'Korvel',
  promise: 'Connecter • Progresser • Réussir',
  pillars: ['Visibilité', 'CV vivant', 'Mercato', 'Saison', 'Sponsors'],
} as const;
