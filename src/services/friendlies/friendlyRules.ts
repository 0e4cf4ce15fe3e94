/** Which club may answer a friendly match, and what each answer makes of it. */
import { isMinorUser } from '@/core/accounts/minors';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { canManageClubEntity, canProposeFriendlyMatch } from '@/core/roles';
import { startOfDay } from '@/core/time';

export interface ActingClub {
  id: string;
  name: string;
}

/**
 * A club's members leave its matches to its staff. Whoever has no club acts as a club of their own, but minors leave
 * arrangements with strangers to adults.
 */
export const actsForOwnClub = (user: User): boolean =>
  !isMinorUser(user) && (!user.profile.club_id || canManageClubEntity(user.role));

export const mayPropose = (user: User): boolean => !isMinorUser(user) && canProposeFriendlyMatch(user.role);

export const isRequester = (match: FriendlyMatch, clubId?: string): boolean => match.requester_club_id === clubId;

export const concernsClub = (match: FriendlyMatch, clubId?: string): boolean =>
  Boolean(clubId) && (isRequester(match, clubId) || match.opponent_club_id === clubId);

export const awaitsAnswer = ({ status }: FriendlyMatch): boolean =>
  status === 'OPEN' || status === 'INVITED' || status === 'COUNTERED';

const invitesAnother = ({ status, opponent_club_id }: FriendlyMatch, clubId: string) =>
  status === 'INVITED' && Boolean(opponent_club_id) && opponent_club_id !== clubId;

/** Whether it is this club's turn to answer. */
export function canAccept(match: FriendlyMatch, clubId?: string): boolean {
  if (!clubId) return match.status === 'OPEN';
  if (isRequester(match, clubId)) return match.status === 'COUNTERED';
  return match.status === 'OPEN' || (match.status === 'INVITED' && !invitesAnother(match, clubId));
}

/** Those that wait for this club's answer, while there is time, then the others. */
export function awaitedFirst(matches: readonly FriendlyMatch[], clubId: string): FriendlyMatch[] {
  const today = startOfDay();
  const isAwaited = (match: FriendlyMatch) => match.date >= today && canAccept(match, clubId);
  return [...matches.filter(isAwaited), ...matches.filter(match => !isAwaited(match))];
}

/** The fields that an acceptance changes; those without a value stay as they are. */
export function acceptance(match: FriendlyMatch, club: ActingClub) {
  if (!awaitsAnswer(match)) throw new Error('Ce match n’est plus disponible.');
  if (invitesAnother(match, club.id)) throw new Error('Cette invitation est destinée à un autre club.');
  if (match.status !== 'COUNTERED')
    return { status: 'ACCEPTED', opponent_club_id: club.id, opponent_club_name: club.name };
  if (!isRequester(match, club.id)) throw new Error('Seul le club demandeur peut accepter la contre-proposition.');
  const terms = match.counter_proposal;
  return {
    status: 'ACCEPTED',
    opponent_club_id: match.opponent_club_id || club.id,
    opponent_club_name: match.opponent_club_name || club.name,
    counter_proposal: null,
    date: terms?.date,
    time_label: terms?.time_label || undefined,
    city: terms?.city || undefined,
    venue_side: terms?.venue_side || undefined,
    requester_team_label: terms?.team_label,
  };
}

/** Only the club that a match names turns it down: an open one would be gone for every club. */
export function refusal(match: FriendlyMatch, clubId: string) {
  if (!awaitsAnswer(match)) throw new Error('Impossible de refuser ce match.');
  const isAsked = isRequester(match, clubId) && match.status === 'COUNTERED';
  if (!isAsked && clubId !== match.opponent_club_id) throw new Error('Vous ne pouvez pas refuser cette invitation.');
  return { status: 'DECLINED' };
}

/** An offer is taken back by its own club. A confirmed match is called off by either, until its day has passed. */
export const canCancel = (match: FriendlyMatch, clubId?: string): boolean =>
  match.status === 'ACCEPTED'
    ? concernsClub(match, clubId) && match.date >= startOfDay()
    : (match.status === 'OPEN' || match.status === 'INVITED') && isRequester(match, clubId);

export function cancellation(match: FriendlyMatch, clubId: string) {
  if (!canCancel(match, clubId)) throw new Error('Impossible d’annuler ce match.');
  return { status: 'CANCELLED' };
}

/** All that a counter-proposal changes, except its terms. */
export function countering(match: FriendlyMatch, club: ActingClub) {
  if (match.status !== 'INVITED' && match.status !== 'OPEN')
    throw new Error('Contre-proposition impossible sur ce statut.');
  if (invitesAnother(match, club.id)) throw new Error('Seul le club invité peut proposer une autre date.');
  if (isRequester(match, club.id)) throw new Error('Utilisez une nouvelle invitation pour modifier votre proposition.');
  // An open offer may name whom its club had in mind, which needn't be the club that answers.
  const invitedName = match.opponent_club_id === club.id && match.opponent_club_name;
  return { status: 'COUNTERED', opponent_club_id: club.id, opponent_club_name: invitedName || club.name };
}
