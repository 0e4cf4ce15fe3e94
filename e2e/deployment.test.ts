/** A page that stays open during a deployment. */
import type { Page } from 'playwright-core';
import { journey, serveApplication, WIDE } from './browser';
import { button, openFriendlies, openPane, shownText, signIn } from './steps';

const application = serveApplication();

/**
 * Playwright tests this against the whole URL. The $ means that an address with anything after .js
 * is left alone.
 */
const LATE_SCRIPT = /\/late-\w+\.js$/;
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).first();

/** What hosts do for a file that they don't have. */
async function answerScriptsWithThePage(page: Page): Promise<string> {
  // page.request goes to the host directly, past any page.route handler, so this is the page as it
  // is really served.
  const html = await (await page.request.get(page.url())).text();
  // The status defaults to 200, so the request itself succeeds and only the content turns out not
  // to be a script.
  await page.route(LATE_SCRIPT, route => route.fulfill({ contentType: 'text/html', body: html }));
  return html;
}

async function openClub(): Promise<Page> {
  const page = await application.open(WIDE);
  await signIn(page, 'Club', 'club@korvel.test');
  await heading(page, 'Accueil').waitFor();
  return page;
}

journey('a script that the host answered with its page is asked for again', async () => {
  const page = await openClub();
  await answerScriptsWithThePage(page);
  await openPane(page, 'finances');
  await shownText(page, 'Chargement impossible').waitFor();

  // The route has to go before the click, or the retry would receive HTML again.
  await page.unroute(LATE_SCRIPT);
  await button(page, 'Réessayer').click();
  await shownText(page, 'Nouvelle écriture').waitFor();
  // count() doesn't wait. It is read only after the pane has appeared, when a notice about an
  // update would have had its chance to show.
  expect(await page.getByText('Korvel a été mis à jour').count()).toBe(0);
});

journey('after a deployment the page offers to reload, and keeps what was typed until that is agreed', async () => {
  const page = await openClub();
  await openFriendlies(page);
  const search = page.getByPlaceholder('Club, ville, niveau…');
  await search.fill('Ormeaux');

  const html = await answerScriptsWithThePage(page);
  // The page's address now names another index script than the one that is running, which is the
  // difference from the journey above, where the page is unchanged and only a retry is offered. No
  // such script is needed, as the routes are gone before the page reloads.
  const body = html.replace(/\/index-\w+\.js/, '/index-next.js');
  await page.route(page.url(), route => route.fulfill({ contentType: 'text/html', body }));
  await openPane(page, 'finances');
  await heading(page, 'Nouvelle version').waitFor();
  await button(page, /^Korvel a été mis à jour/).click();
  await button(page, 'Plus tard').click();
  await openPane(page, 'matches');
  // The field would be empty if anything had reloaded the page before the user agreed.
  expect(await search.inputValue()).toBe('Ormeaux');

  await openPane(page, 'finances');
  // Without this the reloaded page would ask for /index-next.js, and its late scripts would still
  // be answered with HTML.
  await page.unrouteAll();
  await button(page, 'Recharger la page').click();
  // The wait for the load starts before the click, since a quick reload could otherwise be over
  // before anyone listened.
  await Promise.all([page.waitForEvent('load'), button(page, 'Recharger').click()]);
  await openPane(page, 'finances');
  await shownText(page, 'Nouvelle écriture').waitFor();
});
