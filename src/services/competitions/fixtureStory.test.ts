/*
 * Checks the French sentence told for each kind of result, and how new highlight links join the
 * stored ones.
 */
import { fixtureOf, scored } from '@tests/leagues';
import { attachHighlightLinks, buildFixtureAiSummary } from './fixtureStory';

// The last row has only one of the two scores, so no result is told and the player of the match is
// left out.
test.each([
  [scored(3, 0), "Lyon s'impose (large victoire) 3-0 face à Paris."],
  [scored(3, 1), "Lyon s'impose (victoire maîtrisée) 3-1 face à Paris."],
  [scored(1, 2), "Paris s'impose (succès serré) 1-2 face à Lyon."],
  [{ ...scored(0, 0), auto_potm_name: 'Ana' }, 'Match nul 0-0 entre Lyon et Paris. Homme du match : Ana.'],
  [{ ...scored(1, null), auto_potm_name: 'Ana' }, 'Lyon reçoit Paris (J3).'],
])('%j is told as: %s', (over, summary) => expect(buildFixtureAiSummary(fixtureOf(over))).toBe(summary));

test('highlights keep their order, once each', () => {
  expect(attachHighlightLinks(['x'], [' x ', '', 'y'])).toEqual(['x', 'y']);
});
