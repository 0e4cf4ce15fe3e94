/** A piece of news in the platform's feed. */
import type { UserRole } from '../roles';
import { now } from '../time';
import { anyOf, optionalText, type Stored, timestampOnly, toText } from './read';

export interface FeedPost {
  id: string;
  author_name: string;
  author_role: UserRole;
  title: string;
  body: string;
  image_url?: string;
  created_at: Date;
}

export const mapFeedPost = (id: string, data: Stored): FeedPost => ({
  id,
  author_name: toText(data.author_name),
  author_role: anyOf<UserRole>(data.author_role) ?? 'agent',
  title: toText(data.title),
  body: toText(data.body),
  image_url: optionalText(data.image_url),
  created_at: timestampOnly(data.created_at) ?? now(),
});
