/** The staff directory's chips, which offer the values that its people have. */
import type { PublicUser } from '@/core/accounts/publicUser';

export type StaffFilterId = 'specialty' | 'level' | 'location';
export type StaffChoice = Partial<Record<StaffFilterId, string>>;

const VALUES: Record<StaffFilterId, (user: PublicUser) => readonly (string | undefined)[]> = {
  specialty: ({ profile }) => profile.specialties ?? [],
  level: ({ profile }) => [profile.level],
  location: ({ city }) => [city],
};
export const STAFF_FILTERS: readonly StaffFilterId[] = ['specialty', 'level', 'location'];

/** The value after the chosen one, in alphabetical order; undefined after the last. */
export function nextStaffValue(people: readonly PublicUser[], id: StaffFilterId, chosen?: string): string | undefined {
  const values = [...new Set(people.flatMap(VALUES[id]).filter(value => value?.trim()))];
  return values.sort((a = '', b = '') => a.localeCompare(b, 'fr'))[
    chosen === undefined ? 0 : values.indexOf(chosen) + 1
  ];
}

export const filterStaff = (people: readonly PublicUser[], choice: StaffChoice): PublicUser[] =>
  people.filter(user => STAFF_FILTERS.every(id => choice[id] === undefined || VALUES[id](user).includes(choice[id])));
