/** The assistants do what people confirm, and say so when their server fails. */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openPane, openTab, shownText } from './steps';

const application = serveApplication();

/**
 * The request is cut off in the browser and never reaches the backend. This holds for the one page
 * until unroute is called with the same pattern.
 */
const failCalls = (page: Page, name: string) => page.route(`**/${name}`, route => route.abort());
/**
 * Reads the backend's records afresh at each call, so the tests compare what is stored and not
 * only what the page shows.
 */
const events = () => application.backend.records.list('team_events');

journey('a club’s copilot reminds the players of the next training, though its server fails', async () => {
  const club = await phoneOf(application, 'Bruno Salmon', 'Club');
  await failCalls(club, 'clubAssistantChat');
  await openPane(club, 'plus');
  await button(club, /^Copilote/).click();
  await button(club, /^Rappels de convocation/).click();
  await shownText(club, /^Confirmer l’envoi des rappels pour « .+ » \?/).waitFor();
  // Counted before sending, so that events with an earlier reminder don't matter. The sum below
  // rises by one only if the event had no reminder yet.
  const before = events().filter(({ data }) => data.last_reminder_at).length;
  await button(club, 'Envoyer').click();
  await hears(club, 'Rappels envoyés');
  expect(events().filter(({ data }) => data.last_reminder_at)).toHaveLength(before + 1);
  // Only the chat was cut off: the reminder is stored, and the failure is shown as well.
  await shownText(club, /^Copilote indisponible : /).waitFor();
});

journey('a coach has a session written and puts it into the calendar, and sees when it can’t be written', async () => {
  const coach = await phoneOf(application, 'Nicolas Ferrand', 'Coach');
  await openPane(coach, 'coach_ia');
  await button(coach, /^Préparer une séance/).click();
  await button(coach, 'Pressing').click();
  // The first attempt has to fail, and after unroute the same button is used again for one that
  // succeeds.
  await failCalls(coach, 'generateTrainingSession');
  await button(coach, 'Générer la séance').click();
  await shownText(coach, 'Erreur').waitFor();
  await button(coach, 'OK').click();
  await coach.unroute('**/generateTrainingSession');

  await button(coach, 'Générer la séance').click();
  // Taken before the session is applied, so that the one event more can be put down to the clicks
  // that follow.
  const before = events().length;
  await button(coach, 'Appliquer au calendrier').click();
  await button(coach, 'Créer et convoquer').click();
  await shownText(coach, 'La séance a été ajoutée au calendrier.').waitFor();
  expect(events()).toHaveLength(before + 1);
});

journey('a player reports lateness by chat, and gets a question back that failed', async () => {
  const player = await phoneOf(application, 'Karim Benali', 'Joueur');
  await openTab(player, 'plus');
  await player.getByTestId('menu-row-coach_ia').click();
  const box = player.getByLabel('Demande à ton Coach IA…');
  await failCalls(player, 'playerCoachAiChat');
  await box.fill('Je serai en retard de 5 min');
  await box.press('Enter');
  // Narrowed to the first visible alert, because waitFor would throw if several elements matched.
  await player.getByRole('alert').filter({ visible: true }).first().waitFor();
  // The message must survive the failure: the second attempt below only presses Enter and doesn't
  // fill the box again.
  expect(await box.inputValue()).toBe('Je serai en retard de 5 min');

  await player.unroute('**/playerCoachAiChat');
  await box.press('Enter');
  await button(player, 'Signaler mon retard').click();
  await button(player, 'Confirmer').click();
  await shownText(player, 'Retard signalé').waitFor();
  // Turned into text so that the answer is found however deeply it is nested. The 5 minutes of the
  // message are expected as late_under_10, in at least one event.
  const answers = events().map(({ data }) => JSON.stringify(data.rsvps));
  expect(answers.some(given => given.includes('late_under_10'))).toBe(true);
});
