/** The supporters' pole, for those who live in it and for a parent who comes to look. */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { button, hears, openPane, openTab, shownText, signIn } from './steps';

const application = serveApplication();

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).waitFor();

/** The tabs that are announced, and the title of each. */
const ANNOUNCED = { matchs: 'Matchs', feed: 'Compétitions', plus: 'Mes clubs', reels: 'Vidéos' };

/**
 * Starts and ends on the pole's home, so a caller can go on from there. Each tab must show its own
 * title above the same announcement, and its button must lead home before the next tab is opened.
 */
async function walkTheShell(page: Page): Promise<void> {
  await heading(page, '12e Homme');
  for (const [tab, title] of Object.entries(ANNOUNCED)) {
    await openTab(page, tab);
    await heading(page, title);
    await shownText(page, 'Espace en préparation. Contenu à venir.').waitFor();
    await button(page, 'Retour à l’accueil').click();
    await heading(page, '12e Homme');
  }
}

journey('a supporter encourages a team, looks into every tab and changes their name', async () => {
  const page = await application.open();
  await signIn(page, 'Supporter', 'supporter@korvel.test');
  await page.getByLabel('Votre encouragement').fill('  Allez Valserre !  ');
  await button(page, 'Ajouter au mur').click();
  await shownText(page, 'Moi (Supporter)').waitFor();
  // The count is part of the button's name. Finding the button again under 25 therefore shows that
  // the applause was added.
  await button(page, 'Applaudir Thomas L., 24').click();
  await button(page, 'Applaudir Thomas L., 25').waitFor();
  await walkTheShell(page);

  await openTab(page, 'profil');
  await button(page, /^Modifier mon profil/).click();
  await page.getByLabel(/^Nom affiché/).fill('Michel D.');
  await button(page, 'Enregistrer').click();
  await hears(page, 'Vos informations ont été enregistrées.');
  // The heading must take the new name without a reload.
  await heading(page, 'Michel D.');
  await page.close();
});

journey('a parent visits the pole, still there after a reload, and returns to the children', async () => {
  const page = await application.open();
  await signIn(page, 'Parent', 'parent@korvel.test');
  // The parent's own shell is reached by its pane ids. Once the pole is open, the supporters' tabs
  // answer to `openTab`, which is why `walkTheShell` serves both journeys.
  await openPane(page, 'reglages');
  await button(page, 'Ouvrir le pôle Supporter').click();
  await walkTheShell(page);
  await page.reload();
  // The walk ended on this same heading, but the reload has emptied the page, so finding it again
  // shows that the visit was remembered.
  await heading(page, '12e Homme');
  await openTab(page, 'profil');
  // The way back lies on the profile tab, which the walk leaves out.
  await button(page, 'Retourner à l’Espace Parent').click();
  await heading(page, 'Enfants liés');
  await page.close();
});
