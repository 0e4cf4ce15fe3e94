/** The texts of the form for an entry, as both poles read them. */
import { calendarDay, parseAmount } from '@/core/parse';
import type { ClubFinanceType } from '@/core/records/clubFinance';
import { atTime, dayKey } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { defaultCotisationLabel } from './cotisationCoverage';

export interface LedgerEntryTexts {
  type: ClubFinanceType;
  label: string;
  amount: string;
  category: string;
  date: string;
  /** Who paid the dues. */
  payer: string;
}

export const todayFinanceDateInput = (separator = ' '): string => dayKey().replaceAll('-', separator);

/** 2026-08-21 or 21/08/2026, with any separator: noon of that day, so that no time zone moves it to another. */
export function parseFinanceDateInput(text: string): Date | undefined {
  const parts = text.trim().split(/[-./\s]+/);
  if (parts.length !== 3 || parts.some(part => !/^\d{1,4}$/.test(part))) return undefined;
  const [first = '', month, last = ''] = parts;
  const [year, day] = first.length === 4 ? [first, last] : [last, first];
  const date = year.length === 4 ? calendarDay(Number(year), Number(month), Number(day)) : undefined;
  return date && atTime(date, 12);
}

/** What differs between the poles that show the form. */
export interface LedgerEntryRules {
  /** Between the parts of the date that the form suggests. */
  dateSeparator: string;
  /** Dues without a label are named after who paid them. */
  namesDues: boolean;
  clubMissing: string;
  labelMissing: string;
  dateInvalid: string;
  /** After the type's name, once the entry is stored. */
  done: string;
}

export const labelOf = ({ type, label, payer }: LedgerEntryTexts, { namesDues }: LedgerEntryRules): string =>
  label.trim() || (namesDues && type === 'cotisation' ? defaultCotisationLabel(payer) : '');

export type LedgerEntryField = 'label' | 'amount' | 'date';

export const entryProblems = (texts: LedgerEntryTexts, rules: LedgerEntryRules): FieldProblems<LedgerEntryField> => ({
  label: labelOf(texts, rules) ? undefined : rules.labelMissing,
  amount: parseAmount(texts.amount) ? undefined : 'Saisissez un montant positif.',
  date: parseFinanceDateInput(texts.date) ? undefined : rules.dateInvalid,
});
