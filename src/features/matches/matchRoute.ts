/** The route of the matchs tab: a home that is always mounted, and at most one view over it. */
import type { MatchChapterId } from '@/design/chapters/chapters';
import type { MatchsLink } from '@/navigation/tabNavigation';
import { chapterOfHomeTab } from './matchLinks';

export type MatchsView =
  | 'home'
  | 'propose'
  | 'search'
  | 'organize'
  | 'create_tournament'
  | 'tournament_detail'
  | 'create_event'
  | 'event_detail'
  | 'detections'
  | 'competition_organize'
  | 'competition_dashboard'
  | 'competition_standings'
  | 'competition_stats'
  | 'competition_fixture';

/**
 * The ids are kept after their views close, so going back from a fixture returns to the season that
 * was open.
 */
export interface MatchRoute {
  view: MatchsView;
  /** The chapter last requested. The user may have swiped to another since. */
  chapter: MatchChapterId;
  /**
   * Incremented when the home must show `chapter`, even if it was already the last one requested.
   */
  chapterCalls: number;
  eventId?: string;
  hubChapter: string;
  tournamentId?: string;
  seasonId?: string;
  fixtureId?: string;
  /** The friendly that "organize" opens on. */
  friendlyId?: string;
}

export type RouteChange = Partial<Omit<MatchRoute, 'chapterCalls'>>;

export const FIRST_ROUTE: MatchRoute = { view: 'home', chapter: 'calendrier', chapterCalls: 0, hubChapter: 'apercu' };

/** For navigation inside the tab. Its chapter is then shown, wherever the user has swiped to. */
export const changeRoute = (route: MatchRoute, change: RouteChange): MatchRoute => ({
  ...route,
  ...change,
  chapterCalls: route.chapterCalls + (change.chapter ? 1 : 0),
});

const LINKED_VIEWS = ['organize', 'propose', 'search', 'create_event'] as const;

/** A link arrives wherever the user is: its chapter is shown again after a swipe, and closes what covers the home. */
export function followLink(route: MatchRoute, link: MatchsLink): MatchRoute {
  const view = LINKED_VIEWS.find(name => name === link.view);
  if (view) return { ...route, view, friendlyId: undefined };
  const { eventId, friendlyId, hubChapter = FIRST_ROUTE.hubChapter } = link;
  const chapter = chapterOfHomeTab(link.homeTab);
  if (friendlyId) return changeRoute(route, { chapter, view: 'organize', friendlyId });
  return changeRoute(
    route,
    eventId ? { chapter, view: 'event_detail', eventId, hubChapter } : { chapter, view: 'home' },
  );
}

/** Where the back button leads, and whether the closing view may have changed the home's lists. */
export function wayBack({ view, seasonId }: MatchRoute): { view: MatchsView; reloads: boolean } {
  switch (view) {
    case 'competition_standings':
    case 'competition_stats':
      return { view: 'competition_dashboard', reloads: false };
    case 'competition_fixture':
      return { view: seasonId ? 'competition_dashboard' : 'home', reloads: true };
    case 'organize':
    case 'tournament_detail':
    case 'event_detail':
    case 'competition_dashboard':
      return { view: 'home', reloads: true };
    default:
      return { view: 'home', reloads: false };
  }
}
