/** Each event has one group conversation, for its organizer, its invitees and whoever said yes. */
import { serverTimestamp } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { transact } from '@/core/backend/writes';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { teamEvents } from '../events/eventRecords';
import { isTeamThread, teamThreadId } from './threadIds';
import { threads } from './threadRecords';

function groupOf({ title, organizer_uid, organizer_name, invitee_uids, rsvps }: TeamEvent) {
  const coming = Object.keys(rsvps).filter(uid => rsvps[uid] === 'yes');
  const invitees = Object.fromEntries(invitee_uids.map(uid => [uid, 'Joueur']));
  return {
    participant_ids: [...new Set([organizer_uid, ...invitee_uids, ...coming])],
    participant_names: { ...invitees, [organizer_uid]: organizer_name },
    thread_title: `Équipe · ${title}`,
    updated_at: serverTimestamp(),
  };
}

/** Only its members may read a thread, so to a newcomer, a guardian or the club's staff a refusal says that it exists. */
const exists = (threadId: string): Promise<boolean> =>
  threads.get(threadId).then(
    thread => thread !== undefined,
    failure => isRefusal(failure) || Promise.reject(failure),
  );

async function writeGroup(event: TeamEvent): Promise<void> {
  const id = teamThreadId(event.id);
  const beginning = (await exists(id))
    ? {}
    : { thread_kind: 'team_group', event_id: event.id, last_message: 'Groupe créé pour l’événement', unread_by: [] };
  // Merged, so that the names of former members stay.
  await transact(async tx => tx.set(threads.at(id), { ...groupOf(event), ...beginning }, { merge: true }));
}

/** Makes the event's conversation, or brings its members and title up to date. */
async function ensureTeamThread(event: TeamEvent): Promise<string | undefined> {
  if (!getDb()) return undefined;
  try {
    await writeGroup(event);
  } catch (failure) {
    // The access rules hold the group against the stored event, which may have moved on since the caller read it.
    const fresh = isRefusal(failure) ? await teamEvents.get(event.id) : undefined;
    if (!fresh) throw failure;
    await writeGroup(fresh);
  }
  return teamThreadId(event.id);
}

async function syncOnRsvp(eventId: string, uid: string, answer: RsvpAnswer): Promise<void> {
  const event = answer === 'yes' ? await teamEvents.get(eventId) : undefined;
  if (event) await ensureTeamThread({ ...event, rsvps: { ...event.rsvps, [uid]: answer } });
}

export const teamChatService = { ensureTeamThread, syncOnRsvp, teamThreadId, isTeamThread };
