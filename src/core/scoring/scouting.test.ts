/*
 * Checks the scouting rules as pure functions: report ratings and drafts, the advanced player
 * filters, notes on a video and the career plan. Most expectations sit on a boundary, such as an
 * average of exactly 4.2 or a summary one character too short, so a changed threshold or
 * comparison shows up here. The player built for the filter cases is shared by that whole table
 * and is only read, which lets its rows run in any order.
 */
import { userOf } from '@tests/people';
import type { Stored } from '../records/read';
import {
  type AdvancedPlayerFilters,
  countActiveAdvancedFilters,
  playerMatchesAdvancedFilters,
} from './advancedPlayerFilters';
import { buildCareerPathwayPlan } from './careerPathway';
import { annotationsForMedia, buildHighlightAnnotation, formatAnnotationTimestamp } from './highlightAnnotations';
import {
  averageAttributeRating,
  buildScoutReportDraft,
  emptyScoutAttributes,
  isScoutReportComplete,
} from './scoutReports';

/**
 * The place in the list serves as the id, which keeps ids distinct within one report.
 */
const rated = (...ratings: number[]) => ratings.map((rating, place) => ({ id: `${place}`, rating }));

test('ratings are rounded and clamped one by one before their average', () => {
  // 3.6 becomes 4 first, so the sum is 17 and the mean 4.25, shown as 4.3. Rounding only at the
  // end would start from 4.15.
  expect(averageAttributeRating(rated(5, 4, 4, 3.6))).toBe(4.3);
  expect(averageAttributeRating(rated(9, Number.NaN))).toBe(3);
  expect(averageAttributeRating([])).toBe(0);
});

// The rows go through the precedence: ratings alone, then a band over the ratings, then an
// explicit choice over the band. Ratings of 4, 4, 4, 5 and 4 add up to 21 and land exactly on the
// 4.2 bound of 'sign'.
test.each([
  [{}, 3, 'monitor'],
  [{ opportunityBand: 'low' as const }, 3, 'need_more_data'],
  [{ opportunityBand: 'low' as const, recommendation: 'sign' as const }, 3, 'sign'],
  [{ attributes: rated(4, 4, 4, 5, 4) }, 4.2, 'sign'],
  [{ attributes: rated(2, 3) }, 2.5, 'pass'],
])('a report with %j', (input, overall_rating, recommendation) => {
  // A title of spaces is trimmed to nothing and must give way to the default title.
  const draft = buildScoutReportDraft({ title: '  ', ...input });
  expect(draft).toMatchObject({ title: 'Rapport de scouting', overall_rating, recommendation, visibility: 'club' });
});

test('a report is complete with a summary, four ratings and a recommendation', () => {
  const report = {
    summary: 'Un joueur très rapide',
    attributes: emptyScoutAttributes(),
    recommendation: 'trial' as const,
  };
  expect(isScoutReportComplete(report)).toBe(true);
  // Each gap spoils one condition of a report that otherwise passes. The first summary has 21
  // characters but only 19 once trimmed, and the rating of 0 is refused here although an average
  // would count it as 1.
  const gaps = [
    { summary: ` ${'x'.repeat(19)} ` },
    { attributes: rated(3, 3, 3) },
    { attributes: rated(3, 3, 3, 0) },
    { recommendation: undefined },
  ];
  // The filter keeps the gaps that still pass, so a failure prints the very gap that slipped
  // through.
  expect(gaps.filter(gap => isScoutReportComplete({ ...report, ...gap }))).toEqual([]);
});

const lyon = { latitude: 45.75, longitude: 4.85 };
const lea = userOf('player', {
  city: 'Villeurbanne-Lyon',
  profile: { position: 'Ailière', age: 17, strong_foot: 'left' },
});

// An empty list, the level 'all', a distance without an origin and an opportunity score without a
// viewer don't restrict anything. A minimum Pulse of 0 does: a player without a known Pulse fails
// it, while a known 0 passes.
test.each<[boolean, AdvancedPlayerFilters]>([
  [true, {}],
  [true, { city: ' LYON ', position: 'ail', strong_foot: 'left', min_age: 17, max_age: 17, player_level: 'all' }],
  [false, { category: 'U' }],
  [false, { max_age: 16 }],
  [false, { availability: ['available'] }],
  [true, { availability: [], max_distance_km: 5 }],
  [false, { max_distance_km: 5, origin: lyon }],
  [false, { min_pulse: 0 }],
  [true, { min_pulse: 0, pulseByUid: { [lea.uid]: 0 } }],
  [true, { min_opportunity_score: 99 }],
  [false, { min_opportunity_score: 99, viewer: userOf('coach') }],
  [false, { has_highlights: true }],
])('%s: she passes %j', (passes, filters) => expect(playerMatchesAdvancedFilters(lea, filters)).toBe(passes));

test('active filters are counted, the age range once', () => {
  // Both ages count as one filter, while 'all' and an origin without a distance count as none.
  expect(countActiveAdvancedFilters({ player_level: 'all', min_age: 16, max_age: 19, origin: lyon })).toBe(1);
  // The two are the minimum Pulse, active even at 0, and the verified switch.
  expect(countActiveAdvancedFilters({ min_pulse: 0, availability: [], city: '', verified_only: true })).toBe(2);
});

test('notes on a video', () => {
  const noteAt = (timestampSec: number, mediaUrl = 'a') =>
    buildHighlightAnnotation({
      mediaUrl: ` ${mediaUrl} `,
      timestampSec,
      kind: 'strength',
      label: ' ',
      authorUid: 'paul',
    });
  // Made out of order on purpose: the result must be sorted by time, with 12.5 rounded to 13, -3
  // raised to 0 and the note on the other video left out.
  const notes = [noteAt(12.5), noteAt(-3), noteAt(5, 'b')];
  expect(annotationsForMedia(notes, 'a').map(({ timestamp_sec, label }) => [timestamp_sec, label])).toEqual([
    [0, 'Point fort'],
    [13, 'Point fort'],
  ]);
  // Here the seconds are cut, not rounded, and minutes run past 59 instead of turning into hours.
  expect([75.9, -3, 3600].map(formatAnnotationTimestamp)).toEqual(['1:15', '0:00', '60:00']);
});

const complete: Stored = {
  avatar_url: 'https://photos.test/lea.jpg',
  player_level: 'professional',
  profile: {
    position: 'Ailière',
    category: 'Seniors',
    level: 'D1',
    availability: 'available',
    season_stats: { matches: 1 },
    bio: 'Rapide',
    highlight_video_urls: ['https://videos.test/but.mp4'],
  },
};

test('the next steps towards recruiters', () => {
  const newcomer = userOf('player', { is_verified: false, profile: {} });
  const plan = buildCareerPathwayPlan({ player: newcomer });
  expect(plan.steps.map(({ id }) => id)).toEqual([
    'complete_profile',
    'verify_player',
    'publish_highlight',
    'open_availability',
    'log_activity',
  ]);
  expect(plan).toMatchObject({ readinessScore: 40, headline: 'Construisons votre visibilité étape par étape' });

  const ready = { player: userOf('player', complete), pulseScore: 100, pendingApplications: 1 };
  const headline = 'Parcours prêt pour le Mercato';
  expect(buildCareerPathwayPlan(ready)).toEqual({ headline, levelLabel: 'Pro', steps: [], readinessScore: 98 });
  // The same ready player gains two steps once tournaments are open and the Pulse drops to 54,
  // with the tournaments first.
  const withTournaments = buildCareerPathwayPlan({ ...ready, openTournamentCount: 3, pulseScore: 54 }).steps;
  expect(withTournaments.map(({ reason }) => reason)).toEqual([
    '3 tournois ouverts — visibilité + matchs.',
    'Le Pulse se nourrit de votre activité réelle.',
  ]);
});
