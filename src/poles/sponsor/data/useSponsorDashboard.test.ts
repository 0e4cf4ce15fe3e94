/*
 * Checks the pure derivation behind the dashboard with hand-made records, so neither React nor a
 * service is involved.
 */
import type { FundingGoal, SponsorContribution, SponsorOffer } from '@/core/records/sponsoring';
import { deriveSponsorDashboard } from './useSponsorDashboard';

/**
 * The casts let each record carry only the fields that the derivation reads.
 */
const offer = (id: string, sponsor_uid: string, active: boolean) => ({ id, sponsor_uid, active }) as SponsorOffer;
const goal = (club_id: string, raised_amount_eur: number) => ({ club_id, raised_amount_eur }) as FundingGoal;
const gift = (amount_eur: number) => ({ amount_eur }) as SponsorContribution;

test('counts the sponsor’s own offers, and each supported club once', () => {
  // The gifts add up to 15.5, which is rounded to 16. Two of the three goals belong to the same
  // club, so two clubs count. With no `analytics`, impressions and leads fall back to 0.
  const records = {
    offers: [offer('a', 'me', true), offer('b', 'me', false), offer('c', 'me', true), offer('d', 'other', true)],
    goals: [goal('lyon', 10), goal('lyon', 5), goal('bron', 1)],
    contributions: [gift(10.25), gift(5.25)],
    activity: [],
    prospects: [],
  };
  // Offer `d` is active but belongs to another sponsor, so it must appear in neither list.
  const { activeOffers, pausedOffers, stats } = deriveSponsorDashboard(records, 'me');
  expect([activeOffers, pausedOffers].map(offers => offers.map(({ id }) => id))).toEqual([['a', 'c'], ['b']]);
  expect(stats).toEqual({
    activeOffers: 2,
    pausedOffers: 1,
    totalFunded: 16,
    clubsSupported: 2,
    impressions: 0,
    leads: 0,
  });
});
