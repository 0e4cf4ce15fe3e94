/** What the mercato suggests while somebody types a search. */
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { MercatoTileId } from '../mercatoExperience';

export type MercatoSearchSuggestion =
  | { kind: 'club' | 'city' | 'position'; label: string; query: string }
  | { kind: 'explorer'; label: string; hint: string; tileId: MercatoTileId };

/**
 * Counted after trimming, so " a " is one letter and suggests nothing.
 */
const SHORTEST_QUERY = 2;
/** No further post is read once there are so many. */
const ENOUGH = 6;
/**
 * Applied last, to posts and sections together.
 */
const MAX_SUGGESTIONS = 8;

/**
 * Here the test runs the other way: the typed text must contain one of the words, so "joueur"
 * matches through "jou".
 */
const explorers = (playersLabel: string): [words: string[], label: string, hint: string, tileId: MercatoTileId][] => [
  [['jou', 'profil'], playersLabel, 'Profils & CV', 'players'],
  [['club', 'struct'], 'Clubs', 'Structures', 'clubs'],
  [['detect', 'essai', 'scout'], 'Détections', 'Essais & scouting', 'detections'],
  [['stage', 'camp'], 'Stages', 'Camps & stages', 'stages'],
];

export function buildMercatoSearchSuggestions(
  posts: readonly RecruitmentPost[],
  query: string,
  playersLabel: string,
): MercatoSearchSuggestion[] {
  const typed = query.trim().toLowerCase();
  if (typed.length < SHORTEST_QUERY) return [];
  // The key joins kind and text, so a city named by ten posts is suggested once, at the place
  // where it was first found.
  const found = new Map<string, MercatoSearchSuggestion>();
  for (const { club_name, city, position } of posts) {
    const texts = [
      ['club', club_name],
      ['city', city],
      ['position', position],
    ] as const;
    for (const [kind, text] of texts)
      if (text.toLowerCase().includes(typed)) found.set(`${kind}:${text}`, { kind, label: text, query: text });
    // Checked after a whole post: 5 entries plus a post that adds 3 make 8 before the loop stops.
    if (found.size >= ENOUGH) break;
  }
  // Sections are added after the posts' texts, so they come last and are the first to be cut.
  for (const [words, label, hint, tileId] of explorers(playersLabel))
    if (words.some(word => typed.includes(word)))
      found.set(`explorer:${tileId}`, { kind: 'explorer', label, hint, tileId });
  return [...found.values()].slice(0, MAX_SUGGESTIONS);
}
