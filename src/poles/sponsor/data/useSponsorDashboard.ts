import { useMemo } from 'react';
import { round } from '@/core/numbers';
import { createReadings } from '@/core/readings';
import type { FundingGoal, SponsorContribution, SponsorOffer } from '@/core/records/sponsoring';
import { useReading } from '@/core/useReading';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import type { SponsorActivityItem, SponsorAnalytics } from '@/services/sponsors/sponsorFigures';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

interface SponsorRecords {
  /** The sponsor's own, the newest first. */
  offers: SponsorOffer[];
  /** That the sponsor has given to. */
  goals: FundingGoal[];
  analytics?: SponsorAnalytics;
  /** The newest first. */
  activity: SponsorActivityItem[];
  contributions: SponsorContribution[];
  /** The best match first. */
  prospects: SponsorProspect[];
}

export interface SponsorDashboardStats {
  activeOffers: number;
  pausedOffers: number;
  /** In whole euros. */
  totalFunded: number;
  /** The clubs that the sponsor has given to. */
  clubsSupported: number;
  impressions: number;
  leads: number;
}

/** Until `analytics` is there, nothing has been read: the empty lists and the zeros then mean nothing. */
export interface SponsorDashboard extends SponsorRecords {
  myOffers: SponsorOffer[];
  activeOffers: SponsorOffer[];
  pausedOffers: SponsorOffer[];
  stats: SponsorDashboardStats;
  /** While a load runs. What was read before stays meanwhile. */
  loading: boolean;
  /** Why the last load failed. */
  error?: unknown;
  /** Resolves when the new values or the error are there, and never rejects. */
  refresh: () => Promise<void>;
}

const NOTHING: SponsorRecords = { offers: [], goals: [], activity: [], contributions: [], prospects: [] };

const readings = createReadings<SponsorRecords>();

async function readRecords(uid: string): Promise<SponsorRecords> {
  const own = sponsorsService.readOwnRecords(uid);
  const [{ offers, contributions }, goals, analytics, activity, prospects] = await Promise.all([
    own,
    own.then(({ contributions }) => sponsorsService.listSupportedGoals(contributions)),
    sponsorsService.getAnalytics(uid, own),
    sponsorsService.listActivity(uid, own),
    sponsorsService.listProspects(uid, own),
  ]);
  return { offers, goals, analytics, activity, contributions, prospects };
}

export function deriveSponsorDashboard(records: SponsorRecords, sponsorUid: string | undefined) {
  const { offers, goals, analytics, contributions } = records;
  const myOffers = sponsorUid ? offers.filter(offer => offer.sponsor_uid === sponsorUid) : [];
  const activeOffers = myOffers.filter(({ active }) => active);
  const pausedOffers = myOffers.filter(({ active }) => !active);
  const stats: SponsorDashboardStats = {
    activeOffers: activeOffers.length,
    pausedOffers: pausedOffers.length,
    totalFunded: round(contributions.reduce((total, { amount_eur }) => total + amount_eur, 0)),
    clubsSupported: new Set(goals.map(({ club_id }) => club_id)).size,
    impressions: analytics?.impressions ?? 0,
    leads: analytics?.leads ?? 0,
  };
  return { ...records, myOffers, activeOffers, pausedOffers, stats };
}

/**
 * A sponsor's offers, figures and prospects, and the goals that they support. All pages share one reading, so a command on
 * one of them updates the others. A new company name reads it again.
 */
export function useSponsorDashboard(sponsorUid?: string, companyName?: string): SponsorDashboard {
  const reading = sponsorUid ? readings([sponsorUid], () => readRecords(sponsorUid)) : undefined;
  const { value = NOTHING, loading, error, refresh } = useReading(reading, companyName);
  const derived = useMemo(() => deriveSponsorDashboard(value, sponsorUid), [value, sponsorUid]);
  return { ...derived, loading, error, refresh };
}
