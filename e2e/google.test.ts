/*
 * Takes players through Google sign-in in its popup window and checks the outcome twice: on
 * screen, and in the identities stored with the backend's accounts. The journeys open the sign-in
 * page, answer in the popup through answerGoogle, then read the accounts directly through
 * providersOf. Waits for visible text come before those reads, because the reads themselves don't
 * retry.
 */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { journey, serveApplication, WIDE } from './browser';
import { button, openSignIn, passWelcome, shownText } from './steps';

const application = serveApplication();

/**
 * Undefined means that no account has this email, an empty list that the account exists with
 * nothing linked. The journeys rely on the difference.
 */
const providersOf = (email: string) => application.backend.accounts.find(email)?.identities.map(one => one.provider);

async function openGoogle(page: Page): Promise<Page> {
  // A press before its request is prepared only says so.
  const ready = button(page, 'Se connecter avec Google').and(page.locator(':not([aria-busy=true])'));
  // The wait for the popup starts before the click, since a window that opened earlier than the
  // wait would be missed.
  const [google] = await Promise.all([page.waitForEvent('popup'), ready.click()]);
  return google;
}

/** Google's window closes by itself once it has answered. */
async function answerGoogle(page: Page, email: string, answer = 'Continuer'): Promise<void> {
  const google = await openGoogle(page);
  await google.getByLabel('Adresse').fill(email);
  // The wait for the close also starts first. The click event is dispatched straight to the
  // button, without the pointer steps of an ordinary click, in a window that goes away as a
  // result.
  await Promise.all([google.waitForEvent('close'), button(google, answer).dispatchEvent('click')]);
}

journey('a password account is linked to Google once, and opens by Google alone on the next device', async () => {
  const email = 'joueur@korvel.test';
  const page = await application.open();
  await openSignIn(page, 'Joueur');
  await answerGoogle(page, email);
  const sheet = page.getByRole('dialog', { name: 'Lier Google' });
  await sheet.getByLabel('Mot de passe Korvel').fill('hors-jeu');
  await page.keyboard.press('Enter');
  await sheet.getByText('Email ou mot de passe incorrect.').waitFor();
  // A wrong password must leave the account unlinked: still an empty list, not undefined.
  expect(providersOf(email)).toEqual([]);

  await sheet.getByLabel('Mot de passe Korvel').fill(demoPassword);
  await button(page, 'Lier Google').click();
  await passWelcome(page);
  await shownText(page, 'Karim Benali').waitFor();
  expect(providersOf(email)).toEqual(['google.com']);

  const next = await application.open(WIDE);
  await openSignIn(next, 'Joueur');
  // No password is typed this time, so reaching the name shows that the stored link is enough.
  await answerGoogle(next, email);
  await passWelcome(next);
  await shownText(next, 'Karim Benali').waitFor();
});

journey('a closed window says nothing, a refusal is told, and a newcomer is led to the sign-up', async () => {
  const page = await application.open();
  await openSignIn(page, 'Joueur');
  await (await openGoogle(page)).close();
  // The button is enabled again once the app has noticed the closed window. Only then does a count
  // of zero alerts mean anything, as count() doesn't wait.
  await page.getByRole('button', { name: 'Se connecter avec Google', disabled: false }).waitFor();
  expect(await page.getByRole('alert').count()).toBe(0);

  await answerGoogle(page, 'lea@korvel.test', 'Refuser');
  await shownText(page, 'Connexion Google refusée.').waitFor();
  expect(providersOf('lea@korvel.test')).toBeUndefined();

  await answerGoogle(page, 'lea@korvel.test');
  await shownText(page, 'Email fourni par votre connexion Google').waitFor();
  expect(await page.getByLabel('Email', { exact: true }).last().inputValue()).toBe('lea@korvel.test');
  // The account already exists with its Google identity while the sign-up form is still open.
  expect(providersOf('lea@korvel.test')).toEqual(['google.com']);
});
