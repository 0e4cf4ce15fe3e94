/** Where the hosted service gives up on a request: too many expressions, or too many documents read. */
import { getDoc, getDocs, query, where, writeBatch } from 'firebase/firestore';
import type { Device } from '../device.ts';
import { allows, refuses, rulesTable } from './stage.ts';

/** What each counts for, of the 1,000 that one document may take. All of them hold. */
const COSTS = Object.entries({
  'true && true': 4,
  'true || true || true': 3,
  'true ? true : false': 4,
  'false ? false : true': 6,
  'ignores(1 + 1 + 1)': 7,
  'binds()': 8,
  '!(resource.data.missing.hasAny([1, 2]) && false)': 11,
});

/** A line that refuses, and leaves so many expressions to the next. */
const leaving = (expressions: number) => `allow get: if [${Array(997 - expressions).fill(1)}] == null;`;

/**
 * Every expression gets two documents whose first `allow` is false and only uses up expressions,
 * so the second one decides. For a cost of 4, `enough` lists 993 ones; with the list, the null and
 * the comparison that makes 996, and 4 are left. `short` lists 994 and leaves 3. The index `i`
 * ties rules, records and cases together, and the records are empty so that `resource.data` exists
 * but `missing` doesn't.
 */
export const costs = rulesTable(
  'rules: what an expression counts for',
  {
    rules: `
      function ignores(value) { return true; }
      function binds() { let unused = 1 + 1 + 1; return true; }
      ${COSTS.map(
        ([expression, cost], i) => `
          match /enough/case${i} { ${leaving(cost)} allow get: if ${expression}; }
          match /short/case${i} { ${leaving(cost - 1)} allow get: if ${expression}; }`,
      ).join('')}`,
    records: Object.fromEntries(COSTS.flatMap((_, i) => ['enough', 'short'].map(room => [`${room}/case${i}`, {}]))),
  },
  COSTS.flatMap(([expression, cost], i) => [
    allows(`${expression} with ${cost} left`, ({ ann }) => getDoc(ann.doc(`enough/case${i}`))),
    refuses(`${expression} with one less`, ({ ann }) => getDoc(ann.doc(`short/case${i}`))),
  ]),
);

const names = (count: number) => Array.from({ length: count }, (_, i) => `d${i}`);

/**
 * All the writes go out in one commit, so what their rules read adds up. In `each` every name
 * leads to another document under `taken`; in `same` they all lead to `taken/one`, and the 600
 * ones in that rule come to 24,000 over forty writes, which passes only if expressions are counted
 * for each write.
 */
function writeMany(device: Device, collection: string, count: number): Promise<void> {
  const batch = writeBatch(device.db);
  for (const name of names(count)) batch.set(device.doc(`${collection}/${name}`), {});
  return batch.commit();
}
/**
 * The names serve as values of `of` here, and each is one alternative with a lookup of its own.
 * Nothing is stored in `each`, so the verdict rests on the query alone.
 */
const askFor = (device: Device, count: number) => getDocs(query(device.list('each'), where('of', 'in', names(count))));

export const readsTogether = rulesTable(
  'rules: what a whole batch or query may read',
  {
    rules: `
      function isFree(id) { return !exists(/databases/$(database)/documents/taken/$(id)); }
      match /each/{d} {
        allow write: if isFree(d);
        allow list: if isFree(resource.data.of);
      }
      match /same/{d} { allow write: if isFree('one') && [${Array(600).fill(1)}] != null; }`,
  },
  [
    allows('twenty writes that each read a document', ({ ann }) => writeMany(ann, 'each', 20)),
    refuses('one more write', ({ ann }) => writeMany(ann, 'each', 21)),
    allows('forty that read the same one, each with expressions of its own', ({ ann }) => writeMany(ann, 'same', 40)),
    allows('twenty alternatives that each read a document', ({ ann }) => askFor(ann, 20)),
    refuses('one more alternative', ({ ann }) => askFor(ann, 21)),
  ],
);
