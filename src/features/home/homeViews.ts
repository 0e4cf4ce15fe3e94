/** Which dashboard views open what, as plain rules. `navigation/tabState` knows which of them keep the current tab. */
import { roleAmong, type UserRole } from '@/core/roles';
import type { DashboardView } from '@/navigation/tabNavigation';

export const STAFF_ROLE_HOME_ROLES: readonly UserRole[] = ['coach', 'club', 'organizer'];
export const isStaffRoleHome = roleAmong(...STAFF_ROLE_HOME_ROLES);

/** What the home pushes over its dashboard. */
export type HomePushedView = 'team' | Exclude<DashboardView, 'gestion'>;

export const pushedViewOf = (view: DashboardView): HomePushedView => (view === 'gestion' ? 'team' : view);

/** Training views lead back to the tab they were opened from; the others stay on the home. */
export const returnsToTab = (view: HomePushedView): boolean =>
  view === 'train' || view === 'train_ai' || view === 'train_coach' || view === 'tactics_coach';

export type TrainHubView = 'hub' | 'ai' | 'coach';

export function trainHubViewForDashboard(view?: DashboardView): TrainHubView {
  if (view === 'train_ai') return 'ai';
  return view === 'train_coach' ? 'coach' : 'hub';
}
