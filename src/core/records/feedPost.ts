/** A post of the platform's feed: a piece of news, or a poll among agents. */
import type { UserRole } from '../roles';
import { now } from '../time';
import {
  anyOf,
  optionalMapOf,
  optionalText,
  optionalTextList,
  type Stored,
  textList,
  timestampOnly,
  toDate,
  toText,
} from './read';

export type FeedPostType = 'news' | 'poll';

/** Everybody, or only agents. */
export type FeedAudience = 'all' | 'agents';

export interface FeedPost {
  id: string;
  type: FeedPostType;
  audience: FeedAudience;
  author_uid: string;
  author_name: string;
  author_role: UserRole;
  title: string;
  body: string;
  image_url?: string;
  poll_options?: string[];
  /** The ids of those who chose an option, under its place in `poll_options`: "0", "1", … */
  poll_votes?: Record<string, string[]>;
  created_at: Date;
  updated_at?: Date;
}

export const mapFeedPost = (id: string, data: Stored): FeedPost => ({
  id,
  type: anyOf<FeedPostType>(data.type) ?? 'news',
  audience: anyOf<FeedAudience>(data.audience) ?? 'all',
  author_uid: toText(data.author_uid),
  author_name: toText(data.author_name),
  author_role: anyOf<UserRole>(data.author_role) ?? 'agent',
  title: toText(data.title),
  body: toText(data.body),
  image_url: optionalText(data.image_url),
  poll_options: optionalTextList(data.poll_options),
  poll_votes: optionalMapOf(data.poll_votes, textList),
  created_at: timestampOnly(data.created_at) ?? now(),
  updated_at: data.updated_at === undefined ? undefined : toDate(data.updated_at),
});
