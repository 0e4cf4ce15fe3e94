/**
 * What an operator may edit in an account, and how each field is stored. No screen uses `ADMIN_EDIT_ROLES`,
 * `adminProductLineLabel`, `adminUserMatchesProductLineFilter`, `adminRolesForProductLine` and `adminRoleHint` yet.
 */
import { type Changes, changesOf } from '@/core/accounts/accountDocument';
import { ROLES_REQUIRING_VERIFICATION } from '@/core/accounts/verification';
import { productLineLabel, rolesForProductLine } from '@/core/lines/lineRoles';
import { isJoueurPoleProductLine, type ProductLine, splitLegacyProByRole } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { isRetiredUserRole, type UserRole } from '@/core/roles';
import type { AdminNotesPatch } from '../records/adminNotes';

/**
 * Keeps each field's own type and adds null, so a patch can tell a field left alone (absent) from
 * one to be emptied (null).
 */
type Emptied<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

/** Only the fields that are present are written. An empty text or null empties a field. */
export type AdminUserPatch = Partial<
  Pick<
    User,
    | 'display_name'
    | 'role'
    | 'is_active'
    | 'is_verified'
    | 'verification_status'
    | 'verification_date'
    | 'city'
    | 'sponsor_approved'
  >
> & { rejection_reason?: string | null; club_id?: string | null; product_line?: ProductLine } & AdminNotesPatch &
  Emptied<Pick<User, 'player_level' | 'app_space' | 'parent_of'>> &
  Emptied<
    Pick<
      UserProfileDetails,
      | 'position'
      | 'level'
      | 'gender'
      | 'birth_date'
      | 'category'
      | 'bio'
      | 'strong_foot'
      | 'job_title'
      | 'medical_specialty'
      | 'age'
      | 'jersey_number'
    >
  >;

/**
 * Stored exactly as the patch has them: an empty city is written as an empty text, not as null.
 * `as const` keeps the names literal, so the compiler rejects a name that isn't in the patch.
 */
const AS_GIVEN = [
  'display_name',
  'role',
  'is_active',
  'is_verified',
  'verification_status',
  'verification_date',
  'rejection_reason',
  'city',
  'sponsor_approved',
] as const;
/**
 * Fields of the account itself in which an empty text becomes null. `parent_of` is not here
 * because it empties to a list.
 */
const EMPTY_IS_NULL = ['player_level', 'app_space'] as const;
/**
 * Stored under `profile`, also with null for an empty text. `club_id` goes there too, but is
 * trimmed first, so `changesOfPatch` handles it apart.
 */
const IN_PROFILE = [
  'position',
  'level',
  'gender',
  'birth_date',
  'category',
  'bio',
  'strong_foot',
  'job_title',
  'medical_specialty',
  'age',
  'jersey_number',
] as const;

/** Notes and tags aren't among them: they are stored where only operators read. */
export function changesOfPatch(patch: AdminUserPatch): Changes {
  // Only undefined counts as absent. From { city: undefined, is_active: false } it keeps
  // `is_active` alone, so false, 0, null and an empty text are all written.
  const given = <Name extends keyof AdminUserPatch>(names: readonly Name[]) =>
    names.filter(name => patch[name] !== undefined);
  // Compares with the empty text exactly: testing for any falsy value would turn a 0 into null.
  const orNull = (value: unknown) => (value === '' ? null : value);
  // { position: '', parent_of: null, club_id: ' c1 ' } sets the profile's position to null,
  // `parent_of` to [] and the profile's club to 'c1'. `product_line` is left out on purpose, since
  // it depends on the stored role: `lineChange` in users.ts adds it.
  return [
    ...changesOf(Object.fromEntries(given(AS_GIVEN).map(name => [name, patch[name]]))),
    ...changesOf(Object.fromEntries(given(EMPTY_IS_NULL).map(name => [name, orNull(patch[name])]))),
    ...changesOf(Object.fromEntries(given(IN_PROFILE).map(name => [name, orNull(patch[name])])), 'profile'),
    ...(patch.parent_of === undefined ? [] : changesOf({ parent_of: patch.parent_of ?? [] })),
    ...(patch.club_id === undefined ? [] : changesOf({ club_id: patch.club_id?.trim() || null }, 'profile')),
  ];
}

/**
 * Also the lines that `resolveAdminProductLine` accepts for a role without a fixed one.
 * 'pro_player' is absent, as players are settled before this list is consulted.
 */
export const ADMIN_PRODUCT_LINES: readonly ProductLine[] = [
  'amateur',
  'supporter',
  'parent',
  'pro_club',
  'pro_staff',
  'sponsor',
];
export const ADMIN_EDIT_ROLES: readonly UserRole[] = [
  'player',
  'coach',
  'club',
  'organizer',
  'sponsor',
  'supporter',
  'parent',
];

/**
 * Roles that admit a single line. A role added here ignores whatever line the operator picks.
 */
const LINE_OF_ROLE = new Map<string, ProductLine>([
  ['sponsor', 'sponsor'],
  ['physio', 'pro_staff'],
  ['supporter', 'supporter'],
  ['parent', 'parent'],
  ['club', 'pro_club'],
  ['agent', 'pro_staff'],
  ['recruiter', 'pro_staff'],
  ['coach', 'pro_staff'],
  ['organizer', 'pro_staff'],
]);

/** The role decides. Only players have a choice, between two lines. */
export function resolveAdminProductLine(role: UserRole, line?: ProductLine): ProductLine {
  // Anything but 'amateur' makes a professional, also a missing line or one left over from another
  // role.
  if (role === 'player') return line === 'amateur' ? 'amateur' : 'pro_player';
  const fixed = LINE_OF_ROLE.get(role);
  // A coach sent with 'amateur' still gets 'pro_staff'. The given line counts only for a role that
  // is neither player nor in the map, and then only if operators may choose it; otherwise the role
  // alone decides.
  return fixed ?? (line && ADMIN_PRODUCT_LINES.includes(line) ? line : splitLegacyProByRole(role));
}

/**
 * Staff get rights over children once they are checked, so whoever becomes staff starts unchecked. Somebody who was
 * staff already keeps their badge.
 */
export const becomesStaff = (before: UserRole | undefined, after: UserRole | undefined): boolean =>
  after !== undefined &&
  ROLES_REQUIRING_VERIFICATION.includes(after) &&
  !(before && ROLES_REQUIRING_VERIFICATION.includes(before));

/**
 * A line without an entry falls back to `productLineLabel`.
 */
const LINE_LABELS = new Map<ProductLine, string>([
  ['supporter', 'Supporter'],
  ['parent', 'Parent'],
  ['sponsor', 'Sponsor'],
  ['pro_club', 'Pro Club'],
  ['pro_staff', 'Coach'],
  ['sante', 'Santé (retiré)'],
]);

export const adminProductLineLabel = (line: ProductLine): string =>
  isJoueurPoleProductLine(line) ? 'Joueur' : (LINE_LABELS.get(line) ?? productLineLabel(line));

/**
 * Filtering by one of the players' lines finds the accounts of all of them; any other filter needs
 * the very same line.
 */
export const adminUserMatchesProductLineFilter = (userLine: ProductLine, filterLine: ProductLine): boolean =>
  isJoueurPoleProductLine(filterLine) ? isJoueurPoleProductLine(userLine) : userLine === filterLine;

export const adminRolesForProductLine = (line: ProductLine): UserRole[] =>
  rolesForProductLine(line).filter(role => !isRetiredUserRole(role));

const ROLE_HINTS = new Map<string, string>([
  ['player', 'CV, Mercato, saison'],
  ['coach', 'Staff technique / entraînement'],
  ['club', 'Structure & recrutement (staff) — Président = owner du club'],
  ['organizer', 'Événements & tournois'],
  ['sponsor', 'Marque & campagnes'],
  ['supporter', 'Fan & communauté'],
  ['parent', 'Supervision · messages · agenda'],
]);

/**
 * A role without a hint gives an empty text, never undefined.
 */
export const adminRoleHint = (role: string): string => ROLE_HINTS.get(role) ?? '';
