/** The players' pole shows fewer match chapters than the others, in an order of its own. */

export const JOUEUR_MATCH_CHAPTER_IDS = ['calendrier', 'convocations', 'amicaux', 'stats'] as const;

export type JoueurMatchChapterId = (typeof JOUEUR_MATCH_CHAPTER_IDS)[number];

/** Takes chapters as well as their pages. Of two with the same id, the later one counts. */
export function filterJoueurMatchChapters<Item extends { id: string }>(items: readonly Item[]): Item[] {
  const byId = new Map(items.map(item => [item.id, item]));
  return JOUEUR_MATCH_CHAPTER_IDS.map(id => byId.get(id)).filter(item => item !== undefined);
}

/** Where a link to any match chapter leads a player. */
export function normalizeJoueurMatchChapter(id: string): JoueurMatchChapterId {
  if (id === 'tournois' || id === 'competitions') return 'amicaux';
  return JOUEUR_MATCH_CHAPTER_IDS.find(shown => shown === id) ?? 'calendrier';
}
