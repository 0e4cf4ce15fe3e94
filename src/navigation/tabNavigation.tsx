/** How any screen switches tabs, leaves a target for another screen, and clears the one it has shown. */
import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { MainTabKey } from './mainTabs';

export interface MatchsLink {
  /** A team event to open in its hub. */
  eventId?: string;
  /** The hub's chapter; "apercu" without one. */
  hubChapter?: string;
  /** "invitations" are those between clubs, which only the club's shell lists apart from the friendlies. */
  homeTab?: 'season' | 'matches' | 'invitations' | 'convocations' | 'centre' | 'stats' | 'tournois' | 'competitions';
  /** A friendly to open, with what the user's club can do about it. */
  friendlyId?: string;
  /** A task around friendly matches, or the form of an event. */
  view?: 'organize' | 'propose' | 'search' | 'create_event';
}

export interface CarpoolLink {
  chapter: string;
  eventId?: string;
  /** A ride without an event. */
  rideId?: string;
}

/** "club" is the club's own page, which the mercato may cover. */
export type MercatoView =
  'club' | 'home' | 'create_post' | 'stages' | 'players' | 'favorites' | 'detections' | 'talent_radar' | 'compare';
export type ProfileView = 'applications' | 'cv' | 'documents' | 'guardian';
/** "members" is where a club's staff answer requests to join; `useMembersLink` takes that link. */
export type DashboardView =
  | 'gestion'
  | 'members'
  | 'smart_tactics'
  | 'sponsors'
  | 'train'
  | 'train_ai'
  | 'train_coach'
  | 'tactics_coach'
  | 'community'
  | 'announcements'
  | 'join_club';
export type AuthIntent = 'login' | 'signup';

/** Each stays pending until the screen that shows it clears it. */
export interface PendingTargets {
  pendingChatThreadId?: string;
  pendingTeamEventId?: string;
  pendingMatchsLink?: MatchsLink;
  pendingMercatoView?: MercatoView;
  pendingProfileView?: ProfileView;
  pendingDashboardView?: DashboardView;
  pendingCarpoolLink?: CarpoolLink;
}

/** What a guest has asked of the sign-in overlay. */
export interface PendingAuth {
  pendingAuthIntent?: AuthIntent;
  pendingChosenPole?: CarouselPole;
  pendingSignupProductLine?: ProductLine;
  pendingSignupRole?: UserRole;
}

export interface TabSwitchOptions {
  /** Where the back button leads; `null` for nowhere. Without it, the tab bar's layout decides. */
  returnTo?: MainTabKey | null;
}

export interface AuthOptions {
  pole?: CarouselPole;
  productLine?: ProductLine;
  role?: UserRole;
}

/** Stable for the life of the shell. */
export interface TabCommands {
  setActiveTab: (tab: MainTabKey, options?: TabSwitchOptions) => void;
  goBackTab: () => void;
  openChat: (threadId: string) => void;
  clearPendingChat: () => void;
  openTeamEvent: (eventId: string) => void;
  clearPendingTeamEvent: () => void;
  openMatchs: (link?: MatchsLink) => void;
  clearPendingMatchs: () => void;
  openMercato: (view?: MercatoView) => void;
  clearPendingMercato: () => void;
  openProfile: (view?: ProfileView) => void;
  clearPendingProfile: () => void;
  openDashboard: (view: DashboardView | 'feed') => void;
  clearPendingDashboard: () => void;
  openShop: () => void;
  openCarpool: (link?: CarpoolLink) => void;
  clearPendingCarpool: () => void;
  openAuth: (intent: AuthIntent, options?: AuthOptions) => void;
  clearPendingAuthIntent: () => void;
  openSponsorSignup: () => void;
  openPartnerSignup: () => void;
  clearSignupPreset: () => void;
}

export interface TabNavigationValue extends PendingTargets, PendingAuth, TabCommands {
  activeTab: MainTabKey;
  returnTab?: MainTabKey;
}

const TabNavigationContext = createContext<TabNavigationValue | undefined>(undefined);
const TabCommandsContext = createContext<TabCommands | undefined>(undefined);
const PendingLinksContext = createContext<(PendingTargets & TabCommands) | undefined>(undefined);

/** Whether they differ in nothing but the active tab and the one to return to. */
function haveSameLinks(a: TabNavigationValue, b: TabNavigationValue): boolean {
  const keys = Object.keys({ ...a, ...b }) as (keyof TabNavigationValue)[];
  return keys.every(key => key === 'activeTab' || key === 'returnTab' || a[key] === b[key]);
}

export function TabNavigationProvider({ value, children }: PropsWithChildren<{ value: TabNavigationValue }>) {
  // The commands are created together, so comparing one is enough.
  const [commands, setCommands] = useState<TabCommands>(value);
  if (commands.setActiveTab !== value.setActiveTab) setCommands(value);
  const [links, setLinks] = useState(value);
  if (!haveSameLinks(links, value)) setLinks(value);
  return (
    <TabNavigationContext value={value}>
      <TabCommandsContext value={commands}>
        <PendingLinksContext value={links}>{children}</PendingLinksContext>
      </TabCommandsContext>
    </TabNavigationContext>
  );
}

/**
 * For a screen that only navigates: unlike `useTabNavigation`, it doesn't re-render on a tab
 * switch.
 */
export const useTabCommands = (): TabCommands =>
  useRequiredContext(TabCommandsContext, 'useTabCommands must be used within TabNavigationProvider');
/** For a screen that takes links: it renders again when one arrives or is cleared, not on a switch of tabs. */
export const usePendingLinks = (): PendingTargets & TabCommands =>
  useRequiredContext(PendingLinksContext, 'usePendingLinks must be used within TabNavigationProvider');
export const useTabNavigation = (): TabNavigationValue =>
  useRequiredContext(TabNavigationContext, 'useTabNavigation must be used within TabNavigationProvider');
export const useTabNavigationOptional = (): TabNavigationValue | undefined => useContext(TabNavigationContext);
