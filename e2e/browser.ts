import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { chromium, type Page, type Route, type ViewportSize } from 'playwright-core';
import { fillCommunity } from '../backend/demo/community.ts';
import { type Backend, start } from '../backend/server/index.ts';
import { settings } from '../backend/start.ts';
import { assertFreshBuild } from '../scripts/buildStamp.cjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const isProgram = (file: string) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};
export const browserPath =
  process.env.BROWSER_PATH ??
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder: string) => NAMES.map(name => join(folder, name)))
    .find(isProgram);

// Journeys share the machine with all other tests, so these only end what hangs; speed is the bench's subject.
const LONGEST_WAIT = 60_000;
const LONGEST_JOURNEY = 15 * 60_000;

/** LAG=1200 delays whatever the page reads or writes by so many milliseconds, and so finds journeys that look too early. */
const LAG = Number(process.env.LAG ?? 0);
const delay = async (route: Route) => {
  await pause(LAG);
  await route.continue().catch(() => {}); // its page may be closed by now
};

/** Those that the journey has opened. */
const windows = new Set<Page>();

/** A page can be long; what lies over it, such as a message, comes last. */
const bothEnds = (text: string) => (text.length > 900 ? `${text.slice(0, 450)} […] ${text.slice(-450)}` : text);

/** What each window shows: CI keeps no pictures. */
async function describeWindows(): Promise<string> {
  const texts = [...windows].map(async (page, place) => {
    const text = await page.innerText('body', { timeout: 5000 }).catch(String);
    return `Window ${place + 1}: ${bothEnds(text.replace(/\s+/g, ' '))}`;
  });
  return (await Promise.all(texts)).join('\n');
}

/** Where no browser is installed, a journey counts as skipped and its name says why. */
export function journey(name: string, walk: () => Promise<void>): void {
  const walkOrDescribe = async () => {
    windows.clear();
    try {
      await walk();
    } catch (failure) {
      const shown = await describeWindows();
      const { stack } = Object(failure);
      throw Object.assign(Object(failure), { stack: String(stack).replace(/\n +at /, at => `\n\n${shown}\n${at}`) });
    }
  };
  if (browserPath) test(name, walkOrDescribe, LONGEST_JOURNEY);
  else test.skip(`${name} (no Chromium on this machine: install it or set BROWSER_PATH)`, walk);
}

/** The build for production, or that for development, which holds the gallery. */
type Build = 'web' | 'gallery';
export const folderOf = (build: Build) => join(__dirname, '../dist', build);

/** What a device notes on its first launch, which only the journey about it goes through. */
const LAUNCHED = ['korvel_launch_video_seen_v2', 'korvel_intro_space_chosen', 'korvel_onboarding_priority_seen_v1'];

/** One that beeps, and that the browser opens without asking. */
const MICROPHONE = ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'];

interface Screen extends ViewportSize {
  deviceScaleFactor?: number;
}
export const PHONE: Screen = { width: 390, height: 844 };
export const WIDE = { width: 1280, height: 800 };

/** The demonstration community, without a question of the week: its popup would cover a player's first screen. */
function fillQuietly(backend: Backend): void {
  fillCommunity(backend);
  for (const { id } of backend.records.list('weekly_questions')) backend.records.delete(`weekly_questions/${id}`);
}

/**
 * Serves the exported application and the demonstration data at one address. Every page opened is a
 * device of its own: nobody shares a session, a store or a cache.
 */
export async function startApplication(build: Build = 'web', fill: (backend: Backend) => void = fillQuietly) {
  const site = folderOf(build);
  assertFreshBuild(build);
  const browser = await chromium.launch({ executablePath: browserPath, args: MICROPHONE });
  const backend = await start(settings({ site, passwordCost: 16 }));
  fill(backend);
  return {
    backend,
    async open(
      { deviceScaleFactor, ...viewport }: Screen = PHONE,
      prepare?: (page: Page) => Promise<void>,
      address = '/',
      launches: 'again' | 'first' = 'again',
    ): Promise<Page> {
      const page = await (await browser.newContext({ viewport, deviceScaleFactor, locale: 'fr-FR' })).newPage();
      if (launches === 'again')
        await page.addInitScript(keys => {
          for (const key of keys) localStorage.setItem(key, '1');
        }, LAUNCHED);
      page.setDefaultTimeout(LONGEST_WAIT);
      if (LAG) await page.context().route(/documents:(commit|batchGet|run\w+Query)/, delay);
      windows.add(page);
      page.once('close', () => windows.delete(page));
      await prepare?.(page);
      await page.goto(`http://localhost:${backend.port}${address}`);
      return page;
    },
    async close(): Promise<void> {
      // A request that a journey holds or rewrites can still be on its way.
      const pages = browser.contexts().flatMap(context => context.pages());
      await Promise.all(pages.map(page => page.unrouteAll({ behavior: 'ignoreErrors' })));
      await browser.close();
      await backend.close();
    },
  };
}

export type Application = Awaited<ReturnType<typeof startApplication>>;

/** Starts the application for the journeys of one file, and stops it after them. */
export function serveApplication(build?: Build, fill?: (backend: Backend) => void): Omit<Application, 'close'> {
  let application: Application | undefined;
  beforeAll(async () => {
    if (browserPath) application = await startApplication(build, fill);
  });
  afterAll(() => application?.close());
  const running = () => {
    if (!application) throw new Error('The application is served only while a journey runs');
    return application;
  };
  return {
    get backend() {
      return running().backend;
    },
    open: (...how) => running().open(...how),
  };
}
