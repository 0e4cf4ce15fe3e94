/*
 * Stores the videos that members submit and reads back those that operators have approved. A
 * submission is checked, written as pending and then entered in the operators' log under the id
 * that the write has given. Both reading methods let approved reels through and nothing else, the
 * list by its query and the single one by a check after reading. Without a database the list is
 * empty, while a submission fails with a message for the user.
 */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { adminAuditService } from '@/core/audit/adminAuditService';
import { getDb } from '@/core/backend/documents';
import { unlessRefused } from '@/core/backend/failures';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { type CommunityReel, communityReelFromFirestore } from './communityReel';
import type { ReelTheme } from './reelThemes';

/**
 * Used for single records, both to add and to get them. The list builds its own queries but turns
 * records into reels with the same function.
 */
const reels = new RecordSet('community_reels', communityReelFromFirestore);

export interface NewCommunityReel {
  caption: string;
  /** As the storage service gave it. */
  video_url: string;
  theme: ReelTheme;
  club_id?: string;
  poster_url?: string;
}

export const communityReelsService = {
  /** What operators have approved, the newest first. */
  async listApproved(max = 50): Promise<CommunityReel[]> {
    const db = getDb();
    if (!db) return [];
    // Has no order or limit, so that it can serve below both as the start of the indexed query and
    // as the simpler one.
    const approved = query(collection(db, 'community_reels'), where('status', '==', 'approved'));
    return readList({
      indexed: query(approved, orderBy('created_at', 'desc'), limit(max)),
      simpler: approved,
      read: communityReelFromFirestore,
      // Repeats the order of the indexed query, newest first, for records that come without it.
      order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
      max,
    });
  },

  /** Undefined once operators have taken it down. */
  async getApproved(id: string): Promise<CommunityReel | undefined> {
    // A refusal to read the record is taken like a missing reel instead of being thrown.
    const reel = await unlessRefused(reels.get(id));
    return reel?.status === 'approved' ? reel : undefined;
  },

  /** Records an uploaded video, which nobody sees before an operator has approved it. Returns the reel's id. */
  async submit(
    authorUid: string,
    authorName: string,
    { caption, video_url, theme, club_id, poster_url }: NewCommunityReel,
    actorEmail?: string | null,
  ): Promise<string> {
    // The checks come before the first write, so a submission that fails here leaves no trace. A
    // text of spaces alone counts as empty.
    if (!getDb()) throw new Error('Korvel n’est pas relié à son serveur');
    if (caption.trim() === '') throw new Error('Ajoutez une légende.');
    if (video_url.trim() === '') throw new Error('Vidéo manquante.');
    // An absent or empty club or poster is stored as null. Both times are set by the server, so a
    // wrong clock on the device can't change a reel's place in the list.
    const { id } = await reels.add({
      author_uid: authorUid,
      author_name: authorName,
      club_id: club_id || null,
      video_url,
      poster_url: poster_url || null,
      caption: caption.trim(),
      theme,
      status: 'pending',
      created_at: serverTimestamp(),
      updated_at: serverTimestamp(),
    });
    // Built after the reel is added, because its id is known only then. An empty author name is
    // replaced in the summary.
    const entry = {
      action: 'reel_submitted',
      actor_uid: authorUid,
      actor_email: actorEmail,
      target_type: 'community_reel',
      target_id: id,
      summary: `Nouveau reel en attente de validation · ${authorName || 'utilisateur Korvel'}`,
    } as const;
    // Members may add one entry for each reel, under its id.
    await adminAuditService.log(entry, id);
    return id;
  },
};
