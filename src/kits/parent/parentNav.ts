/** The pages of the parent's shell. */
import type { IconName } from '@/design/iconNames';
import type { NavItem } from '../shell/navCatalog';

const PAGE_IDS = ['home', 'enfant', 'guide', 'plus', 'reglages', 'messages', 'agenda', 'annonces', 'trajet'] as const;
export type ParentNavId = (typeof PAGE_IDS)[number];

/** In the order in which the pages slide past. */
export const PARENT_NAV_ORDER: readonly ParentNavId[] = PAGE_IDS;

export interface ParentNavItem extends NavItem {
  id: ParentNavId;
}

export interface ParentPageIdentity {
  id: ParentNavId;
  eyebrow: string;
  title: string;
  support: string;
  icon: IconName;
}

// biome-ignore format: a table reads best with one row a line
export const PARENT_PAGES: Record<ParentNavId, ParentPageIdentity> = {
  home: { id: 'home', eyebrow: 'Parent', title: 'Accueil', support: 'Présence samedi · alertes · contrôles.', icon: 'home' },
  enfant: { id: 'enfant', eyebrow: 'Enfant', title: 'Profil supervisé', support: 'Identité sportive en lecture seule · contrôles actifs.', icon: 'person' },
  guide: { id: 'guide', eyebrow: 'Guide IA', title: 'Suggestions', support: 'Pistes actionnables sur l’enfant, vous, et ce que vous pouvez faire.', icon: 'star-four-points' },
  plus: { id: 'plus', eyebrow: 'Menu', title: 'Outils famille', support: 'Messages, agenda et trajet — sans surcharger le dock.', icon: 'menu' },
  messages: { id: 'messages', eyebrow: 'Messagerie', title: 'Contacts & fils', support: 'Approuver, bloquer, lire — vous restez le filtre.', icon: 'chat' },
  agenda: { id: 'agenda', eyebrow: 'Planning', title: 'Agenda', support: 'Réponse en un tap · retard si besoin.', icon: 'calendar' },
  annonces: { id: 'annonces', eyebrow: 'Club', title: 'Annonces du club', support: 'Ce que le club de l’enfant dit à ses membres.', icon: 'people' },
  trajet: { id: 'trajet', eyebrow: 'Mobilité', title: 'Trajet live', support: 'Suivre la position si le partage est activé.', icon: 'car' },
  reglages: { id: 'reglages', eyebrow: 'Profil', title: 'Réglages', support: 'Temps d’écran, vie privée, urgences et pôles.', icon: 'settings' },
};

// The bar announces a page by its label, with what it is for as the hint.
const item = (id: ParentNavId, label: string, hint = PARENT_PAGES[id].support): ParentNavItem => ({
  id,
  label,
  hint,
  icon: PARENT_PAGES[id].icon,
});

export const PARENT_PRIMARY_TABS: readonly ParentNavItem[] = [
  item('home', 'Accueil'),
  item('enfant', 'Enfant'),
  { ...item('guide', 'Guide IA'), shortLabel: 'Guide' },
  item('plus', 'Menu'),
  item('reglages', 'Profil'),
];
export const PARENT_PRIMARY_IDS: readonly ParentNavId[] = PARENT_PRIMARY_TABS.map(({ id }) => id);

export const PARENT_MENU_TOOLS: readonly ParentNavItem[] = [
  item('messages', 'Messages', 'Contacts & fils de l’enfant'),
  item('agenda', 'Agenda', 'Réponses aux convocations · retards'),
  item('annonces', 'Annonces du club', 'Infos du club de l’enfant'),
  item('trajet', 'Trajet', 'Suivi live si le partage est activé'),
];

export const canonicalizeParentNav = (id: string): string => (id === 'profil' ? 'enfant' : id);

export const isParentPrimaryTab = (id: string): boolean => PARENT_PRIMARY_IDS.some(primary => primary === id);

/** The tab to highlight: the menu's, for a page without a tab of its own. */
export const primaryTabForParentNav = (id: string): string => (isParentPrimaryTab(id) ? id : 'plus');
