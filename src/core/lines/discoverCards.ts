/** The cards with which each line presents its modules to a visitor. No screen uses this yet. */
import type { IconName } from '@/design/iconNames';
import { poleAccent } from '@/design/tokens';
import type { DashboardModuleId } from './dashboards';
import { isProSplitLine, needsProductLineMigration, type ProductLine } from './productLines';

export interface DiscoverUniverseCard {
  /**
   * The module behind the card, which the title need not suggest: on the supporter line `gestion`
   * is titled "Fil" and `sponsors` is titled "Shop".
   */
  id: DashboardModuleId;
  title: string;
  subtitle: string;
  /** The key of a showcase picture: plain rules can't import bundled assets. */
  image: 'arenaTournament' | 'coachFounder' | 'expSponsors' | 'expTeam' | 'friendlyMatch' | 'mercatoDetection';
  icon: IconName;
  accent: string;
}
type Card = DiscoverUniverseCard;
/**
 * The labels only document the positions. Title and subtitle are both plain strings, so swapping
 * them in a row would still compile.
 */
type Row = [id: Card['id'], title: string, subtitle: string, image: Card['image'], icon: IconName, accent: string];

/**
 * Turns the compact rows into card objects and keeps their order, which is the order callers
 * receive.
 */
const cards = (...rows: Row[]): readonly Card[] =>
  rows.map(([id, title, subtitle, image, icon, accent]) => ({ id, title, subtitle, image, icon, accent }));

export const AMATEUR_ORANGE = { primary: '#EA580C', dark: '#9A3412', mid: '#C2410C', light: '#F97316' };
export const SUPPORTER_VIOLET = { primary: '#7C3AED', dark: '#5B21B6', mid: '#6D28D9', light: '#8B5CF6' };

/**
 * The general set, reached when no other set applies, as for `parent` or an undefined line.
 */
export const DISCOVER_UNIVERSE_CARDS = cards(
  ['recrutement', 'Mercato', 'Annonces & candidatures', 'mercatoDetection', 'search', '#0A0A0A'],
  ['matchs', 'Matchs', 'Amicaux & convocations', 'friendlyMatch', 'handshake', '#262626'],
  ['smart_tactics', 'Tactique IA', 'Composition · forme · IA', 'coachFounder', 'football', '#1B5E20'],
  ['sponsors', 'Sponsors', 'Sponsors & financement', 'coachFounder', 'star', '#737373'],
);

/**
 * For the three separate professional lines. The former single line `pro` doesn't get it, as the
 * lookup below sends that one to the amateur set.
 */
export const DISCOVER_UNIVERSE_CARDS_PRO = cards(
  ['recrutement', 'Mercato Pro', 'Recrutement vérifié', 'mercatoDetection', 'search', '#1D4ED8'],
  ['matchs', 'Effectifs', 'Convocations & équipes', 'expTeam', 'people', '#1E3A8A'],
  ['gestion', 'Réseau', 'Clubs & mandats agent', 'coachFounder', 'briefcase', '#2563EB'],
  ['sponsors', 'Sponsors', 'Visibilité & partenariats', 'coachFounder', 'star-four-points', '#F59E0B'],
);

export const DISCOVER_UNIVERSE_CARDS_AMATEUR = cards(
  ['recrutement', 'Mercato Amateur', 'Annonces & candidatures', 'mercatoDetection', 'search', AMATEUR_ORANGE.primary],
  ['matchs', 'Matchs', 'Amicaux & convocations', 'friendlyMatch', 'handshake', AMATEUR_ORANGE.dark],
  ['gestion', 'Effectif', 'Coach & convocations', 'coachFounder', 'people', AMATEUR_ORANGE.mid],
);

/**
 * The four shades come from one palette, so changing `SUPPORTER_VIOLET` recolours these cards as
 * well.
 */
export const DISCOVER_UNIVERSE_CARDS_SUPPORTER = cards(
  [
    'matchs',
    'Matchs & tournois',
    'Calendrier, live & compétitions',
    'arenaTournament',
    'trophy',
    SUPPORTER_VIOLET.primary,
  ],
  ['gestion', 'Fil', 'Communauté & actu', 'coachFounder', 'star-four-points', SUPPORTER_VIOLET.mid],
  ['recrutement', 'Joueurs', 'Parcourir les profils', 'mercatoDetection', 'people', SUPPORTER_VIOLET.dark],
  ['sponsors', 'Shop', 'Goodies & équipement', 'expSponsors', 'bag', SUPPORTER_VIOLET.light],
);

/**
 * The accent is read from the design tokens when the module loads, and the three cards share it.
 */
export const DISCOVER_UNIVERSE_CARDS_SPONSOR = cards(
  ['sponsors', 'Campagnes', 'Offres & visibilité', 'expSponsors', 'briefcase', poleAccent('sponsor')],
  ['gestion', 'Réseau clubs', 'Prospects & messages', 'expSponsors', 'people', poleAccent('sponsor')],
  ['recrutement', 'ROI', 'Impressions & contacts', 'expSponsors', 'star-four-points', poleAccent('sponsor')],
);

/** All former lines show the amateur set, the single professional one too. */
export function getDiscoverUniverseCards(line?: ProductLine): readonly Card[] {
  // Asks for the split lines rather than the whole family, which keeps `pro` out of this branch
  // and lets it reach the next one.
  if (isProSplitLine(line)) return DISCOVER_UNIVERSE_CARDS_PRO;
  // Former lines such as homme, woman and pro land here through the migration check, whereas
  // amateur and sante are named outright.
  if (line === 'amateur' || line === 'sante' || needsProductLineMigration(line)) return DISCOVER_UNIVERSE_CARDS_AMATEUR;
  if (line === 'supporter') return DISCOVER_UNIVERSE_CARDS_SUPPORTER;
  // Everything not matched above ends here, so a new line without a branch of its own shows the
  // general set instead of failing.
  return line === 'sponsor' ? DISCOVER_UNIVERSE_CARDS_SPONSOR : DISCOVER_UNIVERSE_CARDS;
}
/**
 * A second name for the same function, so both give identical results.
 */
export const getDiscoverUniverseCardsForLine = getDiscoverUniverseCards;
