/*
 * Runs viewerOf on small stored events, one row for each combination of role and fields, and
 * compares the names of the flags that come out true. A row without a role stands for a viewer
 * without a profile.
 */
import { eventOf } from '@tests/events';
import { type Role, userOf } from '@tests/people';
import { viewerOf } from './eventViewer';

const validated = { match_report_finalized_at: new Date() };

it.each<[Role | undefined, Record<string, unknown>, string[]]>([
  [undefined, { event_type: 'detection' }, []],
  ['player', {}, []],
  ['player', { invitee_uids: ['player-1'] }, ['mayAnswer', 'seesCarpool']],
  // Its day has passed.
  ['player', { invitee_uids: ['player-1'], starts_at: new Date(2026, 0, 1) }, ['seesCarpool']],
  ['player', { event_type: 'detection' }, ['mayAnswer', 'mayRegister', 'seesCarpool']],
  [
    'player',
    { organizer_uid: 'player-1', ...validated },
    ['isOrganizer', 'seesRollCall', 'seesCarpool', 'isReportReadOnly'],
  ],
  ['club', validated, ['isStaff', 'seesRollCall', 'seesCarpool']],
  ['coach', { club_id: 'paris' }, ['isStaff', 'seesCarpool']],
  ['admin', validated, ['isStaff', 'seesCarpool']],
])('%s at %j: %j', (role, stored, expected) => {
  // The viewer's own club is 'lyon', so the coach faced with an event of 'paris' is still staff
  // but gets no roll call.
  const viewer = viewerOf(eventOf(stored), role && userOf(role, { profile: { club_id: 'lyon' } }), role === 'admin');
  // Object.entries follows the order of viewerOf's returned object, so the expected names must be
  // listed in that order.
  expect(Object.entries(viewer).flatMap(([name, holds]) => (holds ? name : []))).toEqual(expected);
});
