import type { User } from '@/core/records/user';
import type { JoueurAgeGroup } from '@/design/joueurIdentity';
import { useJoueurSession } from '@/design/joueurSession';
import { resolveJoueurAgeGroup } from './themeHints';

/** The session's, or the profile's for a player whose line has no session. */
export function usePlayerAgeGroup({ profile: { age, birth_date } }: Pick<User, 'profile'>): JoueurAgeGroup {
  return useJoueurSession()?.ageGroup ?? resolveJoueurAgeGroup({ age, birthDate: birth_date });
}
