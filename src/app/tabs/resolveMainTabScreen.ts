/*
 * Picks the component for a tab from the person's role and product line. Each group of roles has a
 * complete table, built once when the module loads by spreading a more general table and replacing
 * some tabs. The resolver settles a missing role and retired roles or lines first, and only then
 * lets `screensOf` choose a table. Since a lookup merely reads a table, rendering again never
 * creates a new component type, which would make React remount the tab.
 */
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

/**
 * A full record, so a new tab key doesn't compile until `DEFAULT_SCREENS` has a screen for it; the
 * other tables inherit that one through their spread.
 */
type Screens = Record<MainTabKey, ComponentType>;

const DEFAULT_SCREENS: Screens = {
  home: HomeScreen,
  recrutement: lazyScreens(() => import('@/features/mercato/MercatoScreen')).MercatoScreen,
  matchs: LazyMatchsScreen,
  covoiturage: lazyScreens(() => import('@/features/carpool/CarpoolScreen')).CarpoolScreen,
  sante: RetiredRoleScreen,
  feed: lazyScreens(() => import('@/features/feed/FeedTabScreen')).FeedTabScreen,
  progression: RetiredRoleScreen,
  reels: lazyScreens(() => import('@/features/reels/LazyReelsScreen')).LazyReelsScreen,
  famille: lazyScreens(() => import('@/poles/parent/FamilleTabScreen')).FamilleTabScreen,
  messages: lazyScreens(() => import('@/features/messages/MessagesScreen')).MessagesScreen,
  profil: lazyScreens(() => import('@/features/profile/ProfilTabScreen')).ProfilTabScreen,
  shop: lazyScreens(() => import('@/features/shop/ShopScreen')).ShopScreen,
  plus: lazyScreens(() => import('@/poles/player/hub/JoueurPlusHubScreen')).JoueurPlusHubScreen,
};

/**
 * One loader for the four screens, so they come from the same module import.
 */
const { SupporterMatchsScreen, SupporterCompetitionsScreen, SupporterClubsScreen, SupporterVideosScreen } = lazyScreens(
  () => import('@/poles/supporter/SupporterPlaceholderScreen'),
);

const SUPPORTER_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: lazyScreens(() => import('@/poles/supporter/home/SupporterHomeScreen')).SupporterHomeScreen,
  matchs: SupporterMatchsScreen,
  feed: SupporterCompetitionsScreen,
  plus: SupporterClubsScreen,
  reels: SupporterVideosScreen,
  profil: lazyScreens(() => import('@/poles/supporter/SupporterProfileScreen')).SupporterProfileScreen,
};

const COACH_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: lazyScreens(() => import('@/poles/coach/portal/CoachPortalScreen')).CoachPortalScreen,
  feed: lazyScreens(() => import('@/features/tactics/SmartTacticsPortalScreen')).SmartTacticsPortalScreen,
};

const JOUEUR_SCREENS: Screens = {
  ...DEFAULT_SCREENS,
  home: lazyScreens(() => import('@/poles/player/hub/PlayerFootballHubScreen')).PlayerFootballHubScreen,
  feed: lazyScreens(() => import('@/poles/player/hub/PlayerSaisonScreen')).PlayerSaisonScreen,
  progression: lazyScreens(() => import('@/poles/player/hub/PlayerProgressionScreen')).PlayerProgressionScreen,
  recrutement: lazyScreens(() => import('@/poles/player/squad/AmateurClubScreen')).AmateurClubScreen,
};

/**
 * Spreads the player table, not the default one: `home`, `feed` and `progression` stay the
 * player's, and only `recrutement` differs.
 */
const PRO_PLAYER_SCREENS: Screens = {
  ...JOUEUR_SCREENS,
  recrutement: lazyScreens(() => import('@/poles/player/squad/ProPlayerSquadScreen')).ProPlayerSquadScreen,
};

function screensOf(role: UserRole, line: ProductLine): Screens {
  // A parent gets these screens on the supporter line only; on `parent`, `profil` falls through to
  // the default `ProfilTabScreen`.
  if (role === 'supporter' || (role === 'parent' && line === 'supporter')) return SUPPORTER_SCREENS;
  if (role === 'coach' || role === 'organizer') return COACH_SCREENS;
  // Comes before the pole check, so a line that passed both would get the professional table.
  if (role === 'player' && isProProductLine(line)) return PRO_PLAYER_SCREENS;
  if (role === 'player' && isJoueurPoleProductLine(line)) return JOUEUR_SCREENS;
  // Also reached by players whose line passes neither check: on `sponsor`, `recrutement` gives
  // `MercatoScreen`.
  return DEFAULT_SCREENS;
}

/** The screen that fills a tab; always the same component for the same screen, so that it keeps its state. */
export function resolveMainTabScreen(tab: MainTabKey, role: UserRole | undefined, line: ProductLine): ComponentType {
  // Must precede the retired check, so that somebody without a role keeps the default tabs even on
  // a retired line.
  if (!role) return DEFAULT_SCREENS[tab];
  if (isRetiredUserRole(role) || isRetiredProductLine(line)) return RetiredRoleScreen;
  return screensOf(role, line)[tab];
}
