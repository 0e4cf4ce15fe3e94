/** The president beside the stored roles, and what each operator's part shows of the console. */
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import { settings } from '@/core/settings';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';

/** "president" is a `club` account that owns its club. It is never stored. */
export type AdminRoleOption = UserRole | 'president';

/**
 * Offers "president" beside the stored roles, so a choice from this list must go through
 * persistedUserRoleFromAdminOption before it is written to an account.
 */
export const ADMIN_EDITABLE_ROLE_OPTIONS: readonly AdminRoleOption[] = [
  'player',
  'coach',
  'parent',
  'club',
  'president',
  'supporter',
  'sponsor',
  'agent',
  'recruiter',
  'organizer',
];

/**
 * Only the fields that the role rules read, so a caller can pass a partial account as well as a
 * full user record.
 */
type Account = Pick<User, 'uid' | 'role' | 'profile'>;
type Clubs<Row extends Pick<Club, 'id' | 'owner_uid'>> = readonly Row[];

/**
 * Ownership wins over the profile: an account that owns "lyon" while its profile names "paris"
 * gets "lyon". The profile's club_id is tried only when no listed club is owned, and an empty one
 * is skipped. If several clubs match, the first in the list is returned.
 */
export const findClubForAdminUser = <Row extends Pick<Club, 'id' | 'owner_uid'>>(
  user: Account,
  clubs: Clubs<Row>,
): Row | undefined =>
  clubs.find(({ owner_uid }) => owner_uid === user.uid) ??
  (user.profile.club_id ? clubs.find(({ id }) => id === user.profile.club_id) : undefined);

/**
 * The owner is compared again because findClubForAdminUser may have found the club through
 * profile.club_id, which makes the account a member and not its president. An owner whose stored
 * role isn't "club" isn't a president either.
 */
export const isAdminPresidentUser = (user: Account, clubs: Clubs<Pick<Club, 'id' | 'owner_uid'>>): boolean =>
  user.role === 'club' && findClubForAdminUser(user, clubs)?.owner_uid === user.uid;

export const adminRoleOptionFromUser = (
  user: Account,
  clubs: Clubs<Pick<Club, 'id' | 'owner_uid'>>,
): AdminRoleOption => (isAdminPresidentUser(user, clubs) ? 'president' : user.role);

export const adminRoleOptionLabel = (option: AdminRoleOption): string =>
  option === 'president' ? 'Président' : getRoleLabel(option);

/**
 * Ownership is lost in this step: "president" is stored as "club", and the account reads as
 * president again only while a club's owner_uid names it.
 */
export const persistedUserRoleFromAdminOption = (option: AdminRoleOption): UserRole =>
  option === 'president' ? 'club' : option;

/**
 * Compares the derived option and not the stored role, so the filter "club" leaves presidents out
 * although "club" is what their accounts store.
 */
export const adminUserMatchesRoleFilter = (
  user: Account,
  clubs: Clubs<Pick<Club, 'id' | 'owner_uid'>>,
  filter: AdminRoleOption | 'all',
): boolean => filter === 'all' || adminRoleOptionFromUser(user, clubs) === filter;

export type AdminUiRole = 'super' | 'finance' | 'support' | 'ops';
export type AdminUiCapability =
  | 'view'
  | 'edit_users'
  | 'edit_clubs'
  | 'feature_flags'
  | 'maintenance'
  | 'export'
  | 'bulk'
  | 'impersonate'
  | 'delete_sensitive';

/**
 * Keyed by every AdminUiRole, so a new role doesn't compile until it has a list. The list of "ops"
 * is also what an operator without an assigned role gets.
 */
const CAPABILITIES: Record<AdminUiRole, readonly AdminUiCapability[]> = {
  super: [
    'view',
    'edit_users',
    'edit_clubs',
    'feature_flags',
    'maintenance',
    'export',
    'bulk',
    'impersonate',
    'delete_sensitive',
  ],
  finance: ['view', 'export', 'edit_clubs'],
  support: ['view', 'edit_users', 'edit_clubs', 'export', 'bulk'],
  ops: ['view', 'feature_flags', 'maintenance', 'export', 'impersonate'],
};

/** From "ana@korvel.fr=super, leo@korvel.fr=support". What isn't a role is left out. */
export function parseUiRoles(setting: string): ReadonlyMap<string, AdminUiRole> {
  const pairs = setting
    .toLowerCase()
    .split(/[\s,;]+/)
    .map(pair => pair.split('='));
  // Object.hasOwn ignores inherited keys, so "constructor" doesn't pass as a role. When an address
  // appears twice, its last valid entry wins.
  return new Map(
    pairs.flatMap(([email, role]): [string, AdminUiRole][] =>
      email && role && Object.hasOwn(CAPABILITIES, role) ? [[email, role as AdminUiRole]] : [],
    ),
  );
}

/**
 * Parsed once, when the module loads; a setting that changes later has no effect on this map.
 */
export const ADMIN_UI_ROLE_BY_EMAIL = parseUiRoles(settings.adminUiRoles);

/** Decides only what the console shows. The claim in the token decides what an operator may do. */
export const resolveAdminUiRole = (email = '', roles = ADMIN_UI_ROLE_BY_EMAIL): AdminUiRole =>
  roles.get(email.trim().toLowerCase()) ?? 'ops';

/**
 * An undefined address becomes an empty one, which parseUiRoles never stores, so it ends up with
 * the capabilities of "ops".
 */
export const canAdminUi = (
  email: string | undefined,
  capability: AdminUiCapability,
  roles = ADMIN_UI_ROLE_BY_EMAIL,
): boolean => CAPABILITIES[resolveAdminUiRole(email, roles)].includes(capability);
