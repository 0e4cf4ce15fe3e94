/** What clubs raise money for, and who gave how much. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { documentAt } from '@/core/backend/documentAt';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { round } from '@/core/numbers';
import {
  contributionFromFirestore,
  type FundingGoal,
  fundingGoalFromFirestore,
  type SponsorContribution,
} from '@/core/records/sponsoring';

export type FundingGoalDraft = Omit<FundingGoal, 'id' | 'raised_amount_eur'>;

const FUNDING_GOALS = 'club_funding_goals';
const CONTRIBUTIONS = 'sponsor_contributions';
const CONTRIBUTIONS_SHOWN = 30;

const goals = new RecordSet(FUNDING_GOALS, fundingGoalFromFirestore);
const contributions = new RecordSet(CONTRIBUTIONS, contributionFromFirestore);

/** In cents, because in floating point 0.1 + 0.2 would overshoot a target of 0.3. */
const toCents = (euros: number) => round(euros * 100);

const listFundingGoals = (max = 20): Promise<FundingGoal[]> =>
  goals.find(orderBy('raised_amount_eur', 'desc'), limit(max));

const listFundingGoalsForClub = async (clubId: string): Promise<FundingGoal[]> =>
  (await goals.find(where('club_id', '==', clubId))).sort((a, b) => b.raised_amount_eur - a.raised_amount_eur);

/** The clubs with a goal that is not reached yet. A query can't compare two fields, so all goals are read. */
export async function readClubsRaisingMoney(): Promise<Set<string>> {
  const open = (await goals.find()).filter(goal => toCents(goal.raised_amount_eur) < toCents(goal.target_amount_eur));
  return new Set(open.map(({ club_id }) => club_id));
}

/** Returns the new goal's id. */
async function createFundingGoal(draft: FundingGoalDraft): Promise<string> {
  const { club_id, title, description, target_amount_eur } = draft;
  const fields = { club_id, title, description, target_amount_eur, raised_amount_eur: 0 };
  return (await goals.add({ ...fields, created_at: serverTimestamp() })).id;
}

/**
 * The total grows only together with a receipt, which the access rules compare with it. A sponsor's receipt is their
 * contribution; anybody else's is a gift, kept below the goal and shown in no list.
 */
const addToGoal = (goalId: string, cents: number, receiptId: string, sponsorUid?: string): Promise<void> =>
  transact(async (tx, db) => {
    const goal = await goals.getIn(tx, goalId);
    if (!goal) throw new Error('Objectif introuvable');
    const receipt = sponsorUid
      ? contributions.at(receiptId)
      : documentAt(db, FUNDING_GOALS, goalId, 'gifts', receiptId);
    if ((await tx.get(receipt)).exists()) return; // a retry after a lost response
    const total = toCents(goal.raised_amount_eur) + cents;
    if (total > toCents(goal.target_amount_eur)) throw new Error('Montant supérieur à l’objectif restant');
    tx.set(receipt, {
      ...(sponsorUid ? { sponsor_uid: sponsorUid } : { giver_uid: signedInAccount()?.uid }),
      goal_id: goalId,
      goal_title: goal.title,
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
  listFundingGoals,
  listFundingGoalsForClub,
  createFundingGoal,
  contributeToGoal,
  listContributions,
};
