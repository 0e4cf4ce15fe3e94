/*
 * Checks which help a product line and a role lead to, and then the content itself against the
 * limits the help bubble sets. The real content is loaded rather than samples, so editing an
 * answer or adding a question can fail a test here. The last test covers grouping and search, with
 * the supporter and sponsor help as its data.
 */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import {
  getPoleHelpQuickSuggestions,
  groupPoleHelpEntriesByCategory,
  matchesHelpQuery,
  type PoleHelpPoleKey,
  resolvePoleHelpPoleKey,
  resolvePoleHelpUsesBriefcaseIcon,
} from './helpQuestions';
import { POLE_HELP_CONTENT } from './poleHelpContent';

// The rows with a sponsor show the order of the checks: the supporter and sante lines win over the
// role, while amateur and pro_staff give way to it. The pro_staff row also shows that key and icon
// are decided apart: sponsor help, yet with the briefcase.
test.each<[ProductLine | undefined, UserRole | undefined, PoleHelpPoleKey, boolean]>([
  ['pro', undefined, 'pro_player', false],
  ['pro', 'organizer', 'pro_staff', true],
  ['supporter', 'sponsor', 'supporter', false],
  ['sante', 'sponsor', 'sante', false],
  ['amateur', 'sponsor', 'sponsor', false],
  ['pro_staff', 'sponsor', 'sponsor', true],
  ['parent', 'parent', 'amateur', false],
  [undefined, undefined, 'amateur', false],
])('on the line %s, a %s gets the help of %s', (line, role, key, hasBriefcase) => {
  expect(resolvePoleHelpPoleKey(line, role)).toBe(key);
  expect(resolvePoleHelpUsesBriefcaseIcon(line, role)).toBe(hasBriefcase);
});

// pro_club is left out because its list is empty and could not give four suggestions. A new
// question with its own id means raising the number of its pole.
test.each([
  ['amateur', 28],
  ['supporter', 26],
  ['sante', 29],
  ['pro_player', 29],
  ['sponsor', 21],
  ['pro_staff', 27],
] as const)('%s has its %d answers, each short enough for a bubble', (key, count) => {
  const { entries } = POLE_HELP_CONTENT[key];
  // The set counts distinct ids, so two of the expected questions sharing an id would leave the
  // total one short.
  expect(new Set(entries.map(({ id }) => id)).size).toBe(count);
  expect(getPoleHelpQuickSuggestions(POLE_HELP_CONTENT[key]).map(({ category }) => category)).toEqual(
    Array(4).fill('navigation'),
  );
  // Both ends are allowed: a question of 19 or 54 characters passes, one of 18 or 55 does not.
  const misfits = entries.filter(
    ({ question, answer }) => question.length < 19 || question.length > 54 || answer.length < 74 || answer.length > 241,
  );
  // Comparing ids and lengths with an empty list makes a failure name the entries to shorten or
  // lengthen.
  expect(misfits.map(({ id, question, answer }) => [id, question.length, answer.length])).toEqual([]);
});

test('the questions are grouped in the order of the categories, and found by their words', () => {
  const categories = groupPoleHelpEntriesByCategory(POLE_HELP_CONTENT.supporter).map(({ category }) => category);
  // The supporter rows are written with club before mercato and messages, so this order can only
  // come from the category list.
  expect(categories).toEqual(['navigation', 'profil', 'matchs', 'mercato', 'messages', 'club', 'stats', 'pole']);
  // Seven of the eight categories, because the sponsor help has no mercato question and empty
  // groups are dropped.
  expect(groupPoleHelpEntriesByCategory(POLE_HELP_CONTENT.sponsor)).toHaveLength(7);
  const found = (query: string) => POLE_HELP_CONTENT.sponsor.entries.some(entry => matchesHelpQuery(entry, query));
  // The first query matches after trimming and lower-casing, the second fails for want of its
  // accent, and the blank one matches every entry.
  expect([' ÉQUIPEMENT ', 'equipement', '  '].map(found)).toEqual([true, false, true]);
});
