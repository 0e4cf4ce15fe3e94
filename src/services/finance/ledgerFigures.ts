/** What a club's ledger adds up to. */
import { round } from '@/core/numbers';
import {
  CLUB_FINANCE_TYPES,
  type ClubFinanceEntry,
  type ClubFinanceType,
  isActiveEntry,
  isClubFinanceExpenseType,
} from '@/core/records/clubFinance';

export interface EntryFigures {
  count: number;
  totalEur: number;
}

/** Over all active entries of the club, however few of them are listed. */
export type LedgerFigures = Record<ClubFinanceType, EntryFigures>;

export interface ClubFinanceTotals {
  recettes_eur: number;
  depenses_eur: number;
  /** May be negative. */
  solde_eur: number;
  count: number;
}

const toCents = (euros: number) => round(euros * 100);

export const figuresByType = (figuresOf: (type: ClubFinanceType) => EntryFigures): LedgerFigures => ({
  cotisation: figuresOf('cotisation'),
  depense: figuresOf('depense'),
  recette: figuresOf('recette'),
  autre: figuresOf('autre'),
});

export function figuresOfEntries(entries: readonly ClubFinanceEntry[]): LedgerFigures {
  const active = entries.filter(isActiveEntry);
  return figuresByType(type => {
    const amounts = active.filter(entry => entry.type === type).map(entry => entry.amount_eur);
    // In cents, because thousands of fractions of a euro would add up to an error.
    return { count: amounts.length, totalEur: amounts.reduce((sum, euros) => sum + toCents(euros), 0) / 100 };
  });
}

export function totalsOfFigures(figures: LedgerFigures): ClubFinanceTotals {
  const cents = { in: 0, out: 0 };
  let count = 0;
  for (const type of CLUB_FINANCE_TYPES) {
    cents[isClubFinanceExpenseType(type) ? 'out' : 'in'] += toCents(figures[type].totalEur);
    count += figures[type].count;
  }
  return {
    recettes_eur: cents.in / 100,
    depenses_eur: cents.out / 100,
    solde_eur: (cents.in - cents.out) / 100,
    count,
  };
}

export const computeClubFinanceTotals = (entries: readonly ClubFinanceEntry[]): ClubFinanceTotals =>
  totalsOfFigures(figuresOfEntries(entries));
