/*
 * Checks the main tabs of a player at two window sizes, and their overflow menu when its script
 * can't be fetched. Each journey signs in on a page of its own.
 */
import { until } from '../tests/until';
import { journey, PHONE, serveApplication, WIDE } from './browser';
import { button, loseScripts, openTab, PLAYERS_DOCK, shownText, signIn } from './steps';

const application = serveApplication();

journey('a wide window has the side rail, and narrowing it brings the bar and keeps the screen', async () => {
  const page = await application.open(WIDE);
  await signIn(page, 'Joueur', 'joueur@korvel.test');
  await shownText(page, 'Karim Benali').waitFor();
  await openTab(page, 'profil');
  // A handle keeps hold of this very node, where a locator would also accept a new copy. If the
  // screen were rebuilt on narrowing, `isConnected` would be false.
  const chapter = await page.getByRole('tab', { name: /^vitrine$/i }).elementHandle();
  const tabs = () =>
    page
      .getByRole('tablist')
      .filter({ has: page.getByTestId('main-tab-profil') })
      .boundingBox();
  expect(await tabs()).toMatchObject({ x: 0, y: 0, height: WIDE.height });

  await page.setViewportSize(PHONE);
  // The bar's top must lie within the last 120 px of the window. While there is no box, the
  // comparison fails and is tried again.
  await until(async () => expect((await tabs())?.y).toBeGreaterThan(PHONE.height - 120));
  expect(await chapter?.evaluate(control => control.isConnected)).toBe(true);
  await page.close();
});

journey('a menu that could not be fetched says so, and opens once the network is back', async () => {
  const lost = [PLAYERS_DOCK, 'TabOverflowSheet'];
  const page = await application.open(PHONE, async opening => void (await loseScripts(opening, lost)));
  await signIn(page, 'Joueur', 'joueur@korvel.test');
  await button(page, 'Plus d’onglets').click();
  await shownText(page, 'Chargement impossible').waitFor();
  await button(page, 'OK').click();

  // `loseScripts` reads this array at each request, so removing the last name lets the menu's
  // script through. The dock's name stays, which keeps the bar with its menu.
  lost.pop();
  await button(page, 'Plus d’onglets').click();
  await button(page, /^Covoit/).waitFor();
  await page.close();
});
