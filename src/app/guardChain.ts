/** What fills the window: the first of these that applies, and nothing beside it. */
import { isRetiredProductLine, type ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { isRetiredUserRole, type UserRole } from '@/core/roles';
import { getUserProductLine } from '@/core/session/lineGate';

export interface Situation {
  profile: User | undefined;
  /** The role in the active line, which for partners isn't the profile's own. */
  sessionRole: UserRole | undefined;
  line: ProductLine;
  needsEmailVerification: boolean;
  profileUnavailable: boolean;
  isInMaintenance: boolean;
  /** Only the claim passes a guard; a listed address only leads to the console's entry screen. */
  isAdmin: boolean;
  isListedAdmin: boolean;
  claimLoading: boolean;
  isPreviewing: boolean;
  isOverScreenTime: boolean;
  isSupporterPoleOpen: boolean;
  parentGuestSupporter: boolean;
  /** The session and the device's line are both known. */
  isReady: boolean;
}

export type Destination =
  | 'verifyEmail'
  | 'maintenance'
  | 'profileUnavailable'
  | 'retiredRole'
  | 'screenTime'
  | 'readingClaim'
  | 'console'
  | 'sponsor'
  | 'parent'
  | 'visitingParent'
  | 'supporter'
  | 'supporterClosed'
  | 'loading'
  | 'main';

function ownPlaceOf(profile: User, now: Situation): Destination | undefined {
  if (!now.isAdmin && (isRetiredUserRole(now.sessionRole) || isRetiredProductLine(now.line))) return 'retiredRole';
  if (now.isOverScreenTime) return 'screenTime';
  if ((now.isAdmin || now.isListedAdmin) && !now.isPreviewing) return now.claimLoading ? 'readingClaim' : 'console';
  if (now.sessionRole === 'sponsor') return 'sponsor';
  if (now.sessionRole === 'parent')
    return now.parentGuestSupporter && now.isSupporterPoleOpen ? 'visitingParent' : 'parent';
  if (getUserProductLine(profile) === 'supporter' || profile.role === 'supporter')
    return now.isSupporterPoleOpen ? 'supporter' : 'supporterClosed';
  return undefined;
}

export function chooseDestination(now: Situation): Destination {
  if (now.profile && now.needsEmailVerification) return 'verifyEmail';
  if (now.isInMaintenance && !now.isAdmin) return 'maintenance';
  if (now.profileUnavailable) return 'profileUnavailable';
  return (now.profile && ownPlaceOf(now.profile, now)) ?? (now.isReady ? 'main' : 'loading');
}

const WITH_UNIVERSES: readonly Destination[] = ['main', 'retiredRole', 'supporter', 'visitingParent'];

/** The choice of universes is offered only over these destinations. */
export const offersUniverses = (destination: Destination): boolean => WITH_UNIVERSES.includes(destination);
