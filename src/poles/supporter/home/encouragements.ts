/** The wall of encouragements. It lives on the screen alone: nothing is sent, read or stored. */

export interface EncouragementPost {
  id: string;
  authorName: string;
  clubOrTeam: string;
  text: string;
  claps: number;
  /** As shown; never computed. */
  createdAt: string;
  hasClapped?: boolean;
  /** Written by us, to show what the wall is for. */
  isExample?: boolean;
}

export interface EncouragementWall {
  posts: readonly EncouragementPost[];
  /** What the supporter is writing. */
  draft: string;
}

/** What a new message is addressed to. */
export const COMPOSER_TAG = 'Équipe Première';

export const FIRST_WALL: EncouragementWall = {
  draft: '',
  posts: [
    {
      id: 'enc-1',
      authorName: 'Thomas L.',
      clubOrTeam: 'Seniors A · AS Valserre',
      text: 'Allez les gars, on y croit pour le match de coupe de ce week-end ! 🔥⚽',
      claps: 24,
      createdAt: 'Il y a 10 min',
      isExample: true,
    },
    {
      id: 'enc-2',
      authorName: 'Sonia & Famille',
      clubOrTeam: 'U15 A',
      text: 'Bravo pour votre combativité aux entraînements de la semaine. Continuez comme ça ! 👏💪',
      claps: 18,
      createdAt: 'Il y a 45 min',
      isExample: true,
    },
    {
      id: 'enc-3',
      authorName: 'Les Fidèles de la Tribune',
      clubOrTeam: 'Club omnisports',
      text: 'Donnez tout pendant quatre-vingt-dix minutes, on chantera jusqu’au coup de sifflet final !',
      claps: 42,
      createdAt: 'Il y a 2 h',
      isExample: true,
    },
  ],
};

/** A second press finds the draft empty, and adds nothing. */
export function publish(wall: EncouragementWall, at: Date): EncouragementWall {
  const text = wall.draft.trim();
  if (!text) return wall;
  const post: EncouragementPost = {
    id: `enc-${at.getTime()}`,
    authorName: 'Moi (Supporter)',
    clubOrTeam: COMPOSER_TAG,
    text,
    claps: 1,
    createdAt: 'À l’instant',
    hasClapped: true,
  };
  return { draft: '', posts: [post, ...wall.posts] };
}

export const toggleClap = (wall: EncouragementWall, id: string): EncouragementWall => ({
  ...wall,
  posts: wall.posts.map(post =>
    post.id === id ? { ...post, hasClapped: !post.hasClapped, claps: post.claps + (post.hasClapped ? -1 : 1) } : post,
  ),
});
