/** A player's first screen: how soon it comes back, and how smoothly it scrolls. */
import type { Application } from '../browser.ts';
import { timeSwitch } from './taps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchAllFrames } from './watchers.ts';

/** To the end of the page and back, at the pace of quick swipes. */
const GESTURE = { x: 195, y: 500, yDistance: -1200, speed: 1200, repeatCount: 1, repeatDelayMs: 0 };

export const timeHub = (application: Application): Promise<Times> =>
  visit(application, 'Joueur', async page => {
    await page.evaluate(untilCalm, REST_MS);
    const devTools = await page.context().newCDPSession(page);
    const watching = await page.evaluateHandle(watchAllFrames);
    await devTools.send('Input.synthesizeScrollGesture', GESTURE);
    const longest = await watching.evaluate(({ stop }) => stop());
    // A page that stays put has no long frames either.
    const end = await page.getByText('Chat équipe').filter({ visible: true }).first().boundingBox();
    if (!end || end.y > 844) throw new Error('The hub did not scroll to its end');

    await timeSwitch(page, 'main-tab-matchs');
    return {
      'Longest frame, scrolling the hub': longest,
      'Player: back to the hub': await timeSwitch(page, 'main-tab-home'),
    };
  });
