/** What a sponsor's offers and contributions come to: the figures and the feed of their dashboard. */
import { round } from '@/core/numbers';
import type { SponsorContribution, SponsorOffer } from '@/core/records/sponsoring';
import { formatCount, formatEuros } from '@/i18n/format';

/** Whole numbers; the rates are in percent. */
export interface SponsorAnalytics {
  impressions: number;
  profile_views: number;
  offer_clicks: number;
  clubs_reached: number;
  leads: number;
  /**
   * Leads per hundred clicks, not per hundred views; ctr_rate is the one that relates clicks to
   * views.
   */
  conversion_rate: number;
  /** These three are missing without a backend. */
  engagement_score?: number;
  ctr_rate?: number;
  estimated_roi_eur?: number;
}

export type SponsorActivityKind = 'offer_published' | 'offer_view' | 'lead' | 'contribution';

export interface SponsorActivityItem {
  id: string;
  type: SponsorActivityKind;
  title: string;
  subtitle: string;
  at: Date;
}

/**
 * What getAnalytics returns, as a copy, when Firebase is not configured. The optional figures are
 * left out rather than set to 0, so a screen can tell "unknown" from "none".
 */
export const ZERO_ANALYTICS: Readonly<SponsorAnalytics> = {
  impressions: 0,
  profile_views: 0,
  offer_clicks: 0,
  clubs_reached: 0,
  leads: 0,
  conversion_rate: 0,
};

const FEED_LENGTH = 12;

/**
 * A missing counter counts as 0; without the fallback a single undefined would turn the whole
 * total into NaN.
 */
const sum = (numbers: (number | undefined)[]) => numbers.reduce<number>((total, each) => total + (each || 0), 0);
/**
 * Gives 0 when there is nothing to divide by, so no NaN or Infinity reaches the dashboard. The
 * result is not capped: 3 leads on 2 clicks give 150.
 */
const percent = (part: number, whole: number) => (whole > 0 ? round((100 * part) / whole) : 0);

/**
 * Takes profile_views ready counted and passes it through; it plays no part in the other figures.
 */
export function computeSponsorAnalytics(
  offers: readonly SponsorOffer[],
  contributions: readonly SponsorContribution[],
  profile_views: number,
): SponsorAnalytics {
  const impressions = sum(offers.map(offer => offer.views_count));
  const offer_clicks = sum(offers.map(offer => offer.clicks_count));
  const leads = sum(offers.map(offer => offer.leads_count));
  // Several gifts to one goal count once: gifts to goals a, a and b give 2.
  const clubs_reached = new Set(contributions.map(({ goal_id }) => goal_id)).size;
  const contributed = sum(contributions.map(({ amount_eur }) => amount_eur));
  // Having views at all earns a flat 20, however many there are. With 200 views, 10 clicks and 2
  // leads this is 20 + 50 + 30 = 100, already the most that is returned.
  const engagement = (impressions > 0 ? 20 : 0) + 5 * offer_clicks + 15 * leads + 20 * clubs_reached;
  return {
    impressions,
    profile_views,
    offer_clicks,
    clubs_reached,
    leads,
    conversion_rate: percent(leads, offer_clicks),
    engagement_score: Math.min(100, round(engagement)),
    ctr_rate: percent(offer_clicks, impressions),
    estimated_roi_eur: round(150 * leads + (contributed > 0 ? 1.8 * contributed : 10 * offer_clicks)),
  };
}

/** The counters don't say when they grew, so all of an offer's items carry the time of its publication. */
function itemsOfOffer(offer: SponsorOffer): SponsorActivityItem[] {
  // A counter that is undefined becomes 0 here, and the checks below then leave out its item.
  const { id, city, views_count: views = 0, leads_count: leads = 0, created_at: at } = offer;
  const title = offer.active ? 'Offre active' : 'Offre en pause';
  // This order matters: the items share one time and the feed's sort is stable, so publication,
  // views and contacts appear as they are pushed.
  const items: SponsorActivityItem[] = [
    { id: `pub-${id}`, type: 'offer_published', title, subtitle: `${offer.value} · ${city}`, at },
  ];
  if (views > 0) {
    const subtitle = `${offer.company_name}. ${formatCount(views, 'vue')}`;
    items.push({ id: `view-${id}`, type: 'offer_view', title: 'Vues sur votre offre', subtitle, at });
  }
  if (leads > 0)
    items.push({
      id: `lead-${id}`,
      type: 'lead',
      title: 'Contacts générés',
      subtitle: `${formatCount(leads, 'contact')} · ${city}`,
      at,
    });
  return items;
}

const itemOfContribution = ({ id, goal_title, amount_eur, at }: SponsorContribution): SponsorActivityItem => ({
  id: `contrib-${id}`,
  type: 'contribution',
  title: 'Soutien enregistré',
  subtitle: `${goal_title}. ${formatEuros(amount_eur)}`,
  at,
});

/**
 * Sorts a fresh array, so the caller's lists keep their order. Cutting must follow the sort, or
 * recent contributions would be lost behind many offers.
 */
export const buildSponsorActivity = (
  offers: readonly SponsorOffer[],
  contributions: readonly SponsorContribution[],
): SponsorActivityItem[] =>
  [...offers.flatMap(itemsOfOffer), ...contributions.map(itemOfContribution)]
    .sort((a, b) => b.at.getTime() - a.at.getTime())
    .slice(0, FEED_LENGTH);
