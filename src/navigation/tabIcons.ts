import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import { isProStaffRole, isSponsorRole, type UserRole } from '@/core/roles';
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

export const getSponsorTabIcon = (tab: MainTabKey): IconName => SPONSOR_TAB_ICONS[tab] ?? 'home';

/** Only where a pole differs from the usual icons. */
function poleTabIcons(line?: ProductLine, role?: UserRole): TabIcons {
  if (line === 'amateur') return { home: 'shield', recrutement: 'people', matchs: 'football' };
  if (line === 'supporter') return { matchs: 'football', feed: 'trophy', plus: 'shield' };
  if (!isProFamilyLine(line)) return {};
  if (line === 'pro_player' || role === 'player') return { home: 'briefcase', matchs: 'people' };
  if (line === 'pro_club' || role === 'club') return { home: 'business', matchs: 'calendar', profil: 'star' };
  return line === 'pro_staff' || isProStaffRole(role) ? { matchs: 'calendar' } : {};
}

export const resolveTabIcon = (tab: MainTabKey, role?: UserRole, line?: ProductLine): IconName =>
  isSponsorRole(role) ? getSponsorTabIcon(tab) : (poleTabIcons(line, role)[tab] ?? TAB_ICONS[tab]);

export function formatTabBadge(count: number): string {
  if (count > 99) return '99+';
  return count > 9 ? '9+' : String(count);
}
