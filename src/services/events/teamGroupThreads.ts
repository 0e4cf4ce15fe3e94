/** Each event has one group conversation, for its organizer, its invitees and whoever said yes. */
import { arrayUnion, serverTimestamp } from 'firebase/firestore';
import { readStanding } from '@/core/accounts/standing';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { transact } from '@/core/backend/writes';
import { GROUP_TITLE_PREFIX } from '@/core/records/messaging';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { SILENT_GROUP_PREVIEW } from '../messages/messageRules';
import { isTeamThread, teamThreadId } from '../messages/threadIds';
import { threads } from '../messages/threadRecords';
import { isCalledOff } from './comingEvents';
import { reachedBy } from './eventReach';
import { teamEvents } from './eventRecords';

/**
 * Under an unchecked organizer the access rules admit one new member with each write, so that they can keep other
 * clubs' children out. Nobody can write in such a group yet; the first refresh after the check brings in everybody.
 */
async function membersOf(event: TeamEvent, joinerUid?: string) {
  const { organizer_uid, organizer_name, invitee_uids, rsvps } = event;
  const namesOf = (uids: string[]) => ({
    ...Object.fromEntries(uids.map(uid => [uid, 'Joueur'])),
    [organizer_uid]: organizer_name,
  });
  if (!(await readStanding(organizer_uid)).isCheckedStaff) {
    // Nobody can write in it, and the first organizer, who has left the club, stands at its head.
    if (event.former_organizer_uid) return undefined;
    const joining = await reachedBy(
      event,
      invitee_uids.filter(uid => uid === joinerUid),
    );
    return { participant_ids: arrayUnion(organizer_uid, ...joining), participant_names: namesOf(joining) };
  }
  const coming = Object.keys(rsvps).filter(uid => rsvps[uid] === 'yes');
  return {
    participant_ids: [...new Set([organizer_uid, ...invitee_uids, ...coming])],
    participant_names: namesOf(invitee_uids),
  };
}

/** Only its members may read a thread, so to a newcomer, a guardian or the club's staff a refusal says that it exists. */
const exists = (threadId: string): Promise<boolean> =>
  threads.get(threadId).then(
    thread => thread !== undefined,
    failure => isRefusal(failure) || Promise.reject(failure),
  );

async function writeGroup(event: TeamEvent, joinerUid?: string): Promise<void> {
  const id = teamThreadId(event.id);
  const [isThere, members] = await Promise.all([exists(id), membersOf(event, joinerUid)]);
  if (!members) return;
  const group = {
    ...members,
    thread_title: GROUP_TITLE_PREFIX + event.title,
    // With these an inbox names the group, and drops it in time if nobody writes.
    event_starts_at: event.starts_at,
    event_called_off: isCalledOff(event),
    ...(event.event_type === 'detection' && { staff_only: true }),
    updated_at: serverTimestamp(),
  };
  const beginning = isThere
    ? {}
    : { thread_kind: 'team_group', event_id: event.id, last_message: SILENT_GROUP_PREVIEW, unread_by: [] };
  // Merged, so that the names of former members stay.
  await transact(async tx => tx.set(threads.at(id), { ...group, ...beginning }, { merge: true }));
}

/**
 * Makes the event's conversation, or brings it up to date: its members after `joinerUid` has answered, its name after the
 * event has changed. Once the event is called off, it leaves the inboxes unless somebody has written in it.
 */
async function ensureTeamThread(event: TeamEvent, joinerUid = signedInAccount()?.uid): Promise<string | undefined> {
  if (!getDb()) return undefined;
  try {
    await writeGroup(event, joinerUid);
  } catch (failure) {
    // The access rules compare the group with the stored event, which may have changed since the
    // caller read it.
    const fresh = isRefusal(failure) ? await teamEvents.get(event.id) : undefined;
    if (!fresh) throw failure;
    await writeGroup(fresh, joinerUid);
  }
  return teamThreadId(event.id);
}

async function syncOnRsvp(eventId: string, uid: string, answer: RsvpAnswer): Promise<void> {
  const event = answer === 'yes' ? await teamEvents.get(eventId) : undefined;
  if (event) await ensureTeamThread({ ...event, rsvps: { ...event.rsvps, [uid]: answer } }, uid);
}

export const teamChatService = { ensureTeamThread, syncOnRsvp, teamThreadId, isTeamThread };
