/** The sponsors' side of the application: offers, funding, audience, and what a sponsor's dashboard makes of them. */
import { endAt, limit, orderBy, startAt, where } from 'firebase/firestore';
import { isFirebaseConfigured } from '@/core/backend/app';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { clubRecords } from '@/core/clubs/clubDirectory';
import type { Club } from '@/core/records/club';
import { profileViewerFromFirestore } from '@/core/records/sponsoring';
import { withCapitals } from '@/core/text';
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
const CLUBS_READ = 40;
const MOST_CITIES = 5;
/** Of so many it is asked whether they raise money. */
const MOST_LIKELY = 20;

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

/** Clubs whose city begins like one of these, as "Lyon 7e" does; the newest clubs when there is no city to go by. */
async function readClubsNear(cities: readonly string[]): Promise<Club[]> {
  const named = [...new Set(cities.map(city => withCapitals(city.trim())).filter(Boolean))].slice(0, MOST_CITIES);
  if (named.length === 0) return clubRecords.find(orderBy('created_at', 'desc'), limit(CLUBS_READ));
  const found = await Promise.all(
    named.map(city =>
      clubRecords.find(
        orderBy('city'),
        startAt(city),
        endAt(`${city}\uf8ff`),
        limit(Math.ceil(CLUBS_READ / named.length)),
      ),
    ),
  );
  return [...new Map(found.flat().map(club => [club.id, club])).values()];
}

async function listProspects(sponsorUid: string, own = readOwnRecords(sponsorUid)): Promise<SponsorProspect[]> {
  const { offers } = await own;
  const clubs = await readClubsNear(offers.map(({ city }) => city));
  const likely = rankSponsorProspects(clubs, offers, new Set(), MOST_LIKELY).map(({ id }) => id);
  return rankSponsorProspects(clubs, offers, await readClubsRaisingMoney(likely));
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
