/*
 * Checks which queries the rules let through, first by what their filters promise and then by the
 * kind of request. A row of `PROMISES` holds a rule and the names of queries from `ASKED`;
 * `promises` gives each row a collection of its own and turns each name into a case that ann runs.
 * `lists` stands apart, with its own rules and records, and covers claims, counts and collection
 * groups. These cases look only at whether the request passes, except for one that also compares
 * the documents found.
 */
import {
  collectionGroup,
  documentId,
  getCountFromServer,
  getDocs,
  limit,
  or,
  orderBy,
  type Query,
  query,
  where,
} from 'firebase/firestore';
import type { Table } from '../table.ts';
import { allows, type People, type RuleCase, refuses, rulesTable } from './stage.ts';

/**
 * This and `FUTURE` lie on either side of `request.time`. Whatever is before 2020 is also before
 * now, so `at < past` keeps the promise of the rule; `at < future` could find a document dated
 * 2050 and doesn't. The cases hold only while the clock of the server stands between the two.
 */
const PAST = new Date('2020-01-01');
const FUTURE = new Date('2090-01-01');

/** Queries by the name that the table below gives them. */
const ASKED = {
  // Each entry takes a whole collection and returns it narrowed down; this one returns it as it
  // is. The keys are also printed in the names of the cases, so a filter and its key have to
  // change together.
  everything: all => all,
  'n == 1': all => query(all, where('n', '==', 1)),
  'n == 5': all => query(all, where('n', '==', 5)),
  'n == 10': all => query(all, where('n', '==', 10)),
  'n in 10 11': all => query(all, where('n', 'in', [10, 11])),
  'n in 9 10': all => query(all, where('n', 'in', [9, 10])),
  'n > 0': all => query(all, where('n', '>', 0)),
  'n > 9': all => query(all, where('n', '>', 9)),
  'n > 10': all => query(all, where('n', '>', 10)),
  'n >= 10': all => query(all, where('n', '>=', 10)),
  'n < 10': all => query(all, where('n', '<', 10)),
  'n <= 10': all => query(all, where('n', '<=', 10)),
  '0 < n < 10': all => query(all, where('n', '>', 0), where('n', '<', 10)),
  'ordered by n': all => query(all, orderBy('n')),
  's == a': all => query(all, where('s', '==', 'a')),
  's == a, the first one': all => query(all, where('s', '==', 'a'), orderBy('s'), limit(1)),
  's == a, n == 1': all => query(all, where('s', '==', 'a'), where('n', '==', 1)),
  's == y': all => query(all, where('s', '==', 'y')),
  's != x': all => query(all, where('s', '!=', 'x')),
  's > x': all => query(all, where('s', '>', 'x')),
  's == null': all => query(all, where('s', '==', null)),
  's != null': all => query(all, where('s', '!=', null)),
  's in a b': all => query(all, where('s', 'in', ['a', 'b'])),
  's in a c': all => query(all, where('s', 'in', ['a', 'c'])),
  's == a or s == b': all => query(all, or(where('s', '==', 'a'), where('s', '==', 'b'))),
  's == a or n == 1': all => query(all, or(where('s', '==', 'a'), where('n', '==', 1))),
  'l has ann': all => query(all, where('l', 'array-contains', 'ann')),
  'l has bo': all => query(all, where('l', 'array-contains', 'bo')),
  'l has ann or bo': all => query(all, where('l', 'array-contains-any', ['ann', 'bo'])),
  'l has ann or cy': all => query(all, where('l', 'array-contains-any', ['ann', 'cy'])),
  'l == [ann]': all => query(all, where('l', '==', ['ann'])),
  'm.ann == a': all => query(all, where('m.ann', '==', 'a')),
  'm.ann in a b': all => query(all, where('m.ann', 'in', ['a', 'b'])),
  'm.ann in a c': all => query(all, where('m.ann', 'in', ['a', 'c'])),
  'm == {ann: a}': all => query(all, where('m', '==', { ann: 'a' })),
  'at < past': all => query(all, where('at', '<', PAST)),
  'at < future': all => query(all, where('at', '<', FUTURE)),
  'hidden == true': all => query(all, where('hidden', '==', true)),
  'hidden == false': all => query(all, where('hidden', '==', false)),
  'id == ann': all => query(all, where(documentId(), '==', 'ann')),
  'id == bo': all => query(all, where(documentId(), '==', 'bo')),
  'id in ann me': all => query(all, where(documentId(), 'in', ['ann', 'me'])),
  'id in ann bo': all => query(all, where(documentId(), 'in', ['ann', 'bo'])),
  'first 10': all => query(all, limit(10)),
  'first 11': all => query(all, limit(11)),
} satisfies Record<string, (all: Query) => Query>;
/**
 * The exact keys, because `satisfies` checks the object without widening its type. A misspelt name
 * in `PROMISES` therefore fails to compile; had `ASKED` been annotated as a `Record<string, …>`,
 * any string would pass.
 */
type Asked = keyof typeof ASKED;

/** Stored in every list as "ann", which only matters to queries that ask for it by its id. Nothing else is stored. */
const ANN = { n: 1, hidden: true };

/** A query is judged by what it promises about every document it could find, not by what it finds. */
const PROMISES: { rule: string; allowed: Asked[]; refused: Asked[] }[] = [
  { rule: 'resource.data.n > 10', allowed: ['n > 10'], refused: ['n >= 10', 'n > 9', 'n == 10', 'everything'] },
  {
    rule: 'resource.data.n >= 10',
    allowed: ['n > 10', 'n >= 10', 'n == 10', 'n in 10 11'],
    refused: ['n > 9', 'n in 9 10'],
  },
  { rule: 'resource.data.n < 10', allowed: ['n < 10', 'n == 5'], refused: ['n <= 10', 'everything'] },
  {
    rule: 'resource.data.n > 0 && resource.data.n < 10',
    allowed: ['0 < n < 10', 'n == 5', 'id == ann'],
    refused: ['n > 0', 'id == bo'],
  },
  { rule: '!(resource.data.n == 1)', allowed: ['n == 5'], refused: ['n > 10', 'id == ann', 'id == bo'] },
  { rule: 'resource.data.s != "x"', allowed: ['s != x', 's == y', 's > x', 's == null'], refused: ['everything'] },
  { rule: 'resource.data.s != null', allowed: ['s != null', 's == y'], refused: ['everything'] },
  { rule: 'resource.data.s == null', allowed: ['s == null'], refused: ['everything'] },
  {
    rule: 'resource.data.s in ["a", "b"]',
    allowed: ['s == a', 's == a, the first one', 's in a b', 's == a or s == b'],
    refused: ['s in a c', 's == a or n == 1', 'everything'],
  },
  {
    rule: 'resource.data.s == "a" || resource.data.n == 1',
    allowed: ['s == a', 'n == 1', 's == a or n == 1'],
    refused: ['s in a b', 'everything'],
  },
  {
    rule: 'resource.data.s == "a" && resource.data.n == 1',
    allowed: ['s == a, n == 1'],
    refused: ['s == a', 'n == 1'],
  },
  {
    rule: 'resource.data.s == "a" ? resource.data.n == 1 : false',
    allowed: ['s == a, n == 1'],
    refused: ['s == a'],
  },
  { rule: '"n" in resource.data', allowed: ['n == 1', 'n > 0'], refused: ['ordered by n', 'everything'] },
  {
    rule: 'resource.data.get("hidden", false) == false',
    allowed: ['hidden == false', 'everything'],
    refused: ['hidden == true', 'id == ann', 'id == bo'],
  },
  {
    rule: 'request.auth.uid in resource.data.l',
    allowed: ['l has ann', 'l == [ann]'],
    refused: ['l has bo', 'l has ann or bo', 'everything'],
  },
  {
    rule: 'resource.data.l.hasAny(["ann", "bo"])',
    allowed: ['l has ann', 'l has ann or bo'],
    refused: ['l has ann or cy'],
  },
  { rule: 'resource.data.l.hasOnly(["ann"])', allowed: ['l == [ann]'], refused: ['l has ann'] },
  { rule: 'resource.data.l.size() == 1', allowed: ['l == [ann]'], refused: ['l has ann'] },
  {
    rule: 'resource.data.m[request.auth.uid] in ["a", "b"]',
    allowed: ['m.ann == a', 'm.ann in a b', 'm == {ann: a}'],
    refused: ['m.ann in a c', 'everything'],
  },
  { rule: 'resource.data.at < request.time', allowed: ['at < past'], refused: ['at < future', 'everything'] },
  {
    rule: 'id == "me" || id == request.auth.uid',
    allowed: ['id == ann', 'id in ann me'],
    refused: ['id in ann bo', 'everything'],
  },
  { rule: 'request.query.limit <= 10', allowed: ['first 10'], refused: ['first 11', 'everything'] },
  { rule: 'request.query.offset == 0', allowed: ['everything'], refused: [] },
  {
    rule: 'resource == null || resource.data.n == 1',
    allowed: ['n == 1', 'id == ann'],
    refused: ['id == bo', 'id in ann bo', 'everything'],
  },
  { rule: 'resource.data.none == 1 || true', allowed: ['everything'], refused: [] },
];

/**
 * The position in `PROMISES` names the collection: the first rule guards `list0`, where
 * `list0/ann` is stored, and its five queries all ask there. No rule can thus let through what
 * another refuses. The wildcard must be called `id`, as one of the rules uses it. Some verdicts
 * don't follow from logic alone: `n > 10` can't find a document where n is 1, and is still refused
 * under `!(resource.data.n == 1)`; ordering by n leaves out documents without n, and is still
 * refused under `"n" in resource.data`.
 */
export const promises: Table = rulesTable(
  'rules: what a query promises',
  {
    rules: PROMISES.map(({ rule }, i) => `match /list${i}/{id} { allow list: if ${rule}; }`).join('\n'),
    records: Object.fromEntries(PROMISES.map((_, i) => [`list${i}/ann`, ANN])),
  },
  PROMISES.flatMap(({ rule, allowed, refused }, i) => {
    // The query is built only when the case runs, as it needs the connected device. It is ann who
    // asks each time, so `request.auth.uid` is `ann` in the rules: that is why `l has ann` and
    // `m.ann == a` can satisfy them.
    const ask = (asked: Asked) => (people: People) => getDocs(ASKED[asked](people.ann.list(`list${i}`)));
    // One query stands under several rules, so the rule is part of the name to keep the cases
    // apart. An empty `refused` simply adds none.
    return [
      ...allowed.map((asked): RuleCase => allows(`${rule}  ←  ${asked}`, ask(asked))),
      ...refused.map((asked): RuleCase => refuses(`${rule}  ←  ${asked}`, ask(asked))),
    ];
  }),
);

/**
 * `allow get` covers single documents and `allow list` covers queries, and counting needs the
 * right to list. `staff`, `single` and `plain` hold nothing, so their verdicts come from the rules
 * and not from data. `{path=**}` may stand for no segment at all, which lets one rule match both
 * `tags/top` and `a/b/tags/deep`; a rule such as `/plain/{d}` doesn't open a collection group.
 */
export const lists = rulesTable(
  'rules: lists and counts',
  {
    rules: `
      match /staff/{d} { allow list: if request.auth.token.admin == true; }
      match /single/{d} { allow get; }
      match /plain/{d} { allow list; }
      match /{path=**}/tags/{d} { allow list: if resource.data.public == true; }`,
    records: { 'tags/top': { public: true }, 'a/b/tags/deep': { public: true }, 'a/b/tags/hidden': { public: false } },
  },
  [
    allows('with a claim', ({ admin }) => getDocs(admin.list('staff'))),
    refuses('without it', ({ ann }) => getDocs(ann.list('staff'))),
    refuses('where only single documents may be read', ({ ann }) => getDocs(ann.list('single'))),
    allows('counting what may be listed', ({ ann }) => getCountFromServer(ann.list('plain'))),
    refuses('counting what may not', ({ ann }) => getCountFromServer(ann.list('single'))),
    {
      name: 'collections of one name, by a rule for them all',
      run: async ({ ann }) => {
        // The filter repeats the condition of the rule, and the query passes for that reason.
        // `a/b/tags/hidden` is not public, so it is left out by the filter.
        const found = await getDocs(query(collectionGroup(ann.db, 'tags'), where('public', '==', true)));
        // The order counts in the comparison. Without an `orderBy`, documents come by their path,
        // and `a/b/tags/deep` sorts before `tags/top`.
        return found.docs.map(doc => doc.id);
      },
      expected: ['deep', 'top'],
    },
    allows('one of them, by the same rule', ({ ann }) =>
      getDocs(query(ann.list('a/b/tags'), where('public', '==', true))),
    ),
    allows('one document by its path, by the same rule', ({ ann }) =>
      getDocs(query(collectionGroup(ann.db, 'tags'), where(documentId(), '==', 'a/b/tags/deep'))),
    ),
    refuses('the same without the filter that the rule asks for', ({ ann }) =>
      getDocs(collectionGroup(ann.db, 'tags')),
    ),
    refuses('by a rule for one of them', ({ ann }) => getDocs(collectionGroup(ann.db, 'plain'))),
  ],
);
