/** What clubs raise money for, and who gave how much. */
import {
  collection,
  documentId,
  getAggregateFromServer,
  limit,
  orderBy,
  type QueryDocumentSnapshot,
  query,
  serverTimestamp,
  startAfter,
  sum,
  where,
} from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { findForAll } from '@/core/backend/findForAll';
import { readDocuments, readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { round } from '@/core/numbers';
import {
  contributionFromFirestore,
  type FundingGoal,
  fundingGoalFromFirestore,
  type SponsorContribution,
} from '@/core/records/sponsoring';
import type { RowPage } from '@/core/usePages';
import { formatEuros } from '@/i18n/format';
import { tell } from '../notices/tell';
import { goalClosed } from '../notices/whoHears';

/** What a club says about a goal, and may correct. */
export type FundingGoalTerms = Pick<FundingGoal, 'title' | 'description' | 'target_amount_eur'>;
export type FundingGoalDraft = FundingGoalTerms & Pick<FundingGoal, 'club_id'>;

const FUNDING_GOALS = 'club_funding_goals';
const CONTRIBUTIONS = 'sponsor_contributions';
const CONTRIBUTIONS_SHOWN = 30;
const GOALS_AT_ONCE = 20;
const LEAST_OPEN = 8;
const MOST_PER_PAGE = 60;
const MOST_OF_CLUBS = 40;

const goals = new RecordSet(FUNDING_GOALS, fundingGoalFromFirestore);
const contributions = new RecordSet(CONTRIBUTIONS, contributionFromFirestore);

/** In cents, because in floating point 0.1 + 0.2 would overshoot a target of 0.3. */
const toCents = (euros: number) => round(euros * 100);

const isOpen = ({ raised_amount_eur, target_amount_eur, closed_at }: FundingGoal): boolean =>
  !closed_at && toCents(raised_amount_eur) < toCents(target_amount_eur);

/**
 * The goals of all clubs that are neither reached nor closed, the newest first. A query can't compare two fields, so the
 * others are read too: a page goes on until it has a few open goals, or has read enough.
 */
async function readOpenGoals(after?: QueryDocumentSnapshot): Promise<RowPage<FundingGoal>> {
  const db = getDb();
  if (!db) return { rows: [] };
  const rows: FundingGoal[] = [];
  let last = after;
  for (let read = 0; read < MOST_PER_PAGE && rows.length < LEAST_OPEN; read += GOALS_AT_ONCE) {
    const wanted = query(
      collection(db, FUNDING_GOALS),
      orderBy('created_at', 'desc'),
      ...(last ? [startAfter(last)] : []),
      limit(GOALS_AT_ONCE),
    );
    const found = await readDocuments(wanted).catch(failure => Promise.reject(readableFailure(failure)));
    rows.push(...found.map(document => fundingGoalFromFirestore(document.id, document.data())).filter(isOpen));
    last = found.at(-1);
    if (found.length < GOALS_AT_ONCE) return { rows };
  }
  return { rows, next: () => readOpenGoals(last) };
}

/** What the clubs have raised in all, added up by the server. */
async function readRaisedTotal(): Promise<number> {
  const db = getDb();
  if (!db) return 0;
  const total = getAggregateFromServer(collection(db, FUNDING_GOALS), { euros: sum('raised_amount_eur') });
  return (await total.catch(failure => Promise.reject(readableFailure(failure)))).data().euros;
}

/** The goals that somebody has given to. */
const listSupportedGoals = (given: readonly SponsorContribution[]): Promise<FundingGoal[]> =>
  findForAll(
    given.map(({ goal_id }) => goal_id),
    some => goals.find(where(documentId(), 'in', some)),
  );

/** Those who manage them read the closed ones too, after the others. */
async function listFundingGoalsForClub(clubId: string, withClosed = false): Promise<FundingGoal[]> {
  const all = await goals.find(where('club_id', '==', clubId));
  return all
    .filter(({ closed_at }) => withClosed || !closed_at)
    .sort(
      (a, b) =>
        Number(Boolean(a.closed_at)) - Number(Boolean(b.closed_at)) || b.raised_amount_eur - a.raised_amount_eur,
    );
}

/** Those of these clubs with a goal that is not reached yet. */
export async function readClubsRaisingMoney(clubIds: readonly string[]): Promise<Set<string>> {
  const found = await findForAll(clubIds, some =>
    goals.find(where('club_id', 'in', some), orderBy('created_at', 'desc'), limit(MOST_OF_CLUBS)),
  );
  return new Set(found.filter(isOpen).map(({ club_id }) => club_id));
}

/** Returns the new goal's id. */
async function createFundingGoal(draft: FundingGoalDraft): Promise<string> {
  const { club_id, title, description, target_amount_eur } = draft;
  const fields = { club_id, title, description, target_amount_eur, raised_amount_eur: 0 };
  return (await goals.add({ ...fields, created_at: serverTimestamp() })).id;
}

const requireOpen = (goal: FundingGoal | undefined): FundingGoal => {
  if (!goal) throw new Error('Objectif introuvable');
  if (goal.closed_at) throw new Error('Cette campagne est clôturée.');
  return goal;
};

/** What has been promised stays, so the target can't fall below it. */
const updateFundingGoal = (goalId: string, terms: FundingGoalTerms): Promise<void> =>
  transact(async tx => {
    const { raised_amount_eur } = requireOpen(await goals.getIn(tx, goalId));
    const { title, description, target_amount_eur } = terms;
    if (toCents(target_amount_eur) < toCents(raised_amount_eur))
      throw new Error(`${formatEuros(raised_amount_eur)} sont déjà promis : l’objectif ne peut pas être plus bas.`);
    tx.update(goals.at(goalId), { title, description, target_amount_eur });
  });

async function closeFundingGoal(goalId: string): Promise<void> {
  const closed = await transact(async tx => {
    const goal = await goals.getIn(tx, goalId);
    if (!goal?.closed_at) tx.update(goals.at(goalId), { closed_at: serverTimestamp() });
    return goal;
  });
  if (closed && closed.raised_amount_eur > 0) await tell(goalClosed(closed));
}

/**
 * The total grows only together with a receipt, which the access rules compare with it. A sponsor's receipt is their
 * contribution; anybody else's is a gift, kept below the goal and shown in no list.
 */
const addToGoal = (goalId: string, cents: number, receiptId: string, sponsorUid?: string): Promise<void> =>
  transact(async (tx, db) => {
    const goal = await goals.getIn(tx, goalId);
    const receipt = sponsorUid
      ? contributions.at(receiptId)
      : documentAt(db, FUNDING_GOALS, goalId, 'gifts', receiptId);
    if ((await tx.get(receipt)).exists()) return; // a retry after a lost response
    const { title, raised_amount_eur, target_amount_eur } = requireOpen(goal);
    const total = toCents(raised_amount_eur) + cents;
    if (total > toCents(target_amount_eur)) throw new Error('Montant supérieur à l’objectif restant');
    tx.set(receipt, {
      ...(sponsorUid ? { sponsor_uid: sponsorUid } : { giver_uid: signedInAccount()?.uid }),
      goal_id: goalId,
      goal_title: title,
      amount_eur: cents / 100,
      created_at: serverTimestamp(),
    });
    tx.update(goals.at(goalId), {
      raised_amount_eur: total / 100,
      last_receipt_id: receiptId,
      updated_at: serverTimestamp(),
    });
  });

async function contributeToGoal(goalId: string, amountEur: number, sponsorUid?: string): Promise<void> {
  requireDb();
  const cents = toCents(amountEur);
  if (!Number.isFinite(cents) || cents <= 0) throw new Error('Montant invalide');
  await contributions.addWith({ goalId, cents, sponsorUid }, id => addToGoal(goalId, cents, id, sponsorUid));
}

async function listContributions(sponsorUid: string): Promise<SponsorContribution[]> {
  const db = getDb();
  if (!db) return [];
  const own = query(collection(db, CONTRIBUTIONS), where('sponsor_uid', '==', sponsorUid));
  return readList({
    indexed: query(own, orderBy('created_at', 'desc'), limit(CONTRIBUTIONS_SHOWN)),
    simpler: own,
    read: contributionFromFirestore,
    order: (a, b) => b.at.getTime() - a.at.getTime(),
    max: CONTRIBUTIONS_SHOWN,
  });
}

export const funding = {
  readOpenGoals,
  readRaisedTotal,
  listSupportedGoals,
  listFundingGoalsForClub,
  createFundingGoal,
  updateFundingGoal,
  closeFundingGoal,
  contributeToGoal,
  listContributions,
};
