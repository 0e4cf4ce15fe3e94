import { createContext } from 'react';
import type { MatchChapterId } from '@/design/chapters/chapters';

/** A new object for each request, so that a second one for the same chapter opens it again. */
export interface RequestedChapter {
  chapter: MatchChapterId;
  /** The friendly to open over it. */
  friendlyId?: string;
}

/** The coach's shell has the match area behind its match desk, and no matchs tab that a link could open. */
export interface MatchAreaRoad {
  /** What a link or another pane has asked for, until the coach chooses a pane. */
  requested: RequestedChapter | undefined;
  open: (chapter: MatchChapterId) => void;
}

export const MatchAreaContext = createContext<MatchAreaRoad | undefined>(undefined);
