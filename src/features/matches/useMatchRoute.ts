import { useCallback, useLayoutEffect, useState } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import type { MatchChapterId } from '@/navigation/chapters';
import { type MatchsLink, usePendingLinks } from '@/navigation/tabNavigation';
import { changeRoute, FIRST_ROUTE, followLink, type RouteChange } from './matchRoute';

export interface MatchRouteSources {
  /** The home follows each change of it. */
  initialChapter?: MatchChapterId;
  /** "all" takes a pending link and clears it; "chapters" follows its chapter and leaves the rest to the shell. */
  links?: 'all' | 'chapters';
}

/** The route, moved by links through `follow` and by the user through `go`. */
export function useMatchRoute(initialChapter: MatchChapterId | undefined) {
  const [route, setRoute] = useState({ ...FIRST_ROUTE, chapter: initialChapter ?? FIRST_ROUTE.chapter });
  const go = useCallback((change: RouteChange) => setRoute(before => changeRoute(before, change)), []);

  const [followedChapter, setFollowedChapter] = useState(initialChapter);
  if (initialChapter !== followedChapter) {
    setFollowedChapter(initialChapter);
    if (initialChapter) go({ chapter: initialChapter });
  }

  const follow = useCallback((link: MatchsLink) => setRoute(before => followLink(before, link)), []);
  return { route, go, follow };
}

/**
 * Forwards the shell's pending link. A separate component, so that a tab switch doesn't re-render
 * the router.
 */
export function PendingLinks({
  links = 'all',
  onLink,
}: Pick<MatchRouteSources, 'links'> & { onLink: (link: MatchsLink) => void }) {
  const { pendingMatchsLink: link, clearPendingMatchs } = usePendingLinks();
  // A shell may keep a second area behind the one that is shown.
  const isOnScreen = useIsOnScreen();
  useLayoutEffect(() => {
    if (!link || !isOnScreen) return;
    if (links === 'all') {
      onLink(link);
      clearPendingMatchs();
    } else if (link.homeTab) onLink({ homeTab: link.homeTab });
  }, [link, links, isOnScreen, onLink, clearPendingMatchs]);
  return null;
}
