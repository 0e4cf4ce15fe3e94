/*
 * Checks the pure rules behind the home and its page stack, without rendering anything. Posts are
 * built by the Firestore converter from partial fields, so its defaults take part in the results.
 */
import { recruitmentPostFromFirestore } from '@/core/records/recruitment';
import { postsOfSpace, resolveMercatoLine, searchPosts } from './homePosts';
import { openPages, pageOfLink, refreshBelow } from './mercatoPages';

const post = (id: string, fields: Record<string, unknown>) => recruitmentPostFromFirestore(id, fields);
/**
 * Joined ids let one string check both which posts remain and their order.
 */
const ids = (posts: readonly { id: string }[]) => posts.map(({ id }) => id).join('');

test('the home shows the posts of its scope and audience, and searches them without accents', () => {
  // Post 'd' has a women's category but targets 'men', and is expected among the men's posts: the
  // explicit target outweighs the category.
  const posts = [
    post('a', { level: 'N2', category: 'Seniors', city: 'Évry' }),
    post('b', { level: 'District', category: 'Seniors', club_name: 'AS Évreux' }),
    post('c', { level: 'District', category: 'Seniors F' }),
    post('d', { level: 'R1', category: 'Seniors F', target_space: 'men' }),
  ];
  expect(ids(postsOfSpace(posts, 'amateur', 'men'))).toBe('b');
  expect(ids(postsOfSpace(posts, 'amateur', 'women'))).toBe('c');
  expect(ids(postsOfSpace(posts, resolveMercatoLine('amateur', 'pro'), 'men'))).toBe('ad');
  // 'a' matches by city and 'b' by club name.
  expect(ids(searchPosts(posts, ' evr'))).toBe('ab');
  expect(searchPosts(posts, ' ')).toBe(posts);
});

test('links open one page over the home, and pages for members close with the session', () => {
  expect([pageOfLink('home'), pageOfLink('players'), pageOfLink('stages')]).toEqual([
    undefined,
    { view: 'players', query: '' },
    { view: 'stages' },
  ]);
  const pages = [{ view: 'clubs' }, { view: 'create_club' }] as const;
  expect(openPages(pages, false)).toEqual([{ view: 'clubs' }]);
  // Of two pages, the one at index 0 is below the front, so its missing revision counts as 0 and
  // becomes 1.
  expect(refreshBelow(pages)).toEqual([{ view: 'clubs', revision: 1 }, { view: 'create_club' }]);
});
