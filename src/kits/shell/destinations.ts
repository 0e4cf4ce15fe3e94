import type { MainTabKey } from '@/navigation/mainTabs';

/** How a pole's destinations map to the main tabs, which links and the back button change. */
export interface TabRule {
  /** The id that an alias stands for. */
  canonicalize: (id: string) => string;
  /** The main tab on which a destination lives; several may share one. */
  tabOf: (id: string) => MainTabKey;
  /** The destination that a main tab opens. */
  ofTab: (tab: MainTabKey) => string;
}

/**
 * The destination to show when the main tab is `tab`: the current one if it belongs to that tab.
 */
export function destinationOnTab(rule: TabRule, current: string, tab: MainTabKey): string {
  const id = rule.canonicalize(current);
  return rule.tabOf(id) === tab ? id : rule.canonicalize(rule.ofTab(tab));
}
