/** Every section of the president's pole, and where a phone finds it. */
import type { IconName } from '@/design/iconNames';
import { itemsOf, type NavFolder, type NavItem, pickItems } from '@/kits/shell/navCatalog';

const item = (id: string, label: string, shortLabel: string | undefined, icon: IconName, hint: string): NavItem => ({
  id,
  label,
  shortLabel,
  icon,
  hint,
});

/** Names a section; an unknown one leads to the cockpit. */
export type PresidentNavId = string;

export const PRESIDENT_NAV_FOLDERS: readonly NavFolder[] = [
  {
    id: 'cockpit',
    label: 'Cockpit',
    items: [
      item('cockpit', 'Accueil', 'Cockpit', 'home', 'État du club'),
      item('overview', 'Mon club', 'Club', 'football', 'Vue d’ensemble'),
      item('alerts', 'Alertes', 'Alertes', 'notifications', 'Signaux prioritaires'),
    ],
  },
  {
    id: 'pilotage',
    label: 'Pilotage',
    items: [
      item('sport', 'Sportif', undefined, 'trophy', 'Matchs & saisons'),
      item('finance', 'Finances', 'Finances', 'stats-chart', 'Budget & cotisations'),
      item('members', 'Adhérents', undefined, 'people', 'Licenciés & validations'),
      item('teams', 'Équipes', undefined, 'football', 'Structure sportive'),
      item('staff', 'Staff', 'Staff', 'school', 'Encadrement & équipes sans coach'),
      item('sponsors', 'Sponsors', undefined, 'briefcase', 'Partenaires'),
      item('communication', 'Communication', undefined, 'chat', 'Annonces & messages'),
      item('events', 'Événements', undefined, 'calendar', 'Agenda club'),
      item('recruitment', 'Recrutement', undefined, 'briefcase', 'Vivier & suivi'),
      item('video', 'Vidéo', undefined, 'videocam', 'Captation club'),
    ],
  },
  {
    id: 'ressources',
    label: 'Ressources',
    items: [
      item('documents', 'Documents', undefined, 'document', 'Bureau & archives'),
      item('board', 'Comité', undefined, 'people', 'Bureau dirigeant'),
      item('season', 'Saison', undefined, 'calendar', 'Calendrier stratégique'),
      item('goals', 'Objectifs', undefined, 'flag', 'Cibles direction'),
    ],
  },
  {
    id: 'analyses',
    label: 'Analyses',
    items: [
      item('insights', 'Analyses', undefined, 'stats-chart', 'Indicateurs'),
      item('reports', 'Rapports', undefined, 'document', 'Synthèses de direction'),
    ],
  },
  { id: 'ia', label: 'IA', items: [item('ai', 'Assistant', 'IA', 'star-four-points', 'Conseil exécutif')] },
  {
    id: 'parametres',
    label: 'Paramètres',
    items: [item('settings', 'Paramètres', 'Réglages', 'settings', 'Pôle & retour Club')],
  },
];

export const PRESIDENT_NAV_CATALOG: readonly NavItem[] = itemsOf(PRESIDENT_NAV_FOLDERS);

/** In no folder, because a sidebar already lists what it leads to. */
const MENU = item('menu', 'Menu', 'Menu', 'hamburger', 'Toutes les sections');

export const PRESIDENT_PRIMARY_NAV_IDS: readonly PresidentNavId[] = ['cockpit', 'overview', 'finance', 'menu', 'ai'];

export const PRESIDENT_MENU_DEST_IDS: readonly PresidentNavId[] = [
  'sport',
  'members',
  'teams',
  'staff',
  'sponsors',
  'communication',
  'events',
  'recruitment',
  'video',
  'documents',
  'reports',
  'insights',
  'board',
  'season',
  'goals',
  'alerts',
  'settings',
];

/** The tabs of a phone. */
export const PRESIDENT_PRIMARY_ITEMS = pickItems([...PRESIDENT_NAV_CATALOG, MENU], PRESIDENT_PRIMARY_NAV_IDS);
/** What a phone's menu lists. */
export const PRESIDENT_MENU_ITEMS = pickItems(PRESIDENT_NAV_CATALOG, PRESIDENT_MENU_DEST_IDS);

/** A window with a sidebar has no menu, so the cockpit stands for it there. */
export const canonicalizePresidentNav = (id: PresidentNavId): PresidentNavId => (id === 'menu' ? 'cockpit' : id);

/** The tab that is lit for a section. */
export const presidentTabOf = (id: PresidentNavId): PresidentNavId =>
  PRESIDENT_MENU_DEST_IDS.includes(id) ? 'menu' : id;

/** The sections whose label, hint or id contains the query; all of them without one. */
export function searchPresidentNav(typed: string): readonly NavItem[] {
  const query = typed.trim().toLowerCase();
  return PRESIDENT_NAV_CATALOG.filter(({ id, label, hint }) =>
    [label, hint, id].some(text => text.toLowerCase().includes(query)),
  );
}
