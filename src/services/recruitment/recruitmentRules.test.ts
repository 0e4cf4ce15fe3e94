/*
 * Checks the rules for posts, cover letters and reviewers as plain functions that either return
 * cleaned text, throw a French message or answer yes or no. The expected messages are written out
 * in full, so a changed limit or label shows up here.
 */
import { type Role, userOf } from '@tests/people';
import { canManagePostApplications, validateCoverLetter, validateRecruitmentPostInput } from './recruitmentRules';

const POST = { title: 'Gardien', position: 'Gardien', category: 'Seniors', level: 'R2', city: 'Lyon' };
const long = (length: number) => 'a'.repeat(length);

// Rows with two faults pin the order of the checks: an empty position is reported before a level
// of 501 characters, and a missing city before a description that is too long.
test.each([
  [{ title: '   ', city: '' }, 'Titre requis.'],
  [{ position: '', level: long(501) }, 'Poste requis.'],
  [{ category: long(501) }, 'Catégorie trop long (max 500 caractères).'],
  [{ city: '', description: long(1501) }, 'Ville requis.'],
  [{ description: long(1501) }, 'Description trop longue (max 1500 caractères).'],
])('a post names its first fault: %#', (over, fault) => {
  expect(() => validateRecruitmentPostInput({ ...POST, ...over })).toThrow(fault);
});

test('limits count the trimmed text', () => {
  // With its two spaces the title has 502 characters and the description 1502, so both pass only
  // because trimming comes before measuring.
  const texts = { ...POST, title: ` ${long(500)} `, description: ` ${long(1500)} ` };
  expect(validateRecruitmentPostInput(texts)).toEqual({ ...POST, title: long(500), description: long(1500) });
  expect([20, 600].map(length => validateCoverLetter(` ${long(length)} `))).toEqual([long(20), long(600)]);
  // 21 characters as typed, but 19 once trimmed, one short of the minimum.
  expect(() => validateCoverLetter(` ${long(19)} `)).toThrow('Lettre de motivation trop courte (min 20 caractères).');
  expect(() => validateCoverLetter(long(601))).toThrow('Lettre de motivation trop longue (max 600 caractères).');
});

// The first row passes by authorship alone, as the clubs differ. In the fifth both clubs are
// empty, which must not count as the same club. In the last the club matches, but a player may not
// review.
test.each<[Role, string, string, string, boolean]>([
  ['club', 'paris', 'club-1', 'lyon', true],
  ['club', 'lyon', 'author', 'lyon', true],
  ['coach', 'lyon', 'author', 'lyon', true],
  ['coach', 'paris', 'author', 'lyon', false],
  ['coach', '', 'author', '', false],
  ['player', 'lyon', 'author', 'lyon', false],
])('a %s of "%s" reviews the post by %s for "%s": %s', (role, own, author_uid, club_id, expected) => {
  expect(canManagePostApplications(userOf(role, { profile: { club_id: own } }), { author_uid, club_id })).toBe(
    expected,
  );
});
