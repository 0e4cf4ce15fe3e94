/*
 * Checks the order of the guards in `chooseDestination`, first as a whole and then in single
 * cases. Both tests start from `ORDINARY`, a signed-in player whom no guard stops, and change only
 * what matters.
 */
import { userOf } from '@tests/people';
import { chooseDestination, type Destination, type Situation } from './guardChain';

const ORDINARY: Situation = {
  profile: userOf('player'),
  sessionRole: 'player',
  line: 'amateur',
  needsEmailVerification: false,
  profileUnavailable: false,
  isInMaintenance: false,
  isAdmin: false,
  isListedAdmin: false,
  claimLoading: false,
  isPreviewing: false,
  isOverScreenTime: false,
  isSupporterPoleOpen: true,
  parentGuestSupporter: false,
  isReady: true,
};

test('each guard stands before all that follow it', () => {
  // Listed in the order of the chain. No two rows set the same field, so merged rows don't undo
  // one another.
  const reasons: [Destination, Partial<Situation>][] = [
    ['verifyEmail', { needsEmailVerification: true }],
    ['maintenance', { isInMaintenance: true }],
    ['retiredRole', { line: 'sante' }],
    ['screenTime', { isOverScreenTime: true }],
    ['readingClaim', { claimLoading: true }],
    ['console', { isListedAdmin: true }],
    ['sponsor', { sessionRole: 'sponsor' }],
    ['supporter', { profile: userOf('supporter') }],
    ['loading', { isReady: false }],
    ['main', {}],
  ];
  // Merges the reason at `place` with all later ones, and the earliest must win. From
  // 'readingClaim' on, `claimLoading` and `isListedAdmin` are both true and the answer is
  // 'readingClaim'; one place further only the listing is left, and it is 'console'.
  const withReasonsFrom = (place: number) =>
    chooseDestination(Object.assign({ ...ORDINARY }, ...reasons.slice(place).map(([, reason]) => reason)));
  expect(reasons.map((_, place) => withReasonsFrom(place))).toEqual(reasons.map(([destination]) => destination));
});

// Pairs where one condition lifts another: the claim passes maintenance and a retired role, and a
// guest passes the guards that need a profile.
test.each<[Partial<Situation>, Destination]>([
  [{ profile: undefined, isInMaintenance: true }, 'maintenance'],
  [{ profile: undefined, line: 'sante', needsEmailVerification: true, isAdmin: true }, 'main'],
  [{ isAdmin: true, isInMaintenance: true, sessionRole: 'agent' }, 'console'],
  [{ isAdmin: true, isInMaintenance: true, isPreviewing: true }, 'main'],
  [{ sessionRole: 'recruiter' }, 'retiredRole'],
  [{ sessionRole: 'parent', parentGuestSupporter: true }, 'visitingParent'],
  [{ sessionRole: 'parent', parentGuestSupporter: true, isSupporterPoleOpen: false }, 'parent'],
  [{ profile: userOf('player', { product_line: 'supporter' }), isSupporterPoleOpen: false }, 'supporterClosed'],
])('case %#: %p leads to %s', (situation, destination) => {
  expect(chooseDestination({ ...ORDINARY, ...situation })).toBe(destination);
});
