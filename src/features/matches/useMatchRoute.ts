import { useCallback, useLayoutEffect, useState } from 'react';
import type { MatchChapterId } from '@/design/chapters/chapters';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { type MatchsLink, usePendingLinks } from '@/navigation/tabNavigation';
import { chapterOfHomeTab } from './matchLinks';
import { changeRoute, FIRST_ROUTE, followLink, type MatchRoute, type RouteChange } from './matchRoute';

export interface MatchRouteSources {
  /** The home follows each change of it. */
  initialChapter?: MatchChapterId;
  /** The friendly to open over that chapter. */
  friendlyId?: string;
  /** Another value shows these again, wherever the user has gone since. */
  call?: unknown;
  /** "all" takes a pending link and clears it; "chapters" follows its chapter and leaves the rest to the shell. */
  links?: 'all' | 'chapters';
}

const viewOf = (friendlyId?: string): RouteChange =>
  friendlyId ? { view: 'organize', friendlyId } : { view: FIRST_ROUTE.view };

/** The route, moved by links through `follow` and by the user through `go`. */
export function useMatchRoute({ initialChapter, friendlyId, call }: MatchRouteSources) {
  const [route, setRoute] = useState<MatchRoute>({
    ...FIRST_ROUTE,
    chapter: initialChapter ?? FIRST_ROUTE.chapter,
    ...viewOf(friendlyId),
  });
  const go = useCallback((change: RouteChange) => setRoute(before => changeRoute(before, change)), []);

  const [followed, setFollowed] = useState({ initialChapter, call });
  if (initialChapter !== followed.initialChapter || call !== followed.call) {
    setFollowed({ initialChapter, call });
    if (initialChapter) go({ chapter: initialChapter, ...(call !== followed.call && viewOf(friendlyId)) });
  }

  const follow = useCallback((link: MatchsLink) => setRoute(before => followLink(before, link)), []);
  const showChapter = useCallback((chapter: MatchChapterId) => go({ chapter }), [go]);
  return { route, go, follow, showChapter };
}

/**
 * Forwards the shell's pending link. A separate component, so that a tab switch doesn't re-render
 * the router.
 */
export function PendingLinks({
  links = 'all',
  onLink,
  onChapter,
}: Pick<MatchRouteSources, 'links'> & {
  onLink: (link: MatchsLink) => void;
  onChapter: (chapter: MatchChapterId) => void;
}) {
  const { pendingMatchsLink: link, clearPendingMatchs } = usePendingLinks();
  // A shell may keep a second area behind the one that is shown.
  const isOnScreen = useIsOnScreen();
  useLayoutEffect(() => {
    if (!link || !isOnScreen) return;
    if (links === 'all') {
      onLink(link);
      clearPendingMatchs();
    } else if (link.homeTab) {
      // The shell opens the event over whatever is open here.
      if (link.eventId) onChapter(chapterOfHomeTab(link.homeTab));
      else onLink({ homeTab: link.homeTab, friendlyId: link.friendlyId });
    }
  }, [link, links, isOnScreen, onLink, onChapter, clearPendingMatchs]);
  return null;
}
