/*
 * Feeds the readers of clubs, teams and memberships with empty, partial and wrongly shaped
 * documents, and checks which fallbacks come out.
 */
import { clubFromFirestore } from './club';
import { membershipFromFirestore } from './membership';
import { teamFromFirestore } from './team';

// The readers run while this table is being built, so an exception in one stops the whole file
// from loading instead of failing its row.
it.each([
  ['a club without a position', clubFromFirestore('c', {}), { location: { latitude: 0, longitude: 0 } }],
  [
    'a club with half a position and lists of another shape',
    clubFromFirestore('c', { location: { latitude: 45 }, categories: 'U15', sponsor_ids: null, department: null }),
    { location: { latitude: 45, longitude: 0 }, categories: [], sponsor_ids: [], department: undefined },
  ],
  ['a bare team', teamFromFirestore('t', {}), { gender_scope: 'unspecified', coach_uids: [], is_default: false }],
  ['a team of an unknown scope', teamFromFirestore('t', { gender_scope: 'loisir' }), { gender_scope: 'loisir' }],
  [
    'a membership without a status',
    membershipFromFirestore('m', { validated_at: '', license_number: null }),
    { status: 'pending', validated_at: undefined, license_number: undefined },
  ],
])('reads %s', (_what, record, expected) => {
  // Only the listed fields are compared.
  expect(record).toMatchObject(expected);
});
