/** Which accounts the pane lists, and their export. */
import type { User } from '@/core/records/user';
import type { AdminRoleOption } from '../../data/adminRoles';
import { toCsv } from '../../data/csv';
import type { AccountsWanted } from '../../service/accountLists';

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

/** A president is a `club` account that owns a club, and is listed apart from the others. */
export function accountsOf(text: string, role: RoleFilter, needsReview: boolean): AccountsWanted {
  if (role === 'all') return { text, needsReview };
  if (role === 'president' || role === 'club')
    return { text, needsReview, role: 'club', ownsClub: role === 'president' };
  return { text, needsReview, role };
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
