/** The catalogs that have arrived, how the others are fetched, and the look-up through them. */
import { SECONDARY_ENGLISH_ONLY } from './catalogs/en/secondary/englishOnly';
import { FIRST_TEXTS } from './catalogs/firstTexts';
import { type LocaleCode, SUPPORTED_LOCALES } from './locales';
import type { MessageCatalog, TranslateParams } from './translate';

/** Each language is a script of its own, fetched when it is chosen. */
export const MESSAGE_CATALOGS: Record<LocaleCode, () => Promise<MessageCatalog>> = {
  fr: async () => (await import('./catalogs/fr')).fr,
  en: async () => (await import('./catalogs/en')).MASTER_CATALOG,
  es: async () => (await import('./catalogs/es')).es,
  de: async () => (await import('./catalogs/de')).de,
  ko: async () => (await import('./catalogs/ko')).ko,
};

const loaded = new Map<LocaleCode, MessageCatalog>();
/**
 * The stand-in for the French catalog until it loads, which never happens for a user of another
 * language.
 */
let someFrench: MessageCatalog = FIRST_TEXTS;

function localeOfCatalog(code: string): LocaleCode {
  const [language] = code.trim().toLowerCase().split('-');
  return SUPPORTED_LOCALES.find(option => option.code === language)?.code ?? 'en';
}

export const isCatalogLoaded = (locale: LocaleCode): boolean => loaded.has(locale);

/** As much of the language's catalog as is there now. A code that names no language gives English. */
export function resolveMessageCatalog(code: string): MessageCatalog {
  const locale = localeOfCatalog(code);
  return loaded.get(locale) ?? (locale === 'fr' ? someFrench : SECONDARY_ENGLISH_ONLY);
}

async function loadFallbacks(): Promise<void> {
  const [english, { FRENCH_ONLY }] = await Promise.all([MESSAGE_CATALOGS.en(), import('./catalogs/frenchOnly')]);
  someFrench = { ...FIRST_TEXTS, ...FRENCH_ONLY };
  loaded.set('en', english);
}

/** The whole catalog, with all that it falls back on. It fails without a network, and can be asked for again. */
export async function loadMessageCatalog(code: string): Promise<MessageCatalog> {
  const locale = localeOfCatalog(code);
  const [catalog] = await Promise.all([MESSAGE_CATALOGS[locale](), locale !== 'fr' && loadFallbacks()]);
  loaded.set(locale, catalog);
  return catalog;
}

/** Forgets every catalog that was fetched. */
export function resetLocaleCatalogCache(): void {
  loaded.clear();
  someFrench = FIRST_TEXTS;
}

// Own keys only: every object inherits "constructor".
const textIn = (catalog: MessageCatalog, key: string) => (Object.hasOwn(catalog, key) ? catalog[key] : undefined);

/** In "{{n}} place(s) libre(s)" the marks follow the number before them. Zero is singular in French alone. */
function inNumber(text: string, locale: LocaleCode, params: TranslateParams): string {
  let count = Number.NaN;
  return text.replace(/{{(\w+)}}|\(s\)/g, (found, name?: string) => {
    if (name) count = Number(params[name]);
    if (name || Number.isNaN(count)) return found;
    return (locale === 'fr' ? count < 2 : count === 1) ? '' : 's';
  });
}

/** The text of this catalog, else the English one, else the French one, else the key. An empty text counts as none. */
export function translateFromCatalog(
  catalog: MessageCatalog,
  locale: LocaleCode,
  key: string,
  params: TranslateParams = {},
): string {
  const text =
    textIn(catalog, key) || textIn(resolveMessageCatalog('en'), key) || textIn(resolveMessageCatalog('fr'), key) || key;
  return Object.entries(params).reduce(
    // Not `replace`, which reads "$&" in a person's name as an instruction.
    (filled, [name, value]) => filled.split(`{{${name}}}`).join(String(value)),
    inNumber(text, locale, params),
  );
}
