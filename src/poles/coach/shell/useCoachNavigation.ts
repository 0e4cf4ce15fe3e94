import { useCallback, useEffectEvent, useLayoutEffect, useMemo, useState } from 'react';
import type { MatchChapterId } from '@/design/chapters/chapters';
import { chapterOfHomeTab } from '@/features/matches/matchLinks';
import { COACH_TAB_RULE, type CoachNavId } from '@/kits/coach/coachNav';
import { COACH_PRIMARY_NAV_IDS, COACH_SECONDARY_NAV_IDS } from '@/kits/coach/coachNavCatalog';
import { type Destination, type ShellTabProps, useTabbedDestination } from '@/kits/shell/useDestination';
import { type DashboardView, type MatchsLink, useTabNavigation } from '@/navigation/tabNavigation';
import {
  type CoachEventHubOverlay,
  resolveCoachEventHubOverlay,
  resolveCoachNavFromMatchsLink,
  shouldKeepCoachEventHubOverlay,
} from '../hubs/eventHubNavigation';
import type { MatchAreaRoad, RequestedChapter } from '../portal/matches/matchAreaContext';

const NAV_ORDER = [...COACH_PRIMARY_NAV_IDS, ...COACH_SECONDARY_NAV_IDS];

const PANES_OF_VIEWS: Partial<Record<DashboardView, CoachNavId>> = {
  smart_tactics: 'smart_tactics',
  gestion: 'gestion',
  members: 'gestion',
  train: 'coaching_perso',
};

interface CoachNavigation extends Destination {
  /** The event that is open above the pane. */
  overlay: CoachEventHubOverlay | undefined;
  openEvent: (eventId: string, hubChapter?: string) => void;
  /** The form of a new event is open there instead, at its fields if the type is known. */
  creating: { type?: 'friendly' } | undefined;
  createEvent: (type?: 'friendly') => void;
  closeOverlay: () => void;
  matchArea: MatchAreaRoad;
}

/** The coach's active destination, changed by the bars and panes, by the main tab, and by links. */
export function useCoachNavigation(tabs: ShellTabProps): CoachNavigation {
  const { activeTab } = tabs;
  const { pendingMatchsLink, clearPendingMatchs, pendingDashboardView, clearPendingDashboard } = useTabNavigation();
  const { activeId, direction, select: show } = useTabbedDestination(NAV_ORDER, COACH_TAB_RULE, tabs);
  const [overlay, setOverlay] = useState<CoachEventHubOverlay>();
  const [requested, request] = useState<RequestedChapter>();
  const [creating, setCreating] = useState<CoachNavigation['creating']>();
  const createEvent = useCallback((type?: 'friendly') => setCreating({ type }), []);
  const openEvent = useCallback((eventId: string, hubChapter?: string) => {
    setCreating(undefined);
    setOverlay({ eventId, hubChapter });
  }, []);
  const closeOverlay = useCallback(() => {
    setCreating(undefined);
    setOverlay(undefined);
  }, []);

  const select = useCallback(
    (id: CoachNavId) => {
      closeOverlay();
      request(undefined);
      show(id);
    },
    [show, closeOverlay],
  );

  // Runs before the link is consumed: a link that arrives with a tab change must end with its event
  // open.
  useLayoutEffect(() => {
    if (!shouldKeepCoachEventHubOverlay(activeTab, activeId)) closeOverlay();
  }, [activeTab, activeId, closeOverlay]);

  const follow = useEffectEvent((link: MatchsLink) => {
    const event = resolveCoachEventHubOverlay(link);
    // The event opens over the pane that the coach comes from, and its way back leads there.
    const id = resolveCoachNavFromMatchsLink(link);
    setCreating(link.view === 'create_event' ? {} : undefined);
    setOverlay(event ?? undefined);
    if (id && link.view !== 'create_event') show(id);
    const chapter = id === 'match_center' && link.homeTab && chapterOfHomeTab(link.homeTab);
    if (!event) request(chapter ? { chapter, friendlyId: link.friendlyId } : undefined);
    clearPendingMatchs();
  });
  useLayoutEffect(() => {
    if (pendingMatchsLink) follow(pendingMatchsLink);
  }, [pendingMatchsLink]);

  useLayoutEffect(() => {
    const id = pendingDashboardView && PANES_OF_VIEWS[pendingDashboardView];
    if (!id) return;
    show(id);
    if (pendingDashboardView !== 'members') clearPendingDashboard();
  }, [pendingDashboardView, show, clearPendingDashboard]);

  const matchArea = useMemo(
    () => ({
      requested,
      open(chapter: MatchChapterId) {
        select('match_center');
        request({ chapter });
      },
    }),
    [requested, select],
  );
  return { activeId, direction, select, overlay, openEvent, creating, createEvent, closeOverlay, matchArea };
}
