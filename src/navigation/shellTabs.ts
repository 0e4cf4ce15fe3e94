/** The main layout's tabs: the role's, minus those of disabled features, plus the shop. */
import { filterTabsByFeatureFlags, type PlatformFeatureFlags } from '@/core/config/platformConfig';
import { isGenderedLine, isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { isRetiredUserRole, roleAmong, type UserRole } from '@/core/roles';
import { getVisibleMainTabs } from '@/core/session/visibleTabs';
import { getGuestVisibleTabs } from './guestTabs';
import type { MainTabKey } from './mainTabs';

const shopsOnProLines = roleAmong('player', 'club', 'coach', 'organizer');

export function shouldInjectShopTab(role: UserRole | undefined, line: ProductLine): boolean {
  if (isRetiredUserRole(role) || role === 'sponsor' || role === 'supporter') return false;
  return line === 'amateur' || isGenderedLine(line) || (isProFamilyLine(line) && shopsOnProLines(role));
}

/** Disabled features neither hide a player's tabs nor replace their screens. */
export const followsTabFlags = (role?: UserRole): boolean => role !== 'player';

export function getShellTabs(
  line: ProductLine,
  user: User | undefined,
  isGuest: boolean,
  flags: PlatformFeatureFlags,
  isGuardian?: boolean,
): readonly MainTabKey[] {
  const ofRole = isGuest ? getGuestVisibleTabs(line) : getVisibleMainTabs(line, user?.role, user, isGuardian);
  const open = followsTabFlags(user?.role) ? filterTabsByFeatureFlags(ofRole, flags) : ofRole;
  // After the filter: a closed shop keeps its tab and says that it is closed.
  return shouldInjectShopTab(user?.role, line) && !open.includes('shop') ? [...open, 'shop'] : open;
}
