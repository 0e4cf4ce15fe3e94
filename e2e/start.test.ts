/*
 * Starts the application under several conditions and checks what it shows and how much it loads.
 * One backend serves the whole file, while each journey opens its own page, with request routes
 * that abort, weigh or alter what the page receives. The form's weight is added up here, script by
 * script; that of each role's first screen comes from `measureStart` and `weightOf`. Both are held
 * below limits that are imported, not set here.
 */
import { gzipSync } from 'node:zlib';
import { until } from '../tests/until';
import { journey, serveApplication, WIDE } from './browser';
import { FORM_LIMIT, measureStart, ROLE_LIMIT, ROLES, sessionOf, weightOf } from './firstScreens';
import { button, GUEST_LOGIN, openSignIn, passWelcome, sendSignIn, shownText } from './steps';

const application = serveApplication();

journey('the application opens dark and in French, counts its start and keeps the code of its link', async () => {
  const page = await application.open();
  await page.goto(`${page.url()}?ref=abc-123`);
  await page.getByRole('heading', { name: /^L'application tout-en-un/ }).waitFor();
  // A function, because fonts finish loading at different moments and each try has to read the
  // page again.
  const start = () =>
    page.evaluate(() => [
      document.documentElement.lang,
      getComputedStyle(document.body).backgroundColor,
      localStorage.getItem('@korvel/pending_referral_code'),
      [...document.fonts].filter(face => /^(Inter|Syne|Sora)_/.test(face.family) && face.status === 'loaded').length,
      // Each was asked for by the page itself, and not again by its scripts.
      performance
        .getEntriesByType('resource')
        .flatMap(entry =>
          entry instanceof PerformanceResourceTiming && /-latin-\d/.test(entry.name) ? entry.initiatorType : [],
        ),
    ]);
  // The link's `abc-123` is kept as `ABC123`, in capitals and without its hyphen. The nine entries
  // `link` say that the nine Latin font files were requested by link elements of the document; a
  // further request for one by a style sheet or a script would lengthen the list and fail the
  // comparison.
  await until(async () => expect(await start()).toEqual(['fr', 'rgb(0, 0, 0)', 'ABC123', 9, Array(9).fill('link')]));
  await until(() => expect(application.backend.records.get('traffic_stats/totals')?.app_opens).toBeGreaterThan(0));
});

journey('the sign-in form needs neither the fonts nor a late script, and stays within its weight', async () => {
  let weight = 0;
  const page = await application.open(undefined, async opening => {
    await opening.route(/\.(js|woff2)$/, async route => {
      // Scripts other than the index one, and the fonts, fail as if the network had dropped them.
      if (!/\/index-\w+\.js$/.test(route.request().url())) return route.abort();
      const response = await route.fetch();
      // The body is compressed here, so the figure doesn't depend on how the local server sends
      // the file.
      weight += gzipSync(await response.body()).length;
      await route.fulfill({ response });
    });
  });
  await openSignIn(page, 'Joueur');
  await sendSignIn(page, 'joueur@korvel.test');
  await shownText(page, 'Pas de réseau. Vérifiez votre connexion.').waitFor();
  // Without this, a pattern that matched no script would leave the weight at 0 and pass the limit
  // below.
  expect(weight).toBeGreaterThan(0);
  expect(weight).toBeLessThan(FORM_LIMIT);

  // With the routes gone, Enter sends the form again as it was filled in, without a reload.
  await page.unrouteAll();
  await page.keyboard.press('Enter');
  await passWelcome(page);
  await shownText(page, 'Karim Benali').waitFor();
});

for (const each of ROLES)
  journey(`the first screen of a ${each.role} stays within its weight`, async () => {
    const session = await sessionOf(application, each);
    // On a busy machine, the other tabs can be on their way before the first screen is there. What it needs is the least
    // that ever showed it.
    let least = Number.POSITIVE_INFINITY;
    // Stops at the first measurement under the limit, and after eight at the latest. Infinity lets
    // the first round begin.
    for (let tries = 0; tries < 8 && least >= ROLE_LIMIT; tries++)
      least = Math.min(least, weightOf(await measureStart(application, session)));
    expect(least).toBeGreaterThan(0);
    expect(least).toBeLessThan(ROLE_LIMIT);
  });

journey('a build for production without settings says so', async () => {
  const page = await application.open(WIDE, async opening => {
    // Elsewhere than on the local backend, the page lacks the mark that points to it.
    await opening.route(/\/$/, async route => {
      // The pattern matches addresses that end in a slash, so the document is altered and its
      // scripts are not.
      const answer = await route.fetch();
      await route.fulfill({ response: answer, body: (await answer.text()).replace(/<meta name="korvel[^>]*>/, '') });
    });
  });
  await shownText(page, 'Korvel n’est pas relié à son serveur').waitFor();
  await button(page, GUEST_LOGIN).click();
  await shownText(page, 'Configuration requise').waitFor();
  // `count` doesn't wait, so it has to come after the message has appeared.
  expect(await page.getByLabel('Email').count()).toBe(0);
});
