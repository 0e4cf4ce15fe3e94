/*
 * Two tables of cases on what a write does to the fields of a document, first for setDoc with and
 * without merging, then for updateDoc. Cases built with `changes` go the same way: one device
 * writes the starting content and alters it, then a second device reads the result. So the
 * comparison is with what reached the server, not with what the writer keeps for itself. Cases
 * that need several documents, or the code of a refusal, spell out their own run.
 */
import {
  type DocumentData,
  type DocumentReference,
  deleteDoc,
  deleteField,
  FieldPath,
  increment,
  setDoc,
  updateDoc,
} from 'firebase/firestore';
import { outcome } from '../table.ts';
import { documentTable, read, type StageCase } from './stage.ts';

/** What another device reads after a change to a document with this content. */
export const changes = (
  name: string,
  before: DocumentData,
  change: (document: DocumentReference) => Promise<void>,
  expected: DocumentData,
): StageCase => ({
  name,
  // Both writes are awaited, and their promises settle when the server has answered, so the other
  // device cannot read a state in between.
  run: async ({ own, other }) => {
    await setDoc(own.doc('d'), before);
    await change(own.doc('d'));
    return read(other.doc('d'));
  },
  expected,
});

/**
 * With this option setDoc writes the innermost fields of its data and leaves the rest: { m: { x: 3
 * } } names m.x, so m.y stays. An empty map has nothing further inside, so it is itself the value
 * written and replaces the old map.
 */
const merge = { merge: true };

/**
 * A list in mergeFields decides what is written, not the data: with ['m', 'b'] the given a: 2 is
 * ignored and a stays 1, while m is replaced as a whole and loses x.
 */
export const merges = documentTable('merging', [
  changes(
    'keeps what it does not name, also within maps',
    { a: 1, m: { x: 1, y: 2 } },
    d => setDoc(d, { m: { x: 3 } }, merge),
    { a: 1, m: { x: 3, y: 2 } },
  ),
  changes('replaces lists', { l: [1, 2] }, d => setDoc(d, { l: [3] }, merge), { l: [3] }),
  changes('an empty map replaces one with fields', { m: { x: 1 } }, d => setDoc(d, { m: {} }, merge), { m: {} }),
  changes(
    'removes single fields',
    { a: 1, m: { x: 1, y: 2 } },
    d => setDoc(d, { a: deleteField(), m: { x: deleteField() } }, merge),
    { m: { y: 2 } },
  ),
  changes('nothing changes nothing', { a: 1 }, d => setDoc(d, {}, merge), { a: 1 }),
  changes(
    'of named fields takes these alone, each as a whole',
    { a: 1, m: { x: 1 } },
    d => setDoc(d, { a: 2, b: 3, m: { y: 1 } }, { mergeFields: ['m', 'b'] }),
    { a: 1, b: 3, m: { y: 1 } },
  ),
  changes('of a field within a map', { m: { x: 1 } }, d => setDoc(d, { m: { x: 2, y: 3 } }, { mergeFields: ['m.y'] }), {
    m: { x: 1, y: 3 },
  }),
  changes(
    'a named field can be removed',
    { a: 1, b: 2 },
    d => setDoc(d, { a: deleteField() }, { mergeFields: ['a'] }),
    { b: 2 },
  ),
  changes('without merging, all that was there is gone', { a: 1 }, d => setDoc(d, {}), {}),
  {
    name: 'creates a missing document, even an empty one',
    run: async ({ own, other }) => {
      await setDoc(own.doc('empty'), {}, merge);
      // There is nothing to remove here, and the map a around the removed field must not appear
      // either, so the document ends up empty.
      await setDoc(own.doc('removing'), { a: { b: deleteField() }, c: deleteField() }, merge);
      // Counting from a missing field starts at zero, which gives 1 and 2.
      await setDoc(own.doc('counting'), { n: increment(1), m: { n: increment(2) } }, merge);
      return [await read(other.doc('empty')), await read(other.doc('removing')), await read(other.doc('counting'))];
    },
    expected: [{}, {}, { n: 1, m: { n: 2 } }],
  },
]);

/**
 * In updateDoc a dot in a key separates path steps, whereas setDoc takes a key as one name. A step
 * through something that is no map replaces it: 'l.0' turns the list [1] into a map with the key 0
 * and does not address an element. Names that contain dots therefore need a FieldPath.
 */
export const updates = documentTable('updating', [
  changes('adds a field to a map', { m: { x: 1 } }, d => updateDoc(d, { 'm.y': 2 }), { m: { x: 1, y: 2 } }),
  changes('replaces a map that is named as a whole', { m: { x: 1 } }, d => updateDoc(d, { m: {} }), { m: {} }),
  changes(
    'removes a field from a map and keeps the map',
    { m: { x: 1 } },
    d => updateDoc(d, { 'm.x': deleteField() }),
    { m: {} },
  ),
  changes(
    'makes the maps on the way, whatever was there',
    { s: 'text', l: [1] },
    d => updateDoc(d, { 's.x.y': 1, 'l.0': 2 }),
    { s: { x: { y: 1 } }, l: { 0: 2 } },
  ),
  changes('removing what is not there makes nothing', { a: 1 }, d => updateDoc(d, { 'no.such.path': deleteField() }), {
    a: 1,
  }),
  changes(
    'addresses any name, quoted where needed',
    {},
    d => updateDoc(d, new FieldPath('m', 'a.b@c.de'), 1, new FieldPath('m', '`x`\\y'), 2, 'm.9abc-d', 3),
    { m: { 'a.b@c.de': 1, '`x`\\y': 2, '9abc-d': 3 } },
  ),
  changes(
    'names that every object has are ordinary fields',
    {},
    d => updateDoc(d, { constructor: 1, 'm.toString': 2 }),
    { constructor: 1, m: { toString: 2 } },
  ),
  changes('the deeper of two paths wins', {}, d => updateDoc(d, { a: 1, 'a.b': 2 }), { a: { b: 2 } }),
  changes('nothing changes nothing', { a: 1 }, d => updateDoc(d, {}), { a: 1 }),
  {
    name: 'a missing document is not found, and stays missing',
    // The array evaluates in order, so the read comes after the refusal and would reveal a
    // document made by the counter.
    run: async ({ own, other }) => [
      await outcome(updateDoc(own.doc('no'), { n: increment(1) })),
      await read(other.doc('no')),
    ],
    expected: ['not-found', undefined],
  },
  {
    name: 'deleting a missing document succeeds',
    // Unlike an update, a delete does not require that the document exists.
    run: ({ own }) => outcome(deleteDoc(own.doc('no'))),
    expected: 'ok',
  },
]);
