/** From a player's answer to the count on the coach's screen. */
import type { Application } from '../browser.ts';
import { convocationsOf } from '../phones.ts';
import { button, clickWhenEnabled, shownText } from '../steps.ts';
import { REST_MS, slowDown, type Times } from './visit.ts';
import { untilCalm } from './watchers.ts';

/**
 * The player's answer buttons and the stored event are both looked up by this exact title.
 */
const TITLE = 'Entraînement · U15';

export async function timeAnswer(application: Application): Promise<Times> {
  const coach = await convocationsOf(application, 'Olivier Brissac', 'Coach');
  const player = await convocationsOf(application, 'Noah Gaudry', 'Joueur');
  await button(coach, 'Créer une convocation').click();
  await button(coach, /^Entraînement, /).click();
  await shownText(coach, '4 joueurs · 1 équipe').waitFor();
  await button(coach, 'Créer et convoquer').click();
  await shownText(coach, 'En attente : 4').waitFor();
  // Only the coach's page is slowed, and only once the event exists, so the set-up stays quick.
  // Waiting for calm afterwards keeps late rendering out of the measurement.
  await slowDown(coach);
  await coach.evaluate(untilCalm, REST_MS);

  // Runs in the coach's page: falsy until the count shows, then that page's own time, which ends
  // the wait and becomes its result. With a check every 20 ms, the time can be late by about that
  // much.
  const hasCounted = () => document.body.textContent?.includes('Présent : 1') && Date.now();
  const [seen] = await Promise.all([
    coach.waitForFunction(hasCounted, null, { polling: 20 }),
    clickWhenEnabled(player.getByRole('group', { name: TITLE }).getByRole('button', { name: 'Oui', exact: true })),
  ]);
  // From the server's stamp to the page's own clock, so that steering the browsers doesn't count.
  const event = application.backend.records.list('team_events').find(({ data }) => data.title === TITLE);
  const time = Number(await seen.jsonValue()) - Number(event?.data.updated_at);
  await Promise.all([coach, player].map(page => page.context().close()));
  return { 'An answer reaches the coach': time };
}
