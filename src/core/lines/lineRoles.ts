/** Which roles each product line admits. */
import { isSupporterRole, type UserRole } from '../roles';
import { isJoueurPoleProductLine, isSupporterProductLine, type ProductLine } from './productLines';

type Roles = readonly UserRole[];

export const AMATEUR_PRODUCT_ROLES: Roles = ['player'];
export const WOMAN_PRODUCT_ROLES: Roles = ['player'];
export const HOMME_PRODUCT_ROLES: Roles = ['player'];
export const PRO_PLAYER_PRODUCT_ROLES: Roles = ['player'];
export const PRO_CLUB_PRODUCT_ROLES: Roles = ['club'];
export const PRO_STAFF_PRODUCT_ROLES: Roles = ['coach', 'organizer'];
export const SUPPORTER_PRODUCT_ROLES: Roles = ['supporter'];
export const SPONSOR_PRODUCT_ROLES: Roles = ['sponsor'];
export const PARENT_PRODUCT_ROLES: Roles = ['parent'];
/**
 * Built from the split lines' lists, so a role added to one of them is admitted on `pro` too. The
 * spread order is the order callers see: player, club, coach, organizer, sponsor.
 */
export const PRO_PRODUCT_ROLES: Roles = [
  ...PRO_PLAYER_PRODUCT_ROLES,
  ...PRO_CLUB_PRODUCT_ROLES,
  ...PRO_STAFF_PRODUCT_ROLES,
  ...SPONSOR_PRODUCT_ROLES,
];

/**
 * There is no entry for `homme`: it shares the fallback of the two lookups below with a missing
 * line. The key type includes undefined so that an optional line can be looked up directly.
 */
const LINES = new Map<ProductLine | undefined, { label: string; roles: Roles }>([
  ['amateur', { label: 'Korvel Joueur', roles: AMATEUR_PRODUCT_ROLES }],
  ['woman', { label: 'Korvel Woman', roles: WOMAN_PRODUCT_ROLES }],
  ['pro_player', { label: 'Korvel Joueur', roles: PRO_PLAYER_PRODUCT_ROLES }],
  ['pro_club', { label: 'Korvel Club', roles: PRO_CLUB_PRODUCT_ROLES }],
  ['pro_staff', { label: 'Korvel Coach', roles: PRO_STAFF_PRODUCT_ROLES }],
  ['pro', { label: 'Korvel Pro', roles: PRO_PRODUCT_ROLES }],
  ['supporter', { label: 'Korvel Supporter', roles: SUPPORTER_PRODUCT_ROLES }],
  ['sponsor', { label: 'Korvel Sponsor', roles: SPONSOR_PRODUCT_ROLES }],
  ['parent', { label: 'Korvel Parent', roles: PARENT_PRODUCT_ROLES }],
  ['sante', { label: 'Korvel Santé', roles: [] }],
]);

/**
 * The fallback applies to a missing entry, not to an empty list. So `sante` admits no role at all,
 * while an undefined line admits players.
 */
export const rolesForProductLine = (line?: ProductLine): Roles => LINES.get(line)?.roles ?? HOMME_PRODUCT_ROLES;
export const productLineLabel = (line?: ProductLine): string => LINES.get(line)?.label ?? 'Korvel Man';

export const isRoleAllowedForProductLine = (role: UserRole, line: ProductLine): boolean =>
  rolesForProductLine(line).includes(role);
export const canAccessProductLine = isRoleAllowedForProductLine;

/**
 * Throws instead of returning false, with a French message that names the role and the line's
 * label.
 */
export function assertRoleAllowedForLine(role: UserRole, line: ProductLine): void {
  if (!isRoleAllowedForProductLine(role, line))
    throw new Error(`Le rôle « ${role} » n’est pas disponible sur ${productLineLabel(line)}.`);
}

/** The line on which a new account of this role is created. */
export function resolveSignupProductLine(line: ProductLine, role: UserRole): ProductLine {
  // Comes first so that a sponsor leaves whichever line the sign-up began on, amateur included.
  if (role === 'sponsor') return 'sponsor';
  // A coach who starts on a players' line moves to the staff line, but one who starts on pro_club
  // stays there.
  if (role === 'coach' && isJoueurPoleProductLine(line)) return 'pro_staff';
  // From here on only the former single line is left to be split by role.
  if (line !== 'pro') return line;
  if (role === 'club') return 'pro_club';
  if (role === 'player') return 'pro_player';
  // Coach and organizer go to the staff line. Other roles, such as agent, keep `pro`.
  return PRO_STAFF_PRODUCT_ROLES.includes(role) ? 'pro_staff' : line;
}

/** Supporters follow players where others keep favourites, and see the feed from the stands. */
export const isSupporterFreeAccess = (role?: UserRole, line?: ProductLine): boolean =>
  isSupporterRole(role) || isSupporterProductLine(line);
