import { useCallback, useLayoutEffect, useState } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import type { MatchChapterId } from '@/navigation/chapters';
import { useTabNavigation } from '@/navigation/tabNavigation';
import { changeRoute, FIRST_ROUTE, followLink, type RouteChange } from './matchRoute';

export interface MatchRouteSources {
  /** The home follows each change of it. */
  initialChapter?: MatchChapterId;
  /** "all" takes a pending link and clears it; "chapters" follows its chapter and leaves the rest to the shell. */
  links?: 'all' | 'chapters';
}

/** The route, moved by the shell's pending links and by `go`. */
export function useMatchRoute({ initialChapter, links = 'all' }: MatchRouteSources) {
  const { pendingMatchsLink: link, clearPendingMatchs } = useTabNavigation();
  const [route, setRoute] = useState({ ...FIRST_ROUTE, chapter: initialChapter ?? FIRST_ROUTE.chapter });
  const go = useCallback((change: RouteChange) => setRoute(before => changeRoute(before, change)), []);

  const [followedChapter, setFollowedChapter] = useState(initialChapter);
  if (initialChapter !== followedChapter) {
    setFollowedChapter(initialChapter);
    if (initialChapter) go({ chapter: initialChapter });
  }

  // A shell may keep a second area behind the one that is shown.
  const isOnScreen = useIsOnScreen();
  useLayoutEffect(() => {
    if (!link || !isOnScreen) return;
    if (links === 'all') {
      setRoute(before => followLink(before, link));
      clearPendingMatchs();
    } else if (link.homeTab) setRoute(before => followLink(before, { homeTab: link.homeTab }));
  }, [link, links, isOnScreen, clearPendingMatchs]);

  return { route, go };
}
