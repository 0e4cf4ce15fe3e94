/*
 * Walks one phone-sized page from a first launch to the coach's home, then reloads it to see that
 * the choice of a universe is not asked for again. Each press needs the screen that the one before
 * it opened, so their order is fixed. All of it happens in one page, whose storage carries the
 * choice over the reload.
 */
import { journey, PHONE, serveApplication } from './browser';
import { button, openTab, shownText } from './steps';

const application = serveApplication();

journey('a first launch leads through the choice of a universe to its home, and a second one skips it', async () => {
  const page = await application.open(PHONE, undefined, '/', 'first');
  const universes = page.getByLabel('Choisissez votre univers');
  // The clip, the welcome and the tour of the universes play by themselves.
  await universes.getByRole('button', { name: 'Passer', exact: true }).click();
  await button(page, 'Trouver mon pôle avec le Quiz Express').click();
  await button(page, /^Coach, Entraîneur ou Staff/).click();
  await button(page, /^Ouvrir l'espace Coach/).click();
  await button(page, 'Entrer dans Coach').click();
  await shownText(page, 'Espace Coach').waitFor();
  await button(page, /accueil$/).click();

  await button(page, 'Passer cette étape').click();
  await page.getByRole('heading', { name: /^Votre banc/ }).waitFor();
  await openTab(page, 'shop');
  await page.reload();
  await page.getByRole('heading', { name: /^Votre banc/ }).waitFor();
  // A trial click checks that the button is visible and can be pressed, without pressing it.
  await button(page, 'Créer mon compte').click({ trial: true });
  // count() doesn't wait, so it is read once the home is shown.
  expect(await universes.count()).toBe(0);
});
