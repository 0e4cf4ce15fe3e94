/** Rating cards from the application's records. */
import { round } from '@/core/numbers';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import type { Team } from '@/core/records/team';
import type { User } from '@/core/records/user';
import type { PlayerAvailability } from '@/core/records/userProfile';
import { formatCount } from '@/i18n/format';
import { KORVEL_CARD_ROLE_META, type KorvelCardTier, type PlayerKorvelCard, type TeamKorvelCard } from './korvelCard';

/**
 * More than a display text: the shield figures compare the club's name with it to recognise a
 * player without a club.
 */
export const UNKNOWN = '—';

/** A squad's card, without what only the next match asks for. */
type SeasonCard = Omit<SmartPlayerCardData, 'readiness_pct' | 'confidence' | 'availability' | 'certifications'>;

/**
 * Surplus spaces are dropped, the first word is the first name and the rest form the last name: "
 * Jean  Pierre Papin " gives "Jean" and "Pierre Papin". A single word fills both fields, because
 * the card's face prints the last name alone.
 */
function splitName(name: string) {
  const [first = '', ...others] = name.trim().split(/\s+/);
  return { firstName: first || 'Joueur', lastName: others.join(' ') || first };
}

/**
 * A missing or unfamiliar value counts as right-footed.
 */
function footOf(foot: string | undefined): PlayerKorvelCard['strongFoot'] {
  if (foot === 'left') return 'L';
  return foot === 'both' ? 'Both' : 'R';
}

/**
 * Both limits are inclusive: 80 is gold and 70 is silver. "legend" never comes from here; the
 * squad mapper adds it.
 */
function tierOf(overall: number): KorvelCardTier {
  if (overall >= 80) return 'gold';
  return overall >= 70 ? 'silver' : 'bronze';
}

/**
 * Copies the role's colours into the card under the field names a card uses.
 */
const coloursOf = (role: 'player' | 'team') => {
  const { accent, deep } = KORVEL_CARD_ROLE_META[role];
  return { accentHex: accent, deepHex: deep };
};

/**
 * Partial on purpose of the type: an availability without an entry here is shown as unknown.
 */
const AVAILABILITY: Partial<Record<PlayerAvailability, string>> = {
  available: 'Disponible',
  negotiating: 'En discussion',
};

/** What neither source of a player's card knows. */
const NOT_KNOWN = {
  role: 'player',
  nationality: UNKNOWN,
  levelBadge: 'amateur',
  estimatedValueLabel: UNKNOWN,
  aiObjectives: [],
} as const;

/**
 * Just the fields the mapper reads, so callers needn't hold a complete user.
 */
type Carded = Pick<User, 'uid' | 'display_name' | 'avatar_url' | 'profile'>;

/**
 * Derives a card from an account's own season. Overrides replace finished fields and nothing is
 * recomputed from them: a new `overall` leaves `tier` and `potential` as they were.
 */
export function userToKorvelCard(user: Carded, overrides: Partial<PlayerKorvelCard> = {}): PlayerKorvelCard {
  const { profile } = user;
  // An account without season statistics counts as having zero of each.
  const { matches = 0, goals = 0, assists = 0 } = profile.season_stats ?? {};
  const displayName = user.display_name?.trim() || 'Joueur';
  // Starts at 58; a match, an assist and a year of experience add one each, and a goal adds two.
  // 16 matches and 3 goals give 58 + 16 + 6 = 80, the first gold value. The sum stops at 92.
  const overall = Math.min(92, 58 + matches + 2 * goals + assists + (profile.years_experience ?? 0));
  // Compared with undefined rather than tested for truth, so that shirt number 0 still yields
  // "#0".
  const shirt = profile.jersey_number === undefined ? undefined : `#${profile.jersey_number}`;
  // Later entries win, so the shared unknowns come first and the overrides near the end.
  // `clubName` follows them because an override that is explicitly undefined would otherwise erase
  // the dash. Minutes are an estimate of 70 per match, and empty badges are dropped by the
  // `flatMap`.
  return {
    ...NOT_KNOWN,
    ...coloursOf('player'),
    ...splitName(displayName),
    id: user.uid,
    tier: tierOf(overall),
    displayName,
    photoUrl: user.avatar_url || undefined,
    verified: false,
    actions: ['view_profile', 'message'],
    age: profile.age ?? 0,
    gender: profile.gender === 'women' ? 'F' : 'M',
    primaryPosition: profile.position || UNKNOWN,
    strongFoot: footOf(profile.strong_foot),
    heightCm: profile.height_cm ?? 0,
    weightKg: profile.weight_kg ?? 0,
    levelLabel: profile.level || 'Amateur',
    league: profile.category || UNKNOWN,
    overall,
    formPct: Math.min(99, 55 + 2 * matches),
    potential: Math.min(99, overall + 6),
    matches,
    goals,
    assists,
    minutesPlayed: 70 * matches,
    lastMatchLabel: matches > 0 ? formatCount(matches, 'match') : UNKNOWN,
    progressLabel: profile.category || 'Saison',
    skillBadges: [shirt, profile.position, profile.level].flatMap(badge => badge || []),
    recruitmentStatus: (profile.availability && AVAILABILITY[profile.availability]) ?? UNKNOWN,
    ...overrides,
    clubName: overrides.clubName ?? UNKNOWN,
  };
}

/**
 * Derives a card from a squad record, which brings its own overall. Season counts are set to 0, so
 * `ratingOf` gives no mark unless the overrides supply matches.
 */
export function smartPlayerToKorvelCard(card: SeasonCard, overrides: Partial<PlayerKorvelCard> = {}): PlayerKorvelCard {
  const { overall, progress, badges } = card;
  // From 88 the tier is "legend", which is checked before the ordinary limits. Potential adds a
  // tenth of the progress: 90 with a progress of 45 gives 95. The search for a verifying badge
  // ignores case and covers all badges, whereas the card keeps the first four.
  return {
    ...NOT_KNOWN,
    ...coloursOf('player'),
    ...splitName(card.display_name),
    id: card.uid,
    tier: overall >= 88 ? 'legend' : tierOf(overall),
    displayName: card.display_name,
    photoUrl: card.photo_url || undefined,
    verified: badges.some(badge => badge.toLowerCase().includes('vérif')),
    actions: ['view_profile', 'message', 'recruit', 'follow'],
    age: card.age ?? 0,
    gender: 'M',
    clubName: UNKNOWN,
    primaryPosition: card.position || UNKNOWN,
    strongFoot: footOf(card.preferred_foot),
    heightCm: 0,
    weightKg: 0,
    levelLabel: UNKNOWN,
    league: UNKNOWN,
    overall,
    formPct: round(card.form),
    potential: Math.min(99, overall + round(progress / 10)),
    matches: 0,
    goals: 0,
    assists: 0,
    minutesPlayed: 0,
    lastMatchLabel: UNKNOWN,
    progressLabel: `Prog. ${progress}%`,
    skillBadges: badges.slice(0, 4),
    recruitmentStatus: card.contract_status || UNKNOWN,
    ...overrides,
  };
}

/** Before a first match there is nothing to rate: the lowest figure would be taken for a mark. */
export const ratingOf = ({ matches, overall }: Pick<PlayerKorvelCard, 'matches' | 'overall'>): number | undefined =>
  matches > 0 ? overall : undefined;

/**
 * The details a team record itself doesn't supply to the card; each can be left out.
 */
type TeamExtras = Partial<
  Pick<TeamKorvelCard, 'clubName' | 'playersCount' | 'coachName' | 'formation' | 'standingLabel'>
>;

/**
 * Empty texts for club and coach become the dash, and an empty category falls back to the team's
 * name, which the card's face then prints. Formation and standing stay undefined when not given,
 * since their types are optional.
 */
export const teamToKorvelCard = (
  team: Pick<Team, 'id' | 'name' | 'category'>,
  extras: TeamExtras = {},
): TeamKorvelCard => ({
  ...coloursOf('team'),
  id: team.id,
  role: 'team',
  tier: 'silver',
  displayName: team.name,
  verified: true,
  actions: ['view_club', 'invite'],
  clubName: extras.clubName || UNKNOWN,
  category: team.category || team.name,
  seasonLabel: 'Saison en cours',
  playersCount: extras.playersCount ?? 0,
  coachName: extras.coachName || UNKNOWN,
  formation: extras.formation,
  standingLabel: extras.standingLabel,
});
