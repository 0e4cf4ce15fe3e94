/** A child and the coach whom the guardian has approved write to each other; another coach can't. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, shownText } from './steps';

const application = serveApplication();

// Three browsers sign in here, and may share their processors with other journeys.
const composer = (page: Page) => page.getByRole('textbox', { name: 'Écrire un message…' });

async function write(page: Page, text: string): Promise<void> {
  await composer(page).fill(text);
  await button(page, 'Envoyer').click();
  // Shows that the message has reached the writer's own page; whether it is in view or has reached
  // the other person is left to the journeys.
  await shownText(page, text).waitFor();
}

/** From the coach's home. */
const openInbox = (coach: Page) => button(coach, /^Messages/).click();

journey(
  'a notice opens the thread of an approved coach and a child, and another coach reads why theirs is closed',
  async () => {
    const { records } = application.backend;
    // Sorted, so that the two people give the same thread id whoever is named first.
    const people = ['Nicolas Ferrand', 'Lucas Mercadier'].map(uid).sort();
    // Gives the second coach a conversation to open, though nothing has been written in it. It is
    // stored before the three phones sign in.
    records.set(`message_threads/${people.join('__')}`, {
      participant_ids: people,
      participant_names: { [uid('Lucas Mercadier')]: 'Lucas Mercadier', [uid('Nicolas Ferrand')]: 'Nicolas Ferrand' },
      thread_kind: 'standard',
      last_message: '',
      unread_by: [],
      updated_at: new Date(),
    });
    const [coach, child, stranger] = await Promise.all([
      phoneOf(application, 'Olivier Brissac', 'Coach'),
      phoneOf(application, 'Lucas Mercadier', 'Joueur'),
      phoneOf(application, 'Nicolas Ferrand', 'Coach'),
    ]);
    await openInbox(coach);
    await button(coach, /^Lucas Mercadier/).click();
    await shownText(coach, /^Merci coach/).waitFor();
    await write(coach, 'Tu peux venir un quart d’heure plus tôt ?');

    // The child is on the home tab.
    await child.locator('.korvel-notice', { hasText: 'un quart d’heure plus tôt' }).getByRole('button').first().click();
    // Either the title or the coach's name tells that the thread is open. Both may be present at
    // once, and first() keeps the wait from failing on two matches.
    await shownText(child, 'Discussion')
      .or(child.getByRole('heading', { name: 'Olivier Brissac' }))
      .first()
      .waitFor();
    await write(child, 'Oui coach !');
    // The coach's thread has stayed open, so the reply must appear there without a refresh.
    await shownText(coach, 'Oui coach !').waitFor();

    await openInbox(stranger);
    await button(stranger, /^Lucas Mercadier/).click();
    await shownText(stranger, /n’accepte les messages que des contacts approuvés/).waitFor();
    // The field is still on the page but locked. isEditable is read after the explanation has
    // appeared, when the thread's state is known.
    expect(await composer(stranger).isEditable()).toBe(false);
  },
);

journey('who writes from far up a conversation is shown their message', async () => {
  const [writer, reader] = ['Olivier Brissac', 'Lucas Mercadier'].map(uid);
  // Enough rows to scroll through, one second apart: number 1 is dated 19 seconds ago, number 20
  // now, so "Rappel 20" is the latest.
  for (let number = 1; number <= 20; number += 1)
    application.backend.records.set(`messages/reminder-${number}`, {
      thread_id: [writer, reader].sort().join('__'),
      sender_id: writer,
      receiver_id: reader,
      body: `Rappel ${number}`,
      created_at: new Date(Date.now() - (20 - number) * 1000),
    });
  const coach = await phoneOf(application, 'Olivier Brissac', 'Coach');
  await openInbox(coach);
  await button(coach, /^Lucas Mercadier/).click();
  // The wheel scrolls whatever lies under the pointer, so the pointer is first put over the
  // conversation.
  await shownText(coach, 'Rappel 20').hover();
  // A row counts as seen when its top lies above the top of the message field. With the field at
  // 700, a row at 650 is seen and one at 740 is not. No row, or no field, gives false.
  const isSeen = async (text: string) => {
    const field = await composer(coach).boundingBox();
    // A row far out of sight is no longer in the page.
    const tops = await shownText(coach, text).evaluateAll(rows => rows.map(row => row.getBoundingClientRect().y));
    return tops.some(top => field !== null && top < field.y);
  };
  // A conversation that is still filling scrolls only as far as it reaches.
  await until(async () => {
    // The wheel turns again at each attempt, until the last reminder is out of view.
    await coach.mouse.wheel(0, -900);
    expect(await isSeen('Rappel 20')).toBe(false);
  });
  await write(coach, 'Et prends ton maillot');
  // Being in the page isn't enough here: the list must have scrolled down to the new message.
  await until(async () => expect(await isSeen('Et prends ton maillot')).toBe(true));
});
