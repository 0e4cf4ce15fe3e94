/** The order of the community feed for one reader: what is near, new, and of a kind that their role prefers. */
import type { User } from '@/core/records/user';
import { entryOfRole, type UserRole } from '@/core/roles';
import { HOUR_MS, now } from '@/core/time';
import { rankScore } from './ranking';

const WEEK_HOURS = 168;

/** What the order depends on. */
export interface RankedPost {
  /** "news" or "poll". */
  type: string;
  title: string;
  body: string;
  author_name: string;
  created_at: Date;
  /** Who voted for each option. */
  poll_votes?: Record<string, readonly string[]>;
}

const NEWS_AND_POLLS = ['news', 'poll'];

export const FEED_TYPE_PREFERENCES: Partial<Record<UserRole, readonly string[]>> = {
  agent: ['poll'],
  physio: ['news'],
  coach: ['news'],
  club: ['news'],
  player: NEWS_AND_POLLS,
};

/** The most relevant first. */
export function rankFeedPosts<Post extends RankedPost>(
  { profile, posts }: { profile: User; posts: readonly Post[] },
  time = now(),
): Post[] {
  const city = profile.city?.trim().toLowerCase();
  const preferred = entryOfRole(FEED_TYPE_PREFERENCES, profile.role) ?? NEWS_AND_POLLS;

  function scoreOf({ type, title, body, author_name, created_at, poll_votes }: Post): number {
    const isLocal = city && [`${title} ${body}`, author_name].some(text => text.toLowerCase().includes(city));
    const ageHours = (time.getTime() - created_at.getTime()) / HOUR_MS;
    const votes = type === 'poll' ? Object.values(poll_votes ?? {}).flat().length : 0;
    return rankScore(
      (isLocal ? 0.6 : 0.38) +
        (preferred.includes(type) ? 0.12 : 0) +
        Math.max(0, 0.18 - ageHours / WEEK_HOURS) +
        Math.min(0.12, 0.015 * votes),
    );
  }

  return posts
    .map(post => ({ post, score: scoreOf(post) }))
    .sort((a, b) => b.score - a.score)
    .map(({ post }) => post);
}
