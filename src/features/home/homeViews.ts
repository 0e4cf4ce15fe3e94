/** What the home shows for each role, and which dashboard views it pushes. `navigation/tabState` knows which keep the tab. */
import { roleAmong, type UserRole } from '@/core/roles';
import type { DashboardView } from '@/navigation/tabNavigation';

export const STAFF_ROLE_HOME_ROLES: readonly UserRole[] = ['coach', 'club', 'organizer'];
export const isStaffRoleHome = roleAmong(...STAFF_ROLE_HOME_ROLES);

const FROM_OTHER_TABS: readonly DashboardView[] = ['train', 'train_ai', 'train_coach', 'tactics_coach'];

/** Closing a training view leads back to the tab it was opened from. The others leave the user on the home. */
export const returnsToTab = (view: DashboardView): boolean => FROM_OTHER_TABS.includes(view);

export function trainHubViewForDashboard(view?: DashboardView): 'hub' | 'ai' | 'coach' {
  if (view === 'train_ai') return 'ai';
  return view === 'train_coach' ? 'coach' : 'hub';
}
