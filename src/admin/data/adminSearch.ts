/** Finds people, clubs, posts and events among the loaded records. */
import type { User } from '@/core/records/user';
import { getRoleLabel } from '@/features/signup/catalog/roleLabels';
import type { AdminSectionId } from './adminNav';

export interface AdminSearchHit {
  id: string;
  kind: 'user' | 'club' | 'post' | 'event';
  title: string;
  subtitle: string;
  targetSection: AdminSectionId;
  entityId: string;
  /** What the section can search for. */
  focusQuery: string;
}

export interface SearchedRecords {
  users: readonly Pick<User, 'uid' | 'display_name' | 'email' | 'city' | 'role'>[];
  clubs: readonly { id: string; name: string; city: string }[];
  posts: readonly { id: string; title: string; club_name: string; city: string }[];
  events: readonly { id: string; title: string; city: string }[];
}

export function globalAdminSearch(query: string, data: SearchedRecords, limit = 20): AdminSearchHit[] {
  const wanted = query.trim().toLowerCase();
  if (wanted.length < 2) return [];
  const holds = (...texts: (string | undefined)[]) => texts.some(text => text?.toLowerCase().includes(wanted));
  const hit = (
    kind: AdminSearchHit['kind'],
    targetSection: AdminSectionId,
    id: string,
    title: string,
    subtitle: string,
  ) => ({
    id: `${kind[0]}-${id}`,
    kind,
    title,
    subtitle,
    targetSection,
    entityId: id,
    focusQuery: title,
  });
  return [
    ...data.users
      .filter(user => holds(user.display_name, user.email, user.city))
      .map(user =>
        hit('user', 'utilisateurs', user.uid, user.display_name, `${getRoleLabel(user.role)} · ${user.email}`),
      ),
    ...data.clubs
      .filter(club => holds(club.name, club.city))
      .map(club => hit('club', 'clubs', club.id, club.name, club.city)),
    ...data.posts
      .filter(post => holds(post.title, post.club_name, post.city))
      .map(post => hit('post', 'clubs', post.id, post.title, `${post.club_name} · ${post.city}`)),
    ...data.events
      .filter(event => holds(event.title, event.city))
      .map(event => hit('event', 'plateforme', event.id, event.title, event.city)),
  ].slice(0, limit);
}
