/** How a player is shown, as far as the account tells. */
import { isFeminineAppSpace, isYouthAppSpace } from '../lines/appSpaces';
import {
  isFemalePlayerPresentation,
  lineUsesPlayerSegment,
  type PlayerSegment,
  segmentOfLine,
} from '../lines/playerSegment';
import type { ProductLine } from '../lines/productLines';
import type { User } from '../records/user';
import type { ProfileGender } from '../records/userProfile';
import { isMinorAge } from './minors';

/**
 * A missing gender gives `male`, just like `men`. `resolvePlayerSegment` therefore calls this only
 * with a stored gender, and otherwise goes on to the other facts.
 */
export function genderToPlayerSegment(gender?: ProfileGender): PlayerSegment {
  if (gender === 'minor') return 'minor';
  return gender === 'women' ? 'female' : 'male';
}

/** A stored gender wins over the age: a girl is `female`, not `minor`. */
export function resolvePlayerSegment(user: User | undefined, line?: ProductLine): PlayerSegment | undefined {
  if (user?.role !== 'player') return undefined;
  // Such a line decides alone: `homme` gives `male` even for a stored `women`, and `supporter`
  // gives undefined.
  if (!lineUsesPlayerSegment(line)) return segmentOfLine(line);
  if (user.profile.gender) return genderToPlayerSegment(user.profile.gender);
  // Asked before the age, so a player aged 12 with the stored line `girl` is `female`, not
  // `minor`.
  const ofOwnLine = segmentOfLine(user.legacy_product_line ?? user.product_line);
  if (ofOwnLine) return ofOwnLine;
  if (isMinorAge(user.profile.age) || user.parental_settings?.is_minor === true) return 'minor';
  if (isFeminineAppSpace(user.app_space)) return 'female';
  return isYouthAppSpace(user.app_space) ? 'minor' : 'male';
}

/**
 * The line is passed on as well, because a coach on `woman` has no segment and still counts.
 */
export const isFemalePresentationForUser = (user: User | undefined, line?: ProductLine): boolean =>
  isFemalePlayerPresentation(resolvePlayerSegment(user, line), line);
