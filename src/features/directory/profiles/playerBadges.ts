/*
 * Computes a player's badges from the user record and two optional counts. It returns the locked
 * ones too, in a fixed order, and leaves it to `unlocked` to tell them apart.
 */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { User } from '@/core/records/user';
import { getMercatoVisibilityChecklist } from '@/services/recruitment/mercatoVisibility';

export interface PlayerBadge {
  id: string;
  label: string;
  description: string;
  unlocked: boolean;
}

/**
 * A count that is left out is taken as 0, so its badge can't unlock by that count.
 */
interface Counts {
  applicationsCount?: number;
  matchesFollowed?: number;
}

export function computePlayerBadges(
  user: User,
  { applicationsCount = 0, matchesFollowed = 0 }: Counts = {},
): PlayerBadge[] {
  const { matches = 0 } = user.profile.season_stats ?? {};
  const badge = (id: string, label: string, description: string, unlocked: boolean) => ({
    id,
    label,
    description,
    unlocked,
  });
  // The ten-match badge takes the larger of the two counts, not their sum: 7 in the season and 12
  // followed unlock it, while 6 and 6 give 6 and leave it locked.
  return [
    badge('profile_complete', 'Profil complété', '80 % du profil renseigné', getProfileCompletion(user).percent >= 80),
    badge(
      'mercato_ready',
      'Prêt Mercato',
      'Checklist visibilité validée',
      getMercatoVisibilityChecklist(user).isVisibleReady,
    ),
    badge('first_application', '1ère candidature', 'Première candidature envoyée', applicationsCount >= 1),
    badge('matches_10', '10 matchs', 'Dix matchs enregistrés en saison', Math.max(matches, matchesFollowed) >= 10),
    badge('verified_identity', 'Identité vérifiée', 'Badge profil vérifié', user.is_verified),
  ];
}
