import { journey, serveApplication } from './browser';
import { button, openTab, shownText, signIn } from './steps';

const application = serveApplication();

// Texts that only the whole catalogs hold, in letters that no build escapes.
const FRENCH = 'Votez pour le meilleur joueur de la rencontre.';
const ENGLISH = 'Vote for the best player of the match.';

for (const [locale, own, other] of [
  ['fr', FRENCH, ENGLISH],
  ['en', ENGLISH, FRENCH],
] as const) {
  journey(`whoever chose "${locale}" fetches that catalog and not the other`, async () => {
    const scripts: Promise<string>[] = [];
    const page = await application.open(undefined, async opening => {
      await opening.addInitScript(code => localStorage.setItem('korvel_locale_v1', code), locale);
      opening.on('response', response => {
        if (response.request().resourceType() === 'script') scripts.push(response.text());
      });
    });
    await signIn(page, 'Joueur', 'joueur@korvel.test');
    await shownText(page, 'Karim Benali').waitFor();
    const fetched = (await Promise.all(scripts)).join();
    expect([fetched.includes(own), fetched.includes(other)]).toEqual([true, false]);
  });
}

journey('a member switches to English, keeps it, and reads the terms in French', async () => {
  const page = await application.open();
  await signIn(page, 'Supporter', 'supporter@korvel.test');
  await openTab(page, 'profil');
  await button(page, /Langue de l’app/).click();
  await page.getByRole('radio', { name: 'English' }).click();
  await button(page, /App language/).waitFor();
  expect(await page.locator('html').getAttribute('lang')).toBe('en');

  await page.reload();
  await openTab(page, 'profil');
  await button(page, 'Terms of use').click();
  await page.getByRole('dialog').getByRole('heading', { name: 'Conditions générales d’utilisation' }).waitFor();
  await page.keyboard.press('Escape');
  await button(page, 'Log out').click({ trial: true });
});
