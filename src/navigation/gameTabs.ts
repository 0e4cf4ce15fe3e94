/** The players' own words and icons for the tabs. The words are French in every language. */
import type { IconName } from '@/design/iconNames';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import type { JoueurSession } from '@/design/joueurSession';
import type { MainTabKey } from './mainTabs';

export const JOUEUR_GAME_TAB_ICONS: Partial<Record<MainTabKey, IconName>> = {
  home: 'football',
  matchs: 'trophy',
  feed: 'stats-chart',
  profil: 'person',
  plus: 'hamburger',
};

export const getJoueurGameTabIcon = (tab: MainTabKey): IconName => JOUEUR_GAME_TAB_ICONS[tab] ?? 'star';

const ADULT_LABELS: Record<MainTabKey, string> = {
  home: 'ACCUEIL',
  matchs: 'MATCHS',
  feed: 'SAISON',
  progression: 'PROGRESSION',
  profil: 'PROFIL',
  recrutement: 'ÉQUIPE',
  messages: 'MESSAGES',
  covoiturage: 'TRAJET',
  sante: 'SANTÉ',
  shop: 'BOUTIQUE',
  reels: 'CLIPS',
  famille: 'FAMILLE',
  plus: 'PLUS',
};

/** Only where the young differ from the adults. */
const YOUNG_LABELS: Partial<Record<JoueurAgeGroup, Partial<typeof ADULT_LABELS>>> = {
  youth: { home: 'JOUER', matchs: 'MATCH', progression: 'NIVEAU', profil: 'MOI', messages: 'MSG', shop: 'BUTIN' },
  teen: { home: 'PARCOURS', progression: 'PROGRESS', profil: 'CARTE', recrutement: 'GROUPE', plus: 'MENU' },
};

export const getJoueurGameTabLabel = (tab: MainTabKey, ageGroup: JoueurAgeGroup = 'adult'): string =>
  YOUNG_LABELS[ageGroup]?.[tab] ?? ADULT_LABELS[tab] ?? tab;

/** The game look is for a player whose age is known. */
export const hasGameLook = (session?: JoueurSession): boolean =>
  session?.isJoueurPlayer === true && session.ready && !session.needsGate;
