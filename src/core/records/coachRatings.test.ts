/*
 * Checks how marks are brought onto the 10-point scale, stay there through saving and reading, and
 * are shown and averaged. Whether a lone small mark is doubled depends on the identity of its map,
 * so the tests use fresh maps as well as maps that an earlier call returned.
 */
import {
  averageCoachRatings,
  clampCoachRating,
  formatCoachRating,
  formatCoachRatingsSummary,
  type GivenRatings,
  hasAnyCoachRating,
  normalizeCoachRatings,
  storedCoachRatings,
  tenPointRatings,
} from './coachRatings';

// A null or NaN mark doesn't count as company, so an overall 4 beside a null is still alone and
// doubled. Doubling comes before clamping: 0.3 becomes 0.6, then 1.
test.each<[GivenRatings, GivenRatings]>([
  [{ overall: 4 }, { overall: 8 }],
  [{ overall: 4, technical: null }, { overall: 8 }],
  [{ overall: 0.3 }, { overall: 1 }],
  [
    { overall: 4, technical: 6 },
    { overall: 4, technical: 6 },
  ],
  [{ overall: 7 }, { overall: 7 }],
  [
    { overall: 12, mental: 3 },
    { overall: 10, mental: 3 },
  ],
  [{ overall: Number.NaN, physical: 7.25 }, { physical: 7.3 }],
  [{ overall: null, technical: null, tactical: null, physical: null, mental: null }, {}],
])('%j counts as %j out of 10', (given, expected) => expect(normalizeCoachRatings(given)).toEqual(expected));

// The first call turns 2 into 4. Each JSON copy is a new object that isn't remembered, so only the
// scale 10 passed along keeps 4 from becoming 8.
test('a small mark is doubled once, however often it is read and saved', () => {
  let ratings = normalizeCoachRatings({ overall: 2 });
  for (let round = 0; round < 3; round++) {
    const document = JSON.parse(JSON.stringify(normalizeCoachRatings(ratings)));
    ratings = storedCoachRatings(document, 10);
  }
  expect(ratings).toEqual({ overall: 4 });
  expect(formatCoachRatingsSummary(ratings)).toBe('note générale 4/10');
  expect(averageCoachRatings([{ ratings }])).toBe(4);

  expect(normalizeCoachRatings(tenPointRatings({ overall: 4 }))).toEqual({ overall: 4 });
  expect(storedCoachRatings({ overall: 4 }, undefined)).toEqual({ overall: 8 });
});

test('marks are shown with one decimal at most', () => {
  // Formatting rounds but doesn't clamp, hence 12/10.
  expect([8, 7.25, 12].map(formatCoachRating)).toEqual(['8/10', '7.3/10', '12/10']);
  expect([0.3, 7.25, 12].map(clampCoachRating)).toEqual([1, 7.3, 10]);
  expect(formatCoachRatingsSummary({ technical: 6.5, overall: 7 })).toBe('note générale 7/10, technique 6.5/10');
  expect([formatCoachRatingsSummary({}), formatCoachRatingsSummary()]).toEqual([null, null]);
});

test('an average leaves out who has no mark', () => {
  const rated = [{ ratings: { overall: 8 } }, { ratings: { overall: 7 } }, { ratings: { mental: 2 } }, {}];
  // Overall, only 8 and 7 count: 15 / 2 = 7.5. The mental 2 stays 2, since only an overall mark is
  // ever doubled.
  expect([averageCoachRatings(rated), averageCoachRatings(rated, 'mental'), averageCoachRatings([])]).toEqual([
    7.5,
    2,
    null,
  ]);
  expect([hasAnyCoachRating({ overall: null }), hasAnyCoachRating({ mental: 3 }), hasAnyCoachRating()]).toEqual([
    false,
    true,
    false,
  ]);
});
