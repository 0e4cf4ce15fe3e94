import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { isCallerChecked } from '@/core/accounts/standing';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type FeedPost, mapFeedPost } from '@/core/records/feedPost';
import { roleAmong, type UserRole } from '@/core/roles';

const posts = new RecordSet('platform_feed', mapFeedPost);

const canPublishFeedNews = roleAmong('agent', 'recruiter', 'physio', 'coach', 'organizer', 'club');

interface NewNews {
  author_uid: string;
  author_name: string;
  author_role: UserRole;
  title: string;
  body: string;
  /** As the storage service gave it. */
  image_url?: string;
}

export const platformFeedService = {
  canPublishFeedNews,

  /** What everybody may read, the newest first. */
  async listNews(max: number): Promise<FeedPost[]> {
    const db = getDb();
    if (!db) return [];
    const visible = query(collection(db, 'platform_feed'), where('audience', '==', 'all'));
    return readList({
      indexed: query(visible, orderBy('created_at', 'desc'), limit(max)),
      simpler: visible,
      read: mapFeedPost,
      order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
      max,
    });
  },

  /** Returns the post's id. */
  async createNews({ author_name, title, body, ...news }: NewNews): Promise<string> {
    if (!canPublishFeedNews(news.author_role)) throw new Error('Votre rôle ne permet pas de publier sur le fil.');
    requireDb();
    if (!(await isCallerChecked()))
      throw new Error('Votre compte doit être vérifié par Korvel avant de publier sur le fil.');
    const id = posts.newId();
    await transact(async tx => {
      if (await posts.getIn(tx, id)) return; // a retry after a lost response
      tx.set(posts.at(id), {
        ...news,
        type: 'news',
        audience: 'all',
        author_name: author_name.trim(),
        title: title.trim(),
        body: body.trim(),
        created_at: serverTimestamp(),
        updated_at: serverTimestamp(),
      });
    });
    return id;
  },
};
