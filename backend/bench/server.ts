/** How fast the local backend is, empty and full. */
import { type Plain, toWire } from '../server/documents/records.ts';
import { inMilliseconds, median, say, title } from './figures.ts';
import { Child, inFolder } from './serverProcess.ts';
import { EVENTS, eventAt, WRITERS, writeFor } from './writers.ts';

/**
 * The time includes forking the process and waiting for its first report, which comes once the
 * server has started.
 */
async function timedStart(dir: string): Promise<Child> {
  const before = performance.now();
  const child = await Child.start(dir);
  say('Start', inMilliseconds(performance.now() - before));
  say('Memory', `${(await child.megabytes()).toFixed(0)} MB`);
  return child;
}

/**
 * A filter in the wire format. Its single key `where` lets it be spread into a query beside
 * orderBy and limit.
 */
const where = (fieldPath: string, op: string, value: Plain) => ({
  where: { fieldFilter: { field: { fieldPath }, op, value: toWire(value) } },
});
const soonest = { orderBy: [{ field: { fieldPath: 'starts_at' } }], limit: 20 };
const latest = { orderBy: [{ field: { fieldPath: 'starts_at' }, direction: 'DESCENDING' }], limit: 20 };
const QUERIES: [string, object][] = [
  ['Events of a club', where('club_id', 'EQUAL', 'club7')],
  ['Next 20 of a club', { ...where('club_id', 'EQUAL', 'club7'), ...soonest }],
  ['Events of five clubs', where('club_id', 'IN', ['club1', 'club2', 'club3', 'club4', 'club5'])],
  ['Events of a player', where('invited', 'ARRAY_CONTAINS', 'player9')],
  ['Next 20 from a day on', { ...where('starts_at', 'GREATER_THAN', new Date(Date.UTC(2026, 1, 1))), ...soonest }],
  ['Last 20 matches', { ...where('kind', 'EQUAL', 'match'), ...latest }],
];

async function measureSmall(dir: string): Promise<void> {
  await (await Child.start(dir)).end(); // compiles what has changed
  title('Empty');
  const child = await timedStart(dir);
  say('One write, on disk', await median(index => child.write({ [`single/${index}`]: eventAt(index) })));
  // Reads the paths that the line before has written, so the documents exist.
  say('One read', await median(index => child.missing([`single/${index}`])));
  // The watch calls `hear` through an arrow function, so one subscription serves all runs while
  // each run puts in its own callback.
  let hear = () => {};
  await child.watch('watched', () => hear());
  const seen = (index: number) =>
    new Promise<void>((done, failed) => {
      // Set before the write is sent, or the change could be reported while the previous run's
      // callback is still in place. A failed write rejects the run instead of leaving it waiting.
      hear = done;
      child.write({ [`watched/${index}`]: eventAt(index) }).catch(failed);
    });
  say('A change, seen by somebody else', await median(seen));
  const seconds = 5;
  let written = 0;
  await writeFor(seconds * 1000, child, 'many', () => written++);
  say(`Writes by ${WRITERS} clients, all on disk`, `${Math.round(written / seconds)} per second`);
  await child.end();
}

/**
 * Fills the folder through one server, then measures a second one on the same folder, so that its
 * start and memory include reading what is stored.
 */
async function measureBig(dir: string): Promise<void> {
  const filling = await Child.start(dir);
  // 200 commits of 500 events each. EVENTS has to be a multiple of this, or the last commit would
  // go beyond it.
  const step = 500;
  for (let first = 0; first < EVENTS; first += step) {
    const part = Array.from({ length: step }, (_, index) => [`events/${first + index}`, eventAt(first + index)]);
    await filling.write(Object.fromEntries(part));
  }
  await filling.end();
  title(`With ${EVENTS} events`);
  const child = await timedStart(dir);
  for (const [what, query] of QUERIES) {
    const structuredQuery = { from: [{ collectionId: 'events' }], ...query };
    say(what, await median(() => child.call('runQuery', { structuredQuery })));
  }
  // Every third event is a match, so 33,334 documents are counted.
  const structuredQuery = { from: [{ collectionId: 'events' }], ...where('kind', 'EQUAL', 'match') };
  const count = { structuredAggregationQuery: { structuredQuery, aggregations: [{ count: {} }] } };
  say('Number of all matches', await median(() => child.call('runAggregationQuery', count)));
  await child.end();
}

export async function measureServer(): Promise<void> {
  // Each part gets a folder of its own, and the second waits for the first, so that they don't
  // compete for disk and processor.
  await inFolder(measureSmall);
  await inFolder(measureBig);
}
