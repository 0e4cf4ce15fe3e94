/** Opens and scrolls the players of a club with hundreds of members. */
import type { Application } from '../browser.ts';
import { fillClub } from '../crowd.ts';
import { button, openPane } from '../steps.ts';
import { timeSwitch } from './taps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchAllFrames } from './watchers.ts';

/**
 * A negative distance moves down the list: 8,000 pixels at 1,200 a second make nearly seven
 * seconds of frames.
 */
const GESTURE = { x: 195, y: 500, yDistance: -8000, speed: 1200 };

/**
 * The club is filled before the visit, so the crowd is already in the records when the page asks
 * for its players.
 */
export function timeCrowd(application: Application): Promise<Times> {
  fillClub(application);
  return visit(application, 'Club', async page => {
    await openPane(page, 'plus');
    const opening = await timeSwitch(page, button(page, 'Joueurs'));
    await page.evaluate(untilCalm, REST_MS);

    const devTools = await page.context().newCDPSession(page);
    // Watching starts before the gesture, whose command answers once the scrolling has ended, so
    // the whole scroll is covered.
    const watching = await page.evaluateHandle(watchAllFrames);
    await devTools.send('Input.synthesizeScrollGesture', GESTURE);
    return {
      'Club: to the players, with 600 members': opening,
      'Longest frame, scrolling 600 players': await watching.evaluate(({ stop }) => stop()),
    };
  });
}
