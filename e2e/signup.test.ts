/** A stranger comes in, and the network drops half way. */
import { journey, serveApplication } from './browser';
import { button, shownText } from './steps';
import { fillAccount } from './strangers';

const application = serveApplication();

journey('a sign-up whose answer is lost half way goes on from there, with one account', async () => {
  const page = await application.open();
  let isLost = false;
  await page.route(/documents:commit/, async route => {
    // Only the first commit that mentions `product_line` is caught. Others pass, and so does the
    // repeated attempt, because `isLost` is set by then.
    if (isLost || !route.request().postData()?.includes('product_line')) return route.continue();
    isLost = true;
    await route.fetch(); // the record is written
    // The network goes before the request is aborted, so the page is already offline when it
    // learns of the failure.
    await page.context().setOffline(true);
    await route.abort();
  });
  await fillAccount(page, 'Supporter', 'Tom Perrin', 'tom@korvel.test');
  await shownText(page, 'Pas de réseau. Vérifiez votre connexion.').waitFor();
  expect(isLost).toBe(true);
  await page.context().setOffline(false);
  // The same button is pressed again with the form as it was. The backend already holds the
  // record, so a second one would show in the count below.
  await button(page, 'Créer mon compte').click();
  await button(page, 'Entrer dans Korvel Supporter').click();
  await shownText(page, 'Vérifiez votre email').waitFor();
  const accounts = application.backend.records.list('users').filter(({ data }) => data.email === 'tom@korvel.test');
  expect(accounts).toHaveLength(1);
});
