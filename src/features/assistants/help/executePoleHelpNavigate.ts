import type { TabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { PoleHelpNavigate } from './helpQuestions';

/** Where each of these leads is up to the shell around the tabs. */
export function executePoleHelpNavigate(to: PoleHelpNavigate, actions: TabNavigationActions): void {
  if (to.kind === 'tab') actions.setActiveTab(to.tab);
  else if (to.kind === 'matchs') actions.openMatchs(to.homeTab && { homeTab: to.homeTab });
  else if (to.kind === 'mercato') actions.openMercato(to.view);
  else if (to.kind === 'profile') actions.openProfile(to.view);
  else if (to.kind === 'dashboard') actions.openDashboard(to.view);
  else actions.openShop();
}
