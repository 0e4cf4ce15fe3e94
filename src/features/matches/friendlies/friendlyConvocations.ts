/** The convocations that follow an accepted friendly, one for each club. */
import { readClubMemberships } from '@/core/accounts/membershipRecords';
import type { PublicUser } from '@/core/accounts/publicUser';
import { readClubMembers, usersService } from '@/core/accounts/usersService';
import { playersAmong } from '@/core/clubs/affiliation';
import { parseTime } from '@/core/parse';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { MatchSide } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageClubEntity, isCheckedStaff } from '@/core/roles';
import { filterMembersByCategory } from '@/features/events/inviteeRules';
import type { OnMinorsLeftOut } from '@/services/events/eventReach';
import { teamEventsService } from '@/services/events/teamEventsService';
import { friendlyKickOff } from '@/services/friendlies/friendlyFormat';
import { type ActingClub, acceptance, isRequester } from '@/services/friendlies/friendlyRules';
import { clubStaffUids } from '@/services/notices/clubStaff';

export interface ConvocationOutcome {
  clubName: string;
  /** "empty" when the club has nobody to convoke; "left" when that is for its own staff to do. */
  state: 'done' | 'empty' | 'left' | 'failed';
  /** How many minors were not convoked, because that takes checked staff. */
  minorsLeftOut?: number;
  failure?: unknown;
}

interface Side {
  club: ActingClub;
  opponentName: string;
  /** Without one, an organizer is looked up among the club's people. */
  organizerUid?: string;
}

/**
 * An organizer manages the event, and a club's members are mostly its players: staff are preferred.
 */
async function findOrganizer(clubId: string, members: PublicUser[]): Promise<string | undefined> {
  const staffMember = members.find(({ role }) => canManageClubEntity(role));
  return staffMember?.uid ?? (await clubStaffUids(clubId))[0] ?? members[0]?.uid;
}

/** On whose ground the club plays. The request says it from the requester's side. */
function matchSideOf(terms: FriendlyMatch, clubId: string): MatchSide | undefined {
  if (terms.venue_side !== 'home' && terms.venue_side !== 'away') return undefined;
  return (terms.venue_side === 'home') === isRequester(terms, clubId) ? 'home' : 'away';
}

/** Returns whether the club had anybody to convoke. */
async function convoke(terms: FriendlyMatch, side: Side, onLeftOut: OnMinorsLeftOut): Promise<boolean> {
  const { club, opponentName } = side;
  const categories = terms.category ? [terms.category] : [];
  const members = await readClubMembers(club.id, await readClubMemberships(club.id, 'active'));
  const inviteeUids = filterMembersByCategory(playersAmong(members), categories)
    .map(({ uid }) => uid)
    .filter(uid => uid !== side.organizerUid && uid !== terms.requester_uid);
  if (inviteeUids.length === 0) return false;
  const organizerUid = side.organizerUid ?? (await findOrganizer(club.id, members));
  if (!organizerUid) return false;
  const organizer = members.find(({ uid }) => uid === organizerUid) ?? (await usersService.getPublicById(organizerUid));
  await teamEventsService.createFriendlyConvocation(
    {
      matchId: terms.id,
      clubId: club.id,
      clubName: club.name,
      organizerUid,
      organizerName: organizer?.display_name || club.name,
      opponentName,
      matchSide: matchSideOf(terms, club.id),
      startsAt: friendlyKickOff(terms),
      city: terms.city,
      // The start says the hour, unless it was typed as something else.
      locationLabel: parseTime(terms.time_label ?? '') ? undefined : terms.time_label,
      inviteeUids,
      categories,
    },
    onLeftOut,
  );
  return true;
}

async function outcomeOf(terms: FriendlyMatch, side: Side): Promise<ConvocationOutcome> {
  const outcome: ConvocationOutcome = { clubName: side.club.name, state: 'done' };
  const isConvoked = await convoke(terms, side, count => {
    outcome.minorsLeftOut = count;
  });
  return isConvoked ? outcome : { ...outcome, state: 'empty' };
}

/**
 * For a club whose match was accepted by somebody who couldn't convoke its players. The agreed place may no longer be
 * the one that the request's side was about.
 */
export const convokeOwnClub = (match: FriendlyMatch, club: ActingClub, user: User): Promise<ConvocationOutcome> =>
  outcomeOf(
    { ...match, venue_side: undefined },
    {
      club,
      opponentName: (isRequester(match, club.id) ? match.opponent_club_name : match.requester_club_name) ?? '',
      organizerUid: user.uid,
    },
  );

/** `match` is the friendly as it was before `user` accepted it for `club`. Never fails: each club has its outcome. */
export async function convokeBothClubs(
  match: FriendlyMatch,
  club: ActingClub,
  user: User,
): Promise<ConvocationOutcome[]> {
  const agreed = acceptance(match, club);
  const { date = match.date, time_label = match.time_label, city = match.city } = agreed;
  // A counter-proposal that names another town seldom says whose ground that is.
  const { venue_side = city === match.city ? match.venue_side : undefined } = agreed;
  const terms = { ...match, date, time_label, city, venue_side };
  const requester = { id: match.requester_club_id, name: match.requester_club_name };
  const opponent = { id: agreed.opponent_club_id, name: agreed.opponent_club_name };
  const sides: Side[] = [
    {
      club: opponent,
      opponentName: requester.name,
      organizerUid: isRequester(match, club.id) ? match.opponent_uid : user.uid,
    },
    { club: requester, opponentName: opponent.name, organizerUid: match.requester_uid },
  ];

  // The access rules let only checked staff call another club's children, or convoke in another person's name.
  const isChecked = isCheckedStaff(user);
  async function tryToConvoke(side: Side): Promise<ConvocationOutcome> {
    const clubName = side.club.name;
    if (!isChecked && side.club.id !== club.id) return { clubName, state: 'left' };
    try {
      return await outcomeOf(terms, isChecked ? side : { ...side, organizerUid: user.uid });
    } catch (failure) {
      return { clubName, state: 'failed', failure };
    }
  }
  return Promise.all(sides.map(tryToConvoke));
}
