/** Which app spaces a person may choose, and to which one a minor is restricted. */
import { isKnownMinor } from '../accounts/minors';
import { isFemalePresentationForUser, resolvePlayerSegment } from '../accounts/segmentOfPlayer';
import { type AppSpace, isYouthAppSpace, normalizeAppSpace } from '../lines/appSpaces';
import { isFemalePlayerPresentation, type PlayerSegment } from '../lines/playerSegment';
import type { ProductLine } from '../lines/productLines';
import type { User } from '../records/user';

/**
 * Both lists hold 'under_u13', so that space is allowed whichever of the two applies.
 */
export const CLASSIC_APP_SPACES: readonly AppSpace[] = ['men', 'boys', 'under_u13'];
export const FEMININE_APP_SPACES: readonly AppSpace[] = ['women', 'girls', 'under_u13'];

export const usesFeminineAppSpaces = (line: ProductLine, segment?: PlayerSegment): boolean =>
  isFemalePlayerPresentation(segment, line);

export const getSelectableAppSpaces = (line: ProductLine, segment?: PlayerSegment): readonly AppSpace[] =>
  usesFeminineAppSpaces(line, segment) ? FEMININE_APP_SPACES : CLASSIC_APP_SPACES;

export const defaultAppSpaceForProductLine = (line: ProductLine, segment?: PlayerSegment): AppSpace =>
  usesFeminineAppSpaces(line, segment) ? 'women' : 'men';

export const isAppSpaceAllowedForProductLine = (space: AppSpace, line: ProductLine, segment?: PlayerSegment): boolean =>
  getSelectableAppSpaces(line, segment).includes(space);

/**
 * Narrows the segment's list for a known minor. `filter` keeps the order and makes a new array,
 * while everybody else gets the shared constant itself, which must not be changed.
 */
export function getSelectableAppSpacesForUser(user: User, line: ProductLine): readonly AppSpace[] {
  const spaces = getSelectableAppSpaces(line, resolvePlayerSegment(user, line));
  return isKnownMinor(user) ? spaces.filter(isYouthAppSpace) : spaces;
}

/**
 * Doesn't check that the user is a minor: an age of 30 would also give 'boys' or 'girls', so
 * callers settle that first.
 */
export function resolveYouthAppSpaceForMinor(user: User, line: ProductLine): AppSpace {
  const { age } = user.profile;
  const stored = normalizeAppSpace(user.app_space);
  // An age of 0 means "not filled in", as in the check for minors.
  if (age !== undefined && age > 0) {
    // A known age beats the stored space: at 12 the answer is 'under_u13' even if 'girls' is
    // stored.
    if (age < 13) return 'under_u13';
  } else if (isYouthAppSpace(stored)) return stored;
  // Reached from 13 on, or without an age when the stored space isn't a youth one. A 14-year-old
  // still stored in 'under_u13' moves to 'girls' or 'boys'.
  return stored === 'girls' || isFemalePresentationForUser(user, line) ? 'girls' : 'boys';
}

export const userMatchesAppSpace = (user: Pick<User, 'app_space'>, space: AppSpace): boolean =>
  normalizeAppSpace(user.app_space) === space;
