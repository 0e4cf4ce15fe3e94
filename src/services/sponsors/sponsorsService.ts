/** The sponsors' side of the application: offers, funding, audience, and what a sponsor's dashboard makes of them. */
import { limit, where } from 'firebase/firestore';
import { isFirebaseConfigured } from '@/core/backend/app';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { readAllClubs } from '@/core/clubs/clubDirectory';
import { profileViewerFromFirestore } from '@/core/records/sponsoring';
import { funding, readClubsRaisingMoney } from './funding';
import { rankSponsorProspects, type SponsorProspect } from './prospectScoring';
import {
  buildSponsorActivity,
  computeSponsorAnalytics,
  type SponsorActivityItem,
  type SponsorAnalytics,
  ZERO_ANALYTICS,
} from './sponsorFigures';
import { sponsorOffers } from './sponsorOffers';
import { sponsorTracking } from './sponsorTracking';

const OFFERS_COUNTED = 100;
const VIEWS_COUNTED = 500;

const profileViewers = new RecordSet('sponsor_profile_views', profileViewerFromFirestore);

/** How many different people have opened the sponsor's page; 0 when that can't be read. */
async function countProfileViews(sponsorUid: string): Promise<number> {
  const viewers = profileViewers.find(where('sponsor_uid', '==', sponsorUid), limit(VIEWS_COUNTED));
  return new Set(await orEmpty(viewers, '[sponsorsService] countProfileViews')).size;
}

/** What a sponsor has offered and given. A dashboard reads it once for all its figures. */
async function readOwnRecords(sponsorUid: string) {
  const [offers, contributions] = await Promise.all([
    sponsorOffers.listOffersBySponsor(sponsorUid, OFFERS_COUNTED),
    funding.listContributions(sponsorUid),
  ]);
  return { offers, contributions };
}

async function getAnalytics(sponsorUid: string, own = readOwnRecords(sponsorUid)): Promise<SponsorAnalytics> {
  if (!isFirebaseConfigured()) return { ...ZERO_ANALYTICS };
  const [{ offers, contributions }, views] = await Promise.all([own, countProfileViews(sponsorUid)]);
  return computeSponsorAnalytics(offers, contributions, views);
}

async function listActivity(sponsorUid: string, own = readOwnRecords(sponsorUid)): Promise<SponsorActivityItem[]> {
  const { offers, contributions } = await own;
  return buildSponsorActivity(offers, contributions);
}

async function listProspects(sponsorUid: string, own = readOwnRecords(sponsorUid)): Promise<SponsorProspect[]> {
  const [clubs, { offers }, clubsRaisingMoney] = await Promise.all([readAllClubs(), own, readClubsRaisingMoney()]);
  return rankSponsorProspects(clubs, offers, clubsRaisingMoney);
}

export const sponsorsService = {
  ...sponsorOffers,
  ...funding,
  ...sponsorTracking,
  countProfileViews,
  readOwnRecords,
  getAnalytics,
  listActivity,
  listProspects,
};
