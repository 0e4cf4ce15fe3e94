/*
 * Checks which queries an index file can serve, and what is said of those it can't. One set of
 * composite indexes and field overrides is built first and shared by the cases. Each case is a
 * short description that is turned into a wire query, parsed by readQuery and handed to
 * Indexes.check. The outcome is flattened to text, either 'answered' or the message of the error,
 * so that one table can expect the former and the other can parse the proposed index out of the
 * latter.
 */
import { readQuery } from '../wire/readQuery.ts';
import { Indexes } from './indexes.ts';

/**
 * Used both for the input file and for the entry expected in a refusal, so its keys must be those
 * that Indexes reads and writes.
 */
const composite = (fields: string[], queryScope = 'COLLECTION') => ({
  collectionGroup: 'events',
  queryScope,
  fields: fields.map(text => {
    const [fieldPath, kind] = text.split(' ');
    // An index on list items has arrayConfig in place of order: 'people CONTAINS' becomes {
    // fieldPath: 'people', arrayConfig: 'CONTAINS' }.
    return kind === 'CONTAINS' ? { fieldPath, arrayConfig: kind } : { fieldPath, order: kind };
  }),
});
/**
 * What is absent here matters as much as what is present. Club with ascending at exists for the
 * collection group alone, and x is in no composite index. The empty override of notes turns off
 * the automatic indexes for the fields within it too, until notes.shown sets its own.
 */
const indexes = new Indexes(
  JSON.stringify({
    indexes: [
      composite(['club ASCENDING', 'at DESCENDING']),
      composite(['kind ASCENDING', 'at DESCENDING']),
      composite(['people CONTAINS', 'at ASCENDING']),
      composite(['club ASCENDING', 'at ASCENDING'], 'COLLECTION_GROUP'),
    ],
    fieldOverrides: [
      { collectionGroup: 'events', fieldPath: 'notes', indexes: [] },
      {
        collectionGroup: 'events',
        fieldPath: 'code',
        indexes: [{ order: 'ASCENDING', queryScope: 'COLLECTION_GROUP' }],
      },
      { collectionGroup: 'events', fieldPath: 'notes.shown', indexes: [{ order: 'ASCENDING' }] },
    ],
  }),
);

/**
 * Conditions are joined by "and" unless `any` is set. An order is written like the fields of
 * composite, and `group` asks in the scope COLLECTION_GROUP.
 */
interface Asked {
  where?: [field: string, op: string][];
  any?: boolean;
  order?: string[];
  group?: boolean;
}

/**
 * Indexes are chosen by field and operator, not by value, so null will do everywhere; IN just
 * needs it within a list.
 */
const valueFor = (op: string) =>
  op === 'IN' ? { arrayValue: { values: [{ nullValue: null }] } } : { nullValue: null };

function ask({ where = [], any, order = [], group }: Asked): string {
  const filters = where.map(([fieldPath, op]) => ({ fieldFilter: { field: { fieldPath }, op, value: valueFor(op) } }));
  const query = readQuery({
    from: [{ collectionId: 'events', allDescendants: group }],
    where: { compositeFilter: { op: any ? 'OR' : 'AND', filters } },
    orderBy: order.map(text => {
      const [fieldPath, direction] = text.split(' ');
      return { field: { fieldPath }, direction };
    }),
  });
  // Only the check is guarded. If readQuery rejects a malformed query, the test fails instead of
  // taking that error for a refusal.
  try {
    indexes.check(query);
    return 'answered';
  } catch (error) {
    return String(error instanceof Error ? error.message : error);
  }
}

// For club EQUAL with at DESCENDING, the order needed is at, then the name, both descending. The
// index on club and at ends with just that once the name is added, and its first field covers the
// filter. With kind as well, two indexes of that same ending cover one filter each.
test.each<[string, Asked]>([
  ['everything', {}],
  ['one field, either way', { order: ['title DESCENDING'] }],
  ['a range of one field', { where: [['at', 'GREATER_THAN']] }],
  [
    'several equal values and a list that contains one',
    {
      where: [
        ['a', 'EQUAL'],
        ['b', 'IN'],
        ['c', 'ARRAY_CONTAINS'],
      ],
    },
  ],
  ['an equal value that is also ordered by', { where: [['title', 'EQUAL']], order: ['title ASCENDING'] }],
  ['an equal value and an order', { where: [['club', 'EQUAL']], order: ['at DESCENDING'] }],
  [
    'an equal value and a range',
    {
      where: [
        ['people', 'ARRAY_CONTAINS'],
        ['at', 'LESS_THAN'],
      ],
    },
  ],
  [
    'two indexes of the same order together',
    {
      where: [
        ['club', 'EQUAL'],
        ['kind', 'IN'],
      ],
      order: ['at DESCENDING'],
    },
  ],
  [
    'alternatives with an index each',
    {
      where: [
        ['club', 'EQUAL'],
        ['kind', 'EQUAL'],
      ],
      any: true,
      order: ['at DESCENDING'],
    },
  ],
  ['a field with indexes within a map without', { where: [['notes.shown', 'EQUAL']] }],
  ['a whole group', { group: true }],
  ['a group by an index of its own', { group: true, where: [['club', 'EQUAL']], order: ['at ASCENDING'] }],
  ['a group by a single field made for it', { group: true, where: [['code', 'EQUAL']] }],
])('%s needs no further index', (_, asked) => expect(ask(asked)).toBe('answered'));

// The expected entry lists equal values first, then the order, and leaves out a final name that
// would be implied anyway. Ranges without a given order are sorted by field, so b and a come out
// as a, b. With alternatives, club is served already and only the index for x is shown. A field
// override replaces the automatic indexes, so the last case has to repeat those three before its
// own.
test.each<[string, Asked, object]>([
  [
    'the other direction',
    { where: [['club', 'EQUAL']], order: ['at ASCENDING'] },
    composite(['club ASCENDING', 'at ASCENDING']),
  ],
  [
    'another equal value',
    {
      where: [
        ['club', 'EQUAL'],
        ['x', 'EQUAL'],
      ],
      order: ['at DESCENDING'],
    },
    composite(['club ASCENDING', 'x ASCENDING', 'at DESCENDING']),
  ],
  [
    'two ranges',
    {
      where: [
        ['b', 'LESS_THAN'],
        ['a', 'NOT_EQUAL'],
      ],
    },
    composite(['a ASCENDING', 'b ASCENDING']),
  ],
  ['two orders', { order: ['b ASCENDING', 'a DESCENDING'] }, composite(['b ASCENDING', 'a DESCENDING'])],
  ['names backwards', { order: ['__name__ DESCENDING'] }, composite(['__name__ DESCENDING'])],
  [
    'an alternative without one',
    {
      where: [
        ['club', 'EQUAL'],
        ['x', 'EQUAL'],
      ],
      any: true,
      order: ['at DESCENDING'],
    },
    composite(['x ASCENDING', 'at DESCENDING']),
  ],
  [
    'the same in a group',
    { group: true, where: [['kind', 'EQUAL']], order: ['at DESCENDING'] },
    composite(['kind ASCENDING', 'at DESCENDING'], 'COLLECTION_GROUP'),
  ],
  [
    'a field without automatic indexes',
    { where: [['notes', 'EQUAL']] },
    { collectionGroup: 'events', fieldPath: 'notes', indexes: [{ order: 'ASCENDING', queryScope: 'COLLECTION' }] },
  ],
  [
    'a field within such a map',
    { where: [['notes.by', 'EQUAL']] },
    { collectionGroup: 'events', fieldPath: 'notes.by', indexes: [{ order: 'ASCENDING', queryScope: 'COLLECTION' }] },
  ],
  [
    'a single field in a group',
    { group: true, order: ['title ASCENDING'] },
    {
      collectionGroup: 'events',
      fieldPath: 'title',
      indexes: [
        { order: 'ASCENDING', queryScope: 'COLLECTION' },
        { order: 'DESCENDING', queryScope: 'COLLECTION' },
        { arrayConfig: 'CONTAINS', queryScope: 'COLLECTION' },
        { order: 'ASCENDING', queryScope: 'COLLECTION_GROUP' },
      ],
    },
  ],
])('%s is refused, and the answer shows the index to add', (_, asked, missing) => {
  const answer = ask(asked);
  // Without this line, a query that was answered would fail below with a confusing syntax error,
  // as slice(-1) would leave just "d" to parse.
  expect(answer).toContain('requires an index');
  // The message ends with the entry as JSON and has no brace before it.
  expect(JSON.parse(answer.slice(answer.indexOf('{')))).toEqual(missing);
});
