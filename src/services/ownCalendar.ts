/** The part of the season that is a person's own, as opposed to their club's or the platform's. */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { isCalledOff } from './events/comingEvents';
import { actsForOwnClub, awaitsAnswer, concernsClub, isRequester } from './friendlies/friendlyRules';
import { mergeSeasonCalendar, type SeasonCalendarItem } from './seasonCalendar';

const isOwnEvent = ({ uid }: User, event: TeamEvent) =>
  !isCalledOff(event) && (event.organizer_uid === uid || event.invitee_uids.includes(uid));

/**
 * A friendly belongs to the staff who arrange it; players get a convocation, which is a team event. Until it is
 * accepted, it is only the offer of the club that made it.
 */
function isOwnFriendly(user: User, match: FriendlyMatch): boolean {
  const clubId = user.profile.club_id || user.uid;
  return actsForOwnClub(user) && (awaitsAnswer(match) ? isRequester(match, clubId) : concernsClub(match, clubId));
}

/** In date order, without what was called off or declined. */
export const ownCalendarOf = (user: User, events: TeamEvent[], matches: FriendlyMatch[]): SeasonCalendarItem[] =>
  mergeSeasonCalendar(
    events.filter(event => isOwnEvent(user, event)),
    matches.filter(match => isOwnFriendly(user, match)),
  );
