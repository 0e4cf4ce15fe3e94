import { formatNumber } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';

/** 80 €, 12,50 €, or the word for free. */
export const formatTournamentFee = (cents: number, t: Translate): string =>
  cents > 0 ? `${formatNumber(cents / 100, 2, cents % 100 === 0 ? 0 : 2)} €` : t('tournament.fee.free');
