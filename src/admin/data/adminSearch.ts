/** What the console's search offers: people, clubs, posts and events. */
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import { isSearch } from '../service/accountLists';
import { searchPlatform } from '../service/search';
import type { AdminSectionId } from './adminNav';

export interface AdminSearchHit {
  id: string;
  title: string;
  subtitle: string;
  targetSection: AdminSectionId;
  /** The record that the section opens. */
  entityId: string;
}

const hit = (id: string, targetSection: AdminSectionId, entityId: string, title: string, subtitle: string) => ({
  id,
  title,
  subtitle,
  targetSection,
  entityId,
});

/** Asks the server, so that what is old is found too. A post or an event leads to its author's record. */
export async function globalAdminSearch(query: string, limit = 20): Promise<AdminSearchHit[]> {
  if (!isSearch(query)) return [];
  const { users, clubs, posts, events } = await searchPlatform(query);
  return [
    ...users.map(user =>
      hit(
        `u-${user.uid}`,
        'utilisateurs',
        user.uid,
        user.display_name || user.email,
        `${getRoleLabel(user.role)} · ${user.email}`,
      ),
    ),
    ...clubs.map(club => hit(`c-${club.id}`, 'clubs', club.id, club.name, club.city)),
    ...posts.map(post =>
      hit(`p-${post.id}`, 'utilisateurs', post.authorUid, post.title, `Annonce de recrutement · ${post.place}`),
    ),
    ...events.map(event =>
      hit(`e-${event.id}`, 'utilisateurs', event.authorUid, event.title, `Événement · ${event.place}`),
    ),
  ].slice(0, limit);
}
