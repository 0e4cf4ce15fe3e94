/** A club's ledger: what its management notes by hand. Nothing is collected, and nothing is ever removed. */
import {
  collection,
  count,
  documentId,
  getAggregateFromServer,
  limit,
  orderBy,
  type Query,
  query,
  serverTimestamp,
  startAfter,
  sum,
  where,
} from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { getErrorCode } from '@/core/errors';
import {
  CLUB_FINANCE_TYPES,
  type ClubFinanceEntry,
  type ClubFinanceStatus,
  type ClubFinanceType,
  DEFAULT_FINANCE_CATEGORY,
  isActiveEntry,
  mapClubFinanceEntry,
  normalizeClubFinanceAmount,
  normalizeClubFinanceStatus,
  normalizeClubFinanceType,
} from '@/core/records/clubFinance';
import { now } from '@/core/time';
import type { RowPage } from '@/core/usePages';
import { figuresByType, figuresOfEntries, type LedgerFigures } from './ledgerFigures';

/**
 * Also used by the season's dues, which query the same documents.
 */
export const CLUB_FINANCE_COLLECTION = 'club_finance_entries';
/**
 * Only the default of `listByClub`; `readPage` takes its size from the caller.
 */
const NEWEST = 80;

export interface ClubFinanceEntryInput {
  club_id: string;
  type: ClubFinanceType;
  /** Also as numeric text, with a decimal point. */
  amount_eur: number | string;
  /**
   * Trimmed before it is stored, and refused when nothing is left.
   */
  label: string;
  created_by_uid: string;
  category?: string;
  /** Now by default. */
  entry_date?: Date;
  /**
   * Stored as null when blank or left out.
   */
  created_by_name?: string;
  member_uid?: string | null;
  member_name?: string | null;
  team_id?: string | null;
}

/**
 * Club and author stay as they were created. A field that is left out keeps its stored value.
 */
export type ClubFinanceEntryPatch = Partial<
  Omit<ClubFinanceEntryInput, 'club_id' | 'created_by_uid' | 'created_by_name'> & { status: ClubFinanceStatus }
>;

/**
 * Ties the collection to its mapper, so what is added or found here comes back normalized.
 */
const entries = new RecordSet(CLUB_FINANCE_COLLECTION, mapClubFinanceEntry);

/**
 * A single equality, which Firestore serves without a composite index. That is why the fallback of
 * `readPage` starts from it.
 */
const ofClub = (clubId: string): Query =>
  query(collection(requireDb(), CLUB_FINANCE_COLLECTION), where('club_id', '==', clubId));

const activeOnly = (clubId: string, type?: ClubFinanceType): Query =>
  query(ofClub(clubId), where('status', '==', 'active'), ...(type ? [where('type', '==', type)] : []));

/** Of the same day, the last one that was noted comes first, as in the query. */
const newestFirst = (a: ClubFinanceEntry, b: ClubFinanceEntry): number =>
  b.entry_date.getTime() - a.entry_date.getTime() ||
  b.created_at.getTime() - a.created_at.getTime() ||
  Number(a.id < b.id) - Number(a.id > b.id);

interface PageRequest {
  /** All types by default. */
  type?: ClubFinanceType;
  /**
   * Also tells whether more may follow: a page with fewer rows is the last.
   */
  size: number;
  /** The size of the pages behind this one; the same by default. */
  further?: number;
  /** The last entry of the page before. */
  after?: ClubFinanceEntry;
}

/** Active entries, the newest first. */
async function readPage(clubId: string, request: PageRequest): Promise<RowPage<ClubFinanceEntry>> {
  // With a size of 5 and `further` at 20, the pages hold 5, 20, 20 and so on, because `next`
  // passes `further` on as the new size.
  const { type, size, further = size, after } = request;
  if (!getDb() || !clubId) return { rows: [] };
  // The id settles ties, so no two entries rank equal and a cursor is exact. These three fields,
  // the values in `startAfter` and `newestFirst` must keep the same order, or pages would repeat
  // or skip entries.
  const order = [orderBy('entry_date', 'desc'), orderBy('created_at', 'desc'), orderBy(documentId(), 'desc')];
  const rows = await readList({
    indexed: query(
      activeOnly(clubId, type),
      ...order,
      ...(after ? [startAfter(after.entry_date, after.created_at, after.id)] : []),
      limit(size),
    ),
    simpler: ofClub(clubId),
    read: mapClubFinanceEntry,
    // The simpler query only filters by club, so status, type and cursor are checked here. The
    // comparison is strict: `after` itself compares as 0 and isn't listed twice.
    keep: entry => isActiveEntry(entry) && (!type || entry.type === type) && (!after || newestFirst(after, entry) < 0),
    order: newestFirst,
    max: size,
    isFurther: after !== undefined,
  });
  const last = rows.at(-1);
  // A full page offers a next one even if nothing is left: 6 entries in pages of 3 come as 3, 3
  // and an empty last page.
  if (!last || rows.length < size) return { rows };
  // The cursor is an entry and not an offset, so entries noted at the top meanwhile don't shift
  // the pages behind.
  const next = { type, size: further, after: last };
  return { rows, next: () => readPage(clubId, next) };
}

/**
 * The first page alone, without its `next`: a caller can't tell from it whether older entries
 * exist.
 */
const listByClub = async (clubId: string, max = NEWEST): Promise<ClubFinanceEntry[]> => [
  ...(await readPage(clubId, { size: max })).rows,
];

/** Every active entry of this type, in pages, so that no single response stalls a slow phone. */
async function listAllOfType(clubId: string, type: ClubFinanceType): Promise<ClubFinanceEntry[]> {
  const all: ClubFinanceEntry[] = [];
  // 600 entries take three requests, of 250, 250 and 100, one after the other since each needs the
  // last entry of the one before.
  let page: RowPage<ClubFinanceEntry> | undefined = await readPage(clubId, { type, size: 250 });
  while (page) {
    all.push(...page.rows);
    page = await page.next?.();
  }
  return all;
}

/** Added up by the server over all active entries, without reading them. */
async function readFigures(clubId: string): Promise<LedgerFigures> {
  // No club or no backend gives zeros, while a read that fails throws. Callers rely on this
  // difference to tell an empty ledger from an unknown one.
  if (!getDb() || !clubId) return figuresOfEntries([]);
  try {
    // One query for each type, all at once. If a single one fails, all are given up, so figures
    // are never partly filled.
    const sums = await Promise.all(
      CLUB_FINANCE_TYPES.map(async type => {
        // Named like the fields of `EntryFigures`, so the answer can be used as it is.
        const wanted = { count: count(), totalEur: sum('amount_eur') };
        return [type, (await getAggregateFromServer(activeOnly(clubId, type), wanted)).data()] as const;
      }),
    );
    const byType = new Map(sums);
    return figuresByType(type => byType.get(type) ?? { count: 0, totalEur: 0 });
  } catch (failure) {
    // Firestore answers with this code when an index is missing, and reading all entries still
    // works then. Other failures, such as a denied access, are passed on in readable form.
    if (getErrorCode(failure) !== 'failed-precondition') throw readableFailure(failure);
    console.warn('[clubFinanceService] refused, so all entries are read:', failure); // names the index to create
  }
  // Withdrawn entries are read too, and `figuresOfEntries` leaves them out.
  return figuresOfEntries(await entries.find(where('club_id', '==', clubId)));
}

function checkedAmount(value: unknown): number {
  // Rounded to the cent before it is compared, so 0.004 becomes 0 and is refused instead of being
  // stored as nothing.
  const amount = normalizeClubFinanceAmount(value);
  if (amount <= 0) throw new Error('Le montant doit être positif.');
  return amount;
}

function checkedLabel(value: string): string {
  const label = value.trim();
  if (!label) throw new Error('Libellé requis.');
  return label;
}

/**
 * Covers both a category left out and a blank one.
 */
const categoryOf = (value = '') => value.trim() || DEFAULT_FINANCE_CATEGORY;

/**
 * Checks everything before the first write, so refused input leaves no trace. Fields left out are
 * stored as null, because Firestore doesn't take undefined by default.
 */
async function create(input: ClubFinanceEntryInput): Promise<ClubFinanceEntry> {
  const { club_id, created_by_uid } = input;
  const amount_eur = checkedAmount(input.amount_eur);
  const label = checkedLabel(input.label);
  if (!club_id || !created_by_uid) throw new Error('Club et auteur requis.');
  const fields = {
    club_id,
    type: normalizeClubFinanceType(input.type),
    amount_eur,
    label,
    category: categoryOf(input.category),
    entry_date: input.entry_date ?? now(),
    created_by_uid,
    created_by_name: input.created_by_name?.trim() || null,
    member_uid: input.member_uid ?? null,
    member_name: input.member_name ?? null,
    team_id: input.team_id ?? null,
    status: 'active',
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
    deleted_at: null,
  };
  // After a failed try with the same fields, this may give back the document of that try instead
  // of a new one.
  const entry = await entries.add(fields);
  // The try that seemed to fail was stored, found in the list and withdrawn: this one is a new entry.
  return isActiveEntry(entry) ? entry : entries.add(fields);
}

/**
 * Both fields change together: the queries go by `status`, but an entry with a `deleted_at` isn't
 * active either. Restoring one therefore clears the date.
 */
const statusFields = (status: ClubFinanceStatus) => ({
  status,
  deleted_at: status === 'cancelled' ? serverTimestamp() : null,
});

/**
 * Takes the fields that need a check out of the patch and puts them back only if given; spreading
 * `false` adds nothing. The same rules apply as in `create`.
 */
function changesOf({ type, amount_eur, label, category, status, ...others }: ClubFinanceEntryPatch) {
  return {
    ...others,
    ...(type !== undefined && { type: normalizeClubFinanceType(type) }),
    ...(amount_eur !== undefined && { amount_eur: checkedAmount(amount_eur) }),
    ...(label !== undefined && { label: checkedLabel(label) }),
    ...(category !== undefined && { category: categoryOf(category) }),
    ...(status !== undefined && statusFields(normalizeClubFinanceStatus(status))),
  };
}

async function update(id: string, patch: ClubFinanceEntryPatch): Promise<void> {
  if (!id) throw new Error('Identifiant requis.');
  // Worked out before the transaction starts, so invalid input throws without touching the
  // document.
  const changes = changesOf(patch);
  await transact(async tx => void tx.update(entries.at(id), { ...changes, updated_at: serverTimestamp() }));
}

export const clubFinanceService = {
  listByClub,
  readPage,
  listAllOfType,
  readFigures,
  create,
  update,
  /** The entry leaves the list and the totals, and its document stays. */
  softDelete: (id: string): Promise<void> => update(id, { status: 'cancelled' }),
};
