/**
 * Measures the exported application in a browser whose processor is slowed down: npm run bench
 * Ends with 1 when a limit is missed.
 */
import type { JSHandle, Locator, Page } from 'playwright-core';
import { type Application, browserPath, startApplication } from './browser.ts';
import { button, signIn } from './steps.ts';

const SLOWDOWN = 4;
/** Whatever else the machine does only ever adds time, so the best run says most about the application. */
const RUNS = 5;
/** By then the fades and springs of the last tap have ended. */
const REST_MS = 800;
/** How long a quick tap stays down. */
const FINGER_MS = 60;

const LIMITS_MS = {
  'Player: first switch, to the matches': 100,
  'Player: switch to a new tab': 100,
  'Player: back to the tab before': 100,
  'Coach: first switch, to the menu': 100,
  'Coach: from the menu to the matches': 100,
  'Club: first switch, to the matches': 100,
  'Club: switch to a new tab': 100,
  'Club: back to the tab before': 100,
  'Longest frame of the first sheet': 50,
  'Longest frame of a later sheet': 50,
};
type Times = Record<keyof typeof LIMITS_MS, number>;

/** Runs in the page. From the release of the next tap until a frame has been drawn that shows another heading. */
function watchSwitch() {
  const isSeen = (heading: Element) =>
    !heading.closest('[inert]') && heading.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const headings = () => [...document.querySelectorAll('[role=heading]')].filter(isSeen);
  const before = headings();
  const time = new Promise<number>(resolve => {
    addEventListener('pointerup', ({ timeStamp }) => look(timeStamp), { once: true, capture: true });
    function look(tappedAt: number) {
      // A message posted from a frame's callback arrives once that frame is drawn.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => {
        const elapsed = performance.now() - tappedAt;
        if (headings().some(heading => !before.includes(heading)) || elapsed > 5000) resolve(elapsed);
        else look(tappedAt);
      };
      requestAnimationFrame(() => port2.postMessage(undefined));
    }
  });
  return { time };
}

/** Runs in the page. The longest gap between two frames, from the next press until so long after it. */
function watchFrames(forMs: number) {
  const time = new Promise<number>(resolve => {
    let pressedAt = Number.POSITIVE_INFINITY;
    let longest = 0;
    addEventListener('pointerdown', event => (pressedAt = event.timeStamp), { once: true, capture: true });
    const nextAfter = (last: number) =>
      requestAnimationFrame(() => {
        const now = performance.now();
        if (now > pressedAt) longest = Math.max(longest, now - Math.max(last, pressedAt));
        if (now - pressedAt > forMs) resolve(longest);
        else nextAfter(now);
      });
    nextAfter(performance.now());
  });
  return { time };
}

/** Runs in the page. Until the last screen has filled its lists, which shows as no late frame for so long. */
function untilCalm(forMs: number) {
  return new Promise<void>(resolve => {
    const nextAfter = (last: number, calmSince: number) =>
      requestAnimationFrame(() => {
        const now = performance.now();
        if (now - last > 50) nextAfter(now, now);
        else if (now - calmSince < forMs) nextAfter(now, calmSince);
        else resolve();
      });
    nextAfter(performance.now(), performance.now());
  });
}

/** With the bare mouse: the checks around a locator's click would run in the slowed page, and be measured with it. */
async function timeTap(page: Page, target: Locator, watch: () => Promise<JSHandle<{ time: Promise<number> }>>) {
  const box = await target.boundingBox();
  if (!box) throw new Error(`${target} is not on the screen`);
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2);
  await page.evaluate(untilCalm, REST_MS);
  const watching = await watch();
  await page.mouse.down();
  await page.waitForTimeout(FINGER_MS);
  await page.mouse.up();
  return watching.evaluate(({ time }) => time);
}

const timeSwitch = (page: Page, target: string | Locator) =>
  timeTap(page, typeof target === 'string' ? page.getByTestId(target) : target, () => page.evaluateHandle(watchSwitch));

async function timeSheet(page: Page): Promise<number> {
  const time = await timeTap(page, button(page, 'Créer — actions'), () => page.evaluateHandle(watchFrames, REST_MS));
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  return time;
}

/** On a fresh device each time, since the first switch and the first sheet are the slow ones. */
async function visit<Result>(application: Application, role: string, walk: (page: Page) => Promise<Result>) {
  const page = await application.open();
  await signIn(page, role, `${role.toLowerCase()}@korvel.test`);
  await page.getByRole('heading', { name: 'Accueil', exact: true }).waitFor();
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  const result = await walk(page);
  await page.context().close();
  return result;
}

const run = async (application: Application): Promise<Times> => ({
  ...(await visit(application, 'Joueur', async page => ({
    'Player: first switch, to the matches': await timeSwitch(page, 'main-tab-matchs'),
    'Player: switch to a new tab': await timeSwitch(page, 'main-tab-profil'),
    'Player: back to the tab before': await timeSwitch(page, 'main-tab-matchs'),
  }))),
  ...(await visit(application, 'Coach', async page => ({
    'Coach: first switch, to the menu': await timeSwitch(page, 'shell-tab-plus'),
    'Coach: from the menu to the matches': await timeSwitch(page, button(page, 'Matchs')),
  }))),
  ...(await visit(application, 'Club', async page => ({
    'Club: first switch, to the matches': await timeSwitch(page, 'shell-tab-matches'),
    'Club: switch to a new tab': await timeSwitch(page, 'shell-tab-club'),
    'Club: back to the tab before': await timeSwitch(page, 'shell-tab-matches'),
    'Longest frame of the first sheet': await timeSheet(page),
    'Longest frame of a later sheet': await timeSheet(page),
  }))),
});

async function measure(): Promise<void> {
  const say = (line: string) => process.stdout.write(`${line}\n`);
  say(`\nIn a browser, with the processor slowed ${SLOWDOWN} times (best of ${RUNS} runs)`);
  if (!browserPath) return void say('  Skipped: no Chromium on this machine. Install it or set BROWSER_PATH.');

  const application = await startApplication();
  const runs: Record<string, number>[] = [];
  try {
    while (runs.length < RUNS) runs.push(await run(application));
  } finally {
    await application.close();
  }
  for (const [what, limit] of Object.entries(LIMITS_MS)) {
    const times = runs.flatMap(each => each[what] ?? []).map(Math.round);
    const best = Math.min(...times);
    if (best > limit) process.exitCode = 1;
    say(
      `  ${what.padEnd(40)}${best} ms, ${best > limit ? 'OVER' : 'within'} ${limit} (worst run ${Math.max(...times)})`,
    );
  }
}

void measure();
