/*
 * Checks that tabs and sheets end up fully shown or gone even if the animation engine misreports
 * its ends, and that the focus keeps to what is on screen. Each journey starts from openWithMenu,
 * which signs a player in and returns the locators they share. Looks are read from computed styles
 * and polled with until, since an animation takes time, while what must hold at every moment is
 * checked at once.
 */
import type { Locator, Page } from 'playwright-core';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { wasFaultyEngineAsked, withFaultyEngine } from './faultyEngine';
import { button, loseScripts, openTab, PLAYERS_DOCK, shownText, signIn } from './steps';

const application = serveApplication();

const AGENDA = 'Toute la saison, un seul agenda.';

async function openWithMenu(prepare?: (page: Page) => Promise<void>) {
  const page = await application.open(undefined, async opening => {
    // Changes to the engine have to be made while the page is opening, before the application uses
    // it.
    await prepare?.(opening);
    await loseScripts(opening, [PLAYERS_DOCK]);
  });
  await signIn(page, 'Joueur', 'joueur@korvel.test');
  await shownText(page, 'Karim Benali').waitFor();
  // Hidden headings are included on purpose. Otherwise a tab merely marked as hidden for screen
  // readers would drop out of the search, and a wait for "hidden" would pass while it could still
  // be seen.
  const heading = (name: string | RegExp) => page.getByRole('heading', { name, exact: true, includeHidden: true });
  return { page, heading, menu: button(page, 'Plus d’onglets'), sheet: page.getByRole('dialog') };
}

/** How an element actually looks, with its ancestors' styles applied. */
const lookOf = (element: Locator) =>
  element.evaluate(start => {
    // Opacity isn't inherited in computed styles, so it is multiplied on the way up: 0.5 inside a
    // parent of 0.5 gives 0.25. One ancestor with a transform that moves or scales is enough to
    // set displaced, and it stays set; "none" counts as the identity.
    const look = { opacity: 1, displaced: false };
    for (let view: Element | null = start; view; view = view.parentElement) {
      const { opacity, transform } = getComputedStyle(view);
      look.opacity *= Number(opacity);
      look.displaced ||= !new DOMMatrix(transform).isIdentity;
    }
    return look;
  });
const arrives = (element: Locator) =>
  until(async () => expect(await lookOf(element)).toEqual({ opacity: 1, displaced: false }));
/**
 * An element contains itself, so this works for a single button as well as for a whole sheet.
 */
const holdsFocus = (element: Locator) => element.evaluate(view => view.contains(document.activeElement));

for (const fault of ['never reports an end', 'reports every end twice'] as const)
  journey(`people arrive where they go with an engine that ${fault}`, async () => {
    const { page, heading, menu, sheet } = await openWithMenu(withFaultyEngine(fault));

    // Back and forth before anything has ended.
    for (const tab of ['matchs', 'home', 'matchs', 'home', 'matchs']) await openTab(page, tab);
    // The last press was on "matchs", so its heading must be the one left, at full opacity and in
    // its place.
    await arrives(heading(AGENDA));
    await heading('Bonjour Karim').waitFor({ state: 'hidden' });

    // Back to a tab that has faded out: a late end callback of that fade must not hide it again.
    await openTab(page, 'home');
    await heading(AGENDA).waitFor({ state: 'hidden' });
    await openTab(page, 'matchs');
    await heading('Bonjour Karim').waitFor({ state: 'hidden' });
    await arrives(heading(AGENDA));

    await menu.click();
    await sheet.waitFor();
    await page.keyboard.press('Escape');
    // Pressed without waiting for the sheet to be gone, so closing and reopening may overlap. The
    // end of the first must not take the reopened sheet away.
    await menu.click();
    await arrives(sheet.getByRole('heading'));
    await button(page, /^Covoit/).click();
    await sheet.waitFor({ state: 'detached' });
    await arrives(heading(/^trajets$/i));

    // Proves that the faulty engine was really in use; with an ordinary one the journey would pass
    // and show nothing.
    expect(await wasFaultyEngineAsked(page)).toBe(true);
    await page.close();
  });

journey('the focus stays inside a sheet, and Escape closes it and gives the focus back', async () => {
  const { page, heading, menu, sheet } = await openWithMenu();
  await openTab(page, 'matchs');
  // Opened from the keyboard, which puts the focus on the menu button, the place it has to return
  // to.
  await menu.press('Enter');
  await until(async () => expect(await holdsFocus(sheet)).toBe(true));

  // Two presses more than there are buttons carry the focus past the end and round again: with
  // five buttons, seven presses in each direction.
  const stops = await sheet.getByRole('button').count();
  for (const key of ['Tab', 'Shift+Tab'])
    for (let presses = 0; presses < stops + 2; presses += 1) {
      await page.keyboard.press(key);
      // Checked after each press without a retry, because a single step outside the sheet is
      // already a failure.
      expect(await holdsFocus(sheet)).toBe(true);
    }

  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });
  await until(async () => expect(await holdsFocus(menu)).toBe(true));

  // That press was the sheet's alone; without a sheet, Escape leads back from a tab that has no place on the bar.
  await menu.click();
  await button(page, /^Covoit/).click();
  await arrives(heading(/^trajets$/i));
  await page.keyboard.press('Escape');
  // Escape returns to the tab that was open before the menu was used.
  await arrives(heading(AGENDA));
  await page.close();
});

journey('a tab that waits behind the active one is reached by neither the keyboard nor a screen reader', async () => {
  const { page, heading } = await openWithMenu();
  await openTab(page, 'profil');
  // A handle stays bound to this one element, whereas a locator would search again each time. That
  // lets the last check tell a kept tab from one built anew.
  const chapter = await page.getByRole('tab', { name: /^vitrine$/i }).elementHandle();
  // The browser ignores focus() on an element that can't take it and raises no error, so the
  // result is read from the active element.
  const takesFocus = () =>
    chapter?.evaluate(control => {
      control.focus();
      return document.activeElement === control;
    });
  expect(await takesFocus()).toBe(true);

  await openTab(page, 'matchs');
  expect(await takesFocus()).toBe(false); // from the start of its fade
  // A search by role leaves out what is hidden from assistive technology, so zero means that a
  // screen reader doesn't meet the tab either.
  expect(await page.getByRole('tab', { name: /^vitrine$/i }).count()).toBe(0);
  await arrives(heading(AGENDA));

  await openTab(page, 'profil');
  expect(await takesFocus()).toBe(true); // the very same element: the tab was kept
  await page.close();
});
