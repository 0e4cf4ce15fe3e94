/** A club's tournament day, from its plan to the final, with a break in between. */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, openPane, shownText } from './steps';

const application = serveApplication();

const NAME = 'Coupe des Tilleuls';

/**
 * Undefined as long as no tournament of this name is saved, hence the optional access in the last
 * check.
 */
const stored = () => application.backend.records.list('club_tournaments').find(({ data }) => data.name === NAME)?.data;
const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });

/**
 * Expects the menu's group to be folded, because its button is found by the label that ends in
 * "déplier".
 */
async function openEvents(page: Page): Promise<void> {
  await openPane(page, 'plus');
  await button(page, 'Compétition, déplier').click();
  await button(page, 'Événements').click();
}

/** In the card of the match that is being played. */
async function playNext(page: Page, home: string, away: string): Promise<void> {
  await button(page, 'Démarrer').click();
  const live = page.getByRole('group', { name: 'Match en cours' });
  const scores = live.getByRole('textbox');
  await scores.first().fill(home);
  await scores.last().fill(away);
  await live.getByRole('button', { name: /^OK/ }).click();
  // A score counts as taken only once no match is live, so a following call cannot type into the
  // card of the match before.
  await shownText(page, 'Aucun match live — démarrez un match ci-dessous.').waitFor();
}

journey('a club plans a tournament, leaves, comes back and plays it to the final', async () => {
  const page = await phoneOf(application, 'Hélène Marchand', 'Club');
  await openEvents(page);
  await button(page, '+ Créer un événement').click();
  await button(page, 'Tournoi').click();
  await field(page, 'Nom').fill(NAME);
  await field(page, 'Équipes').fill('4');
  await button(page, 'Générer poules & calendrier').click();
  await button(page, 'Confirmer quand même').click();
  // Two pools of two teams give one match each, and the final makes three.
  await shownText(page, '2 poules · 4 équipes · 3 matchs').waitFor();
  await button(page, 'Ouvrir Live Tournament Hub + QR').click();
  await shownText(page, `Live · ${NAME}`).waitFor();
  await playNext(page, '0', '2');

  await openPane(page, 'plus');
  // Drops what the page held in memory, so the 1 / 3 expected below has to come from what was
  // saved.
  await page.reload();
  await openEvents(page);
  await button(page, new RegExp(`^${NAME}.*1 / 3 matchs joués`)).click();
  await playNext(page, '1', '0');
  // Both pools are over: the away side won its match 0–2, the home side the other 1–0, and these
  // two winners meet.
  await shownText(page, 'Équipe 3 — Équipe 2').waitFor();
  await playNext(page, '2', '1');
  await shownText(page, 'Donnée indisponible — plus de match programmé.').waitFor();
  // The array must hold exactly three fixtures in this order, while fields that are not named here
  // are ignored.
  expect(stored()?.fixtures).toMatchObject([
    { home_score: 0, away_score: 2 },
    { home_score: 1, away_score: 0 },
    { phase: 'knockout', homeName: 'Équipe 3', awayName: 'Équipe 2', home_score: 2, away_score: 1, status: 'done' },
  ]);
});
