/** Strangers come in: a child with a guardian, and a supporter whose network drops half way. */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { followMail } from './phones';
import { button, openSignIn, shownText, signIn } from './steps';

const application = serveApplication();

jest.setTimeout(120_000); // two people go through their pages and their welcomes

const PASSWORD = 'Ballon-d0r-2026';
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last();
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true }).last().click();
const goOn = (page: Page) => button(page, 'Continuer').click();

/** From a guest's home to the end of the two pages that everybody fills in. */
async function fillAccount(page: Page, universe: string, name: string, email: string): Promise<void> {
  await openSignIn(page, universe);
  await page.getByText('Créer un compte').last().click();
  await field(page, 'Prénom & Nom').fill(name);
  await field(page, 'Email').fill(email);
  await goOn(page);
  await field(page, 'Confirmer le mot de passe').fill(PASSWORD);
  await field(page, 'Mot de passe').fill(PASSWORD);
  await page.getByRole('checkbox').last().click();
  await button(page, /^Créer mon compte/).click();
}

journey('a child of twelve signs up with a guardian, who follows the letter and sees the child', async () => {
  const child = await application.open();
  await fillAccount(child, 'Joueur', 'Lina Moreau', 'lina@korvel.test');
  await choose(child, 'Femme');
  await choose(child, /^Moins de 13 ans/);
  await goOn(child);
  await choose(child, 'Milieu');
  await choose(child, 'U11 F');
  await choose(child, 'Loisir');
  await field(child, 'Jour').fill('1');
  await field(child, 'Mois').fill('1');
  await field(child, 'Année').fill(String(new Date().getFullYear() - 12));
  await shownText(child, 'Étape « Famille » prévue ensuite.').waitFor();
  await goOn(child);
  await field(child, 'Ville *').fill('Villeneuve-d’Ascq');
  await goOn(child);
  await button(child, 'Passer cette étape').click();
  await field(child, 'Nom du responsable').fill('Anne Moreau');
  await field(child, 'Email du responsable').fill('anne@korvel.test');
  await child.getByRole('checkbox').last().click();
  await goOn(child);
  await button(child, 'Compris').click();
  await shownText(child, 'Vérifiez votre email').waitFor();

  const confirmation = await followMail(application, 'lina@korvel.test');
  await button(confirmation, 'Confirmer mon adresse').click();
  await shownText(confirmation, 'Adresse confirmée').waitFor();
  await button(child, "J'ai confirmé mon email").click();
  // What follows depends on the day: until a guardian decides, a child has no access at weekends.
  await shownText(child, 'Vérifiez votre email').waitFor({ state: 'hidden' });

  const invitation = await followMail(application, 'anne@korvel.test');
  await invitation.getByLabel('Nouveau mot de passe').fill(PASSWORD);
  await button(invitation, 'Enregistrer').click();
  await shownText(invitation, 'Mot de passe changé').waitFor();
  const guardian = await application.open();
  await signIn(guardian, 'Parent', 'anne@korvel.test', PASSWORD);
  await shownText(guardian, 'Lina Moreau').waitFor();
});

journey('a sign-up whose answer is lost half way goes on from there, with one account', async () => {
  const page = await application.open();
  let isLost = false;
  await page.route(/documents:commit/, async route => {
    if (isLost || !route.request().postData()?.includes('product_line')) return route.continue();
    isLost = true;
    await route.fetch(); // the record is written
    await page.context().setOffline(true);
    await route.abort();
  });
  await fillAccount(page, 'Supporter', 'Tom Perrin', 'tom@korvel.test');
  await shownText(page, 'Pas de réseau. Vérifiez votre connexion.').waitFor();
  expect(isLost).toBe(true);
  await page.context().setOffline(false);
  await button(page, 'Créer mon compte').click();
  await button(page, 'Entrer dans Korvel Supporter').click();
  await shownText(page, 'Vérifiez votre email').waitFor();
  const accounts = application.backend.records.list('users').filter(({ data }) => data.email === 'tom@korvel.test');
  expect(accounts).toHaveLength(1);
});
