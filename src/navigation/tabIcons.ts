/*
 * Chooses the icon of a main tab from the viewer's role and line, and gives the text of its badge
 * and its ink colours. A sponsor's role is looked at first and has a table of its own; for others,
 * the table of the pole comes before `TAB_ICONS`, which covers every tab. Nothing here keeps
 * state.
 */
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import { isProStaffRole, isSponsorRole, type UserRole } from '@/core/roles';
import { withAlpha } from '@/design/colour';
import type { IconName } from '@/design/iconNames';
import type { MainTabKey } from './mainTabs';

export const TAB_ICONS: Record<MainTabKey, IconName> = {
  home: 'home',
  recrutement: 'search',
  matchs: 'handshake',
  covoiturage: 'car',
  sante: 'heart',
  feed: 'star-four-points',
  progression: 'stats-chart',
  reels: 'videocam',
  famille: 'shield',
  messages: 'chat',
  profil: 'person',
  shop: 'bag',
  plus: 'hamburger',
};

type TabIcons = Partial<typeof TAB_ICONS>;

const SPONSOR_TAB_ICONS: TabIcons = { matchs: 'briefcase', messages: 'chat', profil: 'business' };

/**
 * A tab missing from the sponsor's table gets "home", not its default icon: "shop" gives "home"
 * here, not "bag".
 */
export const getSponsorTabIcon = (tab: MainTabKey): IconName => SPONSOR_TAB_ICONS[tab] ?? 'home';

// Each table lists only where its pole differs from the default icons.
const AMATEUR_TAB_ICONS: TabIcons = { home: 'shield', recrutement: 'people', matchs: 'football' };
const SUPPORTER_TAB_ICONS: TabIcons = { matchs: 'football', feed: 'trophy', plus: 'shield' };
const PRO_PLAYER_TAB_ICONS: TabIcons = { home: 'briefcase', matchs: 'people' };
const PRO_CLUB_TAB_ICONS: TabIcons = { home: 'business', matchs: 'calendar', profil: 'star' };
const PRO_STAFF_TAB_ICONS: TabIcons = { matchs: 'calendar' };

/**
 * Returns undefined where the pole has no icon of its own, which makes `resolveTabIcon` use the
 * default.
 */
function resolvePoleTabIcon(tab: MainTabKey, line?: ProductLine, role?: UserRole): IconName | undefined {
  if (line === 'amateur') return AMATEUR_TAB_ICONS[tab];
  if (line === 'supporter') return SUPPORTER_TAB_ICONS[tab];
  if (!isProFamilyLine(line)) return undefined;
  // Tested before the club, so a club's role on "pro_player" gets the player's "briefcase" for
  // "home", as does a player on "pro_club".
  if (line === 'pro_player' || role === 'player') return PRO_PLAYER_TAB_ICONS[tab];
  if (line === 'pro_club' || role === 'club') return PRO_CLUB_TAB_ICONS[tab];
  return line === 'pro_staff' || isProStaffRole(role) ? PRO_STAFF_TAB_ICONS[tab] : undefined;
}

export const resolveTabIcon = (tab: MainTabKey, role?: UserRole, line?: ProductLine): IconName =>
  isSponsorRole(role) ? getSponsorTabIcon(tab) : (resolvePoleTabIcon(tab, line, role) ?? TAB_ICONS[tab]);

/**
 * Two digits are never written out: 9 gives "9", 10 and 99 give "9+", and 100 gives "99+".
 */
export function formatTabBadge(count: number): string {
  if (count > 99) return '99+';
  return count > 9 ? '9+' : String(count);
}

export interface TabInkColors {
  active: string;
  inactive: string;
  /** Behind the selected icon. */
  activePill: string;
}

const IMMERSIVE_INKS: TabInkColors = {
  active: '#fff',
  inactive: 'rgba(255,255,255,0.55)',
  activePill: 'rgba(255,255,255,0.2)',
};

/** The same for a selected tab and any other: the caller takes `active` or `inactive`. */
export const resolveTabInkColors = (
  _selected: boolean,
  immersive: boolean,
  active: string,
  inactive: string,
): TabInkColors => (immersive ? IMMERSIVE_INKS : { active, inactive, activePill: withAlpha(active, 0.14) });
