/*
 * Checks the changes that the server works out itself: increments, additions to and removals from
 * lists, and its own times. Most cases give the fields before, an update and the fields expected
 * after it. Where a JavaScript number would lose digits, the case writes and reads plain values
 * instead.
 */
import { arrayRemove, arrayUnion, increment, serverTimestamp, setDoc, Timestamp, updateDoc } from 'firebase/firestore';
import { double, int } from '../plainCalls.ts';
import { changes } from './changes.ts';
import { documentTable, read } from './stage.ts';

/**
 * Text and null count as no number, so the step itself is stored. The dotted 'm.x' is a path,
 * which makes the map `m` with `x` inside.
 */
export const counters = documentTable('counting up and down', [
  changes('adds to a number', { n: 1.5, i: 1 }, d => updateDoc(d, { n: increment(1), i: increment(0.5) }), {
    n: 2.5,
    i: 1.5,
  }),
  changes(
    'starts at the step when there is no number',
    { s: 'text', nothing: null },
    d => updateDoc(d, { s: increment(3), nothing: increment(1), missing: increment(2), 'm.x': increment(1) }),
    { s: 3, nothing: 1, missing: 2, m: { x: 1 } },
  ),
  {
    name: 'stops at the ends of 64 bits and loses no digit before',
    // 9007199254740993 is 2^53 + 1, which no JavaScript number can hold, so the integers travel as
    // texts. Adding 2 must give exactly ...995, while the two ends stay where they are.
    run: async ({ own, plain }) => {
      await plain.write('d', {
        most: int('9223372036854775807'),
        least: int('-9223372036854775808'),
        large: int('9007199254740993'),
        nan: double('NaN'),
      });
      const step = { most: increment(1), least: increment(-1), large: increment(2), nan: increment(1) };
      await updateDoc(own.doc('d'), step);
      return (await plain.read('d'))?.fields;
    },
    expected: {
      most: int('9223372036854775807'),
      least: int('-9223372036854775808'),
      large: int('9007199254740995'),
      nan: double('NaN'),
    },
  },
]);

/**
 * Values compare by content, whatever the order of their fields: { name, id } is already there as
 * { id, name }. Adding leaves the old double 1 alone, whereas removing takes out every 1.
 */
export const lists = documentTable('adding to lists and removing from them', [
  changes(
    'adds each value that is not there yet, once',
    { l: [{ id: 1, name: 'a' }, 1, 1, null] },
    d => updateDoc(d, { l: arrayUnion({ name: 'a', id: 1 }, { id: 1 }, { id: 1 }, null, 2, 2) }),
    { l: [{ id: 1, name: 'a' }, 1, 1, null, { id: 1 }, 2] },
  ),
  changes(
    'removes every equal value',
    { l: [{ id: 1 }, 1, 'x', 1] },
    d => updateDoc(d, { l: arrayRemove({ id: 1 }, 1) }),
    { l: ['x'] },
  ),
  changes(
    'NaN equals itself, and 0 equals -0',
    { l: [] },
    d => updateDoc(d, { l: arrayUnion(Number.NaN, Number.NaN, 0, -0) }),
    { l: [Number.NaN, 0] },
  ),
  changes(
    'makes a list where there was none',
    { s: 'text', t: 'text' },
    d => updateDoc(d, { s: arrayUnion('x'), t: arrayRemove('x'), missing: arrayRemove('x') }),
    { s: ['x'], t: [], missing: [] },
  ),
]);

export const times = documentTable('times of the server', [
  {
    name: 'all times of one write are the same, to the millisecond',
    run: async ({ own, other }) => {
      const now = serverTimestamp();
      await setDoc(own.doc('d'), { at: now, m: { at: now, kept: 1 } });
      const data = await read(other.doc('d'));
      // Nanoseconds divisible by 1,000,000 mean that no digit finer than a millisecond is set.
      return [data?.at.isEqual(data.m.at), data?.at.nanoseconds % 1_000_000, data?.m.kept];
    },
    expected: [true, 0, 1],
  },
  {
    name: 'a merge sets the new one and keeps the old',
    run: async ({ own, other }) => {
      await setDoc(own.doc('d'), { m: { first: serverTimestamp() } });
      const before = await read(other.doc('d'));
      // The merge reaches into the map `m`; without it the whole document would be replaced and
      // `first` lost.
      await setDoc(own.doc('d'), { m: { second: serverTimestamp() } }, { merge: true });
      const after = await read(other.doc('d'));
      // `===` would compare the objects, hence isEqual; `>` works because a Timestamp has a
      // valueOf for comparing.
      return [after?.m.first.isEqual(before?.m.first), after?.m.second > after?.m.first];
    },
    expected: [true, true],
  },
  {
    name: 'a given time keeps its microseconds',
    run: async ({ own, other }) => {
      // The last three digits are cut off, not rounded: 123,456,789 becomes 123,456,000 and not
      // 123,457,000.
      await setDoc(own.doc('d'), { at: new Timestamp(5, 123_456_789) });
      return (await read(other.doc('d')))?.at.nanoseconds;
    },
    expected: 123_456_000,
  },
]);
