/*
 * Checks the dashboard arithmetic and feed on records built in memory, without a backend. Offers
 * pass through the real reader sponsorOfferFromFirestore, so a case names just the counters that
 * matter to it, while contributions are plain objects made by gave.
 */
import type { Stored } from '@/core/records/read';
import { sponsorOfferFromFirestore } from '@/core/records/sponsoring';
import { buildSponsorActivity, computeSponsorAnalytics } from './sponsorFigures';

const onDay = (day: number) => new Date(2026, 2, day);
const offer = (stored: Stored) => sponsorOfferFromFirestore('o', stored);
const gave = (goal_id: string, amount_eur: number, day = 1) => ({
  id: goal_id,
  goal_id,
  goal_title: 'Minibus',
  amount_eur,
  at: onDay(day),
});

// The third row covers rounding and the cap: 29 clicks on 200 views are 14.5 %, shown as 15, and
// 150 + 1.8 × 2.5 = 154.5 € becomes 155. Its engagement adds up to 20 + 145 + 15 + 20 = 200 and is
// cut to 100.
test.each([
  [
    [offer({ views_count: 200, clicks_count: 10, leads_count: 2 }), offer({})],
    [],
    { ctr_rate: 5, conversion_rate: 20, engagement_score: 100, estimated_roi_eur: 400 },
  ],
  [
    [],
    [gave('a', 60), gave('a', 40), gave('b', 50)],
    { clubs_reached: 2, ctr_rate: 0, conversion_rate: 0, engagement_score: 40, estimated_roi_eur: 270 },
  ],
  [
    [offer({ views_count: 200, clicks_count: 29, leads_count: 1 })],
    [gave('a', 2.5)],
    { ctr_rate: 15, conversion_rate: 3, engagement_score: 100, estimated_roi_eur: 155 },
  ],
])('analytics %#', (offers, contributions, figures) => {
  expect(computeSponsorAnalytics(offers, contributions, 0)).toMatchObject(figures);
});

test('the feed tells the twelve newest things, an offer’s in their own order', () => {
  const texts = { company_name: 'Sport Plus', value: '-20 %', city: 'Lyon' };
  // 24 items compete for twelve places. The newest contribution is put last in the input, so it
  // leads the feed only if sorting comes before cutting.
  const feed = buildSponsorActivity(
    [offer({ ...texts, views_count: 12, leads_count: 2, created_at: onDay(2) })],
    [...Array(20).fill(gave('old', 1)), gave('new', 1250.5, 3)],
  );
  expect(feed).toHaveLength(12);
  expect(feed.slice(0, 4).map(({ id, title, subtitle }) => [id, title, subtitle])).toEqual([
    ['contrib-new', 'Soutien enregistré', 'Minibus. 1\u202F250,50\u00A0€'],
    ['pub-o', 'Offre active', '-20 % · Lyon'],
    ['view-o', 'Vues sur votre offre', 'Sport Plus. 12 vues'],
    ['lead-o', 'Contacts générés', '2 contacts · Lyon'],
  ]);
});
