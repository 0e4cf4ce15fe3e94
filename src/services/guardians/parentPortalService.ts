/** What a parent reads of their children, and does in their name. */
import { limit, where } from 'firebase/firestore';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { signedInAccount } from '@/core/auth/signedInAccount';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import type { MessageThread } from '@/core/records/messaging';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import type { ParentalSettings } from '@/core/records/user';
import type { UserRole } from '@/core/roles';
import type { Listener } from '@/core/useLive';
import { liveTrips } from '../carpool/liveTripWrites';
import { startOfLiveTrips } from '../carpool/tripRules';
import { eventAnswers } from '../events/eventAnswers';
import { eventLists } from '../events/eventLists';
import { readAuthorNames } from '../messages/authorNames';
import { readThreads } from '../messages/inbox';
import { messagesService } from '../messages/messagesService';
import { guardianCommands } from './guardianCommands';
import { followLinkedChildren } from './linkedChildren';
import type { LinkedMinor } from './linkedMinors';
import { provisionParentAccount } from './provisionParentAccount';

const MAX_TRIPS = 10;

/**
 * An unknown child gives no. For a known one only an explicit false forbids, so settings without
 * `privacy` allow reading.
 */
const canParentReadMessages = (child?: Pick<LinkedMinor, 'settings'>): boolean =>
  child !== undefined && child.settings.privacy?.parent_can_read_messages !== false;

/**
 * The person decided on. An absent or empty name or role is filled in when the entry is new.
 */
interface Contact {
  uid: string;
  name?: string;
  role?: string;
}

/** A refusal also switches the contacts filter on, since everybody may write under an open one. */
const setContactApproval = (childUid: string, email: string, { uid, ...contact }: Contact, approved: boolean) =>
  guardianCommands.updateChildScreenTime(childUid, email, ({ approved_contacts: stored = [] }) => {
    // The list comes from the settings handed to this callback, not from the caller, so entries
    // that the caller doesn't know of are kept.
    const isListed = stored.some(entry => entry.uid === uid);
    // An approval sets `blocked` to undefined explicitly: spread over a listed entry, that
    // overrides an earlier true. Left out, the contact would be approved and still blocked.
    const decision = { approved, blocked: approved ? undefined : true };
    const added = { uid, name: contact.name || 'Contact', role: contact.role || 'unknown', ...decision };
    // A listed contact keeps its stored name and role and takes just the decision. An unlisted one
    // is appended, so deciding twice doesn't list anybody twice.
    return {
      approved_contacts: isListed
        ? stored.map(entry => (entry.uid === uid ? { ...entry, ...decision } : entry))
        : [...stored, added],
      ...(!approved && { contacts_filter_enabled: true }),
    };
  });

/** Parents decide here whom their child may write to, so names come from the cards: a conversation's own may be old. */
async function listChildThreads(childUid: string): Promise<MessageThread[]> {
  const threads = await readThreads(childUid);
  // Groups carry an empty `other_user_id` and drop out here; the set asks once for a person with
  // several conversations.
  const others = new Set(threads.map(({ other_user_id }) => other_user_id).filter(Boolean));
  const names = await readAuthorNames([...others]);
  // Somebody without a name among the cards keeps the one that the conversation holds, and so does
  // a group.
  return threads.map(thread => ({
    ...thread,
    participant_name: names[thread.other_user_id] ?? thread.participant_name,
  }));
}

/** Only for a request that the child has received. */
const resolveMessageRequest = (thread: MessageThread, childUid: string, status: 'accepted' | 'refused') =>
  messagesService.resolveThreadRequest(thread.id, childUid, status === 'accepted' ? 'accept' : 'refuse');

/**
 * Answers under the child's uid, with a note saying that the parent did it. For "Léa" the note
 * reads "Réponse présence par le parent de Léa".
 */
async function updateChildRsvp(
  childUid: string,
  eventId: string,
  answer: RsvpAnswer,
  { childName }: { childName?: string } = {},
): Promise<void> {
  // Empty ids are turned away before anything is written.
  if (!childUid || !eventId) throw new Error('Enfant ou événement manquant.');
  // A name of blanks trims to an empty string and gets the note without a name.
  const name = childName?.trim();
  const note = name ? `Réponse présence par le parent de ${name}` : 'Réponse présence par le parent';
  await eventAnswers.updateRsvpWithReason(eventId, childUid, answer, note);
}

/** The cars under way with the child aboard, until the returned function is called. */
function followCarpoolTripsOfChild(listener: Listener<CarpoolLiveTrip[]>, childUid: string): () => void {
  // The caller may stop while `start` is still waiting, when there is no listener to close yet.
  // This flag then keeps `start` from opening one that nobody could stop.
  let hasEnded = false;
  let stop: (() => void) | undefined;
  async function start() {
    const readerUid = signedInAccount()?.uid;
    // Awaited before the listener opens. If it fails, no listener is opened and the failure goes
    // to the caller's `onFailure`.
    if (readerUid) await nameChildToRules(readerUid, childUid);
    if (hasEnded) return;
    const aboard = [where('participant_uids', 'array-contains', childUid), where('active', '==', true)];
    // Worked out once, when listening starts; the bound doesn't move while the listener stays
    // open.
    const isCurrent = where('started_at', '>', startOfLiveTrips());
    stop = liveTrips.follow([...aboard, isCurrent, limit(MAX_TRIPS)], listener.onChange, listener.onFailure);
    // No listener was opened, so no answer will come: the empty list keeps the caller from
    // waiting.
    if (!stop) listener.onChange([]);
  }
  // The caller has already been given the stop function, so a failure can't be thrown to them.
  // Once they have stopped, it is dropped.
  start().catch(failure => hasEnded || listener.onFailure(failure));
  // Works at either stage: the flag covers a start still under way, `stop` a listener already
  // open.
  return () => {
    hasEnded = true;
    stop?.();
  };
}

export const parentPortalService = {
  isParentRole: (role?: UserRole): boolean => role === 'parent',
  provisionParentAccount,
  followLinkedChildren,

  canParentReadMessages,
  /** As the child sees them. Fails when they can't be read. */
  listChildThreads,
  setContactApproval,
  resolveMessageRequest,

  listChildEvents: (childUid: string): Promise<TeamEvent[]> => eventLists.listForUser(childUid),
  updateChildRsvp,
  followCarpoolTripsOfChild,

  // Passes `privacy` as the only entry of the patch, so the child's other settings aren't part of
  // the request.
  updatePrivacy: (childUid: string, email: string, privacy: NonNullable<ParentalSettings['privacy']>) =>
    guardianCommands.updateChildScreenTime(childUid, email, { privacy }),
  updateContactsFilter: (childUid: string, email: string, contacts_filter_enabled: boolean) =>
    guardianCommands.updateChildScreenTime(childUid, email, { contacts_filter_enabled }),
  grantScreenTimeBonus: guardianCommands.grantScreenTimeBonus,
};
