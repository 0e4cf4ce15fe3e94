/*
 * Checks the access rules on plain event and user objects, without storing anything. Each table
 * row names a person, the fields that differ from the default event of club lyon, and the rights
 * expected. The later tests add what the table leaves out: followed clubs, guests and the lock of
 * a finalised report.
 */
import { inClub } from '@tests/clubs';
import { eventOf } from '@tests/events';
import { userOf } from '@tests/people';
import {
  assertTeamEventManageAccess,
  canManageTeamEvent,
  canRespondToTeamEvent,
  canViewTeamEvent,
} from './eventAccess';

const lyon = inClub('lyon');

// No right implies another: a coach of the club may view and manage but not answer, which takes an
// invitation, being the organizer or a detection day. The coach without a club shows that two
// missing club ids don't count as the same club.
it.each([
  ['its organizer', userOf('player'), { organizer_uid: 'player-1' }, 'view answer manage'],
  ['an invitee', userOf('player'), { invitee_uids: ['player-1'] }, 'view answer'],
  ['a player of the club', userOf('player', lyon), {}, ''],
  ['anybody at a detection day', userOf('sponsor'), { event_type: 'detection' }, 'view answer'],
  ['a coach of the club', userOf('coach', lyon), {}, 'view manage'],
  ['a recruiter of the club', userOf('coach', { ...lyon, role: 'recruiter' }), {}, 'view'],
  ['another club', userOf('club', inClub('paris')), {}, ''],
  ['a coach without a club, at an event without one', userOf('coach'), { club_id: null }, ''],
  ['a supporter who names the club', userOf('supporter', lyon), {}, ''],
  ['a supporter at a tournament', userOf('supporter'), { tournament_id: 'cup' }, 'view'],
])('%s', (_, user, stored, rights) => {
  const event = eventOf(stored);
  const found = [
    canViewTeamEvent(event, user) && 'view',
    canRespondToTeamEvent(event, user) && 'answer',
    canManageTeamEvent(event, user) && 'manage',
  ];
  expect(found.filter(Boolean).join(' ')).toBe(rights);
});

it('shows a followed club’s events to supporters only, and nothing to guests', () => {
  const supporterFollow = { clubIds: new Set(['lyon']), tournamentIds: new Set<string>() };
  const sees = [userOf('supporter'), userOf('player'), undefined].map(user =>
    canViewTeamEvent(eventOf(), user, { supporterFollow }),
  );
  // Following lyon counts for the supporter role alone; a player who passes the same follows is
  // still judged by club membership.
  expect(sees).toEqual([true, false, false]);
  expect(canViewTeamEvent(eventOf({ club_id: 'paris' }), userOf('supporter'), { supporterFollow })).toBe(false);
});

it('locks a finalised report for all but operators and the commands that allow it', () => {
  const event = eventOf({ match_report_finalized_at: new Date() });
  const coach = userOf('coach', lyon);
  expect(() => assertTeamEventManageAccess(event, coach)).toThrow('Le rapport de match est verrouillé.');
  expect(() => assertTeamEventManageAccess(event, coach, { allowWhenReportLocked: true })).not.toThrow();
  expect(() => assertTeamEventManageAccess(event, userOf('player'), { isAdmin: true })).not.toThrow();
  // The option lifts the lock, not the need for the right to manage: this coach has no club, so
  // the first check throws.
  expect(() => assertTeamEventManageAccess(event, userOf('coach'), { allowWhenReportLocked: true })).toThrow(
    'Action réservée à l’organisateur ou au staff du club.',
  );
});
