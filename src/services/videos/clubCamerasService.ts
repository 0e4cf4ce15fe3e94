/** The filmed matches of a club. So far they are only read. */
import { collection, limit, orderBy, query, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { type ClubMatchVideo, clubMatchVideoFromFirestore, type MatchVideoClip } from '@/core/records/clubMatchVideo';

const MOST = 40;

async function listMatchVideos(clubId: string): Promise<ClubMatchVideo[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, 'club_match_videos'), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('created_at', 'desc'), limit(MOST)),
    simpler: ofClub,
    read: clubMatchVideoFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max: MOST,
  });
}

export const clubCamerasService = {
  listMatchVideos,

  /** The sequences that concern a player, those of the newest video first. */
  async listClipsForPlayer(clubId: string, playerUid: string): Promise<MatchVideoClip[]> {
    const videos = await listMatchVideos(clubId);
    return videos.flatMap(({ clips, player_uids }) =>
      player_uids.includes(playerUid) ? clips : clips.filter(clip => clip.player_uids.includes(playerUid)),
    );
  },
};
