import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import { formatNumber } from '@/i18n/format';

export const formatRating = (rating?: number): string => (rating === undefined ? '…' : formatNumber(rating, 1, 1));

/** The most decisive first; equal players keep the order of the sheet. */
export const rankLines = (sheet: Readonly<Record<string, PlayerMatchStatLine>> = {}): PlayerMatchStatLine[] =>
  Object.values(sheet).sort(
    (a, b) =>
      (b.goals ?? 0) - (a.goals ?? 0) || (b.assists ?? 0) - (a.assists ?? 0) || (b.rating ?? 0) - (a.rating ?? 0),
  );
