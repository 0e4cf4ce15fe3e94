/** Which tabs somebody without an account may open. */
import type { ProductLine } from '@/core/lines/productLines';
import { type MainTabKey, SPONSOR_MAIN_TABS } from './mainTabs';
import type { AuthIntent } from './tabNavigation';

const GUEST_TABS: readonly MainTabKey[] = ['home', 'reels', 'shop', 'profil'];
/**
 * A line's own list replaces the default one and isn't added to it: `sante` loses the shop, and
 * `sponsor` gains `matchs` and `messages` but has neither `reels` nor `shop`.
 */
const GUEST_TABS_OF_LINE: Partial<Record<ProductLine, readonly MainTabKey[]>> = {
  sante: ['home', 'reels', 'profil'],
  sponsor: SPONSOR_MAIN_TABS,
};

export const getGuestVisibleTabs = (line: ProductLine): readonly MainTabKey[] => GUEST_TABS_OF_LINE[line] ?? GUEST_TABS;

export const isGuestTabAllowed = (tab: MainTabKey, line: ProductLine): boolean =>
  getGuestVisibleTabs(line).includes(tab);

/**
 * The fallback has to be in each guest list, as `home` is now; for `sante`, `shop` becomes `home`.
 */
export const resolveGuestTab = (tab: MainTabKey, line: ProductLine): MainTabKey =>
  isGuestTabAllowed(tab, line) ? tab : 'home';

export const isGuestAuthOverlayVisible = (isGuest: boolean, intent?: AuthIntent): boolean =>
  isGuest && intent !== undefined;

/**
 * True only on the way into the profile tab, not when it is pressed while already current.
 */
export const guestProfilTabOpensAuthOverlay = (nextTab: MainTabKey, isGuest: boolean, currentTab: MainTabKey) =>
  isGuest && nextTab === 'profil' && currentTab !== 'profil';

export const resolveAuthBackAction = (overlayOpen: boolean): 'unmount-overlay' | 'go-home-tab' =>
  overlayOpen ? 'unmount-overlay' : 'go-home-tab';
