/*
 * Runs the filter functions on two posts held in memory, built with the same converter that the
 * recruitment service uses for its records. The first table checks which families a free-text
 * position falls into. The second lays a partial choice over the defaults, then checks both the
 * posts left and the number of active filters. The last test combines a text search with those
 * filters, as a saved alert does.
 */
import { recruitmentPostFromFirestore } from '@/core/records/recruitment';
import {
  countActivePostFilters,
  DEFAULT_POST_FILTERS,
  filterRecruitmentPosts,
  type PostFilters,
  postMatchesPositionFilter,
  postsMatchingAlert,
} from './postFilters';

const post = (id: string, fields: object) => recruitmentPostFromFirestore(id, { ...fields });
const POSTS = [
  post('a', {
    position: 'Défenseur central',
    level: 'R1',
    category: 'Seniors',
    city: 'Lyon 7e',
    club_name: 'FC Gerland',
  }),
  post('b', { position: 'Gardien', level: 'r1', category: 'U15', city: 'Villeurbanne', title: 'Dernier rempart' }),
];
const ids = (posts: { id: string }[]) => posts.map(({ id }) => id).join();

// "Milieu défensif" holds a keyword of two families and is found under both. "Avant-centre" holds
// none, not even "central", so only "all" shows it.
test.each([
  ['Milieu défensif', 'def mid'],
  ['Latéral droit', 'def'],
  ['GB', 'gk'],
  ['Ailier gauche', 'fwd'],
  ['Avant-centre', ''],
])('the position %s belongs to %j', (position, families) => {
  const found = (['gk', 'def', 'mid', 'fwd'] as const).filter(id => postMatchesPositionFilter(position, id));
  expect(found.join(' ')).toBe(families);
  expect(postMatchesPositionFilter(position, 'all')).toBe(true);
});

// A city of spaces neither narrows the list nor counts as active, while " LYON " still finds "Lyon
// 7e". Levels compare exactly: "R1" leaves out post b, whose level is "r1".
test.each<[Partial<PostFilters>, string, number]>([
  [{}, 'a,b', 0],
  [{ city: '  ' }, 'a,b', 0],
  [{ city: ' LYON ' }, 'a', 1],
  [{ level: 'R1' }, 'a', 1],
  [{ position: 'gk', category: 'U15' }, 'b', 2],
])('%j leaves %s', (chosen, expected, active) => {
  const filters = { ...DEFAULT_POST_FILTERS, ...chosen };
  expect(ids(filterRecruitmentPosts(POSTS, filters))).toBe(expected);
  expect(countActivePostFilters(filters)).toBe(active);
});

test('an alert goes by its own criteria, while it is on', () => {
  const alert = { ...DEFAULT_POST_FILTERS, search: ' gerland', enabled: true };
  expect(ids(postsMatchingAlert(POSTS, alert))).toBe('a');
  expect(postsMatchingAlert(POSTS, { ...alert, enabled: false })).toEqual([]);
  // Search and filters must both match: post a has the club name but is a defender, and post b is
  // a goalkeeper without the searched word.
  expect(postsMatchingAlert(POSTS, { ...alert, position: 'gk' })).toEqual([]);
});
