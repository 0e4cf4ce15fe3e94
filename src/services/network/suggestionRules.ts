/** Whom the messages tab proposes to get in touch with, and how well they match. */
import { approvalPosition } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import type { PublicUser } from '@/core/accounts/publicUser';
import { distanceBetween, type GeoPoint } from '@/core/geo';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { entryOfRole, isCheckedStaff, roleLabelOf, type UserRole } from '@/core/roles';
import { DAY_MS, now } from '@/core/time';
import type { MainTabKey } from '@/navigation/mainTabs';

/**
 * People, clubs and the mercato share this one shape. A club's offer carries matchId and actionTab
 * besides its target; a person's card has only the target, and the mercato's only the tab.
 */
export interface NetworkSuggestion {
  /** Stored when the card is dismissed. */
  id: string;
  kind: 'contact' | 'mercato';
  displayName: string;
  photoUrl?: string;
  /** Of a club's offer, in place of a photo. */
  clubId?: string;
  /** The line below the name. */
  role: string;
  city: string;
  /**
   * Left out when unknown. For a club in the viewer's city it may be an assumed 2 km.
   */
  distanceKm?: number;
  reason: string;
  /** Shown as a percentage. */
  matchScore: number;
  /**
   * Also the key by which buildSuggestions merges cards; a card without it is keyed by its id.
   */
  targetUid?: string;
  targetRole?: UserRole;
  matchId?: string;
  actionTab?: MainTabKey;
}

const MOST_USERS = 8;
const MOST_CLUBS = 6;
/**
 * Applied after merging: 8 people, 6 clubs and the mercato could make 15.
 */
const MOST_CARDS = 12;
const NEAR_KM = 25;
const SAME_CITY_KM = 2;

const ROLES_TO_SUGGEST: Partial<Record<UserRole, readonly UserRole[]>> = {
  player: ['coach', 'physio', 'player'],
  coach: ['player', 'agent'],
  club: ['player', 'agent'],
  organizer: ['player', 'agent'],
};

/**
 * A role without an entry, such as a supporter, gets players and coaches.
 */
export const rolesToSuggestFor = (role: UserRole): readonly UserRole[] =>
  entryOfRole(ROLES_TO_SUGGEST, role) ?? ['player', 'coach'];

const labelOf = (person: PublicUser) =>
  person.role === 'physio' ? 'Kinésithérapeute' : (roleLabelOf(person) ?? person.role);

/**
 * A missing city becomes an empty string, which every text includes, so callers must rule it out
 * before they compare.
 */
const cityKey = (city?: string) => (city ?? '').trim().toLowerCase();
const byScore = (a: NetworkSuggestion, b: NetworkSuggestion) => b.matchScore - a.matchScore;

/**
 * Starts at 55 and only adds, so the result lies between 55 and 98. The reasons appear in the
 * order of the checks below.
 */
export function scoreCandidate(viewer: User, candidate: PublicUser): { score: number; reason: string } {
  const reasons: string[] = [];
  let score = 55;
  // Without a reason the points count silently, as for distance and verification.
  const add = (points: number, reason?: string) => {
    score += points;
    if (reason) reasons.push(reason);
  };
  const city = cityKey(viewer.city);
  // Works in one direction: a viewer in "Lyon" matches "Lyon 3e", but not the reverse.
  if (city && cityKey(candidate.city).includes(city)) add(22, `Secteur ${candidate.city}`);
  // The first test keeps two people without a club from counting as club mates.
  if (viewer.profile.club_id && viewer.profile.club_id === candidate.profile.club_id) add(18, 'Même club');
  if (viewer.role === 'player' && candidate.role === 'coach') add(8, 'Coach à contacter');
  if (viewer.role === 'player' && candidate.role === 'physio') add(8, 'Suivi kiné');
  const { level } = viewer.profile;
  if (viewer.role === 'coach' && candidate.role === 'player' && level && candidate.profile.level === level)
    add(12, `Niveau ${level}`);
  const distance = distanceBetween(viewer.location, candidate.location);
  // The null check matters: null would compare as 0 and earn all 15 points. At 3.7 km the
  // candidate gets 15 - 3 = 12, and from 15 km on nothing, though still within the limit.
  if (distance !== null && distance <= NEAR_KM) add(Math.max(0, 15 - Math.floor(distance)));
  if (now().getTime() - candidate.created_at.getTime() < 7 * DAY_MS) add(5, 'Nouveau sur Korvel');
  if (candidate.is_verified) add(5);
  // An empty list of reasons joins to an empty string, which gives way to the general sentence.
  return { score: Math.min(98, score), reason: reasons.join(' · ') || 'Profil actif sur Korvel' };
}

export function userToSuggestion(viewer: User, candidate: PublicUser): NetworkSuggestion | undefined {
  // The undefined is turned into an empty list by suggestUsers, which drops the viewer's own card.
  if (candidate.uid === viewer.uid) return undefined;
  const { score, reason } = scoreCandidate(viewer, candidate);
  return {
    id: `user-${candidate.uid}`,
    kind: 'contact',
    displayName: candidate.display_name,
    photoUrl: candidate.avatar_url,
    role: labelOf(candidate),
    city: candidate.city || 'France',
    distanceKm: distanceBetween(viewer.location, candidate.location) ?? undefined,
    reason,
    matchScore: score,
    targetUid: candidate.uid,
    targetRole: candidate.role,
  };
}

/**
 * Nobody is proposed a child whom they don't know. A child is proposed those whom the guardian has approved, and the
 * checked staff of the own club.
 */
function isKnownTo(viewer: User, candidate: PublicUser): boolean {
  // For an adult or older viewer the candidate's age alone decides; club and approval count only
  // for a minor.
  if (!isMinorUser(viewer)) return !candidate.is_minor;
  const { club_id } = viewer.profile;
  // Without the first test, a child without a club would match staff who have none either.
  const isOwnStaff = Boolean(club_id) && candidate.profile.club_id === club_id && isCheckedStaff(candidate);
  return isOwnStaff || approvalPosition(viewer, candidate.uid) !== undefined;
}

export function suggestUsers(viewer: User, candidates: readonly PublicUser[]): NetworkSuggestion[] {
  // Keyed by uid, so a repeated person stays once, with the last card given. Filtering comes
  // first, so only permitted cards can take a place.
  const people = new Map(candidates.filter(user => isKnownTo(viewer, user)).map(user => [user.uid, user]));
  return [...people.values()]
    .flatMap(candidate => userToSuggestion(viewer, candidate) ?? [])
    .sort(byScore)
    .slice(0, MOST_USERS);
}

interface Viewer {
  user: User;
  openMatches: readonly FriendlyMatch[];
}

/** The clubs that look for an opponent near the viewer. Minors arrange no match. */
export function buildSocialSuggestions({
  user,
  userLocation,
  openMatches,
}: Viewer & { userLocation?: GeoPoint }): NetworkSuggestion[] {
  const city = cityKey(user.city);
  if (isMinorUser(user)) return [];
  // The limit applies to the offers in the order given, before any is scored.
  return openMatches
    .slice(0, MOST_CLUBS)
    .filter(match => match.requester_uid !== user.uid)
    .flatMap((match): NetworkSuggestion[] => {
      const isSameCity = city !== '' && match.city.toLowerCase().includes(city);
      const measured = distanceBetween(userLocation, match.location) ?? undefined;
      // A distance of 0 is treated like a missing one: in the same city it becomes 2, elsewhere it
      // stays as measured.
      const distance = measured || (isSameCity ? SAME_CITY_KM : measured);
      // An offer is dropped only if the viewer's city is known, differs, and no distance could be
      // measured. A viewer without a city therefore sees offers from anywhere.
      if (city && !isSameCity && distance === undefined) return [];
      return [
        {
          id: `club-${match.id}`,
          kind: 'contact',
          displayName: match.requester_club_name,
          clubId: match.requester_club_id,
          role: 'Club · Match amical',
          city: match.city,
          distanceKm: distance,
          reason: 'Recherche un adversaire. Profil compatible',
          matchScore: user.profile.level === match.level ? 85 : 70,
          targetUid: match.requester_uid,
          targetRole: 'club',
          matchId: match.id,
          actionTab: 'matchs',
        },
      ];
    })
    .sort(byScore);
}

/**
 * Has no target, so it merges with no person. Its 60 ranks it above a candidate with nothing in
 * common (55) and below a club's offer (70 or 85).
 */
const mercatoCard = ({ city }: User): NetworkSuggestion => ({
  id: 'mercato-explore',
  kind: 'mercato',
  displayName: 'Mercato Korvel',
  role: 'Annonces & annuaire',
  city: city || 'France',
  reason: 'Parcourir les annonces et l’annuaire joueurs sans envoyer de message',
  matchScore: 60,
  actionTab: 'recrutement',
});

/** One card for each person: the one that matches best. */
export function buildSuggestions(
  { user, openMatches }: Viewer,
  candidates: readonly PublicUser[],
): NetworkSuggestion[] {
  const clubs = buildSocialSuggestions({ user, userLocation: user.location, openMatches });
  const best = new Map<string, NetworkSuggestion>();
  // People come before clubs, and only a higher score replaces a card, so on a tie the person's
  // own card stays.
  for (const card of [...suggestUsers(user, candidates), ...clubs, mercatoCard(user)]) {
    const key = card.targetUid ?? card.id;
    const before = best.get(key);
    if (!before || card.matchScore > before.matchScore) best.set(key, card);
  }
  // The map keeps the order in which keys were first added, so the merged cards must be sorted
  // again before the cut.
  return [...best.values()].sort(byScore).slice(0, MOST_CARDS);
}

/** Whether a player's public profile is shown, or the staff's. */
export const isPlayerProfileRole = (role?: UserRole): boolean => role === 'player';
