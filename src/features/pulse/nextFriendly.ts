/** The next friendly match of a club, and who it is against. */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { startOfDay } from '@/core/time';
import { isRequester } from '@/services/friendlies/friendlyRules';

const OVER: readonly FriendlyMatch['status'][] = ['DECLINED', 'CANCELLED', 'PLAYED'];

/** Matches are dated at midnight, so today's is still to come. */
export const nextFriendlyOf = (matches: readonly FriendlyMatch[], today = startOfDay()): FriendlyMatch | undefined =>
  matches
    .filter(({ date, status }) => date >= today && !OVER.includes(status))
    .sort((a, b) => a.date.getTime() - b.date.getTime())[0];

/** Undefined while no club has accepted. */
export const opponentOf = (match: FriendlyMatch, clubId: string): string | undefined =>
  isRequester(match, clubId)
    ? match.opponent_club_name || match.opponent_club_id || undefined
    : match.requester_club_name || match.requester_club_id || undefined;
