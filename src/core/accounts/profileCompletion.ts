/** A weighted checklist of what a profile still lacks. */
import { round } from '../numbers';
import type { User } from '../records/user';
import type { UserProfileDetails } from '../records/userProfile';
import { roleAmong } from '../roles';

export interface ProfileCompletionItem {
  id: string;
  label: string;
  done: boolean;
  /**
   * Points, not a percentage: what they are worth depends on the sum for the role. The 10 points
   * of a name are out of 105 for a player, 110 for a coach and 85 for a club.
   */
  weight: number;
}

export interface ProfileCompletion {
  percent: number;
  items: ProfileCompletionItem[];
  missingLabels: string[];
}

export type DescribedUser = Pick<User, 'display_name' | 'city' | 'avatar_url' | 'role' | 'profile'>;

const item = (id: string, label: string, weight: number, done: boolean): ProfileCompletionItem => ({
  id,
  label,
  done,
  weight,
});

/**
 * Text made only of spaces counts as missing.
 */
const hasText = (text?: string) => Boolean(text?.trim());
/**
 * Blank strings don't fill a list: ['', 'v'] has an entry, [''] has none.
 */
const hasEntry = (list: string[] = []) => list.some(hasText);
const isLicensedRole = roleAmong('coach', 'agent', 'recruiter');

function playerItems(profile: UserProfileDetails): ProfileCompletionItem[] {
  // Zeros count as not filled in, so one match, goal or assist is needed to earn the points.
  const { matches = 0, goals = 0, assists = 0 } = profile.season_stats ?? {};
  // A video ticks two items, worth 5 and 15 points. A photo ticks only the second.
  const hasVideo = hasEntry(profile.highlight_video_urls);
  return [
    item('position', 'Poste', 12, hasText(profile.position)),
    item('category', 'Catégorie', 8, hasText(profile.category)),
    item('level', 'Niveau', 8, hasText(profile.level)),
    item('stats', 'Stats saison', 12, matches > 0 || goals > 0 || assists > 0),
    item('bio', 'Bio', 10, hasText(profile.bio)),
    item('videos', 'Vidéo highlight', 5, hasVideo),
    item('media', 'Photo ou vidéo', 15, hasVideo || hasEntry(profile.gallery_urls)),
  ];
}

function itemsOfRole({ role, profile }: DescribedUser): ProfileCompletionItem[] {
  if (role === 'player') return playerItems(profile);
  // A diploma or a licence number is enough for the 35 points; having both adds nothing.
  if (isLicensedRole(role))
    return [
      item('bio', 'Présentation', 25, hasText(profile.bio)),
      item('diploma', 'Diplôme / licence', 35, hasText(profile.diploma) || hasText(profile.license_number)),
      item('specialties', 'Spécialités', 15, hasEntry(profile.specialties)),
    ];
  return [item('bio', 'Description', 20, hasText(profile.bio)), item('club', 'Club lié', 30, hasText(profile.club_id))];
}

const weightOf = (items: ProfileCompletionItem[]) => items.reduce((sum, { weight }) => sum + weight, 0);

export function getProfileCompletion(user: DescribedUser): ProfileCompletion {
  const items = [
    item('name', 'Nom affiché', 10, hasText(user.display_name)),
    item('city', 'Ville', 10, hasText(user.city)),
    item('avatar', 'Photo de profil', 15, hasText(user.avatar_url)),
    ...itemsOfRole(user),
  ];
  // The divisor can't be 0, because the three items that all roles share already weigh 35. A coach
  // with these and a licence has 70 of 110 points: 63.6, shown as 64.
  return {
    percent: round((100 * weightOf(items.filter(({ done }) => done))) / weightOf(items)),
    items,
    missingLabels: items.filter(({ done }) => !done).map(({ label }) => label),
  };
}
