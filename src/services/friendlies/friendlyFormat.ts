/** A friendly match as cards and calendars show it. */
import { INVALID_TIME, parseTime } from '@/core/parse';
import type { FriendlyMatch, FriendlyMatchStatus } from '@/core/records/friendlyMatch';
import { atTime } from '@/core/time';
import type { AppColors } from '@/design/tokens';
import { formatDate } from '@/i18n/format';

/**
 * Most matches are dated at midnight, with their hour as a free text. Falls back to the date when
 * that can't be parsed.
 */
export function friendlyKickOff({ date, time_label = '' }: Pick<FriendlyMatch, 'date' | 'time_label'>): Date {
  const time = parseTime(time_label);
  return time ? atTime(date, time.hours, time.minutes) : date;
}

/** A new match may leave its time out, but an unreadable one would convoke the players at midnight. */
export const timeLabelProblem = (label: string): string | undefined =>
  label.trim() && !parseTime(label) ? INVALID_TIME : undefined;

/** sam. 14 mars · 15:00 */
export const formatMatchDateTime = (date: Date, timeLabel?: string): string =>
  [formatDate(date, 'weekday'), timeLabel].filter(Boolean).join(' · ');

export const formatMatchTeams = (match: Pick<FriendlyMatch, 'requester_club_name' | 'opponent_club_name'>): string =>
  `${match.requester_club_name} vs ${match.opponent_club_name || 'Adversaire à définir'}`;

export interface MatchStatusStyle {
  label: string;
  color: string;
  backgroundColor: string;
}

export function matchStatusStyle(status: FriendlyMatchStatus, colors: AppColors): MatchStatusStyle {
  const waiting = { color: colors.pending, backgroundColor: colors.pendingBg };
  const calledOff = { color: colors.error, backgroundColor: colors.errorBg };
  switch (status) {
    case 'ACCEPTED':
      return { label: 'Confirmé', color: colors.success, backgroundColor: colors.successBg };
    case 'PLAYED':
      return { label: 'Joué', color: colors.textMuted, backgroundColor: colors.surfaceMuted };
    case 'CANCELLED':
      return { label: 'Annulé', ...calledOff };
    case 'DECLINED':
      return { label: 'Refusé', ...calledOff };
    case 'INVITED':
      return { label: 'Invitation', ...waiting };
    case 'COUNTERED':
      return { label: 'Contre-proposition', ...waiting };
    default:
      return { label: 'En attente', ...waiting };
  }
}
