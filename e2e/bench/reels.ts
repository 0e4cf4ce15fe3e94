/** Watches reels for a long while: players and pages that were left must go. */
import type { CDPSession } from 'playwright-core';
import type { Application } from '../browser.ts';
import { openTab } from '../steps.ts';
import type { Amounts } from './visit.ts';

const SWIPES = 200;
/** By then the code has been compiled and every list holds as many rows as it keeps. */
const WARM_UP = 30;
/** Long enough for a page to mount its player. */
const VIEWED_MS = 100;

/** Runs in the page. */
async function swipe([times, viewedMs]: readonly [number, number]): Promise<void> {
  const isPager = (element: Element) => getComputedStyle(element).scrollSnapType.startsWith('y');
  const pager = [...document.querySelectorAll('div')].find(isPager);
  if (!pager) throw new Error('There are no reels to swipe');
  for (let left = times; left > 0; left--) {
    const before = pager.scrollTop;
    pager.scrollBy({ top: pager.clientHeight, behavior: 'instant' });
    await new Promise(resolve => setTimeout(resolve, viewedMs));
    if (pager.scrollTop <= before) throw new Error('The reels have come to an end');
  }
}

/** Also those that have left the page but are still held. */
async function countPlayers(devTools: CDPSession): Promise<number> {
  const { result } = await devTools.send('Runtime.evaluate', { expression: 'HTMLVideoElement.prototype' });
  const { objects } = await devTools.send('Runtime.queryObjects', { prototypeObjectId: result.objectId ?? '' });
  const count = await devTools.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length; }',
  });
  return count.result.value;
}

async function usedMegabytes(devTools: CDPSession): Promise<number> {
  await devTools.send('HeapProfiler.collectGarbage');
  return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6;
}

export async function watchReels(application: Application): Promise<Amounts> {
  const page = await application.open();
  await openTab(page, 'reels');
  await page.locator('video').waitFor({ state: 'attached' });
  const devTools = await page.context().newCDPSession(page);
  await page.evaluate(swipe, [WARM_UP, VIEWED_MS] as const);
  const before = await usedMegabytes(devTools);
  await page.evaluate(swipe, [SWIPES, VIEWED_MS] as const);
  const after = await usedMegabytes(devTools);
  const players = await countPlayers(devTools);
  await page.context().close();
  return { 'Video players after 200 reels': players, 'Megabytes that 200 reels add': Math.max(0, after - before) };
}
