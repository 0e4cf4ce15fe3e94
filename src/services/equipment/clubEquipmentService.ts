/** The exchange of gear between the members of a club. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type EquipmentListing, type EquipmentListingStatus, mapListing } from '@/core/records/equipmentListing';

const LISTINGS = 'club_equipment_listings';
/**
 * Reads and writes single listings; `listForClub` builds its own queries on the same collection.
 */
const listings = new RecordSet(LISTINGS, mapListing);

/** The exchange shows these; a listing that has left it doesn't come back. */
const SHOWN: readonly EquipmentListingStatus[] = ['published', 'draft'];
/**
 * Used for the list and, by default, as the condition for a change, so what can't be seen can't be
 * changed either.
 */
const isShown = ({ status }: EquipmentListing) => SHOWN.includes(status);

const GONE = 'Cette annonce n’est plus dans la bourse.';

/** Newest first. */
async function listForClub(clubId: string, max = 40): Promise<EquipmentListing[]> {
  const db = getDb();
  // Without a backend or a club the list is empty, and nothing is asked.
  if (!db || !clubId) return [];
  const all = collection(db, LISTINGS);
  const ofClub = where('club_id', '==', clubId);
  // The simpler query has no status, order or limit, so `keep`, `order` and `max` state the same
  // rules for the device. A limit without an order could cut off the newest listings.
  return readList({
    indexed: query(all, ofClub, where('status', 'in', SHOWN), orderBy('created_at', 'desc'), limit(max)),
    simpler: query(all, ofClub),
    read: mapListing,
    keep: isShown,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

export interface NewEquipmentListing
  extends Pick<
    EquipmentListing,
    | 'club_id'
    | 'kind'
    | 'title'
    | 'description'
    | 'category'
    | 'size'
    | 'condition'
    | 'price_cents'
    | 'author_uid'
    | 'author_is_minor'
  > {
  /** False leaves it waiting for the club. */
  publish: boolean;
}

/**
 * A draft starts without the club's validation and waits for `validateByClub`; a listing published
 * at once has no validation time either. An empty size is stored as null, and both times are set
 * by the server.
 */
const create = ({ publish, ...input }: NewEquipmentListing): Promise<EquipmentListing> =>
  listings.add({
    ...input,
    title: input.title.trim(),
    description: input.description.trim(),
    size: input.size || null,
    photo_urls: [],
    guardian_uid: null,
    visibility: 'club_members',
    club_validated_at: null,
    status: publish ? 'published' : 'draft',
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });

/** On the freshly read listing, so that two members can't undo each other. */
async function change(
  id: string,
  fields: Record<string, unknown>,
  isReady: (listing: EquipmentListing) => boolean = isShown,
  refusal = GONE,
): Promise<void> {
  // Without a backend this resolves and changes nothing.
  if (!getDb()) return;
  await transact(async tx => {
    const listing = await listings.getIn(tx, id);
    // Throwing inside the transaction keeps the update from being written. After a sale the status
    // is "sold", so a second buyer, a removal or a report is refused with the message in `GONE`.
    if (!listing || !isReady(listing)) throw new Error(refusal);
    tx.update(listings.at(id), { ...fields, updated_at: serverTimestamp() });
  });
}

/**
 * Makes the two closing commands, which differ in their status alone. `sold_at` is set for a gift
 * as well, and the buyer is null when none was named.
 */
const close = (status: 'sold' | 'given') => (id: string, buyerUid?: string) =>
  change(id, { status, buyer_uid: buyerUid ?? null, sold_at: serverTimestamp() });

export type EquipmentListingPatch = Partial<
  Pick<EquipmentListing, 'title' | 'description' | 'category' | 'size' | 'condition' | 'price_cents' | 'kind'>
>;

/**
 * A field left out keeps its stored value, while an empty size clears it: a title " Ballon " with
 * the size '' writes "Ballon" and null, and nothing else but the time of the update.
 */
function update(id: string, { title, description, size, ...patch }: EquipmentListingPatch): Promise<void> {
  const texts = { title: title?.trim(), description: description?.trim(), size: size === '' ? null : size };
  // Drops what is undefined but lets null pass, since null is how a size is cleared.
  const fields = Object.entries({ ...texts, ...patch }).filter(([, value]) => value !== undefined);
  return change(id, Object.fromEntries(fields));
}

/**
 * The commands on an existing listing go through `change`, and so read it anew before they write.
 * Validation brings its own condition, as a listing that is already published must not be
 * validated again.
 */
export const clubEquipmentService = {
  listForClub,
  create,
  update,
  /** By any member. */
  report: (id: string) => change(id, { status: 'reported' }),
  /** By its author. */
  remove: (id: string) => change(id, { status: 'removed' }),
  /** By the club. */
  validateByClub: (id: string) =>
    change(
      id,
      { status: 'published', club_validated_at: serverTimestamp() },
      ({ status }) => status === 'draft',
      'Seule une annonce en attente peut être validée.',
    ),
  markAsSold: close('sold'),
  markAsGiven: close('given'),
};
