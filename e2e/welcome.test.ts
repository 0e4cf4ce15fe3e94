/*
 * Checks what a visitor sees before signing in: the language, the background and the state of the
 * connection, which must follow the browser as it goes offline and back, and the message on a page
 * that has lost the mark of its local backend.
 */
import { journey, serveApplication, WIDE } from './browser';

const application = serveApplication();

journey('the application opens dark and in French, and finds its backend again after a break', async () => {
  const page = await application.open();
  await page.getByRole('heading', { name: 'Korvel' }).waitFor();
  await page.getByText('Connecté au serveur').waitFor();
  expect(
    await page.evaluate(() => [document.documentElement.lang, getComputedStyle(document.body).backgroundColor]),
  ).toEqual(['fr', 'rgb(0, 0, 0)']);

  await page.context().setOffline(true);
  await page.getByText('Pas de connexion').waitFor();
  await page.context().setOffline(false);
  await page.getByText('Connecté au serveur').waitFor({ timeout: 30_000 });
});

journey('a build for production without settings says so', async () => {
  const page = await application.open(WIDE, async opening => {
    // Elsewhere than on the local backend, the page lacks the mark that points to it.
    await opening.route(/\/$/, async route => {
      // Only the mark is cut from the page as served; the rest of the answer is passed on.
      const answer = await route.fetch();
      await route.fulfill({ response: answer, body: (await answer.text()).replace(/<meta name="korvel[^>]*>/, '') });
    });
  });
  await page.getByText('Firebase non configuré').waitFor();
  // Counting does not wait, so it proves something only after the message above has appeared.
  expect(await page.getByText('au serveur…').count()).toBe(0);
});
