/** What sponsors offer to clubs. The server keeps an offer's counters; its sponsor corrects it and switches it off and on. */
import {
  collection,
  limit,
  orderBy,
  type QueryConstraint,
  type QueryDocumentSnapshot,
  query,
  serverTimestamp,
  startAfter,
  where,
} from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { callFunction } from '@/core/backend/functions';
import { readDocuments, readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { type SponsorOffer, type SponsorOfferType, sponsorOfferFromFirestore } from '@/core/records/sponsoring';
import type { RowPage } from '@/core/usePages';

export interface SponsorOfferTerms {
  company_name: string;
  description: string;
  value: string;
  city: string;
  offer_type?: SponsorOfferType;
  target_categories?: readonly string[];
}

export interface SponsorOfferDraft extends SponsorOfferTerms {
  sponsor_uid: string;
  sponsor_target?: string;
  duration_days?: number;
  amount_cents?: number;
  desired_visibility?: string;
}

const SPONSOR_OFFERS = 'sponsor_offers';
const PAGE_SIZE = 20;
/** Of a city with fewer offers, the country's follow at once. */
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
  /** While its own offers are read. */
  city?: string;
  after?: QueryDocumentSnapshot;
  /** Those of the city, which the country's list holds too. */
  shown?: readonly string[];
}

async function readFrom({ city, after, shown = [] }: Place): Promise<RowPage<SponsorOffer>> {
  const db = getDb();
  if (!db) return { rows: [] };
  const wanted = query(
    collection(db, SPONSOR_OFFERS),
    where('active', '==', true),
    ...(city ? [where('geo_target_city', '==', city)] : []),
    orderBy('created_at', 'desc'),
    ...(after ? [startAfter(after)] : []),
    limit(PAGE_SIZE),
  );
  const found = await readDocuments(wanted).catch(failure => Promise.reject(readableFailure(failure)));
  const rows = found
    .filter(({ id }) => !shown.includes(id))
    .map(document => sponsorOfferFromFirestore(document.id, document.data()));
  const isWhole = found.length < PAGE_SIZE;
  const further = { city, after: found.at(-1), shown };
  if (!city) return { rows, next: isWhole ? undefined : () => readFrom(further) };
  const known = [...shown, ...rows.map(({ id }) => id)];
  if (!isWhole) return { rows, next: () => readFrom({ ...further, shown: known }) };
  const next = () => readFrom({ shown: known });
  if (rows.length >= FEW) return { rows, next };
  const others = await next();
  return { rows: [...rows, ...others.rows], next: others.next };
}

/** The active offers page by page: first those for this city, then the country's, the newest first. */
const readOffers = (city = ''): Promise<RowPage<SponsorOffer>> => readFrom({ city: city.trim().toLowerCase() });

const listOffersBySponsor = async (sponsorUid?: string, max = 50): Promise<SponsorOffer[]> =>
  sponsorUid ? listNewest(where('sponsor_uid', '==', sponsorUid), max) : [];

const listActiveOffersBySponsor = async (sponsorUid?: string, max = 20): Promise<SponsorOffer[]> =>
  (await listOffersBySponsor(sponsorUid, max)).filter(({ active }) => active);

/** Not awaited, since it takes a while. The server tells the city's clubs of each offer once, however often it is asked. */
const announceInCity = (offerId: string): void =>
  void bestEffort('[sponsorsService] notifySponsorOfferInCity', () =>
    callFunction('notifySponsorOfferInCityCallable', { offerId }, 'europe-west1'),
  );

/** What the form says of an offer, and may correct. */
function termsOf(draft: SponsorOfferTerms) {
  const { company_name, description, value, offer_type = 'equipment', target_categories = [] } = draft;
  const city = draft.city.trim();
  return { company_name, description, value, city, geo_target_city: city.toLowerCase(), offer_type, target_categories };
}

/** Returns the new offer's id. */
async function createOffer(draft: SponsorOfferDraft): Promise<string> {
  const { id } = await offers.add({
    sponsor_uid: draft.sponsor_uid,
    ...termsOf(draft),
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
  });
  announceInCity(id);
  return id;
}

async function toggleOfferActive(offerId: string, active: boolean): Promise<void> {
  await transact(async tx => {
    tx.update(offers.at(offerId), { active });
  });
  if (active) announceInCity(offerId);
}

/** Its figures stay, and a paused one stays paused. */
const updateOffer = (offerId: string, terms: SponsorOfferTerms): Promise<void> =>
  transact(async tx => void tx.update(offers.at(offerId), termsOf(terms)));

export const sponsorOffers = {
  readOffers,
  listOffers,
  listOffersBySponsor,
  listActiveOffersBySponsor,
  createOffer,
  toggleOfferActive,
  updateOffer,
};
