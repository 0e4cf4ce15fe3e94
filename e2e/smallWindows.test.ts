/** The smallest phone, and a browser zoomed to 200 %. */
import type { Locator, Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, openFriendlies, openTab, shownText } from './steps';

const application = serveApplication();
const SMALL_PHONE = { width: 320, height: 568 };
const ZOOMED = { width: 640, height: 400 };

const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name }).filter({ visible: true }).first();

/** Waits, without scrolling, until nothing clips or covers the element's bottom edge. */
async function comesIntoSight(target: Locator): Promise<void> {
  // Runs inside the page, so it can use nothing from the test's own scope. A missing element gives
  // undefined, which counts as not yet in sight.
  const isInSight = (element: Element | null) => {
    const box = element?.getBoundingClientRect();
    // The probe lies 2 px above the bottom edge, halfway across. In a 320 × 568 window, a box with
    // x 20, width 280 and bottom 560 is probed at (160, 558). Had its bottom been at 600, the
    // point would lie outside the window, `elementFromPoint` would give null, and `contains(null)`
    // is false.
    return box && element?.contains(document.elementFromPoint(box.x + box.width / 2, box.bottom - 2));
  };
  await target.page().waitForFunction(isInSight, await target.elementHandle());
}

journey('a player answers on the smallest phone without scrolling', async () => {
  const page = await phoneOf(application, 'Samuel Okoye', 'Joueur');
  await page.setViewportSize(SMALL_PHONE);
  // A locator is looked up afresh at each use, so the same one serves on the first screen and
  // again behind the tab.
  const yes = page.getByRole('button', { name: 'Oui', exact: true }).filter({ visible: true }).first();
  await comesIntoSight(yes);
  await openTab(page, 'matchs');
  await tab(page, /^Convoc/).click();
  await comesIntoSight(yes);
});

journey('a zoomed form shows its first error at each refusal', async () => {
  const page = await phoneOf(application, 'Hélène Marchand', 'Club');
  await page.setViewportSize(ZOOMED);
  await openFriendlies(page);
  await button(page, '+ Proposer un match').click();

  await page.getByLabel('Date souhaitée').fill('16/03/2030');
  await page.getByLabel('Créneau horaire').fill('99:99');
  // Clicking a field scrolls to it and moves the focus there, so each refusal has to bring the
  // error back into view.
  for (const farAway of ['Votre club', 'Commentaires']) {
    await page.getByLabel(farAway, { exact: true }).click();
    await button(page, 'Envoyer l’invitation').click();
    await comesIntoSight(shownText(page, /^Heure invalide/));
  }

  // The field has the focus already, so the browser scrolls nothing by itself.
  await shownText(page, 'Invitation club ↔ club').scrollIntoViewIfNeeded();
  // A real click would first scroll to the button and undo the line above. The dispatched event
  // leaves the scroll position alone.
  await button(page, 'Envoyer l’invitation').dispatchEvent('click');
  await comesIntoSight(shownText(page, /^Heure invalide/));
});
