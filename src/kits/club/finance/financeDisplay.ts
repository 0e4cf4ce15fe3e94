/** How the entries of a club's ledger are written on the screen. */
import {
  CLUB_FINANCE_TYPE_LABELS,
  type ClubFinanceEntry,
  type ClubFinanceType,
  isClubFinanceExpenseType,
} from '@/core/records/clubFinance';
import { formatCount, formatDate, formatEuros } from '@/i18n/format';
import { type ClubFinanceTotals, type EntryFigures, figuresOfEntries } from '@/services/finance/ledgerFigures';

/**
 * 'all' is no type of entry: whoever reads the ledger has to turn it into "no type given".
 */
export type ClubFinanceFilter = 'all' | ClubFinanceType;

export interface ClubCotisationSummary extends EntryFigures {
  label: string;
}

/**
 * Texts ready to be shown. The label is never empty, as a blank one is replaced by "Sans libellé".
 */
export interface ClubFinanceLedgerRowModel {
  id: string;
  label: string;
  meta: string;
  amountLabel: string;
  isExpense: boolean;
  typeLabel: string;
  /** Dues only. */
  statusLabel?: string;
}

export const formatClubFinanceEur = formatEuros;

/** 21 août 2026 */
export const formatClubFinanceEntryDate = (date: Date): string => formatDate(date, 'dayYear');

export const clubFinanceHonestyNote = (): string =>
  'Les encaissements se saisissent à la main : Korvel ne prélève rien.';

/** From the figures of the dues alone. */
export const summarizeCotisationFigures = (dues: EntryFigures): ClubCotisationSummary => ({
  ...dues,
  label:
    dues.count === 0
      ? 'Aucune cotisation enregistrée'
      : `${formatCount(dues.count, 'cotisation')} · ${formatClubFinanceEur(dues.totalEur)} encaissés`,
});

/**
 * Takes only the figures of the dues, so entries of other types may be passed in as well.
 */
export const summarizeClubCotisations = (entries: readonly ClubFinanceEntry[]): ClubCotisationSummary =>
  summarizeCotisationFigures(figuresOfEntries(entries).cotisation);

/**
 * The count decides, not the balance: a ledger whose receipts and expenses cancel out still shows
 * its number of entries and a balance of 0.
 */
export const resolveClubFinanceSubtitle = ({ count, solde_eur }: ClubFinanceTotals): string =>
  count === 0
    ? 'Cotisations · dépenses · recettes'
    : `${formatCount(count, 'écriture')} · solde ${formatClubFinanceEur(solde_eur)}`;

/**
 * The sign comes from the type and the amount is written as it stands: 50 gives "−50 €" for an
 * expense and "+50 €" otherwise. This expects amounts without a sign of their own.
 */
export function buildClubFinanceLedgerRow(entry: ClubFinanceEntry): ClubFinanceLedgerRowModel {
  const { id, type, label, category, entry_date, member_name, amount_eur } = entry;
  const isExpense = isClubFinanceExpenseType(type);
  const typeLabel = CLUB_FINANCE_TYPE_LABELS[type];
  // In meta, a missing category or member name is dropped before joining, so no separator is left
  // without a text beside it.
  return {
    id,
    label: label.trim() || 'Sans libellé',
    meta: [typeLabel, category, formatClubFinanceEntryDate(entry_date), member_name?.trim()]
      .filter(Boolean)
      .join(' · '),
    amountLabel: `${isExpense ? '−' : '+'}${formatClubFinanceEur(amount_eur)}`,
    isExpense,
    typeLabel,
    statusLabel: type === 'cotisation' ? 'Payé' : undefined,
  };
}
