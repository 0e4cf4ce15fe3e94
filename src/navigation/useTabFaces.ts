/*
 * Derives what a bar needs to draw a tab from the line, the role, the active tab and the unread
 * count, and hands it out through a function called tab by tab.
 */
import type { ProductLine } from '@/core/lines/productLines';
import { getTabShortLabel } from '@/core/lines/tabLabels';
import type { UserRole } from '@/core/roles';
import type { IconName } from '@/design/iconNames';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MainTabKey } from './mainTabs';
import { resolveTabIcon } from './tabIcons';

export interface TabFace {
  label: string;
  icon: IconName;
  selected: boolean;
  /** Unread conversations. */
  unread: number;
}

interface Facts {
  activeTab: MainTabKey;
  productLine: ProductLine;
  role?: UserRole;
  unreadCount?: number;
}

/** How each tab appears for this line and role. */
export function useTabFaces({ activeTab, productLine, role, unreadCount = 0 }: Facts): (tab: MainTabKey) => TabFace {
  const { t } = useTranslation();
  // This function is new at each render, so it would retrigger an effect that depends on it. With
  // 3 unread, `messages` gets 3 and `feed` gets 0.
  return tab => ({
    label: getTabShortLabel(tab, productLine, role, t),
    icon: resolveTabIcon(tab, role, productLine),
    selected: tab === activeTab,
    unread: tab === 'messages' ? unreadCount : 0,
  });
}
