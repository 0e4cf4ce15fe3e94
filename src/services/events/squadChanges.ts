/** A club's coming events, when somebody leaves the club or plays in another of its teams. */
import { arrayRemove, arrayUnion, deleteField, serverTimestamp } from 'firebase/firestore';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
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

/** What the whole team is invited to also invites a new player. Returns how many events that are. */
export async function takeIn(uid: string, clubId: string, teamId: string, squad: readonly Membership[]) {
  const planned = await eventLists.listNextOfTeam(clubId, teamId, SQUAD_EVENTS, MOST_PLANNED);
  const joined = planned.filter(
    event => isAhead(event) && !event.invitee_uids.includes(uid) && convokesAll(event, squad),
  );
  await Promise.all(
    joined.map(event => change('takeIn', event, { invitee_uids: arrayUnion(uid), [entryOf('rsvps', uid)]: 'pending' })),
  );
  return joined.length;
}
