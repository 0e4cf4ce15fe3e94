/*
 * Checks that a tag is trimmed, lower-cased and cut at its first hyphen or underscore before it is
 * compared with the supported codes.
 */
import { findLocaleOption, getLanguageLabel, resolveSupportedLocale } from './locales';

it.each([
  [' EN ', 'en', 'English'],
  ['en_GB', 'en', 'English'],
  ['fr-CA', 'fr', 'Français · French'],
  ['ko_Kore_KR', 'ko', '한국어 · Korean'],
])('"%s" is %s, shown as "%s"', (tag, code, label) => {
  expect([resolveSupportedLocale(tag), getLanguageLabel(tag)]).toEqual([code, label]);
});

// `eng` shows that the first part must match a code in full.
it.each(['pt-BR', 'eng', ''])('"%s" names no language of ours, and leads to French', tag => {
  expect([findLocaleOption(tag), resolveSupportedLocale(tag)]).toEqual([undefined, 'fr']);
});
