/*
 * Gives the chapters of the match hub in a fixed order, pairing each typed id with its French
 * label.
 */
import type { ChapterItem } from '@/design/chapters/chapters';
import type { MatchHubChapterId } from '@/features/matches/hub/hubChapters';

export const COACH_MATCH_HUB_CHAPTERS: readonly ChapterItem<MatchHubChapterId>[] = [
  { id: 'apercu', label: 'Résumé' },
  { id: 'effectif', label: 'Effectif' },
  { id: 'composition', label: 'Compo' },
  { id: 'live', label: 'Direct' },
  { id: 'stats', label: 'Stats' },
];
