/** A club's coming events, when somebody leaves the club or plays in another of its teams. */
import { arrayRemove, arrayUnion, deleteField, serverTimestamp } from 'firebase/firestore';
import { readSquadMemberships } from '@/core/accounts/membershipRecords';
import { readMembers } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { membershipsOfPlayers } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import type { TeamEvent, TeamEventType } from '@/core/records/teamEvent';
import type { UserCard } from '@/core/records/userCard';
import { leaveCars } from './carpool/eventCarpoolCommands';
import { isAhead } from './comingEvents';
import { refreshGroup } from './eventChanges';
import { eventLists } from './eventLists';
import { type EventFields, entryOf, teamEvents } from './eventRecords';
import { pickupNoteKey } from './eventRules';

/** Those that convoke a squad. A detection day is open to everybody. */
const SQUAD_EVENTS: readonly TeamEventType[] = [
  'training',
  'friendly',
  'competition',
  'tournament',
  'meeting',
  'other',
];
const MOST_PLANNED = 500;

/** Without a read, so that answers which arrive meanwhile don't get in the way. */
const change = (what: string, { id }: TeamEvent, fields: EventFields): Promise<void> =>
  bestEffort(`[squadChanges] ${what}`, () =>
    transact(async tx => tx.update(teamEvents.at(id), { ...fields, updated_at: serverTimestamp() })),
  );

async function release(event: TeamEvent, uid: string, isByStaff: boolean): Promise<void> {
  await bestEffort('[squadChanges] leaveCars', () => leaveCars(event, uid, isByStaff));
  await change('release', event, {
    invitee_uids: arrayRemove(uid),
    [entryOf('rsvps', uid)]: deleteField(),
    [entryOf('rsvp_notes', uid)]: deleteField(),
    [entryOf('rsvp_notes', pickupNoteKey(uid))]: deleteField(),
  });
}

interface Release {
  /** Only its events let the person go; without it, all of the club's. */
  teamId?: string;
  /** Takes over what the person has organized, since an organizer reads the children's answers. */
  successor?: Pick<UserCard, 'uid' | 'display_name'>;
  /** Others no longer see the event, and its conversation follows with the next answer. */
  isByStaff: boolean;
}

/** Nobody waits for their answer any more, and no reminder or car counts on them. */
export async function letGo(clubId: string, uid: string, { teamId, successor, isByStaff }: Release): Promise<void> {
  const planned = await eventLists.listComingWith(clubId, uid);
  const concerned = planned.filter(({ team_id }) => !teamId || team_id === teamId);
  await Promise.all(
    concerned.map(async event => {
      if (successor && event.organizer_uid === uid) {
        const { uid: organizer_uid, display_name: organizer_name } = successor;
        await change('takeover', event, { organizer_uid, organizer_name, former_organizer_uid: uid });
      }
      if (SQUAD_EVENTS.includes(event.event_type) && event.invitee_uids.includes(uid))
        await release(event, uid, isByStaff);
      if (isByStaff) await refreshGroup(event.id);
    }),
  );
}

/** Whoever joined the team after an event was made needn't be invited to it. */
function convokesAll({ created_at, invitee_uids }: TeamEvent, squad: readonly Membership[]): boolean {
  const earlier = squad.filter(one => (one.validated_at ?? one.requested_at) <= created_at);
  return earlier.length > 0 && earlier.every(({ player_uid }) => invitee_uids.includes(player_uid));
}

/** Of the team's own players; its coaches are members too. */
async function readOthers({ player_uid, club_id, team_id }: Newcomer): Promise<Membership[]> {
  const squad = await readSquadMemberships(club_id, team_id, false);
  return membershipsOfPlayers(squad, await readMembers(squad)).filter(other => other.player_uid !== player_uid);
}

type Newcomer = Pick<Membership, 'player_uid' | 'club_id' | 'team_id'>;

/**
 * What the whole team is invited to also invites a new player. Returns how many events that are. Who plays a match is the
 * staff's choice, so a player who has just accepted an invitation only joins the trainings.
 */
export async function takeIn(newcomer: Newcomer): Promise<number> {
  const { player_uid: uid, club_id, team_id } = newcomer;
  const types = signedInAccount()?.uid === uid ? (['training'] as const) : SQUAD_EVENTS;
  const planned = await eventLists.listNextOfTeam(club_id, team_id, types, MOST_PLANNED);
  const open = planned.filter(event => isAhead(event) && !event.invitee_uids.includes(uid));
  const squad = open.length > 0 ? await readOthers(newcomer) : [];
  const joined = open.filter(event => convokesAll(event, squad));
  const fields = { invitee_uids: arrayUnion(uid), [entryOf('rsvps', uid)]: 'pending', last_answer_uid: uid };
  await Promise.all(joined.map(event => change('takeIn', event, fields)));
  return joined.length;
}
