import type { User } from '@/core/records/user';
import { canManageClubEntity, canManageConvocations, isOrganizerCapable } from '@/core/roles';

export interface ManagementRights {
  /** Decides on memberships, invites players and lists staff. */
  organizes: boolean;
  convokes: boolean;
  /** Publishes announcements, marks attendance and unlocks reports. */
  isStaff: boolean;
}

/** What the screen offers. The services and the access rules decide what is accepted. */
export const managementRightsOf = (profile: User, isAdmin: boolean): ManagementRights => ({
  organizes: isAdmin || isOrganizerCapable(profile.role),
  convokes: isAdmin || canManageConvocations(profile),
  isStaff: isAdmin || canManageClubEntity(profile.role),
});
