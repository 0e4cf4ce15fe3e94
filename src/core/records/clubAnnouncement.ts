/** A document of `club_announcements`. */
import { type Stored, toDate, toText } from './read';

export interface ClubAnnouncement {
  id: string;
  club_id: string;
  author_uid: string;
  author_name: string;
  title: string;
  body: string;
  created_at: Date;
}

/**
 * The id comes from the caller and not from the data. No field is optional, since toText and
 * toDate fill in for whatever the document lacks.
 */
export const clubAnnouncementFromFirestore = (id: string, data: Stored): ClubAnnouncement => ({
  id,
  club_id: toText(data.club_id),
  author_uid: toText(data.author_uid),
  author_name: toText(data.author_name),
  title: toText(data.title),
  body: toText(data.body),
  created_at: toDate(data.created_at),
});
