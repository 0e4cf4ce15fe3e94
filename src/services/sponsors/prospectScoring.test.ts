/*
 * Checks the points, the reasons and the category that a club gets for a sponsor's offers. `score`
 * starts from a plain club in Lyon that earns 35 points for its city and 8 for unknown categories,
 * 43 in all, and each test changes only what it is about. Time is fixed, so a club's age doesn't
 * depend on the day of the run.
 */
import type { Club } from '@/core/records/club';
import { DAY_MS } from '@/core/time';
import { clubPassesZoneFilter, collectOfferCities, scoreSponsorProspect } from './prospectScoring';

const NOW = new Date('2026-06-01T10:00:00Z');
const daysAgo = (days: number) => new Date(NOW.getTime() - days * DAY_MS);

function score(club: Partial<Club>, cities = ['Lyon'], target_categories: string[] = [], hasActiveFundingGoal = false) {
  const plain = { city: 'Lyon', categories: [], verified: false, created_at: daysAgo(400) };
  const sponsorOffers = cities.map(city => ({ city, target_categories }));
  return scoreSponsorProspect({ club: { ...plain, ...club }, sponsorOffers, hasActiveFundingGoal }, NOW);
}

// Each score is the zone's 35, 22 or 12 points plus 8 for unknown categories. A blank offer city
// is dropped: alone it counts as no zone, and beside Rennes it must not match every club.
test.each([
  ['lyon ', ['Lyon 7e', 'LYON'], 43, 'Même ville que vos offres'],
  ['Lyon 7e', ['Lyon'], 30, 'Zone compatible avec vos offres'],
  ['Lyon', ['Grand Lyon'], 30, 'Zone compatible avec vos offres'],
  ['Lyon', [' '], 20, 'Aucune zone offre. Club visible'],
  ['Lyon', ['Rennes', ''], undefined, undefined],
  [' ', [], undefined, undefined],
])('a club in "%s" and offers in %j: %s', (city, cities, match_score, reason) => {
  expect(score({ city }, cities)).toEqual(match_score && { match_score, reason, category: 'Club' });
});

// In the first row 2 of 4 categories match: 35 * 2 / 4 rounds to 18, and 10 for having a match
// makes 28. In the second the doubled wish counts once and the blank not at all: 35 / 3 rounds to
// 12, plus 10 is 22.
test.each([
  [['U13', 'U15'], ['U17', 'U13', 'U15', 'Seniors'], 28, 'U13', 'Catégories alignées avec vos offres'],
  [['Senior', 'senior '], ['U13', '', 'U15', 'Seniors F'], 22, 'Seniors F', 'Catégories partiellement alignées'],
  [['Futsal'], ['U13'], 0, 'U13', undefined],
  [[], [' ', 'U15'], 8, 'U15', undefined],
])('offers for %j and a club with %j: %i points', (wanted, categories, points, category, reason) => {
  const result = score({ categories }, ['Lyon'], wanted);
  expect(result).toMatchObject({ match_score: 35 + points, category });
  // The zone's reason comes first, so the second part is that of the categories.
  expect(result?.reason.split(' · ')[1]).toBe(reason);
});

test('a club with every merit scores 100', () => {
  expect(score({ categories: ['U13'], verified: true, created_at: daysAgo(7) }, ['Lyon'], ['U13'], true)).toEqual({
    match_score: 100,
    category: 'U13',
    reason:
      'Même ville que vos offres · Catégories alignées avec vos offres · Club vérifié · Campagne de financement active · Club récent sur Korvel',
  });
});

test('a club is recent from its creation until 90 days later', () => {
  // A creation date one day ahead doesn't count as recent; day 0 and day 90 both do, for 5 points
  // more.
  expect([-1, 0, 90, 91].map(days => score({ created_at: daysAgo(days) })?.match_score)).toEqual([43, 48, 48, 43]);
});

test('the zone is that of the sponsor’s own offers', () => {
  const offers = [' Lyon', ''].map(city => ({ sponsor_uid: 'sophie', city }));
  const cities = collectOfferCities([...offers, { sponsor_uid: 'marc', city: 'Brest' }], 'sophie');
  expect(cities).toEqual(['lyon']);
  expect(['Lyon 7e', 'Brest'].map(city => clubPassesZoneFilter(city, cities))).toEqual([true, false]);
});
