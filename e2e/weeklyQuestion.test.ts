/** The question of the week: the popup of a player's home asks it, and the others react in the feed. */
import { uid } from '../backend/demo/people.ts';
import { dayOf, weekKey } from '../backend/demo/time.ts';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, openPane, openTab, shownText } from './steps';

const application = serveApplication();

const ANSWER = 'La remontée contre Rochebrune, à neuf, dans la boue.';

const QUESTION = 'Votre plus belle remontée ?';

/** Nobody has answered it yet. Returns where the answers are stored. */
function askQuestion(): string {
  const { records } = application.backend;
  // The key of the current week names the record and is repeated inside it as week_key.
  const week = weekKey(dayOf(new Date()));
  const responses = `weekly_questions/${week}/responses`;
  // Each answer is a record of its own below the week, so they are deleted one by one.
  for (const { id } of records.list(responses)) records.delete(`${responses}/${id}`);
  records.set(`weekly_questions/${week}`, {
    week_key: week,
    question: QUESTION,
    active: true,
    created_at: new Date(),
  });
  return responses;
}

journey('a player answers the question of the week on the home, and a coach reacts in the feed', async () => {
  const { records } = application.backend;
  // Has to be stored before the player signs in, since the popup opens by itself on the home.
  const responses = askQuestion();

  const player = await phoneOf(application, 'Karim Benali', 'Joueur');
  const popup = player.getByRole('dialog', { name: 'Question de la semaine' }); // it comes by itself
  await popup.getByLabel('Ta réponse', { exact: true }).fill(ANSWER);
  await button(player, 'Publier').click();
  await popup.waitFor({ state: 'detached' });
  await player.getByRole('button', { name: /Voir les réponses$/ }).click();
  await shownText(player, ANSWER).waitFor();
  await button(player, 'Retour').click();
  // Leaves the player on the menu, where the last step presses a row.
  await openTab(player, 'plus');

  const coach = await phoneOf(application, 'Nicolas Ferrand', 'Coach');
  await openPane(coach, 'plus');
  await button(coach, 'Fil').click();
  await shownText(coach, ANSWER).waitFor();
  // Exact names tell the states apart: "Bravo" carries no reaction yet, and after the press the
  // same box is called "Bravo, 1" and is checked.
  await coach.getByRole('checkbox', { name: 'Bravo', exact: true }).click();
  await coach.getByRole('checkbox', { name: 'Bravo, 1', exact: true, checked: true }).waitFor();
  // The answer is stored under the player's id, and its reactions are keyed by person, so the
  // coach can hold only one at a time.
  const stored = () => records.get(`${responses}/${uid('Karim Benali')}`);
  await until(() => expect(stored()?.reactions).toEqual({ [uid('Nicolas Ferrand')]: 'clap' }));

  // The player finds the reaction from the menu.
  await player.getByTestId('menu-row-community').click();
  // Found without asking for a checked box, because the one reaction counted is the coach's and
  // not the player's.
  await player.getByRole('checkbox', { name: 'Bravo, 1', exact: true }).waitFor();
});
