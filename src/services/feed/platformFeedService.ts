/*
 * Publishes news and polls into one collection, lists them by the reader's role and records votes.
 * `createNews` and `createPoll` check the role and prepare their own fields, then both go through
 * `publish`, which checks the account, trims the texts and adds the server's times. Reading
 * returns an empty list when there is no database, while writing calls `requireDb` first. A vote
 * is worked out in a transaction from the stored poll, not from the copy the caller holds.
 */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type FeedAudience, type FeedPost, type FeedPostType, mapFeedPost } from '@/core/records/feedPost';
import { roleAmong, type UserRole } from '@/core/roles';
import { withVote } from './pollRules';

const posts = new RecordSet('platform_feed', mapFeedPost);

const isAgent = roleAmong('agent');
const canPublishFeedNews = roleAmong('agent', 'recruiter', 'physio', 'coach', 'organizer', 'club');

interface NewPost {
  author_uid: string;
  author_name: string;
  author_role: UserRole;
  title: string;
  body: string;
}

interface NewNews extends NewPost {
  /** As the storage service gave it. */
  image_url?: string;
  audience?: FeedAudience;
}

interface NewPoll extends Omit<NewPost, 'body'> {
  body?: string;
  options: readonly string[];
}

/**
 * The open index lets a poll's own fields through. `publish` passes on whatever it doesn't name,
 * so `poll_options` and `poll_votes` are stored as given.
 */
type StoredPost = NewPost & { type: FeedPostType; audience: FeedAudience; [field: string]: unknown };

/** Returns the post's id. */
async function publish({ author_name, title, body, ...post }: StoredPost): Promise<string> {
  requireDb();
  // The role checks before this look at what the caller passed in. This one asks about the
  // signed-in account, so a post that merely names a permitted role gets no further.
  if (!(await isCallerChecked()))
    throw new Error('Votre compte doit être vérifié par Korvel avant de publier sur le fil.');
  const { id } = await posts.add({
    ...post,
    author_name: author_name.trim(),
    title: title.trim(),
    body: body.trim(),
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

export const platformFeedService = {
  canPublishFeedNews,
  canCreateAgentPoll: isAgent,
  canVoteAgentPoll: isAgent,

  /** What this role may read, the newest first. Polls are for agents. */
  async listForUser(role: UserRole, max = 60): Promise<FeedPost[]> {
    const db = getDb();
    if (!db) return [];
    const isVisible = isAgent(role) ? where('audience', 'in', ['all', 'agents']) : where('audience', '==', 'all');
    const visible = query(collection(db, 'platform_feed'), isVisible);
    // `simpler` has the same audience filter but neither order nor limit, so `order` and `max` are
    // passed as well, to give the same result from it.
    return readList({
      indexed: query(visible, orderBy('created_at', 'desc'), limit(max)),
      simpler: visible,
      read: mapFeedPost,
      order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
      max,
    });
  },

  /** Returns the post's id. */
  async createNews({ audience = 'all', ...news }: NewNews): Promise<string> {
    if (!canPublishFeedNews(news.author_role)) throw new Error('Votre rôle ne permet pas de publier sur le fil.');
    return publish({ ...news, type: 'news', audience });
  },

  /** Returns the post's id. */
  async createPoll({ options, body = '', ...poll }: NewPoll): Promise<string> {
    if (!isAgent(poll.author_role)) throw new Error('Seuls les agents peuvent créer un sondage.');
    // Blank options go before the votes are keyed, so the positions have no gaps: 'Samedi', ' ', '
    // Dimanche ', 'Lundi' become three options, 0 to 2.
    const poll_options = options.map(option => option.trim()).filter(Boolean);
    if (poll_options.length < 2) throw new Error('Ajoutez au moins 2 options au sondage.');
    // Each key is an option's position and each value the uids of its voters. `withVote` finds
    // voters by that position, so reordering the options of a stored poll would hand votes to the
    // wrong ones.
    const poll_votes = Object.fromEntries(poll_options.map((_, option) => [option, []]));
    return publish({ ...poll, type: 'poll', audience: 'agents', body, poll_options, poll_votes });
  },

  /** Moves the voter's earlier vote. */
  async votePoll(post: FeedPost, voterUid: string, voterRole: UserRole, option: number): Promise<void> {
    if (!isAgent(voterRole)) throw new Error('Seuls les agents peuvent voter.');
    if (post.type !== 'poll' || !post.poll_options?.length) throw new Error('Sondage invalide.');
    // `in` tests for an index of the array, not for a value. With three options 0 to 2 pass, while
    // 3, -1 and 1.5 fail.
    if (!(option in post.poll_options)) throw new Error('Option invalide.');
    requireDb();
    await transact(async tx => {
      // Others may have voted since the caller read the post.
      const stored = await posts.getIn(tx, post.id);
      if (!stored) throw new Error('Sondage invalide.');
      // The whole vote map is replaced, so it has to be built from `stored`. Built from `post`, it
      // would erase the votes cast since that was read. Running it again gives the same result, as
      // the voter is removed before being added.
      tx.update(posts.at(post.id), {
        poll_votes: withVote(stored, voterUid, option),
        updated_at: serverTimestamp(),
      });
    });
  },
};
