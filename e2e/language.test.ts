/*
 * Checks which language catalogs and Korean fonts the browser downloads, and that a chosen
 * language outlives a reload. Script bodies are collected from the page's responses, and a catalog
 * counts as fetched once its marker sentence occurs in their text; the font journey collects file
 * names in a similar way. These listeners are attached in the callback given to application.open,
 * because a response that comes before its listener is lost.
 */
import type { Page } from 'playwright-core';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { button, openTab, signIn } from './steps';

const application = serveApplication();

// Texts that only the whole catalogs hold, in letters that no build escapes.
const MARKERS = {
  fr: 'Votez pour le meilleur joueur de la rencontre.',
  en: 'Vote for the best player of the match.',
  de: 'Ziffer und Sonderzeichen erforderlich',
  es: 'una cifra y un carácter especial',
  ko: '특수 문자를 모두 포함해야 합니다',
};

/** The code of a language, its row in the picker, and the profile's last button. */
const PARTIAL_LANGUAGES = [
  ['de', 'Deutsch', 'Abmelden'],
  ['es', 'Español', 'Cerrar sesión'],
  ['ko', '한국어', '로그아웃'],
] as const;

/** Collects the page's scripts. The function returned gives their text so far, with escaped letters restored. */
function watchScripts(page: Page): () => Promise<string> {
  // Promises are kept because bodies arrive later than their responses. Each call of the returned
  // function waits for the scripts known at that moment, so a later call can find more.
  const scripts: Promise<string>[] = [];
  page.on('response', response => {
    if (response.request().resourceType() === 'script') scripts.push(response.text());
  });
  return async () =>
    (await Promise.all(scripts))
      .join()
      .replace(/\\u([\da-f]{4})|\\x([\da-f]{2})/gi, (_, long, short) =>
        String.fromCharCode(parseInt(long ?? short, 16)),
      );
}

async function openWatched(locale: string) {
  // Replaced in the callback below while the page opens, so what is returned after the await is
  // the real collector.
  let fetched = async () => '';
  const page = await application.open(undefined, async opening => {
    // An init script runs again on every load, the reload included. It writes the locale only
    // where none is stored, or it would undo the language the member has just picked.
    await opening.addInitScript(code => {
      if (!localStorage.getItem('korvel_locale_v1')) localStorage.setItem('korvel_locale_v1', code);
    }, locale);
    fetched = watchScripts(opening);
  });
  return { page, fetched };
}

/**
 * The codes come in the order of MARKERS, not of download, and a language without its marker adds
 * nothing. With French, English and German fetched the result is ['fr', 'en', 'de'], whichever
 * came first.
 */
const catalogsIn = (scripts: string) =>
  Object.entries(MARKERS).flatMap(([code, marker]) => (scripts.includes(marker) ? code : []));

journey('whoever chose English fetches that catalog and no other', async () => {
  const { page, fetched } = await openWatched('en');
  await signIn(page, 'Supporter', 'supporter@korvel.test');
  await openTab(page, 'profil');
  await button(page, 'Log out').waitFor();
  expect(catalogsIn(await fetched())).toEqual(['en']);
});

for (const [code, name, logOut] of PARTIAL_LANGUAGES) {
  journey(`a French member switches to "${code}", which is fetched only then, and keeps it`, async () => {
    const { page, fetched } = await openWatched('fr');
    await signIn(page, 'Supporter', 'supporter@korvel.test');
    await openTab(page, 'profil');
    await button(page, /Langue de l’app/).click();
    const choice = page.getByRole('radio', { name });
    await choice.waitFor();
    // The picker already shows the language's row, yet its catalog must not have been fetched:
    // listing a language doesn't load it.
    expect(catalogsIn(await fetched())).toEqual(['fr']);
    await choice.click();
    await button(page, logOut).waitFor();
    expect(catalogsIn(await fetched())).toEqual(['fr', 'en', code]); // English has what is missing

    await page.reload();
    await openTab(page, 'profil');
    // A trial click checks that the button can be pressed without pressing it, so nobody is logged
    // out.
    await button(page, logOut).click({ trial: true });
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
  await page.getByRole('heading', { name: 'Conditions générales d’utilisation' }).waitFor();
  await page.goBack();
  await button(page, 'Log out').click({ trial: true });
});

journey('Korean is drawn with our own font, of which other readers fetch only the language’s name', async () => {
  // A set, since the same file may be answered more than once. The pattern keeps a name such as
  // hangul-name-700 and drops the rest of the address.
  const fonts = new Set<string>();
  const page = await application.open(undefined, async opening => {
    opening.on('response', response => {
      const file = /hangul-\w+-\d+/.exec(response.url());
      if (file && response.ok()) fonts.add(file[0]);
    });
  });
  await signIn(page, 'Supporter', 'supporter@korvel.test');
  await openTab(page, 'profil');
  expect([...fonts]).toEqual([]);

  await button(page, /Langue de l’app/).click();
  const choice = page.getByRole('radio', { name: '한국어' });
  await choice.click({ trial: true });
  await page.waitForFunction(() => document.fonts.status === 'loaded');
  // The fonts can report "loaded" before a new download has begun, so the comparison is retried.
  // It is exact: any other Hangul file in the set would fail it.
  await until(() => expect([...fonts]).toEqual(['hangul-name-700']));

  await choice.click();
  // Both weights must come, in either order, beside the name's font that is already in the set.
  await until(() => expect([...fonts]).toEqual(expect.arrayContaining(['hangul-rest-400', 'hangul-rest-700'])));
});
