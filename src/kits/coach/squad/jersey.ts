import type { PublicUser } from '@/core/accounts/publicUser';

/** The player's number, else the place in the list counted from 1. */
export function jerseyOf({ profile }: Pick<PublicUser, 'profile'>, index: number): number {
  const number = Number(profile.jersey_number);
  return number > 0 ? number : index + 1;
}
