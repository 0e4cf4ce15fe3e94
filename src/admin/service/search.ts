/** Looks for a text among everything that has a name. */
import { endAt, limit, orderBy, startAt } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { type Stored, toText } from '@/core/records/read';
import { findAccounts } from './accountLists';
import { findClubs } from './clubLists';

const MOST_OF_A_KIND = 6;

/** With its author, in whose record an operator can remove it. */
const titled = (id: string, data: Stored) => ({
  id,
  title: toText(data.title),
  place: [toText(data.club_name), toText(data.city)].filter(Boolean).join(' · '),
  authorUid: toText(data.author_uid, toText(data.organizer_uid)),
});

const posts = new RecordSet('recruitment_posts', titled);
const events = new RecordSet('team_events', titled);

/** People and clubs by any part of their name, posts and events by the beginning of their title. */
export async function searchPlatform(text: string) {
  const typed = text.trim();
  const beginning = typed.slice(0, 1).toUpperCase() + typed.slice(1);
  const byTitle = [orderBy('title'), startAt(beginning), endAt(`${beginning}\uf8ff`), limit(MOST_OF_A_KIND)];
  const [users, clubs, foundPosts, foundEvents] = await Promise.all([
    findAccounts(typed, MOST_OF_A_KIND),
    findClubs(typed, MOST_OF_A_KIND),
    posts.find(...byTitle),
    events.find(...byTitle),
  ]);
  return { users, clubs, posts: foundPosts, events: foundEvents };
}
