/*
 * Tries the ways through the sign-in form and out again: wrong, forgotten and remembered
 * passwords, an unconfirmed address, a sign-out, and scripts that fail or never arrive. The page
 * is worked as a person would, while mails are followed in a page of their own. What the browser
 * has stored is read directly, because leftovers there wouldn't show on the screen. The journeys
 * share one application, and each opens a fresh page.
 */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { journey, PHONE, serveApplication, WIDE } from './browser';
import { auditControls } from './controls';
import { followMail } from './phones';
import {
  button,
  GUEST_LOGIN,
  openSignIn,
  openTab,
  passWelcome,
  sendSignIn,
  shownText,
  signIn,
  signInLayer,
  signOut,
} from './steps';

const application = serveApplication();

const REFUSED = 'Email ou mot de passe incorrect.';
/**
 * If several fields carry the label, the last one in the document is meant.
 */
const field = (page: Page, label: string) => page.getByLabel(label, { exact: true }).last();

/** All that the browser keeps for the page, as one text. */
const keptByBrowser = async (page: Page) =>
  JSON.stringify([
    await page.context().storageState({ indexedDB: true }),
    await page.evaluate(() => ({ ...sessionStorage })),
  ]);

journey('a wrong password is refused, and the right one leads through the welcome to the home tab', async () => {
  const page = await application.open();
  await openTab(page, 'shop');
  await openTab(page, 'profil');
  // The "profil" tab has led the guest to the form, so no separate step opens it.
  await sendSignIn(page, 'joueur@korvel.test', 'pas-le-bon');
  await shownText(page, REFUSED).waitFor();

  await field(page, 'Mot de passe').fill(demoPassword);
  // A double click has to lead in just as a single one does.
  await button(page, 'Connexion Joueur').dblclick();
  await shownText(page, 'Bienvenue dans cette nouvelle expérience').waitFor();
  await passWelcome(page);
  await page.getByRole('heading', { name: 'Bonjour Karim' }).waitFor();
  await shownText(page, 'Karim Benali').waitFor();
});

journey('a forgotten password is replaced by the link in the outbox', async () => {
  const page = await application.open(WIDE);
  await openSignIn(page, 'Parent');
  await field(page, 'Email').fill('parent@korvel.test');
  await button(page, 'Mot de passe oublié ?').click();
  await button(page, 'Envoyer le lien').click();
  // The sentence is conditional, so it doesn't tell whether the address has an account.
  await shownText(page, 'Si un compte existe pour parent@korvel.test').waitFor();

  const mail = await followMail(application, 'parent@korvel.test');
  await mail.getByLabel('Nouveau mot de passe').fill('tout-nouveau');
  await button(mail, 'Enregistrer').click();
  await shownText(mail, 'Mot de passe changé').waitFor();

  await button(page, 'Retour à la connexion').click();
  // The old password comes first and has to be refused: the new one replaces it and isn't merely
  // added.
  await sendSignIn(page, 'parent@korvel.test');
  await shownText(page, REFUSED).waitFor();
  await sendSignIn(page, 'parent@korvel.test', 'tout-nouveau');
  await passWelcome(page);
  await shownText(page, 'Claire Mercadier').waitFor();
});

journey('a newcomer who has lost the e-mail asks for another, and gets in by its link', async () => {
  const page = await application.open();
  await signIn(page, 'Joueur', 'nouveau@korvel.test');
  // Pressed twice, before and after the link is followed. The first time it must keep the newcomer
  // out, the second time it must let him in without another sign-in.
  const check = button(page, "J'ai confirmé mon email");
  await check.click();
  await shownText(page, 'Email non encore confirmé.').waitFor();
  await button(page, 'Renvoyer l’email').click();
  await shownText(page, 'Email renvoyé.').waitFor();

  const mail = await followMail(application, 'nouveau@korvel.test');
  await button(mail, 'Confirmer mon adresse').click();
  await shownText(mail, 'Adresse confirmée').waitFor();
  await check.click();
  await shownText(page, 'Enzo Marchetti').waitFor();
});

journey('a sign-out leaves nothing behind for the next person', async () => {
  const page = await application.open();
  await signIn(page, 'Joueur', 'joueur@korvel.test');
  await openTab(page, 'profil');
  // Shows that `keptByBrowser` does find the address while somebody is signed in. Without this,
  // its absence after the sign-out would prove nothing.
  expect(await keptByBrowser(page)).toContain('joueur@korvel.test');
  // The farewell is awaited from the start of the sign-out, since it may be gone again by the time
  // `signOut` returns.
  await Promise.all([signOut(page), shownText(page, 'Au revoir').waitFor()]);
  expect(await keptByBrowser(page)).not.toMatch(/joueur@korvel\.test|Benali|refreshToken/);

  await button(page, GUEST_LOGIN).click();
  expect([await field(page, 'Email').inputValue(), await field(page, 'Mot de passe').inputValue()]).toEqual(['', '']);
  await sendSignIn(page, 'joueuse@korvel.test');
  await passWelcome(page);
  await page.getByRole('heading', { name: 'Bonjour Inès' }).waitFor();
  await shownText(page, 'Inès Caron').waitFor();
  // Read only after the second person's name has appeared, because `count` takes the page as it
  // is.
  expect(await page.getByText('Karim').count()).toBe(0);
});

journey('a browser that is asked to remember keeps the address, and never the password', async () => {
  const page = await application.open();
  await openSignIn(page, 'Joueur');
  await page.getByRole('checkbox').click(); // the only one: a browser has no biometric option
  await sendSignIn(page, 'pro@korvel.test');
  await passWelcome(page);
  await openTab(page, 'profil');
  await signOut(page);
  // The reload clears the page's memory, so the address found in the form must come from the
  // browser's storage.
  await page.reload();
  await button(page, GUEST_LOGIN).click();
  await page.getByRole('checkbox', { name: 'Mémoriser', checked: true }).waitFor();
  expect(await field(page, 'Email').inputValue()).toBe('pro@korvel.test');
  expect(await keptByBrowser(page)).not.toContain(demoPassword);
});

journey('a page above the form that can’t be fetched says so, lets go, and comes when it can', async () => {
  const page = await application.open(undefined, async opening => {
    // Fails each script whose file name doesn't begin with `index-`: `/a/index-1.js` gets through,
    // `/a/terms-1.js` doesn't. The form itself still opens, but what is loaded on demand can't.
    await opening.route(/\/(?!index-)[^/]+\.js$/, route => route.abort());
  });
  await openSignIn(page, 'Joueur');
  await field(page, 'Email').fill('lea@korvel.test');
  await button(page, 'CGU').click();
  await shownText(page, 'Chargement impossible').waitFor();
  // The failed page must close and leave the form usable, which the next click on the form shows.
  await page.keyboard.press('Escape');
  await button(page, 'Mot de passe oublié ?').click();
  await button(page, 'Réessayer').waitFor();

  // From here on scripts arrive again, and the retry has to succeed in place, without a reload
  // that would lose the typed address.
  await page.unrouteAll();
  await button(page, 'Réessayer').click();
  await button(page, 'Envoyer le lien').waitFor();
  expect(await field(page, 'Email').inputValue()).toBe('lea@korvel.test');
});

journey('a welcome whose script never comes keeps nobody out', async () => {
  const page = await application.open(undefined, async opening => {
    // Each script is fetched and searched for a word of the welcome. The one that contains it is
    // neither answered nor aborted, so the page waits on it without ever getting an error, unlike
    // in the journey above.
    await opening.route(/\.js$/, async route => {
      const response = await route.fetch();
      if (!(await response.text()).includes('logoScaleFrom')) await route.fulfill({ response });
    });
  });
  await openSignIn(page, 'Joueur');
  await sendSignIn(page, 'joueur@korvel.test');
  // Whichever comes first decides. If the welcome's text appears, the script wasn't held back and
  // the journey fails. If waiting for the text runs out, that is no fault and resolves to nothing.
  await Promise.race([
    passWelcome(page),
    shownText(page, 'Bienvenue dans')
      .waitFor()
      .then(
        () => Promise.reject(new Error('The script was not held back')),
        () => undefined,
      ),
  ]);
  await page.getByRole('heading', { name: 'Bonjour Karim' }).waitFor();
});

for (const [size, viewport] of Object.entries({ phone: PHONE, 'wide window': WIDE }))
  journey(
    `on a ${size}, the form can be worked by finger and keyboard, and keeps its text in another language`,
    async () => {
      const page = await application.open(viewport);
      await button(page, GUEST_LOGIN).click();
      // The address lacks the ending after a dot, so the form reports its format.
      await sendSignIn(page, 'lea@korvel', '');
      await shownText(page, 'Format email invalide').waitFor();
      await button(page, 'Se connecter avec Google').waitFor();
      await button(page, 'Langue de l’app').waitFor();
      // The waits above let the last controls arrive first. The fixed count then notices one that
      // is missing, which a list of faults alone wouldn't.
      expect(await auditControls(page)).toEqual({ count: 12, faults: [] });

      await button(page, 'Langue de l’app').click();
      await shownText(page, 'English').click();
      // The message already on show changes its language too, without the form being sent again.
      await shownText(page, 'Invalid email format').waitFor();
      expect(await field(page, 'Email').inputValue()).toBe('lea@korvel');
      await button(page, 'Back to home').press('Enter');
      await signInLayer(page).waitFor({ state: 'detached' });
    },
  );
