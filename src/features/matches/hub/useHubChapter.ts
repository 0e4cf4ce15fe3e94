import { useState } from 'react';
import { hubChapterNamed, type MatchHubChapterId } from './hubChapters';

/** The chapter on screen, and those visited so far. A link may name another one while the hub is open. */
export function useHubChapter(asked?: string) {
  const [chapter, setChapter] = useState(() => hubChapterNamed(asked));
  const [followed, setFollowed] = useState(asked);
  const [seen, setSeen] = useState<readonly MatchHubChapterId[]>([]);
  if (followed !== asked) {
    setFollowed(asked);
    setChapter(hubChapterNamed(asked));
  }
  if (!seen.includes(chapter)) setSeen([...seen, chapter]);
  return { chapter, setChapter, seen };
}

export type HubChapterState = ReturnType<typeof useHubChapter>;
