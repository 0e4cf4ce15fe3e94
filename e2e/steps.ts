/** What people do at the start of nearly every journey. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** The tab before the active one stays in the page, hidden. */
export const shownText = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

export const openTab = (page: Page, tab: string) => page.getByTestId(`main-tab-${tab}`).click();

/** From a guest's home: chooses the universe, which opens the form, and sends it. */
export async function signIn(page: Page, universe: string, email: string, password = demoPassword): Promise<void> {
  await button(page, 'Changer d’univers').click();
  await button(page, new RegExp(`^Korvel ${universe}`)).click();
  await page.getByLabel('Email', { exact: true }).fill(email);
  await page.getByLabel('Mot de passe', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

export async function signOut(page: Page): Promise<void> {
  await button(page, 'Se déconnecter').click();
  await button(page, 'Se connecter').waitFor();
}
