/** The groups of roles between which a sign-up lets people choose. */
import { isRetiredUserRole, type UserRole } from '../roles';
import { PRO_STAFF_PRODUCT_ROLES, rolesForProductLine } from './lineRoles';
import { isProFamilyLine, type ProductLine } from './productLines';

/**
 * The amateur and supporter groups are handed out as the shared constants themselves, while
 * narrowed groups are fresh copies.
 */
export interface SignupRoleGroup {
  id: string;
  label: string;
  hint: string;
  roles: readonly UserRole[];
}
type Groups = readonly SignupRoleGroup[];

export const AMATEUR_SIGNUP_ROLE_GROUPS: Groups = [
  {
    id: 'player',
    label: 'Joueurs',
    hint: 'Profil, matchs, stats et vie d’équipe — football amateur',
    roles: ['player'],
  },
];

export const SUPPORTER_SIGNUP_ROLE_GROUPS: Groups = [
  { id: 'supporter', label: 'Supporters', hint: 'Matchs, réels, fil et messagerie communauté', roles: ['supporter'] },
];

/**
 * Narrowing keeps this order, so it is also the order in which the groups are offered.
 */
export const PRO_SIGNUP_ROLE_GROUPS: Groups = [
  {
    id: 'structure',
    label: 'Club / Dirigeants',
    hint: 'Cœur Korvel — équipes, licenciés, compétitions, recrutement interne',
    roles: ['club'],
  },
  { id: 'coach', label: 'Coachs', hint: 'Effectif, Tactique IA, matchs et séances', roles: ['coach'] },
  { id: 'pro_player', label: 'Joueurs', hint: 'Carrière club, stats, convocations et progression', roles: ['player'] },
  {
    id: 'events',
    label: 'Événements (intégré)',
    hint: 'Tournois et stages — gérés depuis l’espace Club',
    roles: ['organizer'],
  },
  { id: 'partner', label: 'Sponsors', hint: 'Visibilité marque & financement clubs', roles: ['sponsor'] },
];

/** The groups cut to these roles, without those that have none left. */
const narrowedTo = (groups: Groups, roles: readonly UserRole[]): Groups =>
  groups
    .map(group => ({ ...group, roles: group.roles.filter(role => roles.includes(role)) }))
    .filter(group => group.roles.length > 0);

/**
 * This is an upper limit, not the final offer: the result is intersected with the groups that the
 * line has left. A player preset on the sponsor line gives player here and then no group at all.
 */
function rolesOfPreset(preset: UserRole, line: ProductLine): readonly UserRole[] {
  if (preset === 'player' || preset === 'club' || preset === 'organizer') return [preset];
  // Has to come before the coach check: on the sponsor line a coach is offered the sponsor role,
  // whereas on pro_staff he keeps his own.
  if (preset === 'sponsor' || line === 'sponsor') return ['sponsor'];
  if (preset === 'coach') return [preset];
  // An empty list removes every group. Other presets, such as parent on the pro line, widen to the
  // staff roles instead of failing.
  return isRetiredUserRole(preset) ? [] : PRO_STAFF_PRODUCT_ROLES;
}

/**
 * The preset has no effect on the amateur and supporter lines, which return before it is read.
 */
export function getSignupRoleGroups(line: ProductLine, presetRole?: UserRole): Groups {
  if (line === 'amateur') return AMATEUR_SIGNUP_ROLE_GROUPS;
  if (line === 'supporter') return SUPPORTER_SIGNUP_ROLE_GROUPS;
  // Lines such as homme, parent and sante end here with no groups. Sponsor is let through by name
  // because it isn't part of the professional family.
  if (line !== 'sponsor' && !isProFamilyLine(line)) return [];
  const groups = narrowedTo(PRO_SIGNUP_ROLE_GROUPS, rolesForProductLine(line));
  return presetRole ? narrowedTo(groups, rolesOfPreset(presetRole, line)) : groups;
}
