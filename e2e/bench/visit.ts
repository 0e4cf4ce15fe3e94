import type { Page } from 'playwright-core';
import { type Application, PHONE } from '../browser.ts';
import { signIn } from '../steps.ts';

export const SLOWDOWN = 4;
/** On a coarser screen than any phone's, a browser smooths text in another way, and so draws it in far more layers. */
const SHARP_PHONE = { ...PHONE, deviceScaleFactor: 2 };
/** By then the fades and springs of the last tap have ended. */
export const REST_MS = 800;

export const LIMITS_MS = {
  'Player: first switch, to the matches': 100,
  'Player: switch to a new tab': 100,
  'Player: back to the tab before': 100,
  'Player: back to the hub': 100,
  'Longest frame, scrolling the hub': 33,
  'Player: switch while the lists fill': 100,
  'Coach: first switch, to the menu': 100,
  'Coach: from the menu to the matches': 100,
  'Club: first switch, to the matches': 100,
  'Club: switch to a new tab': 100,
  'Club: back to the tab before': 100,
  'Club: to the players, with 600 members': 100,
  'Club: back to a ledger of 5,000 entries': 100,
  'Longest frame of the first sheet': 50,
  'Longest frame of a later sheet': 50,
  'Longest frame, scrolling 2,000 rows': 33,
  'Longest frame, scrolling 600 players': 33,
  'Longest frame, scrolling a ledger': 33,
  'Longest frame, scrolling 200 threads': 33,
  'Longest frame, scrolling a full thread': 33,
  'An answer reaches the coach': 1000,
};
export type Times = Partial<Record<keyof typeof LIMITS_MS, number>>;

/** What isn't a time. */
export const MOST = {
  'Video players after 200 reels': 1,
  'Megabytes that 200 reels add': 2,
};
export type Amounts = Partial<Record<keyof typeof MOST, number>>;

/** A player's home greets them by name, and a club's shows its own. */
const HOME = /^(Accueil|AS Valserre|Bonjour .+)$/;

export async function slowDown(page: Page): Promise<void> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
}

/** On a fresh device each time, since the first switch and the first sheet are the slow ones. */
export async function visit<Result>(application: Application, role: string, walk: (page: Page) => Promise<Result>) {
  const page = await application.open(SHARP_PHONE);
  await signIn(page, role, `${role.toLowerCase()}@korvel.test`);
  await page.getByRole('heading', { name: HOME }).waitFor();
  await slowDown(page);
  const result = await walk(page);
  await page.context().close();
  return result;
}
