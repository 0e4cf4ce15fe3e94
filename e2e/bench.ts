/**
 * Measures the exported application in a browser whose processor is slowed down: npm run bench
 * Ends with 1 when a limit is missed. `npm run bench -- scroll` runs one part. So does `reads`, which also takes the size
 * of the community and the beginnings of addresses: node -r ./backend/register.cjs e2e/bench.ts reads huge coach joueur
 */
import { timeAnswer } from './bench/answer.ts';
import { timeCrowd } from './bench/crowd.ts';
import { timeHub } from './bench/hub.ts';
import { timeLedger } from './bench/ledger.ts';
import { timeMessages } from './bench/messages.ts';
import { countReads } from './bench/reads.ts';
import { watchReels } from './bench/reels.ts';
import { timeScroll } from './bench/scroll.ts';
import { timeTaps } from './bench/taps.ts';
import { LIMITS_MS, MOST, SLOWDOWN } from './bench/visit.ts';
import { browserPath, startApplication } from './browser.ts';

/** Whatever else the machine does only ever adds time, so the best run says most about the application. */
const RUNS = 5;

/** They share one backend, in this order: the later ones change its records. */
const PARTS = {
  taps: timeTaps,
  hub: timeHub,
  answer: timeAnswer,
  crowd: timeCrowd,
  ledger: timeLedger,
  messages: timeMessages,
  reels: watchReels,
  scroll: timeScroll,
};

const asked = process.argv.slice(2);

async function runOnce(): Promise<Record<string, number | undefined>> {
  const application = await startApplication();
  try {
    const times = {};
    for (const [name, time] of Object.entries(PARTS))
      if (asked.length === 0 || asked.includes(name)) Object.assign(times, await time(application));
    return times;
  } finally {
    await application.close();
  }
}

const say = (line: string): void => void process.stdout.write(`${line}\n`);

async function measureTimes(): Promise<void> {
  say(`\nIn a browser, with the processor slowed ${SLOWDOWN} times (best of ${RUNS} runs)`);
  const runs: Record<string, number | undefined>[] = [];
  while (runs.length < RUNS) runs.push(await runOnce());
  const limits = [
    ...Object.entries(LIMITS_MS).map(([what, limit]) => ({ what, limit, unit: ' ms' })),
    ...Object.entries(MOST).map(([what, limit]) => ({ what, limit, unit: '' })),
  ];
  for (const { what, limit, unit } of limits) {
    const measured = runs.flatMap(each => each[what] ?? []).map(Math.round);
    if (measured.length === 0) continue;
    const best = Math.min(...measured);
    const isWithin = best <= limit;
    if (!isWithin) process.exitCode = 1;
    const all = measured.join(', ');
    say(`  ${what.padEnd(40)}${best}${unit}, ${isWithin ? 'within' : 'OVER'} ${limit} (all runs: ${all})`);
  }
}

async function measure(): Promise<void> {
  if (!browserPath) return say('In a browser: skipped, no Chromium on this machine. Install it or set BROWSER_PATH.');
  if (asked[0] !== 'reads') await measureTimes();
  if (asked.length === 0 || asked[0] === 'reads') await countReads(asked.slice(1));
}

void measure();
