import { formatEuros } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';

/** 80 €, 12,50 €, or the word for free. */
export const formatTournamentFee = (cents: number, t: Translate): string =>
  cents > 0 ? formatEuros(cents / 100) : t('tournament.fee.free');
