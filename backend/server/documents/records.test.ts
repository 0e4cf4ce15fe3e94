/*
 * Runs Records on a real Documents store, so that values pass through the conversion to wire form
 * and back, and writes and queries are carried out. The tests share one store and keep apart by
 * using collections of their own. Within a test the order counts, as later steps build on what was
 * written before.
 */
import { Records } from './records.ts';
import { Documents } from './store.ts';

const records = new Records(new Documents(), 'test');

test('what is stored comes back as it was', () => {
  // 2 ** 60 is no safe integer and so travels as a double, unlike 3. The key "odd name." may
  // contain a dot, because set takes keys as they are and doesn't split them into paths.
  const data = {
    text: 'é 😀',
    whole: 3,
    part: 0.1,
    beyond: 2 ** 60,
    none: null,
    at: new Date('2026-03-29T01:30:00.123Z'),
    list: [1, 'a', null, { deep: [new Date(0)] }],
    map: { 'odd name.': true, empty: {} },
  };
  // Undefined entries are dropped at the top and within maps alike.
  records.set('rooms/r', { ...data, left: undefined, map: { ...data.map, left: undefined } });
  expect(records.get('rooms/r')).toEqual(data);
  expect(records.get('rooms/none')).toBeUndefined();
});

test('an update changes the named fields alone', () => {
  records.set('users/u', { profile: { age: 15, city: 'Lyon' }, tags: ['a'], gone: 1 });
  // The city stays because only profile.age is named, while the maps stats and goals come into
  // being on the way to total.
  records.update('users/u', { 'profile.age': 16, 'stats.goals.total': 2, tags: [], gone: undefined });
  expect(records.get('users/u')).toEqual({
    profile: { age: 16, city: 'Lyon' },
    stats: { goals: { total: 2 } },
    tags: [],
  });
  expect(() => records.update('users/nobody', { a: 1 })).toThrow('No document to update');
  // A path with an odd number of parts leads to a collection, so it is refused before anything is
  // written.
  expect(() => records.set('users', {})).toThrow('no document');
});

test('lists are filtered, ordered and limited', () => {
  const id = records.add('clubs/c/teams', { name: 'U15', since: new Date(3), tags: ['x'], coach: null });
  records.set('clubs/c/teams/b', { name: 'U17', since: new Date(2), tags: ['x', 'y'], coach: 'Ana' });
  records.set('clubs/c/teams/c', { name: 'U19', since: new Date(1), tags: [], coach: 'Bo' });
  // Has the same collection id under another club, and must not turn up in the lists below.
  records.set('clubs/other/teams/d', { name: 'U15', since: new Date(4), tags: ['x'] });
  const names = (...given: Parameters<Records['list']>) => records.list(...given).map(({ data }) => data.name);

  expect(records.list('clubs/c/teams', [['coach', '==', null]])).toEqual([
    { id, path: `clubs/c/teams/${id}`, data: { name: 'U15', since: new Date(3), tags: ['x'], coach: null } },
  ]);
  expect(names('clubs/c/teams', [['since', '>=', new Date(2)]], { orderBy: 'since' })).toEqual(['U17', 'U15']);
  expect(names('clubs/c/teams', [], { orderBy: 'since', descending: true, limit: 1 })).toEqual(['U15']);
  expect(
    names('clubs/c/teams', [
      ['tags', 'array-contains', 'x'],
      ['name', 'in', ['U17', 'U19']],
    ]),
  ).toEqual(['U17']);
  records.delete('clubs/c/teams/b');
  // The deleted document was the only one with the tag y.
  expect(names('clubs/c/teams', [['tags', 'array-contains', 'y']])).toEqual([]);
});
