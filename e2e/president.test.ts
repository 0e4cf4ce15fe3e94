/*
 * Two journeys lead the president's account to the club's finances, once from the club's universe
 * and once from the president's own. The first books an expense and returns to the cockpit, whose
 * balance must have followed; the second takes the sidebar of a wide window. Nothing is read from
 * the backend's records: each check is on what the pages show or announce.
 */
import { journey, serveApplication, WIDE } from './browser';
import { button, clickWhenEnabled, hears, openPane, shownText, signIn } from './steps';

const application = serveApplication();

journey('a president enters from the club, finds the finances by keyboard, and sees the cockpit follow', async () => {
  const page = await application.open();
  await signIn(page, 'Club', 'president@korvel.test');
  await openPane(page, 'plus');
  await clickWhenEnabled(button(page, 'Ouvrir le Pôle Président'));
  await page.getByRole('heading', { name: 'Bonjour Hélène' }).waitFor();
  await page.getByRole('progressbar', { name: 'Santé du club' }).waitFor();
  await button(page, /^Ouvrir Finances, 550,60/).waitFor();

  // Opened with Enter rather than a click, since the way back of the focus is part of what is
  // tested.
  const search = button(page, 'Rechercher une section…');
  await search.focus();
  await page.keyboard.press('Enter');
  const palette = page.getByRole('dialog', { name: 'Aller à une section' });
  await palette.getByLabel('Aller à…').waitFor();
  await page.keyboard.press('Escape'); // leaves the field
  await page.keyboard.press('Escape');
  await palette.waitFor({ state: 'detached' });
  // The focus is back on the field, which must not open the palette again by itself.
  await search.and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Enter');
  await palette.getByLabel('Aller à…').waitFor();
  await page.keyboard.type('fin');
  // Tab must wait until the list is filtered, or it would walk through sections that are about to
  // vanish.
  await palette.getByRole('button', { name: /^Accueil/ }).waitFor({ state: 'detached' });
  await page.keyboard.press('Tab');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');

  await page.getByRole('heading', { name: 'Direction financière' }).waitFor();
  await clickWhenEnabled(button(page, /^Ajouter une écriture/));
  await button(page, 'Enregistrer').waitFor();
  await page.getByRole('radio', { name: 'Dépense' }).click();
  await page.getByLabel('Libellé').fill('Location du gymnase');
  // Typed the French way, with a space and a comma. The balance of 550,60 less 1 000,15 gives the
  // -449,55 expected in the cockpit.
  await page.getByLabel('Montant (€)').fill('1 000,15');
  await button(page, 'Enregistrer').click();
  await hears(page, 'Dépense ajoutée.');
  await button(page, /^Location du gymnase/).waitFor();

  await openPane(page, 'cockpit');
  await button(page, /^Ouvrir Finances, -449,55/).waitFor();
  await page.close();
});

journey('in a wide window, the president goes from the sidebar to the club’s own ledger', async () => {
  const page = await application.open(WIDE);
  await signIn(page, 'Président', 'president@korvel.test');
  await openPane(page, 'finance');
  await clickWhenEnabled(button(page, /^Ouvrir Finances Club/));
  await shownText(page, 'Solde club').waitFor();
  await page.close();
});
