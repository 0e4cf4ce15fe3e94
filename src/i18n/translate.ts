export type MessageCatalog = Readonly<Record<string, string>>;
export type TranslateParams = Record<string, string | number>;
export type Translate = (key: string, params?: TranslateParams) => string;

/** A key without a text comes back as it is, by which callers know to use a text of their own. */
export const translatorOf =
  (catalog: MessageCatalog): Translate =>
  (key, params = {}) =>
    Object.entries(params).reduce(
      // Not `replace`, which reads "$&" in a person's name as an instruction.
      (text, [name, value]) => text.split(`{{${name}}}`).join(String(value)),
      (Object.hasOwn(catalog, key) && catalog[key]) || key,
    );
