/*
 * Checks how a coach's data is narrowed to one team: whose event it is, which squad the coach
 * leads, and which members, requests and trainings remain. Records are built through the same
 * Firestore converters that the imports name, and people and events through shared test helpers.
 * Calls without a team id are covered too, since filters then keep more than one team's data.
 */
import { membershipFromFirestore } from '@/core/records/membership';
import { teamFromFirestore } from '@/core/records/team';
import { eventOf } from '../../../tests/events';
import { userOf } from '../../../tests/people';
import {
  eventBelongsToTeam,
  filterMembersForTeam,
  filterPendingForTeam,
  filterTrainingsForTeam,
  pickCoachTeam,
  teamPlayerUids,
} from './coachTeams';

/**
 * Maps a team's name to its coach's uid; an empty one stands for no match with `marc`.
 */
type TeamNames = Record<string, string>;

// A team id settles the matter alone: `u15` belongs with nobody invited, `u17` doesn't with the
// whole squad. Without one, half the invited must be from the squad: 2 of 5 fails, while 3 of 5
// and 2 of 4 pass. An empty invitation belongs to nobody.
test.each<[string | undefined, string, boolean]>([
  ['u15', '', true],
  ['u17', 'abc', false],
  [undefined, 'abxyz', false],
  [undefined, 'abcyz', true],
  [undefined, 'abyz', true],
  [undefined, '', false],
])('an event of team %s that invites "%s" is that of a, b and c: %s', (team_id, invited, belongs) => {
  // Spreading the string makes every letter a uid.
  expect(eventBelongsToTeam({ team_id, invitee_uids: [...invited] }, 'u15', ['a', 'b', 'c'])).toBe(belongs);
});

// The coach's own team wins. The general squad is found when it stands alone, but not beside
// `u13`.
test.each<[string | undefined, TeamNames]>([
  ['u13', { u15: '', u13: 'marc' }],
  [undefined, { u15: '', u13: 'paul' }],
  ['FC Lyon. Effectif général', { 'FC Lyon. Effectif général': '' }],
  [undefined, { 'FC Lyon. Effectif général': '', u13: '' }],
  [undefined, {}],
])('a coach finds the squad of %s among %j', (expected, coaches) => {
  // The name doubles as the team's id, which the expectation then compares.
  const teams = Object.entries(coaches).map(([name, coach]) =>
    teamFromFirestore(name, { name, coach_uids: [coach], is_default: name.endsWith('général') }),
  );
  expect(pickCoachTeam(teams, 'marc')?.id).toBe(expected);
});

// The index of a row becomes its id, so the pending ones are `1` and `3`.
test('members, requests and trainings are narrowed to the team, and only where there is one', () => {
  const [player, other] = [userOf('player'), userOf('parent')];
  const memberships = [
    [player.uid, 'u15', 'active'],
    [other.uid, 'u15', 'pending'],
    [other.uid, 'u17', 'active'],
    [player.uid, 'unassigned', 'pending'],
  ].map(([player_uid, team_id, status], id) => membershipFromFirestore(`${id}`, { player_uid, team_id, status }));

  // Only active memberships make a player, so the pending request for `u15` adds nobody.
  expect([teamPlayerUids(memberships, 'u15'), teamPlayerUids(memberships)]).toEqual([[player.uid], []]);
  expect(filterMembersForTeam([other, player], memberships, 'u15')).toEqual([player]);
  expect(filterMembersForTeam([other, player], memberships)).toEqual([other, player]);
  expect(filterPendingForTeam(memberships, 'u15').map(one => one.id)).toEqual(['1']);
  // Without a team, the unassigned request `3` shows up as well.
  expect(filterPendingForTeam(memberships).map(one => one.id)).toEqual(['1', '3']);

  // The friendly is dropped for its type in both calls; the `u17` training is dropped only when a
  // team is given. The squad is empty, so the event's team id decides.
  const [own, foreign] = [eventOf({ team_id: 'u15' }), eventOf({ team_id: 'u17' })];
  const events = [own, eventOf({ team_id: 'u15', event_type: 'friendly' }), foreign];
  expect(filterTrainingsForTeam(events, 'u15', [])).toEqual([own]);
  expect(filterTrainingsForTeam(events, undefined, [])).toEqual([own, foreign]);
});
