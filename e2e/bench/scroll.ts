/** Scrolls the shared list, with the calendar's own cards as rows. */
import { uid } from '../../backend/demo/people.ts';
import type { Application } from '../browser.ts';
import { openTab, shownText } from '../steps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchAllFrames } from './watchers.ts';

const ROWS = 2000;
/** Far beyond the rows that are rendered ahead, at the pace of steady swipes. */
const GESTURE = { x: 195, y: 500, yDistance: -8000, speed: 1200 };
const ROW_AT_THE_END = /^Séance 5\d$/;

const sessions = () =>
  Array.from({ length: ROWS }, (_, index) => ({
    id: `session-${index}`,
    kind: 'team_event',
    event_type: 'training',
    title: `Séance ${index}`,
    subtitle: 'Stade des Tilleuls',
    city: 'Valserre',
    starts_at: new Date(Date.now() + (index + 1) * 86_400_000),
  }));

/** No query returns so many rows, so they come from the device's copy, which shows when the backend has none. */
export function timeScroll(application: Application): Promise<Times> {
  const { records } = application.backend;
  for (const collection of ['team_events', 'friendly_matches', 'competition_fixtures'])
    for (const { id } of records.list(collection)) records.delete(`${collection}/${id}`);

  return visit(application, 'Joueur', async page => {
    const copy = {
      key: `korvel:season-calendar:${uid('Karim Benali')}`,
      text: JSON.stringify({ cachedAt: new Date(), items: sessions() }),
    };
    await page.evaluate(({ key, text }) => localStorage.setItem(key, text), copy);
    await openTab(page, 'matchs');
    await shownText(page, /^Séance 1$/).waitFor();
    await page.evaluate(untilCalm, REST_MS);

    const devTools = await page.context().newCDPSession(page);
    const watching = await page.evaluateHandle(watchAllFrames);
    await devTools.send('Input.synthesizeScrollGesture', GESTURE);
    const longest = await watching.evaluate(({ stop }) => stop());
    // A list that stays put, or renders nothing, has no long frames either.
    if ((await page.getByText(ROW_AT_THE_END).count()) === 0)
      throw new Error('The list did not keep up with the scroll');
    return { 'Longest frame, scrolling 2,000 rows': longest };
  });
}
