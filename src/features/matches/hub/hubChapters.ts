/*
 * Defines the chapters of the match hub with their labels, and resolves the text of a link to one
 * of their ids; a missing or unknown text gives 'apercu'.
 */
import type { ChapterItem } from '@/design/chapters/chapters';

export type MatchHubChapterId = 'apercu' | 'live' | 'composition' | 'stats' | 'effectif';

export const MATCH_HUB_CHAPTERS: readonly ChapterItem<MatchHubChapterId>[] = [
  { id: 'apercu', label: 'Aperçu' },
  { id: 'live', label: 'Direct' },
  { id: 'composition', label: 'Compo' },
  { id: 'stats', label: 'Stats' },
  { id: 'effectif', label: 'Effectif' },
];

/** Links carry the chapter as text. */
export const hubChapterNamed = (name?: string): MatchHubChapterId =>
  MATCH_HUB_CHAPTERS.find(({ id }) => id === name)?.id ?? 'apercu';
