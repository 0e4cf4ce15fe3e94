/** The destinations that a player's dock leaves out. */
import type { PlatformFeatureFlag, PlatformFeatureFlags } from '@/core/config/platformConfig';
import { featureFlagForTab, isPlatformFeatureEnabled } from '@/core/config/platformConfig';
import type { IconName } from '@/design/iconNames';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import type { MessageKey, Translate } from '@/i18n/translate';
import { getJoueurGameTabLabel } from '@/navigation/gameTabs';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { DashboardView } from '@/navigation/tabNavigation';

/**
 * What a press on an entry leads to. Tabs and dashboard views carry their target; the shop and the
 * help need none.
 */
export type PlusMenuAction =
  { kind: 'tab'; tab: MainTabKey } | { kind: 'dashboard'; view: DashboardView } | { kind: 'shop' | 'help' };

export interface JoueurPlusMenuItem {
  id: string;
  label: string;
  subtitle: string;
  icon: IconName;
  action: PlusMenuAction;
  /**
   * Used while the menu is built. Hidden entries are filtered out at the end, so it is true on
   * each item returned.
   */
  visible: boolean;
  /** Unread conversations. */
  badge?: number;
  /** The platform has switched the feature off. */
  unavailable?: boolean;
}

/**
 * Keyed by the id of a menu entry. An entry that isn't listed here has no flag to switch it off.
 */
export const PLUS_MENU_FEATURE_FLAG: Readonly<Record<string, PlatformFeatureFlag>> = {
  reels: 'community_reels',
  shop: 'shop',
};

/**
 * The own-key check keeps an id such as "toString" from finding something inherited from the
 * object's prototype.
 */
export const plusMenuFeatureFlag = (itemId: string): PlatformFeatureFlag | undefined =>
  Object.hasOwn(PLUS_MENU_FEATURE_FLAG, itemId) ? PLUS_MENU_FEATURE_FLAG[itemId] : undefined;

/** Whether the player's tab has a feature flag that isn't on. */
export function isJoueurUnavailableTab(tab: MainTabKey, flags: PlatformFeatureFlags): boolean {
  const flag = featureFlagForTab(tab);
  // A tab without a flag can't be switched off.
  return flag ? !isPlatformFeatureEnabled(flags, flag) : false;
}

interface Menu {
  t: Translate;
  ageGroup?: JoueurAgeGroup;
  visibleTabs: readonly MainTabKey[];
  unreadCount?: number;
  /** A minor, or a minor's guardian. */
  hasFamily?: boolean;
  /** Without it, everything is available. */
  isFeatureEnabled?: (flag: PlatformFeatureFlag) => boolean;
}

/**
 * Builds the whole menu in its fixed order, then drops what isn't visible. With no visible tabs,
 * the three dashboard views, the community and the help remain, since they don't depend on tabs.
 */
export function buildJoueurPlusMenuItems(menu: Menu): JoueurPlusMenuItem[] {
  const { t, ageGroup, visibleTabs, unreadCount = 0, hasFamily = false, isFeatureEnabled = () => true } = menu;

  // An entry that opens a tab and shows only if that tab is visible. Its label depends on the age
  // group, which is why the same tab can read differently for younger players.
  const toTab = (tab: MainTabKey, icon: IconName, subtitle: MessageKey): JoueurPlusMenuItem => ({
    id: tab,
    label: getJoueurGameTabLabel(tab, ageGroup, t),
    subtitle: t(subtitle),
    icon,
    action: { kind: 'tab', tab },
    visible: visibleTabs.includes(tab),
  });
  // An entry that opens a dashboard view. The id is passed separately because it differs from the
  // view's name for some entries, as with "coach_ia" and "tactics_coach".
  const toView = (id: string, view: DashboardView, icon: IconName, label: MessageKey, subtitle: MessageKey) => ({
    id,
    label: t(label),
    subtitle: t(subtitle),
    icon,
    action: { kind: 'dashboard' as const, view },
    visible: true,
  });
  // An entry without a flag is never off, and `isFeatureEnabled` isn't asked about it.
  const isOff = (id: string) => {
    const flag = plusMenuFeatureFlag(id);
    return flag !== undefined && !isFeatureEnabled(flag);
  };

  // What follows a spread overrides it, so the order inside the braces matters. The shop keeps the
  // visibility of its tab but has its own action, the family also needs `hasFamily`, and the entry
  // with the id "settings" still opens the "profil" tab.
  const items: JoueurPlusMenuItem[] = [
    { ...toTab('messages', 'chat', 'playerMenu.messages'), badge: unreadCount },
    { ...toTab('recrutement', 'people', 'playerMenu.team'), unavailable: false },
    toView('train', 'train', 'football', 'activity.type.training', 'playerMenu.training'),
    { ...toTab('reels', 'videocam', 'playerMenu.reels'), unavailable: isOff('reels') },
    toTab('covoiturage', 'car', 'playerMenu.carpool'),
    { ...toTab('shop', 'bag', 'playerMenu.shop'), action: { kind: 'shop' }, unavailable: isOff('shop') },
    {
      ...toTab('famille', 'shield', 'playerMenu.family'),
      visible: hasFamily && visibleTabs.includes('famille'),
    },
    toTab('progression', 'stats-chart', 'playerMenu.progression'),
    { ...toTab('profil', 'settings', 'playerMenu.accountSub'), id: 'settings', label: t('playerMenu.account') },
    toView('coach_ia', 'tactics_coach', 'star-four-points', 'playerMenu.aiCoach', 'playerMenu.aiCoachSub'),
    toView('coach_humain', 'train_coach', 'football', 'playerMenu.coach', 'playerMenu.coachSub'),
    toView('community', 'community', 'chat', 'tabs.feed', 'playerMenu.feedSub'),
    {
      id: 'aide',
      label: t('help.title'),
      subtitle: t('help.subtitle'),
      icon: 'help',
      action: { kind: 'help' },
      visible: true,
    },
  ];
  // Looks at visibility alone, so an unavailable entry stays in the list and the caller can show
  // it as such.
  return items.filter(({ visible }) => visible);
}
