/**
 * Counts the documents that each page reads, since the hosted service charges them: once for a small community and once
 * for a huge one. Each role signs in, opens all that its bars and menus lead to, and does so again.
 */
import { type DemoAccount, demoAccounts } from '../../backend/demo/accounts.ts';
import { uid } from '../../backend/demo/people.ts';
import type { Reads } from '../../backend/server/wire/meter.ts';
import { type Application, startApplication } from '../browser.ts';
import { signIn } from '../steps.ts';
import { Walk } from '../walk.ts';
import { growHuge } from './hugeCommunity.ts';

const MOST = { signIn: 200, page: 100, again: 50 };
const SIZES = { small: () => undefined, huge: growHuge };
type Size = keyof typeof SIZES;

const AT_ONCE = 6;
/** A page has read all it needs when it has been quiet for so long. */
const QUIET_MS = 400;

/** Other accounts differ from these in what they find, not in what they open. */
const ACCOUNTS = [
  'club@korvel.test',
  'president@korvel.test',
  'coach@korvel.test',
  'joueur@korvel.test',
  'jeune@korvel.test',
  'enfant@korvel.test',
  'parent@korvel.test',
  'organisateur@korvel.test',
  'sponsor@korvel.test',
  'supporter@korvel.test',
  'admin@korvel.test',
];

interface Visit {
  read: number;
  byRules: number;
  /** How many of each query. */
  of: Map<string, number>;
}

const newVisit = (): Visit => ({ read: 0, byRules: 0, of: new Map() });

function nameOf({ collection, query }: Reads): string {
  if (!query) return `${collection} by id`;
  const fields = JSON.stringify(query.where ?? {}).matchAll(/"fieldPath":"([^"]+)"/g);
  const asked = [...new Set([...fields].map(([, field]) => field))].join(', ');
  return `${collection}${asked && ` by ${asked}`}${query.limit ? `, at most ${query.limit}` : ''}`;
}

/** What one account reads, by the page that it is on. */
class Diary {
  readonly visits = new Map<string, Visit[]>();
  private current = new Map<string, Visit>();
  private lastRead = 0;

  note(place: string, reads: Reads): void {
    const visit = this.current.get(place) ?? newVisit();
    this.current.set(place, visit);
    this.lastRead = performance.now();
    if (reads.isByRules) visit.byRules += reads.count;
    else {
      visit.read += reads.count;
      visit.of.set(nameOf(reads), (visit.of.get(nameOf(reads)) ?? 0) + reads.count);
    }
  }

  /** On arrival; what a menu on the way has read again isn't the page's. */
  async close(place: string): Promise<void> {
    this.lastRead = performance.now();
    while (performance.now() - this.lastRead < QUIET_MS) await new Promise(rest => setTimeout(rest, QUIET_MS / 4));
    this.visits.set(place, [...(this.visits.get(place) ?? []), this.current.get(place) ?? newVisit()]);
    this.current = new Map();
  }
}

async function walkAs(application: Application, { email, universe }: DemoAccount, diary: Diary, heard: Heard) {
  const page = await application.open();
  page.setDefaultTimeout(60_000); // all cores are busy
  const walk: Walk = new Walk(page, () => diary.close(walk.place));
  heard(reads => diary.note(walk.place, reads));
  walk.place = FIRST;
  await signIn(page, universe, email);
  await walk.everywhere();
  await walk.everywhere();
  await page.context().close();
}

const FIRST = 'first page';
type Heard = (listener: (reads: Reads) => void) => void;

/** Returns how many visits read too much, and tells of each account as soon as it is through. */
async function countIn(size: Size, accounts: readonly DemoAccount[]): Promise<number> {
  const application = await startApplication();
  const { backend } = application;
  SIZES[size](application);
  const listeners = new Map<string, (reads: Reads) => void>();
  backend.meter.onReads = reads => listeners.get(reads.uid ?? '')?.(reads);
  let misses = 0;
  const waiting = [...accounts];
  const walkOn = async () => {
    for (let account = waiting.shift(); account; account = waiting.shift()) {
      const { email, name } = account;
      const diary = new Diary();
      await walkAs(application, account, diary, listener => listeners.set(uid(name), listener));
      misses += report(size, email, diary);
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, walkOn)).finally(() => application.close());
  return misses;
}

const say = (line: string) => process.stdout.write(`${line}\n`);
const columns = (...cells: unknown[]) => cells.map(cell => String(cell).padStart(9)).join('');

/** The dearest queries of a visit that reads too much. */
const causesOf = ({ of }: Visit) =>
  [...of]
    .sort(([, a], [, b]) => b - a)
    .slice(0, 5)
    .map(([name, count]) => `      ${String(count).padStart(6)}  ${name}`);

/** Returns how many visits read too much. */
function report(size: Size, email: string, { visits }: Diary): number {
  say(`\n${email}, ${size} community`);
  say(`  ${'page'.padEnd(52)}${columns('first', 'again', 'by rules')}`);
  let misses = 0;
  for (const [place, [first = newVisit(), ...later]] of visits) {
    const again = later.toSorted((a, b) => b.read - a.read)[0] ?? newVisit();
    const over = [
      ...(first.read > (place === FIRST ? MOST.signIn : MOST.page) ? [first] : []),
      ...(again.read > MOST.again ? [again] : []),
    ];
    misses += over.length;
    const figures = columns(first.read, later.length ? again.read : '', first.byRules);
    say(`  ${place.slice(0, 52).padEnd(52)}${figures}${over.length ? '  OVER' : ''}`);
    for (const cause of over.flatMap(causesOf)) say(cause);
  }
  return misses;
}

/** For all roles and communities, or for those named: `huge`, `coach` (the beginning of an address). */
export async function countReads(asked: readonly string[]): Promise<void> {
  const wanted = (names: readonly string[], given: string) => names.length === 0 || names.includes(given);
  const sizes = (['small', 'huge'] as const).filter(size =>
    wanted(
      asked.filter(name => Object.hasOwn(SIZES, name)),
      size,
    ),
  );
  const accounts = ACCOUNTS.flatMap(email => demoAccounts.find(account => account.email === email) ?? []).filter(
    ({ email }) =>
      wanted(
        asked.filter(name => !Object.hasOwn(SIZES, name)),
        email.split('@')[0] ?? '',
      ),
  );
  let misses = 0;
  for (const size of sizes) misses += await countIn(size, accounts);
  say(`\nReads: ${misses} visits over ${MOST.signIn} with the first page, ${MOST.page} on others, ${MOST.again} again`);
  if (misses > 0) process.exitCode = 1;
}
