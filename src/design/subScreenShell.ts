import type { User } from '@/core/records/user';
import type { UserRole } from '@/core/roles';

export type SubScreenScope = 'signed' | 'staff' | 'player';

const NOT_STAFF: readonly UserRole[] = ['player', 'physio', 'sponsor', 'supporter', 'parent'];

/**
 * Whether a sub-screen is rendered in `TabScreenShell` with a `ScreenBackButton`, or else under a
 * `ScreenHeader`.
 */
export function isSubScreenShellEnabled(
  profile: Pick<User, 'role'> | undefined,
  scope: SubScreenScope = 'signed',
): boolean {
  if (!profile) return false;
  if (scope === 'staff') return !NOT_STAFF.includes(profile.role);
  return scope === 'signed' || profile.role === 'player';
}
