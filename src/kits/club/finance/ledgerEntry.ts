/** The texts of the form for an entry, as both poles read them. */
import { calendarDay, INVALID_DATE, parseAmount } from '@/core/parse';
import type { ClubFinanceType } from '@/core/records/clubFinance';
import { atTime, now } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatDate } from '@/i18n/format';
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

export const todayFinanceDateInput = (): string => formatDate(now(), 'numeric');

/** 21/08/2026 or 2026-08-21, with any separator: noon of that day, so that no time zone moves it to another. */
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
  /** Dues without a label are named after who paid them. */
  namesDues: boolean;
  clubMissing: string;
  labelMissing: string;
  /** After the type's name, once the entry is stored. */
  done: string;
}

export const labelOf = ({ type, label, payer }: LedgerEntryTexts, { namesDues }: LedgerEntryRules): string =>
  label.trim() || (namesDues && type === 'cotisation' ? defaultCotisationLabel(payer) : '');

export type LedgerEntryField = 'label' | 'amount' | 'date';

export const entryProblems = (texts: LedgerEntryTexts, rules: LedgerEntryRules): FieldProblems<LedgerEntryField> => ({
  label: labelOf(texts, rules) ? undefined : rules.labelMissing,
  amount: parseAmount(texts.amount) ? undefined : 'Saisissez un montant positif.',
  date: parseFinanceDateInput(texts.date) ? undefined : INVALID_DATE,
});
