/**
 * Weighs and times the starts of the exported application, a guest's and each role's: npm run weigh
 * Ends with 1 when a limit is missed.
 */
import { type Application, browserPath, startApplication } from './browser.ts';
import {
  FORM_LIMIT,
  measureStart,
  ROLE_LIMIT,
  ROLES,
  type Session,
  type Start,
  sessionOf,
  total,
  weightOf,
} from './firstScreens.ts';

const SLOWDOWN = 4;
/** Whatever else the machine does only ever adds time, so the best run says most about the application. */
const RUNS = 5;
const FORM_LIMIT_MS = 1500;

const say = (line: string) => process.stdout.write(`${line}\n`);
const kB = (bytes: number) => `${(bytes / 1000).toFixed(1)} kB`;
const ms = (time: number) => `${Math.round(time)} ms`;

function judged(value: number, limit: number, written: (value: number) => string): string {
  if (value > limit) process.exitCode = 1;
  return `${written(value)}, ${value > limit ? 'OVER' : 'within'} ${written(limit)}`;
}

/** The time of the fastest start, with the scripts of the heaviest. */
async function measure(application: Application, session?: Session): Promise<Start> {
  const runs: Start[] = [];
  while (runs.length < RUNS) runs.push(await measureStart(application, session, SLOWDOWN));
  const { scripts } = runs.reduce((heaviest, run) => (weightOf(run) > weightOf(heaviest) ? run : heaviest));
  return { ms: Math.min(...runs.map(run => run.ms)), scripts };
}

const bytesWhere = ({ scripts }: Start, counts: (address: string) => boolean) =>
  total(Object.entries(scripts).flatMap(([address, size]) => (counts(address) ? size : [])));

async function weigh(): Promise<void> {
  say(`\nFrom an empty cache, with the processor slowed ${SLOWDOWN} times (best time of ${RUNS} runs)`);
  if (!browserPath) return void say('  Skipped: no Chromium on this machine. Install it or set BROWSER_PATH.');

  const application = await startApplication();
  try {
    const guest = await measure(application);
    const first = bytesWhere(guest, address => address.includes('/index-'));
    say(`  First scripts  ${judged(first, FORM_LIMIT, kB)}`);
    say(`  Sign-in form   ${judged(guest.ms, FORM_LIMIT_MS, ms)}`);

    const starts = new Map<string, Start>();
    for (const each of ROLES) starts.set(each.role, await measure(application, await sessionOf(application, each)));
    say('\nUntil the first screen of a restored session');
    for (const [role, start] of starts) {
      const others = [...starts.values()].filter(other => other !== start);
      const own = bytesWhere(start, address => !others.some(({ scripts }) => address in scripts));
      const weight = judged(weightOf(start), ROLE_LIMIT, kB);
      say(`  ${role.padEnd(15)}${weight.padEnd(28)}${kB(own).padStart(8)} for this role alone   ${ms(start.ms)}`);
    }
  } finally {
    await application.close();
  }
}

void weigh();
