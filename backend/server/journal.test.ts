/*
 * Runs Journal against a real file in a fresh temporary folder, closing and reopening it as a
 * restart would. The write helper applies changes turn by turn, and reopened loads the file into a
 * new Journal and returns its records. Both close their Journal before they finish, because an
 * open one holds the folder's lock.
 */
import { mkdtempSync, readFileSync, rmSync, statSync, truncateSync, writeFileSync } from 'node:fs';
import { tmpdir, uptime } from 'node:os';
import { join } from 'node:path';
import { Journal } from './journal.ts';

let folder: string;
let file: string;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'journal-'));
  file = join(folder, 'records.jsonl');
});
afterEach(() => rmSync(folder, { recursive: true }));

/** Writes each of these in a turn of its own. */
async function write(...turns: ((journal: Journal) => void)[]): Promise<void> {
  const journal = new Journal(file);
  for (const turn of turns) {
    turn(journal);
    // Lets the scheduled flush run, so each turn gets its own line; otherwise close would write
    // them all as one.
    await new Promise<void>(done => journal.stored(done));
  }
  journal.close();
}
function reopened(): Record<string, unknown> {
  const journal = new Journal(file);
  const records = Object.fromEntries(journal.records);
  journal.close();
  return records;
}

test('what was stored comes back, also after tidying', async () => {
  await write(journal => {
    journal.put('a', { n: 1 });
    journal.put('b', 'é\n😀');
    journal.put('a');
  });
  expect(reopened()).toEqual({ b: 'é\n😀' });

  await write(journal => {
    for (let n = 0; n < 2000; n++) journal.put('n', n);
  });
  const { size } = statSync(file);
  // 2003 changes for 2 records exceed 2 * 2 + 1000, so this opening writes the file anew.
  expect(reopened()).toEqual({ b: 'é\n😀', n: 1999 });
  expect(statSync(file).size).toBeLessThan(size / 100);
  expect(reopened()).toEqual({ b: 'é\n😀', n: 1999 });
});

test('a killed process leaves all changes of its last turn behind or none', async () => {
  await write(
    journal => journal.put('a', 1),
    journal => {
      journal.put('a', 2);
      journal.put('b', 2);
    },
  );
  // Cuts the line feed and the closing bracket, so the second line never ends and is left out
  // whole.
  truncateSync(file, statSync(file).size - 2);
  expect(reopened()).toEqual({ a: 1 });
  await write(journal => journal.put('c', 3));
  expect(reopened()).toEqual({ a: 1, c: 3 });
});

test('damage among older lines is reported, and nothing is overwritten', async () => {
  await write(
    journal => journal.put('a', 1),
    journal => journal.put('b', 2),
  );
  // The line still ends properly but no longer parses, which is an error, unlike a cut tail.
  const damaged = readFileSync(file, 'utf8').replace('"a"', '"a');
  writeFileSync(file, damaged);
  expect(reopened).toThrow(`Line 1 of ${file} is damaged`);
  expect(readFileSync(file, 'utf8')).toBe(damaged);
});

test('a folder belongs to one at a time', () => {
  const journal = new Journal(file);
  expect(reopened).toThrow('in use by another backend');
  journal.close();

  const startOfMachine = Math.round(Date.now() / 1000 - uptime());
  // The parent process is running and isn't this one, whose own number would count as a leftover.
  const lockOf = (start: number) => writeFileSync(join(folder, 'lock'), `${process.ppid} ${start}`);
  lockOf(startOfMachine);
  expect(reopened).toThrow(`process ${process.ppid}`);
  lockOf(startOfMachine - 86_400); // before a restart, that number was another process
  expect(reopened()).toEqual({});
});
