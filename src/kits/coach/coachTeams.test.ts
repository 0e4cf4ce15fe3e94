import { membershipFromFirestore } from '@/core/records/membership';
import { eventOf } from '../../../tests/events';
import { userOf } from '../../../tests/people';
import {
  eventBelongsToTeam,
  filterMembersForTeam,
  filterPendingForTeam,
  filterTrainingsForTeam,
  teamPlayerUids,
} from './coachTeams';

test.each<[string | undefined, string, boolean]>([
  ['u15', '', true],
  ['u17', 'abc', false],
  [undefined, 'abxyz', false],
  [undefined, 'abcyz', true],
  [undefined, 'abyz', true],
  [undefined, '', false],
])('an event of team %s that invites "%s" is that of a, b and c: %s', (team_id, invited, belongs) => {
  expect(eventBelongsToTeam({ team_id, invitee_uids: [...invited] }, 'u15', ['a', 'b', 'c'])).toBe(belongs);
});

test('members, requests and trainings are narrowed to the team, and only where there is one', () => {
  const [player, other] = [userOf('player'), userOf('parent')];
  const memberships = [
    [player.uid, 'u15', 'active'],
    [other.uid, 'u15', 'pending'],
    [other.uid, 'u17', 'active'],
    [player.uid, 'unassigned', 'pending'],
  ].map(([player_uid, team_id, status], id) => membershipFromFirestore(`${id}`, { player_uid, team_id, status }));

  expect([teamPlayerUids(memberships, 'u15'), teamPlayerUids(memberships)]).toEqual([[player.uid], []]);
  expect(filterMembersForTeam([other, player], memberships, 'u15')).toEqual([player]);
  expect(filterMembersForTeam([other, player], memberships)).toEqual([other, player]);
  expect(filterPendingForTeam(memberships, 'u15').map(one => one.id)).toEqual(['1']);
  expect(filterPendingForTeam(memberships).map(one => one.id)).toEqual(['1', '3']);

  const [own, foreign] = [eventOf({ team_id: 'u15' }), eventOf({ team_id: 'u17' })];
  const events = [own, eventOf({ team_id: 'u15', event_type: 'friendly' }), foreign];
  expect(filterTrainingsForTeam(events, 'u15', [])).toEqual([own]);
  expect(filterTrainingsForTeam(events, undefined, [])).toEqual([own, foreign]);
});
