/*
 * Runs the look-up and the fetching on the real catalogs, and spies on `MESSAGE_CATALOGS` where a
 * fetch must fail or must not happen. Which catalogs have loaded is state of the module and
 * decides what a missing key falls back on, so the cache is emptied before each test.
 */
import { en } from './catalogs/en';
import { fr } from './catalogs/fr';
import { type LocaleCode, SUPPORTED_LOCALES } from './locales';
import {
  isCatalogLoaded,
  loadMessageCatalog,
  MESSAGE_CATALOGS,
  resetLocaleCatalogCache,
  translateFromCatalog,
} from './messageCatalogs';
import { type Translate, tr, trUnchecked } from './translate';

beforeEach(resetLocaleCatalogCache);
afterEach(() => jest.restoreAllMocks());

async function translatorOf(locale: LocaleCode) {
  const catalog = await loadMessageCatalog(locale);
  return (key: string) => translateFromCatalog(catalog, locale, key);
}

// Nothing is loaded here, so the empty `common.close` falls through to the few French texts that
// are there from the start. Parameters are filled in turn: `name` puts in `{{count}}`, which the
// next one turns into 1200.
it.each([
  ['hello', { name: 'A$&B', count: 2.5 }, 'A$&B, 2.5 buts pour A$&B {count}'],
  ['hello', { count: 0, other: 'x' }, '{{name}}, 0 buts pour {{name}} {count}'],
  ['hello', { name: '{{count}}', count: 1200 }, '1200, 1200 buts pour 1200 {count}'],
  ['empty', undefined, 'empty'],
  ['common.close', undefined, 'Fermer'],
  ['constructor', undefined, 'constructor'],
  ['__proto__', { n: 1 }, '__proto__'],
])('%s with %j reads "%s"', (key, params, text) => {
  const catalog = { hello: '{{name}}, {{count}} buts pour {{name}} {count}', empty: '', 'common.close': '' };
  expect(translateFromCatalog(catalog, 'fr', key, params)).toBe(text);
});

// Each `(s)` obeys the last number before it: in French, 0 leaves "place" singular while 3 gives
// "libres". A value that is no number leaves the marks as they are, and "(ou plus)" is not a mark.
it.each([
  ['fr', { n: 0, free: 3 }, '0 place · 3 libres (ou plus)'],
  ['fr', { n: 2, free: 1 }, '2 places · 1 libre (ou plus)'],
  ['en', { n: 0, free: 1 }, '0 places · 1 libre (ou plus)'],
  ['fr', { n: '?', free: '?' }, '? place(s) · ? libre(s) (ou plus)'],
] as const)('in %s, %j gives "%s"', (locale, params, text) => {
  const catalog = { seats: '{{n}} place(s) · {{free}} libre(s) (ou plus)' };
  expect(translateFromCatalog(catalog, locale, 'seats', params)).toBe(text);
});

it.each(SUPPORTED_LOCALES)(
  '$label alone gives every key its own text, else the English, else the French',
  async ({ code }) => {
    const t = await translatorOf(code);
    const own = await MESSAGE_CATALOGS[code]();
    // Later spreads win, so the merge has the same order of fallback as the look-up. Except for
    // French itself, the look-up has only the first texts and `FRENCH_ONLY` to fall back on in
    // French; a key that neither these nor the other catalogs hold would turn up in `misread`.
    const misread = Object.entries({ ...fr, ...en, ...own }).filter(([key, text]) => t(key) !== (text || key));
    expect(misread).toEqual([]);
  },
);

it.each([
  ['fr', 'en'],
  ['en', 'fr'],
  ['de', 'fr'],
] as const)('%s is read without fetching %s', async (locale, other) => {
  const fetchOther = jest.spyOn(MESSAGE_CATALOGS, other);
  await loadMessageCatalog(locale);
  expect(fetchOther).not.toHaveBeenCalled();
});

test('a language has not arrived until what it falls back on has', async () => {
  // German fetches English along with its own texts, and one rejection fails both before German is
  // stored. Only one is queued, so the second try reaches the real loader.
  jest.spyOn(MESSAGE_CATALOGS, 'en').mockRejectedValueOnce(new Error('offline'));
  await expect(loadMessageCatalog('de')).rejects.toThrow('offline');
  expect(isCatalogLoaded('de')).toBe(false);
  await loadMessageCatalog('de-AT');
  expect(isCatalogLoaded('de')).toBe(true);
});

test('a screen’s own text shows only where no catalog has one, and only one door takes an unknown key', async () => {
  const t: Translate = await translatorOf('en');
  expect(tr(t, 'role.player', 'Joueur')).toBe('Player');
  // The look-up answers an unknown key with the key itself, which is how `tr` knows to show the
  // fallback.
  expect(trUnchecked(t, 'role.parent', 'Parent')).toBe('Parent');
  // @ts-expect-error: no catalog holds this key
  expect(t('role.parent')).toBe('role.parent');
});
