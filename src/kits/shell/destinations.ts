import type { MainTabKey } from '@/navigation/mainTabs';

/** How a pole's destinations stand to the main tabs, through which links and the back button move the application. */
export interface TabRule {
  /** The id that an alias stands for. */
  canonicalize: (id: string) => string;
  /** The main tab on which a destination lives; several may share one. */
  tabOf: (id: string) => MainTabKey;
  /** The destination that a main tab opens. */
  ofTab: (tab: MainTabKey) => string;
}

/** What a shell shows once the main tab is `tab`: it stays where it is as long as that lives on the tab. */
export function destinationOnTab(rule: TabRule, current: string, tab: MainTabKey): string {
  const id = rule.canonicalize(current);
  return rule.tabOf(id) === tab ? id : rule.canonicalize(rule.ofTab(tab));
}
