/** What people do at the start of nearly every journey. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { FileChooser, Locator, Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { until } from '../tests/until.ts';
import { folderOf } from './browser.ts';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** The tab before the active one stays in the page, hidden. */
export const shownText = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

/** Reads a message of the application, a dialog or a passing notice, and closes it. */
export async function hears(page: Page, text: string | RegExp): Promise<void> {
  const close = page.getByRole('button', { name: /^(OK|Fermer)$/ });
  const message = page
    .locator('[role=alertdialog], [role=status]')
    .filter({ has: page.getByText(text), visible: true })
    .filter({ has: close })
    .first();
  await message.waitFor();
  // A notice may go by itself in the meantime.
  await Promise.race([message.locator(close).click(), message.waitFor({ state: 'hidden' })]);
}

/**
 * For a button in a pager whose page still glides in, or that is disabled for a moment, such as one in a row that has
 * just moved. A plain `click` would scroll sideways between its retries, and so turn the page.
 */
export async function clickWhenEnabled(target: Locator): Promise<void> {
  const button = await target.elementHandle();
  await target.page().waitForFunction(element => {
    const { left, right } = element?.getBoundingClientRect() ?? { left: 0, right: 0 };
    return left >= 0 && right <= innerWidth;
  }, button);
  await button?.waitForElementState('enabled');
  await target.click();
}

/** By keyboard, because what still loads may move a button away between the press and the release of a mouse. */
export async function hand(control: Locator, file: Parameters<FileChooser['setFiles']>[0]): Promise<void> {
  const [chooser] = await Promise.all([control.page().waitForEvent('filechooser'), control.press('Enter')]);
  await chooser.setFiles(file);
}

/** By keyboard too. A page that is still reading ignores the control. */
export const refresh = (page: Page) =>
  button(page, 'Actualiser').and(page.locator(':not([aria-busy=true])')).press('Enter');

export const openTab = (page: Page, tab: string) => page.getByTestId(`main-tab-${tab}`).click();

/** A destination of a pole's shell, on its tab bar or in its sidebar. */
export const openPane = (page: Page, id: string) => page.getByTestId(new RegExp(`^shell-(tab|row)-${id}$`)).click();

/** The title of the first pane of a pole's shell. */
export const HOME_TITLES = { Club: 'AS Valserre', Coach: 'Tableau de bord' } as const;

/** From the coach's home or menu to the match area, which lies behind the next matches. */
export async function openMatchArea(coach: Page): Promise<void> {
  await button(coach, 'Matchs').click();
  await button(coach, 'Amicaux et tournois').click();
}

/** From any pane of the club's shell to its friendlies, in the match area behind the club's own matches. */
export async function openFriendlies(club: Page): Promise<void> {
  await openPane(club, 'matches');
  await button(club, 'Amicaux').click();
}

/**
 * Fails the requests for lazy scripts that contain one of these names, as long as the name is in
 * the list.
 */
export const loseScripts = (page: Page, names: readonly string[]) =>
  page.route(/\/late-\w+\.js$/, route => {
    const script = readFileSync(join(folderOf('web'), new URL(route.request().url()).pathname), 'utf8');
    return names.some(name => script.includes(name)) ? route.abort() : route.continue();
  });

/** Without their dock, players get the phone's bar, which has a menu. */
export const PLAYERS_DOCK = 'JoueurGameTabBar';

export const signInLayer = (page: Page) => page.getByRole('dialog', { name: 'Connexion', exact: true });

/** The way in from a guest's home, for the universe that the device is in. */
export const GUEST_LOGIN = 'Déjà un compte ? Se connecter';

/** From a guest's home: choosing another universe opens the form too. */
export async function openSignIn(page: Page, universe: string): Promise<void> {
  const current = button(page, /, changer d’univers$/);
  if ((await current.getAttribute('aria-label'))?.startsWith(`${universe},`)) return button(page, GUEST_LOGIN).click();
  await current.click();
  const picker = page.getByLabel('Choisissez votre univers');
  const isWide = (page.viewportSize()?.width ?? 0) >= 900;
  await (isWide
    ? picker.getByRole('button', { name: `Univers ${universe}`, exact: true })
    : picker.getByRole('tab', { name: universe, exact: true })
  ).click();
  await picker.getByRole('button', { name: `Entrer dans ${universe}`, exact: true }).click();
}

export async function sendSignIn(page: Page, email: string, password = demoPassword): Promise<void> {
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel(/^(Mot de passe|Password)$/).fill(password);
  await page.keyboard.press('Enter');
}

/** Waits for the end of the welcome, and closes the choice of universes, which only a club's account has. */
export async function passWelcome(page: Page, isClub = false): Promise<void> {
  await signInLayer(page).waitFor({ state: 'detached' });
  if (!isClub) return;
  const universes = page.getByLabel('Choisissez votre univers');
  await universes.waitFor({ state: 'attached' });
  // Not by mouse: a notice may lie over the button.
  const close = universes.getByRole('button', { name: 'Fermer', exact: true, disabled: false });
  // A button takes clicks a moment after it looks enabled, so the first one may be lost.
  await until(async () => {
    await close.dispatchEvent('click', undefined, { timeout: 1000 }).catch(() => {});
    if (await universes.count()) throw new Error('The choice of universes stays open');
  });
}

/** All the way from a guest's home into the application. */
export async function signIn(page: Page, universe: string, email: string, password = demoPassword): Promise<void> {
  await openSignIn(page, universe);
  await sendSignIn(page, email, password);
  await passWelcome(page, ['Club', 'Président'].includes(universe));
}

/** From the profile tab. Notices at the top of the page may cover its chapters for some seconds, hence the keyboard. */
export async function signOut(page: Page): Promise<void> {
  await page.getByRole('tab', { name: /^réglages$/i }).press('Enter');
  await button(page, 'Se déconnecter').click();
  await button(page, 'Déconnexion').click();
  await button(page, GUEST_LOGIN).waitFor();
}
