import type { FeedPost } from '@/core/records/feedPost';
import type { User } from '@/core/records/user';
import { foldText } from '@/core/text';
import { rankFeedPosts } from '@/services/brain/feedRanking';

export interface FeedSearch {
  text: string;
  /** "all" or the type of a post. */
  type: string;
}

export const NO_SEARCH: FeedSearch = { text: '', type: 'all' };

/** What a search finds, in the order of the posts. Without one, what matters most to the reader comes first. */
export function findFeedPosts(posts: readonly FeedPost[], { text, type }: FeedSearch, profile: User): FeedPost[] {
  const wanted = foldText(text.trim());
  if (!wanted && type === 'all') return rankFeedPosts({ profile, posts });
  return posts.filter(
    post =>
      (type === 'all' || post.type === type) &&
      [post.title, post.body, post.author_name].some(part => foldText(part).includes(wanted)),
  );
}
