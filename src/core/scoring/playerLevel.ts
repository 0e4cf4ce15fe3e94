/**
 * A player's competition level. It is a label on one and the same profile, from district football to a professional
 * contract.
 */
import type { ProductLine } from '../lines/productLines';
import type { PlayerLevel, User } from '../records/user';

export interface PlayerLevelBadge {
  id: PlayerLevel;
  label: string;
  shortLabel: string;
  tone: 'blue';
  colorHex: string;
}

export const PLAYER_LEVEL_BADGES: Record<PlayerLevel, PlayerLevelBadge> = {
  amateur: { id: 'amateur', label: 'Football amateur', shortLabel: 'Amateur', tone: 'blue', colorHex: '#0054F0' },
  academy: { id: 'academy', label: 'Formation / Jeunes', shortLabel: 'Formation', tone: 'blue', colorHex: '#1A68FF' },
  professional: {
    id: 'professional',
    label: 'Semi-pro / Haut niveau',
    shortLabel: 'Haut niveau',
    tone: 'blue',
    colorHex: '#001F6B',
  },
};

export interface RecruiterPlayerLevelFilter {
  id: string;
  label: string;
  matches: 'all' | readonly PlayerLevel[];
}

export const RECRUITER_PLAYER_LEVEL_FILTERS: readonly RecruiterPlayerLevelFilter[] = [
  { id: 'all', label: 'Tous', matches: 'all' },
  { id: 'amateurs', label: 'Amateurs', matches: ['amateur'] },
  { id: 'centres_de_formation', label: 'Formation / Jeunes', matches: ['academy'] },
  { id: 'professionnels', label: 'Haut niveau', matches: ['professional'] },
];

const YOUTH_CATEGORY = /centre|formation|aspirant/;
const PROFESSIONAL_LEVEL = /pro|n1|n2|ligue/;
const YOUTH_LEVEL = /centre|formation|aspirant|u19|u17/;

const isProfessionalLine = (line?: ProductLine) => line === 'pro_player' || line === 'pro';

type Levelled = Pick<User, 'role' | 'player_level' | 'product_line' | 'profile'>;

export function resolvePlayerLevel({ role, player_level, product_line, profile }: Levelled): PlayerLevel {
  if (role !== 'player') return 'amateur';
  // People write this field of their own account, and its badge is shown to others: an unknown word counts as missing.
  if (player_level && Object.hasOwn(PLAYER_LEVEL_BADGES, player_level)) return player_level;
  if (!isProfessionalLine(product_line))
    return YOUTH_CATEGORY.test(profile.category?.toLowerCase() ?? '') ? 'academy' : 'amateur';
  const level = profile.level?.toLowerCase() ?? '';
  return !PROFESSIONAL_LEVEL.test(level) && YOUTH_LEVEL.test(level) ? 'academy' : 'professional';
}

export const playerLevelBadgeFor = (user: Levelled): PlayerLevelBadge => PLAYER_LEVEL_BADGES[resolvePlayerLevel(user)];

/** What to store when a player signs a professional contract. */
export const promotePlayerToProfessional = (_user: Levelled): PlayerLevel => 'professional';

/** A filter that isn't known lets every level pass. */
export function playerLevelMatchesFilter(level: PlayerLevel, filterId: string): boolean {
  const { matches = 'all' } = RECRUITER_PLAYER_LEVEL_FILTERS.find(({ id }) => id === filterId) ?? {};
  return matches === 'all' || matches.includes(level);
}
