/** Which accounts the pane lists, and their export. */
import { userNeedsAdminVerificationReview } from '@/core/accounts/reviewRules';
import type { Club } from '@/core/records/club';
import type { User } from '@/core/records/user';
import { type AdminRoleOption, adminUserMatchesRoleFilter } from '../../data/adminRoles';
import { toCsv } from '../../data/csv';

export type RoleFilter = AdminRoleOption | 'all';

export const ROLE_FILTERS: readonly { id: RoleFilter; label: string }[] = [
  { id: 'all', label: 'Tous' },
  { id: 'player', label: 'Joueurs' },
  { id: 'coach', label: 'Coachs' },
  { id: 'parent', label: 'Parents' },
  { id: 'club', label: 'Clubs' },
  { id: 'president', label: 'Présidents' },
  { id: 'supporter', label: 'Supporters' },
  { id: 'sponsor', label: 'Sponsors' },
];

export interface UserFilter {
  query: string;
  role: RoleFilter;
  /** Only those that wait for an operator. */
  needsReview: boolean;
}

/** The rest is reached by narrowing the filters. */
const MOST_LISTED = 250;

export function filterUsers(
  users: readonly User[],
  clubs: readonly Pick<Club, 'id' | 'owner_uid'>[],
  { query, role, needsReview }: UserFilter,
): User[] {
  const wanted = query.trim().toLowerCase();
  const matches = ({ display_name, email, city, uid, admin_tags = [] }: User) =>
    [display_name, email, city, uid, ...admin_tags].some(text => text?.toLowerCase().includes(wanted));
  return users
    .filter(
      user =>
        adminUserMatchesRoleFilter(user, clubs, role) &&
        (!needsReview || userNeedsAdminVerificationReview(user)) &&
        (!wanted || matches(user)),
    )
    .slice(0, MOST_LISTED);
}

export const usersCsv = (users: readonly User[]): string =>
  toCsv(
    ['uid', 'name', 'email', 'role', 'active', 'city', 'tags'],
    users.map(user => [
      user.uid,
      user.display_name,
      user.email,
      user.role,
      user.is_active,
      user.city,
      user.admin_tags?.join('|'),
    ]),
  );

/** "U13, ,seniors," is two tags. */
export const parseTags = (text: string): string[] =>
  text
    .split(',')
    .map(tag => tag.trim())
    .filter(Boolean);
