/*
 * Checks the gallery of interface parts in a real browser: that its sections draw without errors
 * under each option, that its address decides what is shown, that its controls are accessible and
 * that its pager stays consistent. The journeys use the gallery build and open it through one
 * helper, which collects the errors of the page from its first moment. The last test opens no
 * browser: it searches the scripts of both builds to see that the gallery stays out of production.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { until } from '../tests/until';
import { folderOf, journey, PHONE, serveApplication, WIDE } from './browser';
import { auditControls } from './controls';
import { button } from './steps';

const application = serveApplication('gallery');

/** An exported development build still calls its bundler, which isn't there. */
const NO_BUNDLER = /WebSocket connection to '[^']*\/(hot|message)' failed/;

async function openGallery(query: string, viewport = PHONE) {
  // The caller receives this same array, which goes on filling while the page is open. The
  // listeners are attached before the page loads, so errors of its start count too.
  const errors: string[] = [];
  const listen = async (opening: Page) => {
    opening.on('pageerror', error => errors.push(error.message));
    opening.on('console', message => {
      if (message.type() === 'error' && !NO_BUNDLER.test(message.text())) errors.push(message.text());
    });
  };
  const page = await application.open(viewport, listen, `/gallery?${query}`);
  await page.getByRole('region').first().waitFor();
  return { page, errors };
}

/** Picks each option of a switch in turn. */
async function forEachOption(page: Page, name: string, look: (option: string) => Promise<void>) {
  // The button's name ends with the current choice, as in "Ligne, Sponsor", so only its beginning
  // stays the same from one option to the next.
  const trigger = button(page, new RegExp(`^${name}, `));
  const radios = page.getByRole('radiogroup', { name }).getByRole('radio');
  await trigger.click();
  await radios.first().waitFor();
  // The names are read while the list is open, and the list is closed again, because each round
  // below begins by opening it.
  const options = await radios.allInnerTexts();
  await trigger.click();
  // With a single option the loop would switch nothing and prove nothing.
  expect(options.length).toBeGreaterThan(1);
  for (const [place, option] of options.entries()) {
    await trigger.click();
    await radios.nth(place).click();
    await look(option);
  }
}

journey('every section is drawn on every line and for every segment, without an error', async () => {
  const { page, errors } = await openGallery('line=amateur');
  const sections = await page.getByRole('region').count();
  // The option is part of the comparison only so that a failure says which one caused it. The
  // number of sections must stay that of the first drawing.
  const look = async (option: string) =>
    expect({ option, errors, sections: await page.getByRole('region').count() }).toEqual({
      option,
      errors: [],
      sections,
    });
  // The switches are gone through one after the other, not in every combination.
  await forEachOption(page, 'Segment', look);
  await forEachOption(page, 'Ligne', look);
  await page.close();
});

journey('the address says what is shown, and the line of the device stays its own', async () => {
  const { page } = await openGallery('line=sponsor&section=buttons');
  // The colour may sit on the button's first child instead of the button itself. It is read from
  // the page at each call, so it can be compared before and after the reload.
  const fill = () =>
    page
      .getByTestId('KorvelButton primary')
      .getByRole('button')
      .first()
      .evaluate(control => getComputedStyle(control.children[0] ?? control).backgroundImage);
  expect(await page.getByRole('region').count()).toBe(1);
  expect(await fill()).toContain('rgb(146, 39, 143)');

  await button(page, 'Ligne, Sponsor').click();
  await page.getByRole('radio', { name: 'Parent' }).click();
  // The new line survives the reload although, as checked below, it isn't stored as the line of
  // the device.
  await page.reload();
  expect(await fill()).toContain('rgb(140, 198, 63)');
  expect(await page.evaluate(() => localStorage.getItem('korvel_product_line'))).not.toBe('parent');
  await page.close();
});

for (const [size, viewport] of Object.entries({ phone: PHONE, 'wide window': WIDE }))
  journey(`on a ${size}, every control has a name, a role, 44 points and a visible focus`, async () => {
    const { page } = await openGallery('line=amateur&segment=female', viewport);
    await button(page, /^Type, /).click(); // the options of a select are controls too
    const { count, faults } = await auditControls(page);
    expect(faults).toEqual([]);
    // An audit that found no controls would report no faults either.
    expect(count).toBeGreaterThan(100);
    await page.close();
  });

/** A finger, which unlike a mouse drags the pages. */
async function swipe(page: Page, pager: Locator, by: number) {
  const box = await pager.boundingBox();
  if (!box) throw new Error('The pages are not shown');
  const device = await page.context().newCDPSession(page);
  // The stroke is centred on the pager, and a negative distance moves to the next page. In a pager
  // 390 wide that starts at 0, -240 goes from x = 315 to x = 75, in ten moves of 24.
  const [x, y] = [box.x + box.width / 2 - by / 2, box.y + box.height / 3];
  await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (let step = 1; step <= 10; step += 1)
    await device.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: x + (by * step) / 10, y }] });
  // It rests before it leaves: a busy machine delivers the moves in a burst, which would fling past a page.
  await page.waitForTimeout(300);
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

journey('the pager keeps tap, swipe and caller in step', async () => {
  const { page, errors } = await openGallery('section=pager');
  const pager = page.getByTestId('KorvelTabPager showFooter');
  // A part without a box gives NaN, which fails the comparison below, so the wait goes on instead
  // of accepting it.
  const middleOf = async (part: Locator) => part.boundingBox().then(box => (box ? box.x + box.width / 2 : Number.NaN));
  // Only the page in view is within reach of a screen reader, so there is one heading.
  const standsOn = (name: string, number: number, heard: string) =>
    until(async () => {
      expect(await pager.getByRole('tab', { selected: true }).getAttribute('aria-label')).toContain(name);
      expect(await pager.getByRole('heading').allTextContents()).toEqual([name]);
      // The heading must stand in the middle of the pager to within 1.5 pixels, which is how a
      // pager still on its way is told from one that has arrived.
      expect(Math.abs((await middleOf(pager.getByRole('heading'))) - (await middleOf(pager)))).toBeLessThan(1.5);
      expect(await pager.getByText(/^Glissez/).textContent()).toBe(`Glissez · ${number}/4`);
      expect(await pager.getByText(/^Reçu/).first().textContent()).toBe(`Reçu : ${heard}`);
    });

  await standsOn('Présences', 2, 'rien');
  await swipe(page, pager, -240);
  await standsOn('Compo', 3, 'compo');

  // Past other pages, of which the caller hears nothing.
  await pager.getByRole('button', { name: 'Au début' }).click();
  // The caller asked for this move itself, so the list of what it heard still ends with the swipe
  // to "compo".
  await standsOn('Aperçu', 1, 'compo');
  await pager.getByRole('tab', { name: /^Covoiturage/ }).click();
  await standsOn('Covoiturage et trajets', 4, 'compo, trajets');

  // A tap that moves nothing has no end to report, and must not swallow the next swipe.
  await pager.getByRole('tab', { name: /^Covoiturage/ }).click();
  await swipe(page, pager, 240);
  await standsOn('Compo', 3, 'compo, trajets, compo');

  // The second tap comes while the pages are under way.
  await pager.getByRole('button', { name: 'Page 1' }).click();
  await pager.getByRole('button', { name: 'Page 2' }).click();
  // Both taps are reported, in order, though the second overtook the first.
  await standsOn('Présences', 2, 'compo, trajets, compo, apercu, presences');

  // The pages get another width, and the pager has to stay on the same one without reporting a
  // change.
  await page.setViewportSize(WIDE);
  await standsOn('Présences', 2, 'compo, trajets, compo, apercu, presences');
  expect(errors).toEqual([]);
  await page.close();
});

test('the build for production holds nothing of the gallery', () => {
  const scriptsOf = (folder: string) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter(name => name.endsWith('.js'))
      .map(name => readFileSync(join(folder, name), 'utf8'))
      .join();
  const marks = ['Galerie Korvel', "'/gallery'", 'Saint-Germain-au-Mont'];
  // Either kind of quote may surround a string in a build, so they are made alike before the
  // search for '/gallery'.
  const marksIn = (scripts: string) => marks.filter(mark => scripts.replaceAll('"', "'").includes(mark));
  // All marks must be found here first. Otherwise their absence from the other build could simply
  // mean that the search doesn't work.
  expect(marksIn(scriptsOf(folderOf('gallery')))).toEqual(marks);
  expect(marksIn(scriptsOf(folderOf('web')))).toEqual([]);
});
