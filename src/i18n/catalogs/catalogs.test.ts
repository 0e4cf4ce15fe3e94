/*
 * Checks the texts of each supported locale against the French ones and against typographic rules.
 * A check collects the keys of faulty texts and expects none, so a failure names them.
 */
import { SUPPORTED_LOCALES } from '../locales';
import { MESSAGE_CATALOGS } from '../messageCatalogs';
import type { MessageCatalog } from '../translate';
import { fr } from './fr';

const french: MessageCatalog = fr;
/**
 * Repeats and order drop out: "{{n}} {{name}} {{n}}" and "{{name}} {{n}}" both give
 * "{{n}},{{name}}".
 */
const placeholdersOf = (text: string) => [...new Set(text.match(/{{\w+}}/g))].sort().join();

describe.each(SUPPORTED_LOCALES)('$label', ({ code }) => {
  async function keysWhere(isFaulty: (text: string, key: string) => boolean): Promise<string[]> {
    const texts = Object.entries(await MESSAGE_CATALOGS[code]());
    return texts.filter(([key, text]) => isFaulty(text, key)).map(([key]) => key);
  }

  test('has the placeholders of the French texts, each well formed', async () => {
    // A key that French lacks is compared with itself, and so passes.
    expect(await keysWhere((text, key) => placeholdersOf(text) !== placeholdersOf(french[key] ?? text))).toEqual([]);
    // A brace left after whole placeholders are removed betrays a broken one, such as "{{n}".
    expect(await keysWhere(text => /[{}]/.test(text.replace(/{{\w+}}/g, '')))).toEqual([]);
  });

  test('is set by the rules of its language', async () => {
    // Only French leaves a space before a double mark; a clock time takes none.
    const spacing = code === 'fr' ? /[^\s\d][?!:;]/ : /\s[?!:;]/;
    expect(await keysWhere(text => /\.\.\.| {2}|\s$/.test(text) || spacing.test(text))).toEqual([]);
  });
});
