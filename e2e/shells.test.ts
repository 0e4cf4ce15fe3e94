/** The shells of the club and of the coach, whose panes are loaded lazily. */
import type { Page } from 'playwright-core';
import { journey, PHONE, serveApplication, WIDE } from './browser';
import { auditControls } from './controls';
import { button, HOME_TITLES, openMatchArea, openPane, shownText, signIn } from './steps';

const application = serveApplication();

/**
 * The same title may stand in several headings; the first is enough.
 */
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).first();

/**
 * Errors are collected from before the sign-in, so that those of the first screen count too.
 * `crashes` goes on filling after the return, which is why each journey that uses it compares it
 * at its end.
 */
async function openAs(universe: keyof typeof HOME_TITLES, email: string, viewport: typeof PHONE) {
  const page = await application.open(viewport);
  const crashes: string[] = [];
  page.on('pageerror', ({ message }) => crashes.push(message));
  await signIn(page, universe, email);
  await heading(page, HOME_TITLES[universe]).waitFor();
  return { page, crashes };
}

journey('a club opens every destination of its sidebar', async () => {
  const { page, crashes } = await openAs('Club', 'club@korvel.test', WIDE);
  // `all` takes the rows present at that moment without waiting. That works here because `openAs`
  // has already waited for the home heading.
  const rows = await page.getByTestId(/^shell-row-/).all();
  // Without a fixed number, an empty or shortened sidebar would pass the loop unnoticed.
  expect(rows).toHaveLength(25);
  for (const row of rows) {
    await row.click();
    // A row's label is also the heading expected on its page, with "Reels" as the one exception.
    const name = (await row.getAttribute('aria-label')) ?? '';
    await heading(page, name === 'Reels' ? 'KORVEL RÉELS' : name).waitFor();
    // A lazy pane can fail only once its loading has ended, and `count` doesn't wait. Reading it
    // earlier could miss the failure.
    await page.getByRole('progressbar', { name: 'Chargement', exact: true }).waitFor({ state: 'hidden' });
    expect(await page.getByText('Chargement impossible').count()).toBe(0);
  }
  expect(crashes).toEqual([]);
  await page.close();
});

journey('narrowing a coach’s window brings the tab bar, and keeps the chapter and what was typed', async () => {
  const { page, crashes } = await openAs('Coach', 'coach@korvel.test', WIDE);
  await openMatchArea(page);
  const search = page.getByPlaceholder('Club, ville, niveau…');
  await search.fill('Ormeaux');

  // The locator `search` looks the field up anew at each use, so it also serves after the layout
  // has changed.
  await page.setViewportSize(PHONE);
  await page.getByTestId('shell-tab-plus').waitFor();
  expect(await page.getByTestId('shell-sidebar').count()).toBe(0);
  await search.click(); // only what is in the window and within reach takes a click
  expect(await search.inputValue()).toBe('Ormeaux');
  await shownText(page, 'Glissez · 5/7').waitFor();

  // Two steps back lead through the match area to the home page, so the narrowing has kept the way
  // that was taken in the wide window.
  await page.goBack();
  await button(page, 'Amicaux et tournois').waitFor();
  await page.goBack();
  await heading(page, HOME_TITLES.Coach).waitFor();
  expect(crashes).toEqual([]);
  await page.close();
});

// Each of the two shells is audited three times: its home page on a phone, then the "plus" pane on
// a phone and in a wide window.
for (const [universe, email] of [
  ['Club', 'club@korvel.test'],
  ['Coach', 'coach@korvel.test'],
] as const)
  journey(`every control of the ${universe} shell has a name, a role, 44 points and a visible focus`, async () => {
    const { page } = await openAs(universe, email, PHONE);
    expect((await auditControls(page)).faults).toEqual([]);
    await openPane(page, 'plus');
    await button(page, 'Se déconnecter').waitFor();
    for (const viewport of [PHONE, WIDE]) {
      await page.setViewportSize(viewport);
      // The new size is set before the page has redrawn itself. Waiting for the part that belongs
      // to it keeps the audit from measuring the old layout.
      await page.getByTestId(viewport === WIDE ? 'shell-sidebar' : 'shell-tab-plus').waitFor();
      expect((await auditControls(page)).faults).toEqual([]);
    }
    await page.close();
  });
