/** A coach's evening: a session for the next training, the roll, a player's mark, and a file for the team. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hand, hears, openPane, shownText } from './steps';

const application = serveApplication();

const TITLE = 'Entraînement · Seniors';
const PLAYER = 'Karim Benali';

const records = () => application.backend.records;
/**
 * The records are searched again at each call, so the result is current. It is undefined as long
 * as no event has this title, and the first one found wins if several do.
 */
const training = () =>
  records()
    .list('team_events')
    .find(({ data }) => data.title === TITLE)?.data;

async function openTool(coach: Page, tool: string): Promise<void> {
  await openPane(coach, 'plus');
  await button(coach, tool).click();
}

/**
 * Waits for the heading with the player's name, so that a mark typed next goes to this player and
 * not to one shown before.
 */
async function openTimelineOf(coach: Page, player: string): Promise<void> {
  await openTool(coach, 'Analyse de forme');
  await coach.getByRole('radio', { name: player, exact: true }).click();
  await shownText(coach, `Fil de ${player}`).waitFor();
}

journey('a coach plans a session, calls the roll, marks a player 2 out of 5 and files a document', async () => {
  const coach = await phoneOf(application, 'Nicolas Ferrand', 'Coach');

  // Convoking takes three taps from the home.
  // By keyboard: a notice may lie over the button.
  await button(coach, 'Créer une convocation').press('Enter');
  await button(coach, /^Entraînement, /).click();
  await button(coach, 'Créer et convoquer').click();
  // The session tool lists stored trainings, so the new one must be on show before the coach
  // leaves for it.
  await shownText(coach, TITLE).waitFor();

  await openTool(coach, 'Séances');
  await coach
    .getByRole('group', { name: TITLE, exact: true })
    .getByRole('button', { name: 'Ouvrir la séance' })
    .click();
  await button(coach, 'Générer une séance IA').click();
  await coach.getByLabel('Notes (thème libre)').fill('Séance pressing, 75 min');
  // The draft is made from the typed note. The match below respects case: the note says
  // "pressing", while the plan's focus must contain "Pressing".
  await button(coach, 'Brouillon sans IA').click();
  await button(coach, 'Appliquer au plan de séance').click();
  await hears(coach, 'Plan de séance enregistré.');
  // The button's name carries the current answer, so pressing it while pending gives it a new
  // name. Waiting for that name comes before reading the record, which is read only once.
  await button(coach, `Réponse de ${PLAYER} : En attente`).click();
  await button(coach, `Réponse de ${PLAYER} : Présent`).waitFor();
  expect(training()).toMatchObject({
    rsvps: { [uid(PLAYER)]: 'yes' },
    session_plan: { focus: expect.stringContaining('Pressing') },
  });

  await openTimelineOf(coach, PLAYER);
  await coach.getByLabel('Note globale 1–5').fill('2');
  await button(coach, 'Enregistrer l’évaluation').click();
  await hears(coach, 'Évaluation enregistrée.');
  // The mark is given out of 5 and shown out of 10, so 2 becomes 4.
  await shownText(coach, 'Éval 4/10').waitFor();
  // After a reload nothing is left of the page's own state, so the mark seen the second time was
  // read back from storage.
  await coach.reload();
  await openTimelineOf(coach, PLAYER);
  await shownText(coach, 'Éval 4/10').waitFor();

  await openTool(coach, 'Communauté');
  // Only the opening bytes of a PDF are handed over: the name and type matter here, and the page
  // has to list the file by its name.
  await hand(button(coach, 'Ajouter un fichier'), {
    name: 'planning-janvier.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  });
  await shownText(coach, 'planning-janvier.pdf').waitFor();
});
