/*
 * Runs `isSyntheticUser` with markers read from a JSON setting, then with settings that can't be
 * read. The first table changes one field of an ordinary person per row, so a match comes from
 * that field alone.
 */
import { isSyntheticUser, readSyntheticUserMarkers } from './syntheticUsers';

const person = { uid: 'abc', email: 'lea@club.fr', display_name: 'Léa' };
const markers = readSyntheticUserMarkers(
  JSON.stringify({
    uidPrefixes: ['seed_', ''],
    emailEndings: ['@Demo.example'],
    emailFragments: ['+load'],
    emails: ['essai@club.fr'],
    emailPatterns: ['bot\\d+@club\\.fr|x'],
    namePatterns: ['Joueur \\d+'],
  }),
);

it.each([
  [{}, false],
  [{ uid: 'seed_1' }, true],
  [{ uid: 'no_seed_1' }, false],
  [{ email: ' Ana@DEMO.example ' }, true],
  [{ email: 'ana+load7@club.fr' }, true],
  [{ email: 'essai@club.fr' }, true],
  [{ email: 'bot12@club.fr' }, true],
  [{ email: 'bot12@club.fr.net' }, false],
  [{ display_name: ' Joueur 12 ' }, true],
  [{ display_name: 'Joueur 12 du mois' }, false],
])('%j is synthetic: %s', (over, expected) => {
  expect(isSyntheticUser({ ...person, ...over }, markers)).toBe(expected);
  expect(isSyntheticUser({ ...person, ...over })).toBe(false);
});

// The second setting is valid JSON with a broken pattern. Its prefix `a` would fit the uid `abc`,
// so false shows that the whole setting is dropped.
it.each(['{uidPrefixes', '{"uidPrefixes":["a"],"namePatterns":["("]}'])('survives the setting %s', setting => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(isSyntheticUser(person, readSyntheticUserMarkers(setting))).toBe(false);
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});
