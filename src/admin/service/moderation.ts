/** Reels, reports, conversations, answers and news, as operators moderate them. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { adminAuditService, type NewAuditEntry } from '@/core/audit/adminAuditService';
import { documentAt } from '@/core/backend/documentAt';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type ChatMessage, chatMessageFromFirestore } from '@/core/records/messaging';
import {
  type CommunityReel,
  type CommunityReelStatus,
  communityReelFromFirestore,
} from '@/services/reels/communityReel';
import { feedPostFromFirestore, reelReportFromFirestore, threadSummaryFromFirestore } from './adminRecords';
import { listNewest, listTop } from './listing';
import type { AdminActor } from './operator';

export interface PlatformNewsInput {
  audience?: string;
  author_uid: string;
  author_name: string;
  title: string;
  body: string;
}

/** For whoever decides from an older list. */
export const DECIDED_MEANWHILE = 'Un collègue vient de décider. Actualisez la liste.';

const reels = new RecordSet('community_reels', communityReelFromFirestore);
const messages = new RecordSet('messages', chatMessageFromFirestore);
const feedPosts = new RecordSet('platform_feed', feedPostFromFirestore);
/** The most documents that one transaction deletes here. */
const MESSAGES_PER_ROUND = 200;

/**
 * `below` leads into subcollections: ('weekly_questions', week, 'responses', id) deletes one
 * answer and leaves its week in place.
 */
const remove = async (name: string, id: string, ...below: string[]): Promise<void> => {
  requireDb();
  await transact(async (tx, db) => void tx.delete(documentAt(db, name, id, ...below)));
};

async function logFor(
  actor: AdminActor | undefined,
  entry: Omit<NewAuditEntry, 'actor_uid' | 'actor_email'>,
): Promise<void> {
  // Without an actor nothing is logged, though the action itself has been carried out.
  if (actor?.uid) await adminAuditService.log({ ...entry, actor_uid: actor.uid, actor_email: actor.email });
}

/**
 * Without a status the filter is undefined, and `listTop` then reads reels of every status.
 */
const listCommunityReels = (max = 100, status?: CommunityReelStatus): Promise<CommunityReel[]> =>
  listTop('community_reels', max, {
    read: communityReelFromFirestore,
    by: 'created_at',
    // Must name the same field as `by`, or the order would change when `listTop` sorts on the
    // device for want of an index.
    rankOf: reel => reel.created_at,
    filter: status && where('status', '==', status),
  });

/** `seen` is the status that was on the operator's screen: a colleague may have decided since. */
async function updateCommunityReelStatus(
  reelId: string,
  status: CommunityReelStatus,
  actor?: AdminActor,
  seen?: CommunityReelStatus,
): Promise<void> {
  requireDb();
  await transact(async tx => {
    // Read inside the transaction, so the comparison below uses the current status; Firestore runs
    // the callback again if the reel changes before the commit.
    const reel = await reels.getIn(tx, reelId);
    if (!reel) throw new Error('Cette vidéo n’existe plus.');
    // If two operators both saw 'pending' and the first approves, the second finds 'approved' here
    // and is told so, and the first decision stands. Without `seen` the check is skipped.
    if (seen && reel.status !== seen) throw new Error(DECIDED_MEANWHILE);
    tx.update(reels.at(reelId), { status, updated_at: serverTimestamp() });
  });
  // Putting a reel back to pending is neither an approval nor a rejection, so it gets no log
  // entry.
  if (status === 'pending') return;
  // Pending has been dealt with above, so any status other than 'approved' is logged as a
  // rejection.
  const isApproved = status === 'approved';
  await logFor(actor, {
    action: isApproved ? 'reel_approved' : 'reel_rejected',
    target_type: 'community_reel',
    target_id: reelId,
    summary: `Vidéo ${isApproved ? 'publiée' : 'refusée'}`,
  });
}

async function deleteCommunityReel(reelId: string, actor?: AdminActor): Promise<void> {
  // Deleted before it is logged, so a deletion that failed leaves no entry. The other deletions
  // here keep this order.
  await remove('community_reels', reelId);
  await logFor(actor, {
    action: 'reel_deleted',
    target_type: 'community_reel',
    target_id: reelId,
    summary: 'Vidéo supprimée',
  });
}

/** The newest messages, the oldest of them first. */
async function listThreadMessages(threadId: string, max = 100): Promise<ChatMessage[]> {
  const db = getDb();
  if (!db) return [];
  // Shared by both queries below, so the simpler one covers the same conversation as the indexed
  // one.
  const ofThread = query(collection(db, 'messages'), where('thread_id', '==', threadId));
  const newestFirst = await readList({
    indexed: query(ofThread, orderBy('created_at', 'desc'), limit(max)),
    simpler: ofThread,
    read: chatMessageFromFirestore,
    // Repeats the order of the indexed query for the case in which the messages are sorted on the
    // device.
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
  // The limit has to cut from the newest end, so the order is turned only afterwards: of 150
  // messages with a max of 100, numbers 150 to 51 are read and returned as 51 to 150.
  return newestFirst.reverse();
}

async function deleteMessageAdmin(id: string, actorUid: string, actorEmail: string | undefined, threadId: string) {
  await remove('messages', id);
  await logFor(
    { uid: actorUid, email: actorEmail },
    {
      action: 'message_deleted',
      target_type: 'message',
      target_id: id,
      summary: `Message supprimé (conversation ${threadId.slice(0, 12)}…)`,
    },
  );
}

/** The conversation goes last, so that one whose deletion was interrupted can still be found and deleted again. */
async function deleteMessageThreadAdmin(
  threadId: string,
  actorUid: string,
  actorEmail: string | undefined,
  label: string,
): Promise<void> {
  requireDb();
  // No cursor is needed: deleted messages no longer match, so the same query brings up the next
  // ones.
  const next = () => messages.find(where('thread_id', '==', threadId), limit(MESSAGES_PER_ROUND));
  // 450 messages take rounds of 200, 200 and 50, and a fourth query that finds none ends the loop.
  // Each round is a transaction of its own, so an interruption keeps the rounds already done.
  for (let found = await next(); found.length > 0; found = await next()) {
    const ids = found.map(({ id }) => id);
    await transact(async tx => {
      for (const id of ids) tx.delete(messages.at(id));
    });
  }
  // Reached only once a query has found no message left in the conversation.
  await remove('message_threads', threadId);
  await logFor(
    { uid: actorUid, email: actorEmail },
    {
      action: 'thread_deleted',
      target_type: 'message_thread',
      target_id: threadId,
      summary: `Conversation supprimée · ${label}`,
    },
  );
}

async function deleteWeeklyQuestionResponse(
  weekKey: string,
  responseId: string,
  actorUid: string,
  actorEmail: string | undefined,
  label: string,
): Promise<void> {
  await remove('weekly_questions', weekKey, 'responses', responseId);
  await logFor(
    { uid: actorUid, email: actorEmail },
    {
      action: 'weekly_response_deleted',
      target_type: 'weekly_response',
      target_id: responseId,
      summary: `Réponse fil supprimée · ${label}`,
    },
  );
}

/**
 * 'all' stands in only for an audience that is left out; an empty string would be stored as given.
 */
async function createPlatformFeedNews({ audience = 'all', ...news }: PlatformNewsInput): Promise<string> {
  // `add` supplies the id that is returned. Both dates are set by the server, so the device's
  // clock has no influence on the order of the feed.
  const { id } = await feedPosts.add({
    type: 'news',
    audience,
    author_uid: news.author_uid,
    author_name: news.author_name.trim(),
    author_role: 'club',
    title: news.title.trim(),
    body: news.body.trim(),
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

export const adminModeration = {
  listCommunityReels,
  updateCommunityReelStatus,
  deleteCommunityReel,
  listReelReports: (max = 100) => listNewest('reel_reports', max, reelReportFromFirestore),
  deleteReelReport: (reportId: string) => remove('reel_reports', reportId),
  listAllMessageThreads: (max = 80) =>
    listTop('message_threads', max, {
      read: threadSummaryFromFirestore,
      by: 'updated_at',
      // Conversations rank by their last update, not by creation, which is why this calls
      // `listTop` and not `listNewest`.
      rankOf: thread => thread.updated_at,
    }),
  /** Of one person, the latest first. */
  listThreadsOf: (uid: string, max = 20) =>
    listTop('message_threads', max, {
      read: threadSummaryFromFirestore,
      by: 'updated_at',
      rankOf: thread => thread.updated_at,
      filter: where('participant_ids', 'array-contains', uid),
    }),
  listThreadMessages,
  deleteMessageAdmin,
  deleteMessageThreadAdmin,
  deleteWeeklyQuestionResponse,
  listPlatformFeedPosts: (max = 80) => listNewest('platform_feed', max, feedPostFromFirestore),
  createPlatformFeedNews,
  deletePlatformFeedPost: (postId: string) => remove('platform_feed', postId),
};
