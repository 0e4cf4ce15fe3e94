/** How soon a tap is answered: switches of tabs and panes, and a sheet. */
import type { JSHandle, Locator, Page } from 'playwright-core';
import type { Application } from '../browser.ts';
import { button } from '../steps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchFrames, watchSwitch } from './watchers.ts';

/** How long a quick tap stays down. */
const FINGER_MS = 60;
/** After the matchs tab has appeared: while its page is first rendered, while its lists arrive, and while rows follow. */
const FILLING_MS = [200, 700, 1400];

type Watch = () => Promise<JSHandle<{ time: Promise<number> }>>;

async function middleOf(target: Locator): Promise<[x: number, y: number]> {
  const box = await target.boundingBox();
  if (!box) throw new Error(`${target} is not on the screen`);
  return [box.x + box.width / 2, box.y + box.height / 2];
}

/** With the bare mouse: the checks around a locator's click would run in the slowed page, and be measured with it. */
async function timePress(page: Page, watch: Watch): Promise<number> {
  const watching = await watch();
  await page.mouse.down();
  await page.waitForTimeout(FINGER_MS);
  await page.mouse.up();
  return watching.evaluate(({ time }) => time);
}

async function timeTap(page: Page, target: Locator, watch: Watch): Promise<number> {
  await page.mouse.move(...(await middleOf(target)));
  await page.evaluate(untilCalm, REST_MS);
  return timePress(page, watch);
}

export const timeSwitch = (page: Page, target: string | Locator) =>
  timeTap(page, typeof target === 'string' ? page.getByTestId(target) : target, () =>
    page.evaluateHandle(watchSwitch, undefined),
  );

async function timeSheet(page: Page): Promise<number> {
  const time = await timeTap(page, button(page, 'Créer — actions'), () => page.evaluateHandle(watchFrames, REST_MS));
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  return time;
}

/** Leaves the matchs tab while it is still filling. The slowest of several moments, since a tap may fall into a lull. */
async function timeSwitchWhileFilling(application: Application): Promise<number> {
  const times: number[] = [];
  for (const afterMs of FILLING_MS)
    times.push(
      await visit(application, 'Joueur', async page => {
        const profile = await middleOf(page.getByTestId('main-tab-profil'));
        await timeSwitch(page, 'main-tab-matchs');
        await Promise.all([page.mouse.move(...profile), page.waitForTimeout(afterMs)]);
        return timePress(page, () => page.evaluateHandle(watchSwitch, 'Performance'));
      }),
    );
  return Math.max(...times);
}

export const timeTaps = async (application: Application): Promise<Times> => ({
  ...(await visit(application, 'Joueur', async page => ({
    'Player: first switch, to the matches': await timeSwitch(page, 'main-tab-matchs'),
    'Player: switch to a new tab': await timeSwitch(page, 'main-tab-profil'),
    'Player: back to the tab before': await timeSwitch(page, 'main-tab-matchs'),
  }))),
  'Player: switch while the lists fill': await timeSwitchWhileFilling(application),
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
