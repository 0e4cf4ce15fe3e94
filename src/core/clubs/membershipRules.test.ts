/*
 * Checks who may ask to join a club and whose request may be approved, using memberships built
 * from bare records.
 */
import { membershipFromFirestore } from '../records/membership';
import { canApproveMembership, canRequestClubMembership, hasActiveClubMembership } from './membershipRules';

const membership = (status: string, club_id = 'lyon') => membershipFromFirestore('m', { club_id, status });

it.each([
  [[], undefined, false],
  [['left', 'rejected'], undefined, false],
  [['pending', 'active'], 'Vous êtes déjà affilié à ce club.', true],
  [['suspended', 'pending'], 'Une demande est déjà en attente pour ce club.', true],
  [['left', 'suspended'], 'Affiliation déjà en cours pour ce club.', false],
])('after %j with the club, a request meets: %s', (statuses, reason, isOpen) => {
  // The active membership in Paris is in every row, so the first row also proves that other clubs
  // don't stand in the way.
  const memberships = [membership('active', 'paris'), ...statuses.map(status => membership(status))];
  expect(canRequestClubMembership(memberships, 'lyon')).toEqual({ allowed: !reason, reason });
  expect(hasActiveClubMembership(memberships, 'lyon')).toBe(isOpen);
});

// In the last row both ids are empty and therefore equal, which must still not permit an approval.
it.each([
  ['pending', 'lyon', 'lyon', true],
  ['active', 'lyon', 'lyon', false],
  ['pending', 'lyon', 'paris', false],
  ['pending', '', '', false],
])('a %s membership of "%s" may be approved by "%s": %s', (status, club, approver, expected) => {
  expect(canApproveMembership(membership(status, club), approver)).toBe(expected);
});
