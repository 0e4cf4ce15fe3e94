/*
 * Three tables run against the same players: single and combined filters, alternatives joined with
 * `or`, and queries at or beyond the permitted size or shape. A case states either the ids found,
 * in order, or the code of the refusal. Most cases build a query with the SDK, and the last few
 * send a plain request for what the SDK's own functions would not let through. The expected order
 * matters too, because a range or inequality on a field sorts by that field even when no order is
 * given.
 */
import { and, documentId, limit, or, orderBy, query, where } from 'firebase/firestore';
import { finds, players } from './players.ts';
import { queryTable } from './stage.ts';

/**
 * The expected text of a refused query takes the place of the ids, so it must not look like a list
 * of them.
 */
const INVALID = 'invalid-argument';
/**
 * Counts from zero and leaves out the end: upTo(3) is [0, 1, 2]. The values matter as well as
 * their number, since upTo(10) covers the team of every player and "not in" therefore finds
 * nothing.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i);

/**
 * Player 6 has null goals, 8 has NaN and 5 has no such field. "not in" [NaN] drops all three, as
 * null and missing fields never pass it. A range stays within the type of its bound: 7 sorts after
 * the numbers but is absent from goals > 0. Null matches nothing inside lists, so [null, 'z']
 * finds the same as ['z'] alone. Equality filters give results by id, as in '2 3 4', while "not
 * in" gives them by goals.
 */
export const filters = queryTable('filters', players, [
  finds('in', all => query(all, where('goals', 'in', [2, 3])), '2 3 4'),
  finds('two "in" at once', all => query(all, where('goals', 'in', [1, 2]), where('team', 'in', [1, 2])), '1 2 3'),
  finds('NaN within "not in"', all => query(all, where('goals', 'not-in', [Number.NaN])), '1 2 3 9 4 7'),

  finds('a list that contains a value', all => query(all, where('tags', 'array-contains', 'x')), '1 2'),
  finds('no list contains null', all => query(all, where('tags', 'array-contains', null)), ''),
  finds(
    'a list that contains one of several values',
    all => query(all, where('tags', 'array-contains-any', ['x', 1])),
    '1 2 5',
  ),
  finds(
    'a list that contains one of several values, null aside',
    all => query(all, where('tags', 'array-contains-any', [null, 'z'])),
    '5',
  ),
  finds(
    'a list that contains a value, and "in"',
    all => query(all, where('tags', 'array-contains', 'x'), where('team', 'in', [1, 2])),
    '1 2',
  ),
  finds(
    'a list that contains one of several values, and "in"',
    all => query(all, where('tags', 'array-contains-any', ['x', 'y']), where('team', 'in', [1, 2])),
    '1 2 3',
  ),

  finds('a range, ordered by another field', all => query(all, where('goals', '>', 0), orderBy('name')), '4 1 3 9 2'),
  finds('a range, descending', all => query(all, where('goals', '>', 0), orderBy('goals', 'desc')), '4 9 3 2 1'),
  finds('ranges on two fields', all => query(all, where('goals', '>', 0), where('team', '>', 1)), '3 9 4'),
  finds(
    'ordered by another field than the filtered one',
    all => query(all, where('team', '==', 3), orderBy('goals')),
    '6 7',
  ),
  finds(
    'ordered by the very field that is filtered',
    all => query(all, where('team', '==', 1), orderBy('team')),
    '1 2',
  ),

  finds('ids among several', all => query(all, where(documentId(), 'in', ['1', '3'])), '1 3'),
  finds('ids above one', all => query(all, where(documentId(), '>', '6')), '7 8 9'),
  finds('ids other than one', all => query(all, where(documentId(), '!=', '6')), '1 2 3 4 5 7 8 9'),
  finds('ids other than several', all => query(all, where(documentId(), 'not-in', ['6', '7'])), '1 2 3 4 5 8 9'),
]);

/**
 * A document that meets both sides appears once: goals != 2 finds 8 1 9 4 7, team 1 adds 1 and 2,
 * and together they are 8 1 2 9 4 7. Order and limit apply to the union, not to each side. With
 * goals >= 2 or team 3 the union by goals is 6 2 3 9 4 7, cut to 6 2 3 9. Player 5 is in team 3
 * but drops out there, since the range orders by goals, which it does not have.
 */
export const alternatives = queryTable('alternatives', players, [
  finds('either value', all => query(all, or(where('goals', '==', 1), where('name', '==', 'd'))), '1 6 7'),
  finds('a range or a value', all => query(all, or(where('goals', '>', 2), where('name', '==', 'a'))), '1 3 9 4'),
  finds(
    'ordered, so that documents without the field drop out',
    all => query(all, or(where('goals', '==', 1), where('team', '==', 3)), orderBy('goals')),
    '6 1 7',
  ),
  finds(
    'ordered and limited',
    all => query(all, or(where('team', '==', 1), where('team', '==', 3)), orderBy('name', 'desc'), limit(3)),
    '7 6 5',
  ),
  finds(
    'a range and either of two',
    all => query(all, and(where('team', '<', 4), or(where('goals', '==', 2), where('tags', 'array-contains', 'x')))),
    '1 2 3',
  ),
  finds('null or NaN', all => query(all, or(where('goals', '==', null), where('goals', '==', Number.NaN))), '6 8'),
  finds(
    'a list that contains one value or another',
    all => query(all, or(where('tags', 'array-contains', 'x'), where('tags', 'array-contains', 'z'))),
    '1 2 5',
  ),
  finds(
    '"not equal" or a value',
    all => query(all, or(where('goals', '!=', 2), where('team', '==', 1))),
    '8 1 2 9 4 7',
  ),
  finds(
    'a range or a value, limited',
    all => query(all, or(where('goals', '>=', 2), where('team', '==', 3)), limit(4)),
    '6 2 3 9',
  ),
]);

/**
 * Sizes are tested in pairs on both sides of the border, 30 and 31 for "in", 10 and 11 for "not
 * in". Several "in" filters multiply: 10 teams times 4 goals make 40 alternatives, above 30,
 * though each list alone would pass.
 */
export const limitsOfQueries = queryTable('limits of queries', players, [
  finds('30 values within "in"', all => query(all, where('team', 'in', upTo(30))), '1 2 3 4 5 6 7 8 9'),
  finds('31 are too many', all => query(all, where('team', 'in', upTo(31))), INVALID),
  finds('10 values within "not in"', all => query(all, where('team', 'not-in', upTo(10))), ''),
  finds('11 are too many', all => query(all, where('team', 'not-in', upTo(11))), INVALID),
  finds('31 values are too many for a list', all => query(all, where('tags', 'array-contains-any', upTo(31))), INVALID),
  finds(
    '"in" times "in" makes at most 30 alternatives',
    all => query(all, where('team', 'in', upTo(10)), where('goals', 'in', upTo(4))),
    INVALID,
  ),
  finds(
    'two lists that contain a value',
    all => query(all, where('tags', 'array-contains', 'x'), where('tags', 'array-contains', 'y')),
    'failed-precondition',
  ),
  finds(
    '"not in" beside alternatives',
    all => query(all, or(where('goals', 'not-in', [2]), where('team', '==', 1))),
    INVALID,
  ),
  finds('a field twice in the order', all => query(all, orderBy('goals'), orderBy('goals', 'desc')), INVALID),
  finds('a field after the id in the order', all => query(all, orderBy(documentId()), orderBy('goals')), INVALID),
  finds(
    'a range on another field than the id that comes first in the order',
    all => query(all, where('goals', '>', 0), orderBy(documentId())),
    INVALID,
  ),
  finds(
    'certain ids, and a range on another field',
    all => query(all, where(documentId(), 'in', ['1', '2']), where('goals', '>', 0)),
    INVALID,
  ),
  {
    name: 'no value within "in"',
    // The SDK refuses an empty list before anything is sent, so a plain request is needed to get
    // the server's answer. An arrayValue without values is the empty list. The limits of -1 and 0
    // below go the same way, because limit() accepts positive numbers only.
    run: ({ plain }) =>
      plain.query({
        where: { fieldFilter: { field: { fieldPath: 'team' }, op: 'IN', value: { arrayValue: {} } } },
      }),
    expected: INVALID,
  },
  { name: 'a limit below nothing', run: ({ plain }) => plain.query({ limit: -1 }), expected: INVALID },
  { name: 'a limit of nothing', run: ({ plain }) => plain.query({ limit: 0 }), expected: [] },
  {
    name: 'an offset',
    // The SDK's query functions offer no offset. Descending by goals the order is 7 4 9 3 2 1 8 6,
    // and skipping six leaves 8 and 6.
    run: ({ plain }) =>
      plain.query({ orderBy: [{ field: { fieldPath: 'goals' }, direction: 'DESCENDING' }], offset: 6 }),
    expected: ['8', '6'],
  },
]);
