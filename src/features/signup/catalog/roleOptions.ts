/** The roles that people choose between at sign-up, as each product line presents them. */
import { rolesForProductLine } from '@/core/lines/lineRoles';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import type { IconName } from '@/design/iconNames';

export interface RoleOption {
  value: UserRole;
  label: string;
  description: string;
  icon: IconName;
}

/**
 * The order here holds for every product line, since `roleOptionsFor` filters without sorting. A
 * role that has no entry is never offered, even if the line allows it.
 */
export const ROLE_OPTIONS: readonly RoleOption[] = [
  {
    value: 'club',
    label: 'Club / Dirigeant',
    description: 'Équipes, licenciés, matchs, recrutement interne',
    icon: 'business',
  },
  { value: 'coach', label: 'Coach', description: 'Effectif, convocations, tactique et séances', icon: 'school' },
  { value: 'player', label: 'Joueur', description: 'Profil, stats, matchs et vie d’équipe', icon: 'football' },
  { value: 'parent', label: 'Parent', description: 'Supervision du compte mineur lié', icon: 'people' },
  {
    value: 'supporter',
    label: 'Supporter',
    description: 'Matchs, réels et fil communautaire',
    icon: 'star-four-points',
  },
  { value: 'sponsor', label: 'Sponsor', description: 'Visibilité marque & clubs locaux', icon: 'star-four-points' },
  {
    value: 'organizer',
    label: 'Organisateur (intégré)',
    description: 'Tournois et stages — depuis l’espace Club',
    icon: 'trophy',
  },
];

/**
 * A product line can reword an option but can't change its role or its icon.
 */
type Wording = Pick<RoleOption, 'label' | 'description'>;

const WORDINGS: Partial<Record<ProductLine, Partial<Record<UserRole, Wording>>>> = {
  woman: { player: { label: 'Joueuse', description: 'CV en ligne, stats, Visibilité' } },
  pro: { sponsor: { label: 'Sponsor', description: 'Visibilité marque & clubs pro' } },
  amateur: { player: { label: 'Joueur', description: 'Profil, matchs, stats et vie d’équipe' } },
};

/**
 * The line's wording is spread last, so it replaces the general one: a `player` on the `woman`
 * line reads 'Joueuse'. Where a line has no wording, spreading undefined adds nothing. Each option
 * is a copy, which leaves the shared `ROLE_OPTIONS` as it is.
 */
export const roleOptionsFor = (line: ProductLine): RoleOption[] =>
  ROLE_OPTIONS.filter(({ value }) => rolesForProductLine(line).includes(value)).map(option => ({
    ...option,
    ...WORDINGS[line]?.[option.value],
  }));
