/** What sponsors offer to clubs. The server keeps an offer's counters; its sponsor only switches it off and on. */
import {
  collection,
  limit,
  orderBy,
  type QueryConstraint,
  query,
  serverTimestamp,
  startAfter,
  where,
} from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { underSameId } from '@/core/backend/retriedWrites';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { type SponsorOffer, type SponsorOfferType, sponsorOfferFromFirestore } from '@/core/records/sponsoring';
import type { RowPage } from '@/core/usePages';

export interface SponsorOfferDraft {
  sponsor_uid: string;
  company_name: string;
  description: string;
  value: string;
  city: string;
  offer_type?: SponsorOfferType;
  target_categories?: readonly string[];
  sponsor_target?: string;
  duration_days?: number;
  amount_cents?: number;
  desired_visibility?: string;
}

const SPONSOR_OFFERS = 'sponsor_offers';
const PAGE_SIZE = 20;
const FEW = 5;
const offers = new RecordSet(SPONSOR_OFFERS, sponsorOfferFromFirestore);

async function listNewest(filter: QueryConstraint, max: number): Promise<SponsorOffer[]> {
  const db = getDb();
  if (!db) return [];
  const filtered = query(collection(db, SPONSOR_OFFERS), filter);
  return readList({
    indexed: query(filtered, orderBy('created_at', 'desc'), limit(max)),
    simpler: filtered,
    read: sponsorOfferFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

const listOffers = (max = 20): Promise<SponsorOffer[]> => listNewest(where('active', '==', true), max);

interface Place {
  /** The offers of this city come first, and are then left out of the country's. */
  city: string;
  isBeyond?: boolean;
  after?: Date;
}

/** The active offers page by page: those of the own city, then the others, the newest first. */
async function readOffers(from: string | Place = ''): Promise<RowPage<SponsorOffer>> {
  const place: Place = typeof from === 'string' ? { city: from.trim().toLowerCase() } : from;
  const { city, isBeyond = city === '', after } = place;
  const found = await offers.find(
    where('active', '==', true),
    ...(isBeyond ? [] : [where('geo_target_city', '==', city)]),
    orderBy('created_at', 'desc'),
    ...(after ? [startAfter(after)] : []),
    limit(PAGE_SIZE),
  );
  const rows = found.filter(offer => !isBeyond || !city || offer.city.trim().toLowerCase() !== city);
  const isWhole = found.length < PAGE_SIZE;
  if (isWhole && isBeyond) return { rows };
  const next = () =>
    readOffers(isWhole ? { city, isBeyond: true } : { city, isBeyond, after: found.at(-1)?.created_at });
  // Most cities have few.
  if (!isWhole || rows.length >= FEW) return { rows, next };
  const further = await next();
  return { rows: [...rows, ...further.rows], next: further.next };
}

const listOffersBySponsor = async (sponsorUid?: string, max = 50): Promise<SponsorOffer[]> =>
  sponsorUid ? listNewest(where('sponsor_uid', '==', sponsorUid), max) : [];

const listActiveOffersBySponsor = async (sponsorUid?: string, max = 20): Promise<SponsorOffer[]> =>
  (await listOffersBySponsor(sponsorUid, max)).filter(({ active }) => active);

/** Not awaited, since it takes a while. The server tells the city's clubs of each offer once, however often it is asked. */
const announceInCity = (offerId: string): void =>
  void bestEffort('[sponsorsService] notifySponsorOfferInCity', () =>
    callFunction('notifySponsorOfferInCityCallable', { offerId }, 'europe-west1'),
  );

/** Returns the new offer's id. */
async function createOffer(draft: SponsorOfferDraft): Promise<string> {
  const city = draft.city.trim();
  const fields = {
    sponsor_uid: draft.sponsor_uid,
    company_name: draft.company_name,
    description: draft.description,
    value: draft.value,
    city,
    geo_target_city: city.toLowerCase(),
    offer_type: draft.offer_type ?? 'equipment',
    target_categories: draft.target_categories ?? [],
    sponsor_target: draft.sponsor_target ?? null,
    duration_days: draft.duration_days ?? null,
    amount_cents: draft.amount_cents ?? null,
    desired_visibility: draft.desired_visibility ?? null,
    logo_url: '',
    active: true,
    views_count: 0,
    clicks_count: 0,
    leads_count: 0,
    created_at: serverTimestamp(),
  };
  const add = (newId: string) => offers.add(fields, newId);
  const { id } = await underSameId(['offer', draft], () => offers.newId(), add);
  announceInCity(id);
  return id;
}

async function toggleOfferActive(offerId: string, active: boolean): Promise<void> {
  await transact(async tx => {
    tx.update(offers.at(offerId), { active });
  });
  if (active) announceInCity(offerId);
}

const duplicateOffer = (offer: SponsorOffer): Promise<string> =>
  createOffer({
    sponsor_uid: offer.sponsor_uid ?? '',
    company_name: offer.company_name,
    description: `${offer.description} (copie)`,
    value: offer.value,
    city: offer.city,
    offer_type: offer.offer_type,
    target_categories: offer.target_categories,
  });

export const sponsorOffers = {
  readOffers,
  listOffers,
  listOffersBySponsor,
  listActiveOffersBySponsor,
  createOffer,
  toggleOfferActive,
  duplicateOffer,
};
