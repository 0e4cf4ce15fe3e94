import type { MainTabKey } from '@/navigation/mainTabs';

/** Names a pane of the coach's shell. Links may carry any text; an unknown one leads home. */
export type CoachNavId = string;

const ALIASES = new Map<CoachNavId, CoachNavId>([
  ['pitch', 'today'],
  ['accueil', 'today'],
  ['effectif', 'equipe'],
  ['planning', 'entrainements'],
  ['matchs', 'match_center'],
]);

export const canonicalizeCoachNav = (id: CoachNavId): CoachNavId => ALIASES.get(id) ?? id;

const TABS = new Map<CoachNavId, MainTabKey>([
  ['match_center', 'matchs'],
  ['messages', 'messages'],
  ['profil', 'profil'],
  ['carpool', 'covoiturage'],
]);

/** The main tab on which a pane lives. */
export const tabFromCoachNav = (id: CoachNavId): MainTabKey => TABS.get(canonicalizeCoachNav(id)) ?? 'home';
