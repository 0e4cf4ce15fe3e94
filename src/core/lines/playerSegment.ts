/** Within the two player lines, a player is shown as a man, a woman or a minor. */
import { isMinorAge } from '../accounts/minors';
import type { User } from '../records/user';
import type { ProfileGender } from '../records/userProfile';
import { isFeminineAppSpace, isYouthAppSpace } from '../spaces/appSpaces';
import type { ProductLine } from './productLines';

export type PlayerSegment = 'male' | 'female' | 'minor';

export function genderToPlayerSegment(gender?: ProfileGender): PlayerSegment {
  if (gender === 'minor') return 'minor';
  return gender === 'women' ? 'female' : 'male';
}

export const lineUsesPlayerSegment = (line?: ProductLine): boolean => line === 'amateur' || line === 'pro_player';

/** The segment that a former men's or women's line stands for. */
export function segmentOfLine(line?: ProductLine): PlayerSegment | undefined {
  if (line === 'woman') return 'female';
  return line === 'homme' ? 'male' : undefined;
}

/** A stored gender wins over the age: a girl is `female`, not `minor`. */
export function resolvePlayerSegment(user: User | undefined, line?: ProductLine): PlayerSegment | undefined {
  if (user?.role !== 'player') return undefined;
  if (!lineUsesPlayerSegment(line)) return segmentOfLine(line);
  if (user.profile.gender) return genderToPlayerSegment(user.profile.gender);
  const ofOwnLine = segmentOfLine(user.legacy_product_line ?? user.product_line);
  if (ofOwnLine) return ofOwnLine;
  if (isMinorAge(user.profile.age) || user.parental_settings?.is_minor === true) return 'minor';
  if (isFeminineAppSpace(user.app_space)) return 'female';
  return isYouthAppSpace(user.app_space) ? 'minor' : 'male';
}

export const isFemalePlayerPresentation = (segment?: PlayerSegment, line?: ProductLine): boolean =>
  segment === 'female' || line === 'woman';

export const isFemalePresentationForUser = (user: User | undefined, line?: ProductLine): boolean =>
  isFemalePlayerPresentation(resolvePlayerSegment(user, line), line);
