/** The part of the season that is a person's own, as opposed to their club's or the platform's. */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageClubEntity, type UserRole } from '@/core/roles';
import { isCalledOff } from './events/comingEvents';
import { concernsPerson } from './events/eventRules';
import { actsForOwnClub, awaitsAnswer, concernsClub, isRequester } from './friendlies/friendlyRules';
import { mergeSeasonCalendar, type SeasonCalendarItem } from './seasonCalendar';

const isOwnEvent = ({ uid }: User, event: TeamEvent) => !isCalledOff(event) && concernsPerson(event, uid);

/** Staff look after their club's dates too. */
export const isAppointment = (uid: string, role: UserRole, clubId: string | undefined, event: TeamEvent): boolean =>
  concernsPerson(event, uid) || (canManageClubEntity(role) && Boolean(clubId) && event.club_id === clubId);

/**
 * A friendly belongs to the staff who arrange it; players get a convocation, which is a team event. Until it is
 * accepted, it is only the offer of the club that made it.
 */
function isOwnFriendly(user: User, match: FriendlyMatch): boolean {
  const clubId = user.profile.club_id || user.uid;
  return actsForOwnClub(user) && (awaitsAnswer(match) ? isRequester(match, clubId) : concernsClub(match, clubId));
}

/** What a person has to think of, their club's dates included for staff: other teams' dates and clubs' offers aren't. */
export const appointmentsOf = (user: User, events: TeamEvent[], matches: FriendlyMatch[]): SeasonCalendarItem[] =>
  mergeSeasonCalendar(
    events.filter(event => isAppointment(user.uid, user.role, user.profile.club_id, event)),
    matches.filter(match => isOwnFriendly(user, match)),
  );

/** In date order, without what was called off or declined. */
export const ownCalendarOf = (user: User, events: TeamEvent[], matches: FriendlyMatch[]): SeasonCalendarItem[] =>
  mergeSeasonCalendar(
    events.filter(event => isOwnEvent(user, event)),
    matches.filter(match => isOwnFriendly(user, match)),
  );
