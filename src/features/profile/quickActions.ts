/** The shortcuts of a profile's home, which depend on the role and the line. */
import type { ProductLine } from '@/core/lines/productLines';
import { canManageClubEntity, type UserRole } from '@/core/roles';
import type { IconName } from '@/design/iconNames';
import type { TabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { ProfileQuickAction } from './kit/ProfileQuickGrid';
import type { ProfileViewId } from './profileViews';

/**
 * Builds the list afresh from the role and the line. `open` puts a view over the profile's home,
 * while `tabs` leaves for another part of the app.
 */
export function quickActionsOf(
  role: UserRole,
  line: ProductLine,
  open: (view: ProfileViewId) => void,
  tabs: TabNavigationActions,
): ProfileQuickAction[] {
  const action = (id: string, label: string, icon: IconName, onPress: () => void) => ({ id, label, icon, onPress });
  const isPlayer = role === 'player';
  const runsClub = canManageClubEntity(role);
  // Carpooling and the shop are left out on the 'sante' line for every role.
  const hasTrips = line !== 'sante';
  // The order here is the order of the list. A player gets six entries on a line with trips: edit,
  // cv, messages, carpool, shop and applications. On 'sante' four remain. The ids must stay
  // distinct across the branches, because the grid finds the pressed action by its id.
  return [
    action('edit', 'Éditer', 'person', () => open('edit')),
    ...(isPlayer ? [action('cv', 'Mon CV', 'document', () => open('cv'))] : []),
    ...(runsClub
      ? [
          action('team', 'Équipe', 'people', () => open('team')),
          action('matchs', 'Matchs', 'handshake', () => tabs.setActiveTab('matchs')),
          action('mercato', 'Mercato', 'briefcase', () => tabs.setActiveTab('recrutement')),
        ]
      : []),
    action('messages', 'Messages', 'chat', () => tabs.setActiveTab('messages')),
    ...(hasTrips
      ? [
          action('carpool', 'Covoiturage', 'car', () => tabs.openCarpool({ chapter: 'reserver' })),
          action('shop', 'Shop', 'bag', () => tabs.openShop()),
        ]
      : []),
    ...(isPlayer ? [action('applications', 'Candidatures', 'briefcase', () => open('applications'))] : []),
  ];
}
