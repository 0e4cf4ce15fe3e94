/** What screens and rules need to ask for a text. No catalog comes with this file. */
import type { SECONDARY_ENGLISH_ONLY } from './catalogs/en/secondary/englishOnly';
import type { fr } from './catalogs/fr';

export type MessageKey = keyof typeof fr | keyof typeof SECONDARY_ENGLISH_ONLY;

/** Flat: a key that begins longer keys has a text of its own. */
export type MessageCatalog = Readonly<Record<string, string>>;

/** Texts of a language other than French: it may lack a key, and can't invent one. */
export type Translation = Partial<Record<MessageKey, string>>;

/** The values of the placeholders, which a text writes `{{name}}`. */
export type TranslateParams = Record<string, string | number>;

export type Translate = (key: MessageKey, params?: TranslateParams) => string;

/** For a screen that carries a text of its own, to show where no catalog has one. */
export function tr(t: Translate, key: MessageKey, fallback: string): string {
  const text = t(key);
  return text && text !== key ? text : fallback;
}

/**
 * The only way to look up a key that the catalogs may lack, such as one that ends in a stored
 * value.
 */
export const trUnchecked = (t: Translate, key: string, fallback: string): string => tr(t, key as MessageKey, fallback);
