import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { fillCommunity } from '../backend/demo/community.ts';
import { type Backend, start } from '../backend/server/index.ts';
import { settings } from '../backend/start.ts';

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

/** Where no browser is installed, a journey counts as skipped and its name says why. */
export const journey = (name: string, walk: () => Promise<void>): void => {
  if (browserPath) test(name, walk);
  else test.skip(`${name} (no Chromium on this machine: install it or set BROWSER_PATH)`, walk);
};

const site = join(__dirname, '../dist/web');
const PHONE = { width: 390, height: 844 };
export const WIDE = { width: 1280, height: 800 };

/**
 * The exported application and the demonstration community at one address. Every page opened is a device of its own: nobody shares a
 * session, a store or a cache.
 */
export function serveApplication() {
  let backend: Backend | undefined;
  let browser: Browser | undefined;
  beforeAll(async () => {
    if (!browserPath) return;
    if (!existsSync(site)) throw new Error('Export the web build first: npm run build:web');
    backend = await start(settings({ site, passwordCost: 16 }));
    fillCommunity(backend);
    browser = await chromium.launch({ executablePath: browserPath });
  });
  afterAll(async () => {
    await browser?.close();
    await backend?.close();
  });
  const running = () => {
    if (!backend || !browser) throw new Error('The application is served only while a journey runs');
    return { backend, browser };
  };
  return {
    get backend() {
      return running().backend;
    },
    async open(viewport = PHONE, prepare?: (page: Page) => Promise<void>): Promise<Page> {
      const { backend, browser } = running();
      const page = await (await browser.newContext({ viewport, locale: 'fr-FR' })).newPage();
      page.setDefaultTimeout(10_000);
      await prepare?.(page);
      await page.goto(`http://localhost:${backend.port}/`);
      return page;
    },
  };
}
