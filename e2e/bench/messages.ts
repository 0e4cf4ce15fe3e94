/** Scrolls an inbox of many conversations, and one that holds as many messages as are read at once. */
import type { Page } from 'playwright-core';
import { uid } from '../../backend/demo/people.ts';
import type { Application } from '../browser.ts';
import { button, shownText } from '../steps.ts';
import { REST_MS, type Times, visit } from './visit.ts';
import { untilCalm, watchAllFrames } from './watchers.ts';

const THREADS = 200;
const MESSAGES = 80;
const COACH = uid('Nicolas Ferrand');
const FULL = 'Contact 1';

/**
 * Writes straight to the records, so it must run before the coach's page opens. Numbers start at 1
 * to match the names that the steps look for.
 */
function fill({ backend: { records } }: Application): void {
  const time = Date.now();
  const card = records.get(`user_cards/${uid('Karim Benali')}`);
  for (let number = 1; number <= THREADS; number += 1) {
    const other = `contact-${number}`;
    records.set(`user_cards/${other}`, { ...card, uid: other, display_name: `Contact ${number}` });
    // Sorting the two ids gives a pair the same thread id whichever comes first; the messages
    // below rebuild it in the same way.
    records.set(`message_threads/${[COACH, other].sort().join('__')}`, {
      participant_ids: [COACH, other],
      participant_names: { [COACH]: 'Nicolas Ferrand', [other]: `Contact ${number}` },
      thread_kind: 'standard',
      last_message: 'On se retrouve au stade un quart d’heure avant la séance ?',
      unread_by: [],
      updated_at: new Date(time + (THREADS - number) * 60_000),
    });
  }
  const thread = [COACH, 'contact-1'].sort().join('__');
  // Message 80 is from now and each earlier one an hour older, so message 1 is 79 hours old. Every
  // third comes from the contact, the others from the coach.
  for (let number = 1; number <= MESSAGES; number += 1)
    records.set(`messages/full-${number}`, {
      thread_id: thread,
      sender_id: number % 3 ? COACH : 'contact-1',
      receiver_id: number % 3 ? 'contact-1' : COACH,
      body: `Message ${number} : pense à prendre les deux jeux de maillots et la trousse de soins.`,
      created_at: new Date(time - (MESSAGES - number) * 3_600_000),
    });
}

/** A list that stays put, or renders nothing, has no long frames either: so a row far away must appear. */
async function timeScroll(page: Page, yDistance: number, farAway: RegExp): Promise<number> {
  // Frames still busy with the previous step would otherwise count as slow scrolling. A negative
  // distance moves down, a positive one up.
  await page.evaluate(untilCalm, REST_MS);
  const devTools = await page.context().newCDPSession(page);
  const watching = await page.evaluateHandle(watchAllFrames);
  await devTools.send('Input.synthesizeScrollGesture', { x: 195, y: 450, yDistance, speed: 1200 });
  const longest = await watching.evaluate(({ stop }) => stop());
  // Being in the document is enough, since the row may already have been scrolled past. If none
  // turns up within five seconds, this throws and no figure is returned.
  await page.getByText(farAway).first().waitFor({ state: 'attached', timeout: 5000 });
  return longest;
}

export function timeMessages(application: Application): Promise<Times> {
  fill(application);
  return visit(application, 'Coach', async page => {
    await button(page, 'Messages').click();
    await shownText(page, FULL).waitFor();
    const inbox = await timeScroll(page, -6000, /^Contact [5-9]\d$/);
    // Goes back to the top, further than the way down, so that the first contact's row is there to
    // be tapped. Its figure is dropped.
    await timeScroll(page, 8000, /^Contact 1$/);
    // The comma keeps this from matching Contact 10 or Contact 100 as well.
    await button(page, /^Contact 1,/).click();
    // The newest message is at the end of the thread, so the scroll that follows goes up towards
    // the older ones, 10 to 39.
    await shownText(page, `Message ${MESSAGES} `).waitFor();
    return {
      'Longest frame, scrolling 200 threads': inbox,
      'Longest frame, scrolling a full thread': await timeScroll(page, 6000, /^Message [1-3]\d /),
    };
  });
}
