/**
 * What people expect of any page: the Back button, Escape, a focus that isn't lost, and hover
 * feedback.
 */
import type { Locator, Page } from 'playwright-core';
import { until } from '../tests/until';
import { journey, PHONE, serveApplication, WIDE } from './browser';
import { button, GUEST_LOGIN, HOME_TITLES, openMatchArea, openPane, openSignIn, signIn, signInLayer } from './steps';

/**
 * The server and the browser start before the first journey and stop after the last, so
 * `application` can be used only inside a journey: its members throw at any other time.
 */
const application = serveApplication();

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).first();
/**
 * `and` keeps the control only while it is itself the focused element, so focus on something
 * inside it doesn't count. It waits for that moment instead of looking once.
 */
const hasFocus = (control: Locator) => control.and(control.page().locator(':focus')).waitFor();
/**
 * The computed value comes back normalised, a white background as `rgb(255, 255, 255)`. It is read
 * once, so a style that is still changing has to be polled by the caller.
 */
const styleOf = (element: Locator, property: string) =>
  element.evaluate((each, name) => getComputedStyle(each).getPropertyValue(name), property);

async function openAs(universe: keyof typeof HOME_TITLES, viewport = PHONE): Promise<Page> {
  const page = await application.open(viewport);
  await signIn(page, universe, `${universe.toLowerCase()}@korvel.test`);
  await heading(page, HOME_TITLES[universe]).waitFor();
  return page;
}

/** Presses Back, and waits until the application is on its extra history entry again. */
async function goBack(page: Page): Promise<void> {
  // The listener has to be there before `history.back()`, whose event comes later. An event
  // without a state is passed over and the listener stays for the next. The promise lives in the
  // page, so this suits only a Back that remains in the application.
  await page.evaluate(
    () =>
      new Promise<void>(resolve => {
        addEventListener('popstate', ({ state }) => state && resolve());
        history.back();
      }),
  );
}

/** From the coach's home to the form of a new training, which is pushed over the match area. */
async function openTrainingForm(page: Page): Promise<Locator> {
  // The locator returned is looked up only when it is used, so the caller's first action on it is
  // what waits for the form.
  await openMatchArea(page);
  await page.getByRole('tab', { name: /^Convoc/ }).click();
  await button(page, 'Créer une convocation').click();
  await button(page, /^Entraînement, /).click();
  return page.getByLabel('Lieu (stade, adresse…)');
}

// Each Back must take away one layer and no more, so after every step the journey checks what
// went, and once what stayed.
journey('Back closes a dialog, a sheet, then the tab, and leaves the application only from its home', async () => {
  const page = await openAs('Club');
  await button(page, 'Créer — actions').click();
  await page.getByRole('dialog').waitFor();
  await goBack(page);
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await openPane(page, 'club');
  await button(page, 'Se déconnecter').click();
  await page.getByRole('alertdialog').waitFor();
  await goBack(page);
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  // The club tab is still selected: that Back was spent on the dialog alone.
  await page
    .getByTestId('shell-tab-club')
    .and(page.getByRole('tab', { selected: true }))
    .waitFor();

  await goBack(page);
  await page
    .getByTestId('shell-tab-today')
    .and(page.getByRole('tab', { selected: true }))
    .waitFor();
  // Not `goBack`, which would wait in a document that is being left. A new page starts at
  // about:blank, so that is the entry before the application's first.
  await page.evaluate(() => history.back());
  await page.waitForURL('about:blank');
});

journey('Back closes the sign-in form, also after a reload', async () => {
  const page = await application.open();
  // The second round starts from a reloaded page, whose history and its state outlive the reload.
  for (let visit = 0; visit < 2; visit++) {
    await openSignIn(page, 'Joueur');
    await page.getByLabel('Email', { exact: true }).click();
    await goBack(page);
    await signInLayer(page).waitFor({ state: 'detached' });
    await page.reload();
  }
});

journey('Escape in a field only leaves the field, and a closed screen gives the focus back', async () => {
  const page = await openAs('Coach');
  const place = await openTrainingForm(page);
  await place.fill('Stade des Tilleuls');
  // This Escape may only take the focus away. The text must survive it, which the value read after
  // the click proves.
  await page.keyboard.press('Escape');
  expect(await page.locator('input:focus').count()).toBe(0);
  await place.click(); // the form is still there
  expect(await place.inputValue()).toBe('Stade des Tilleuls');

  // The click above put the focus back into the field, so it takes two: the first leaves the
  // field, the second closes the form and uncovers the choice of kinds.
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await button(page, /^Entraînement, /).waitFor();
  await goBack(page);
  await button(page, 'Abandonner').click();
  // This button opened the whole flow, so the focus belongs there once the flow has been
  // abandoned.
  await hasFocus(button(page, 'Créer une convocation'));
});

journey('the focus follows into a pane or a screen that opens, and stays on a tab bar', async () => {
  const page = await openAs('Coach');
  // Focus left behind in a hidden layer doesn't count. The locator is looked up anew at each use,
  // so it follows the focus from screen to screen.
  const focused = page.locator(':focus:not(body, [aria-hidden=true] *)');
  await focused.waitFor(); // the sign-in form had it

  await openPane(page, 'plus');
  await button(page, 'Se déconnecter').waitFor();
  // Opening a pane from the bar must leave the focus on the tab.
  await hasFocus(page.getByTestId('shell-tab-plus'));
  await button(page, 'Matchs').press('Enter');
  // The search goes only through what lies inside the focused element, so it succeeds only once
  // the focus has moved to a container of the new screen. The steps below rely on the same.
  await focused.getByRole('button', { name: 'Amicaux et tournois' }).press('Enter');
  await focused.getByRole('tab', { name: /^Convoc/ }).click();
  await button(page, 'Créer une convocation').press('Enter');
  await focused.getByRole('button', { name: /^Entraînement, / }).press('Enter');
  await focused.getByLabel('Lieu (stade, adresse…)').waitFor(); // the step that held the focus is gone
});

for (const viewport of [PHONE, WIDE])
  journey(`at ${viewport.width} points the coach's bar tells the current page and answers the mouse`, async () => {
    const page = await openAs('Coach', viewport);
    await openPane(page, 'plus');
    // Only the end of the test id is compared, since the item is named differently in the narrow
    // and the wide layout.
    await page.locator('[aria-current=page][data-testid$=-plus]').waitFor();
    expect(await page.locator('[aria-selected]:not([role=tab])').count()).toBe(0);

    // Either layout's name will do, but just one element may match: a screenshot of two is
    // refused.
    const home = page.getByTestId(/^shell-(tab|row)-today$/);
    const resting = await home.screenshot();
    await home.hover();
    // The pictures are compared byte by byte, so the slightest change under the mouse is enough.
    // The resting one has to be taken before the hover.
    expect((await home.screenshot()).equals(resting)).toBe(false);
  });

journey('dialogs have a bold title, and are light while the coach’s look is', async () => {
  const page = await openAs('Coach', WIDE);
  const dialog = page.getByRole('alertdialog');
  await openPane(page, 'profil');
  await page.getByRole('radio', { name: 'Clair' }).click();
  await button(page, 'Se déconnecter').click();
  expect(await styleOf(dialog, 'background-color')).toBe('rgb(255, 255, 255)');
  // Only the start is compared, as the computed value may list fallback fonts after the first.
  expect(await styleOf(dialog.getByRole('heading'), 'font-family')).toMatch(/^Inter_700Bold/);

  await dialog.getByRole('button').last().click();
  await button(page, GUEST_LOGIN).waitFor();
  // The light look was the coach's choice and ends with the session. It is polled, because the
  // page's colours may change after the sign-in button has appeared.
  await until(async () => expect(await styleOf(page.locator('body'), 'color-scheme')).toBe('dark'));
});
