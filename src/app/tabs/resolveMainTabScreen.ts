import type { ComponentType } from 'react';
import {
  isJoueurPoleProductLine,
  isProProductLine,
  isRetiredProductLine,
  type ProductLine,
} from '@/core/lines/productLines';
import { isRetiredUserRole, type UserRole } from '@/core/roles';
import { RetiredRoleScreen } from '@/features/guards/lateGuards';
import { HomeScreen } from '@/features/home/HomeScreen';
import { LazyMatchsScreen } from '@/features/matches/LazyMatchsScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { MainTabKey } from '@/navigation/mainTabs';

type Screens = Record<MainTabKey, ComponentType>;

const common = lazyScreens(() => import('./commonScreens'));
const player = lazyScreens(() => import('@/poles/player/playerScreens'));
const coach = lazyScreens(() => import('@/poles/coach/coachScreens'));
const supporter = lazyScreens(() => import('@/poles/supporter/supporterScreens'));

const DEFAULT_SCREENS: Screens = {
  home: HomeScreen,
  recrutement: common('MercatoScreen'),
  matchs: LazyMatchsScreen,
  covoiturage: common('CarpoolScreen'),
  sante: RetiredRoleScreen,
  feed: common('FeedTabScreen'),
  progression: RetiredRoleScreen,
  reels: common('LazyReelsScreen'),
  famille: common('FamilleTabScreen'),
  messages: common('MessagesScreen'),
  profil: common('ProfilTabScreen'),
  shop: common('ShopScreen'),
  plus: player('JoueurPlusHubScreen'),
};

const SUPPORTER_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: supporter('SupporterHomeScreen'),
  matchs: supporter('SupporterMatchsScreen'),
  feed: supporter('SupporterCompetitionsScreen'),
  plus: supporter('SupporterClubsScreen'),
  reels: supporter('SupporterVideosScreen'),
  profil: supporter('SupporterProfileScreen'),
};

const COACH_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: coach('CoachPortalScreen'),
  feed: coach('SmartTacticsPortalScreen'),
};

const JOUEUR_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: player('PlayerFootballHubScreen'),
  feed: player('PlayerSaisonScreen'),
  progression: player('PlayerProgressionScreen'),
  recrutement: player('AmateurClubScreen'),
};

const PRO_PLAYER_SCREENS: Screens = { ...JOUEUR_SCREENS, recrutement: player('ProPlayerSquadScreen') };

function screensOf(role: UserRole, line: ProductLine): Screens {
  if (role === 'supporter' || (role === 'parent' && line === 'supporter')) return SUPPORTER_SCREENS;
  if (role === 'coach' || role === 'organizer') return COACH_SCREENS;
  if (role === 'player' && isProProductLine(line)) return PRO_PLAYER_SCREENS;
  if (role === 'player' && isJoueurPoleProductLine(line)) return JOUEUR_SCREENS;
  return DEFAULT_SCREENS;
}

/** The screen that fills a tab; always the same component for the same screen, so that it keeps its state. */
export function resolveMainTabScreen(tab: MainTabKey, role: UserRole | undefined, line: ProductLine): ComponentType {
  if (!role) return DEFAULT_SCREENS[tab];
  if (isRetiredUserRole(role) || isRetiredProductLine(line)) return RetiredRoleScreen;
  return screensOf(role, line)[tab];
}
