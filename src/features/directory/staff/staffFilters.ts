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

/** In alphabetical order. */
export const staffValues = (people: readonly PublicUser[], id: StaffFilterId): string[] =>
  [...new Set(people.flatMap(VALUES[id]).flatMap(value => value?.trim() || []))].sort((a, b) =>
    a.localeCompare(b, 'fr'),
  );

/** The value after the chosen one; undefined after the last. */
export const nextStaffValue = (values: readonly string[], chosen?: string): string | undefined =>
  values[chosen === undefined ? 0 : values.indexOf(chosen) + 1];

export const filterStaff = (people: readonly PublicUser[], choice: StaffChoice): PublicUser[] =>
  people.filter(user => STAFF_FILTERS.every(id => !choice[id] || staffValues([user], id).includes(choice[id])));
