/*
 * Checks how the server sorts and filters a field `v` that holds a different kind of value in
 * nearly every document. The first table writes its records through the client SDK and then asks
 * through `plain`, so what is compared is the server's own answer. ORDER serves both sorting cases
 * and, through `without`, the filters that match almost everything. The second table stores empty
 * documents and checks the order of their ids alone.
 */
import { Bytes, GeoPoint, Timestamp, vector } from 'firebase/firestore';
import { double, int, list, map, text, type Value } from '../plainCalls.ts';
import { documentTable, put, queryTable, type StageCase } from './stage.ts';

/** One of each kind, in the order in which the service sorts them; equal values follow by their id. */
const ORDER = [
  'null',
  'false',
  'true',
  'NaN',
  '-infinity',
  '-1.5',
  '-zero',
  'zero',
  '1',
  '1.5',
  'largest',
  'infinity',
  'time before 1970',
  'time',
  'empty text',
  'text B',
  'text a',
  'text é',
  'text ～',
  'text 😀',
  'no bytes',
  'bytes',
  'reference x:a',
  'reference x:a:b:c',
  'reference x:b',
  'point',
  'empty list',
  'list 1',
  'list 1 2',
  'list a',
  'vector of 2',
  'vector of 3',
  'empty map',
  'map a1',
  'map a1 b0',
  'map b0',
];
/**
 * Keeps the order of what is left: without('null', '1') is ORDER less those two ids. An id that
 * ORDER does not hold is ignored silently, so a misspelt one leaves the expected list too long.
 */
const without = (...ids: string[]) => ORDER.filter(id => !ids.includes(id));

/**
 * `value` must already be in the form in which it travels, as int(1) or text('a') make it, because
 * it goes into the request unchanged.
 */
const filter = (op: string, value: Value) => ({ fieldFilter: { field: { fieldPath: 'v' }, op, value } });

/** What a filter on `v` finds, in the server's own order. */
const finds = (name: string, where: object, expected: string[]): StageCase => ({
  name,
  // No orderBy is sent, so `expected` also pins the order that the server chooses by itself.
  run: ({ plain }) => plain.query({ where }),
  expected,
});
/**
 * Null and NaN have operators of their own that take no value. As operands of EQUAL or IN they are
 * expected to find nothing.
 */
const unary = (op: string) => ({ unaryFilter: { field: { fieldPath: 'v' }, op } });

const NULL = { nullValue: null };
/**
 * JSON has no NaN, so it travels as a text. The same goes for '-0' below, since JSON.stringify(-0)
 * gives 0.
 */
const NAN = double('NaN');

/**
 * The records come from a function because the references need the paths of a connected device.
 * '～' stands before '😀' by UTF-8 bytes (EF before F0), although JavaScript's own comparison of
 * UTF-16 units would turn them round (D83D before FF5E).
 */
export const order = queryTable(
  'order and kinds of values',
  device => ({
    null: { v: null },
    false: { v: false },
    true: { v: true },
    NaN: { v: Number.NaN },
    '-infinity': { v: Number.NEGATIVE_INFINITY },
    '-1.5': { v: -1.5 },
    zero: { v: 0 },
    '-zero': { v: -0 },
    1: { v: 1 },
    1.5: { v: 1.5 },
    largest: { v: Number.MAX_SAFE_INTEGER },
    infinity: { v: Number.POSITIVE_INFINITY },
    time: { v: Timestamp.fromMillis(5) },
    'time before 1970': { v: new Timestamp(-1, 5000) },
    'empty text': { v: '' },
    'text a': { v: 'a' },
    'text B': { v: 'B' },
    'text é': { v: 'é' },
    'text ～': { v: '～' },
    'text 😀': { v: '😀' },
    bytes: { v: Bytes.fromUint8Array(new Uint8Array([1, 2])) },
    'no bytes': { v: Bytes.fromUint8Array(new Uint8Array()) },
    'reference x:a': { v: device.doc('x/a/a') },
    'reference x:a:b:c': { v: device.doc('x/a/a/b/c') },
    'reference x:b': { v: device.doc('x/a/b') },
    point: { v: new GeoPoint(1, 2) },
    'empty list': { v: [] },
    'list 1': { v: [1] },
    'list 1 2': { v: [1, 2] },
    'list a': { v: ['a'] },
    'vector of 2': { v: vector([1, 2]) },
    'vector of 3': { v: vector([0, 0, 0]) },
    'empty map': { v: {} },
    'map a1': { v: { a: 1 } },
    'map a1 b0': { v: { a: 1, b: 0 } },
    'map b0': { v: { b: 0 } },
    'without the field': { w: 1 },
  }),
  [
    {
      name: 'every kind has its place, and documents without the field are left out',
      // A new record needs its place in ORDER as well, unless it has no `v`.
      run: ({ plain }) => plain.query({ orderBy: [{ field: { fieldPath: 'v' } }] }),
      expected: ORDER,
    },
    {
      name: 'descending is the exact reverse',
      // The ids of equal values turn round too: 'zero' now comes before '-zero'. ORDER is copied
      // first because reverse() works in place and would flip the list that the other cases use.
      run: ({ plain }) => plain.query({ orderBy: [{ field: { fieldPath: 'v' }, direction: 'DESCENDING' }] }),
      expected: [...ORDER].reverse(),
    },

    finds('a range on null finds nothing', filter('GREATER_THAN', NULL), []),
    finds('a range on NaN finds nothing', filter('LESS_THAN_OR_EQUAL', NAN), []),
    finds('a range on a boolean', filter('GREATER_THAN', { booleanValue: false }), ['true']),
    finds('a range on a number leaves NaN out', filter('LESS_THAN_OR_EQUAL', int(1)), [
      '-infinity',
      '-1.5',
      '-zero',
      'zero',
      '1',
    ]),
    finds('a range on a text', filter('GREATER_THAN', text('a')), ['text é', 'text ～', 'text 😀']),
    finds('a range on a list leaves vectors out', filter('GREATER_THAN', list(int(1))), ['list 1 2', 'list a']),
    finds('a range on a map leaves vectors out', filter('GREATER_THAN', map({})), ['map a1', 'map a1 b0', 'map b0']),

    finds('1 equals 1.0', filter('EQUAL', double(1)), ['1']),
    finds('0 equals -0', filter('EQUAL', double('-0')), ['-zero', 'zero']),
    finds('a list equals one with the same numbers', filter('EQUAL', list(double(1))), ['list 1']),
    finds('a map equals one with the same fields', filter('EQUAL', map({ a: int(1) })), ['map a1']),
    finds('"equal to null" as a value finds nothing', filter('EQUAL', NULL), []),
    finds('null within "in" finds nothing', filter('IN', list(NULL)), []),
    finds('NaN within "in" finds nothing', filter('IN', list(NAN)), []),

    finds('"not equal" crosses kinds and leaves null out', filter('NOT_EQUAL', int(1)), without('null', '1')),
    finds('"not in" crosses kinds and leaves null out', filter('NOT_IN', list(int(1))), without('null', '1')),
    finds('null within "not in" finds nothing', filter('NOT_IN', list(int(1), NULL)), []),
    finds('is null', unary('IS_NULL'), ['null']),
    finds('is not null', unary('IS_NOT_NULL'), without('null')),
    finds('is NaN', unary('IS_NAN'), ['NaN']),
    finds('is not NaN', unary('IS_NOT_NAN'), without('null', 'NaN')),
  ],
);

/**
 * Digits compare as text, so '10' precedes '9'. Capitals come before '_' and small letters: 42,
 * 5F, 61 in hexadecimal for 'B', '_' and 'a'.
 */
export const orderOfIds = documentTable('order of ids', [
  {
    name: 'ids follow their UTF-8 bytes',
    run: async ({ own, plain }) => {
      await put(
        own,
        Object.fromEntries(['10', '9', 'a', 'B', 'é', '😀', '～', 'a b', 'a.b', '-', '_'].map(id => [id, {}])),
      );
      // With neither filter nor order in the query, the ids alone decide.
      return plain.query({});
    },
    expected: ['-', '10', '9', 'B', '_', 'a', 'a b', 'a.b', 'é', '～', '😀'],
  },
]);
