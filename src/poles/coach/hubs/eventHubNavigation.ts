/** Maps a link into the matchs tab to the coach's shell, which has no such tab. */

import { type CoachNavId, canonicalizeCoachNav } from '@/kits/coach/coachNav';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { MatchsLink } from '@/navigation/tabNavigation';

export interface CoachEventHubOverlay {
  eventId: string;
  hubChapter?: string;
}

export const FIRST_HUB_CHAPTER = 'apercu';

/**
 * Without an event there is no overlay. A missing or empty chapter leaves the key out instead of
 * setting it to undefined.
 */
export function resolveCoachEventHubOverlay({ eventId, hubChapter }: MatchsLink = {}): CoachEventHubOverlay | null {
  if (!eventId) return null;
  return hubChapter ? { eventId, hubChapter } : { eventId };
}

/**
 * An empty chapter was already dropped above, so `??` is enough to fill in `apercu`; null passes
 * through.
 */
export function resolveCoachMatchHubOverlay(link?: MatchsLink): CoachEventHubOverlay | null {
  const overlay = resolveCoachEventHubOverlay(link);
  return overlay && { ...overlay, hubChapter: overlay.hubChapter ?? FIRST_HUB_CHAPTER };
}

/**
 * The default also takes an undefined tab.
 */
export function coachNavFromMatchsHomeTab(homeTab: MatchsLink['homeTab']): CoachNavId {
  switch (homeTab) {
    case 'matches':
    case 'invitations':
    case 'centre':
    case 'competitions':
    case 'tournois':
      return 'match_center';
    case 'convocations':
      return 'gestion';
    case 'stats':
      return 'forme';
    default:
      return 'entrainements';
  }
}

/** A link with an event leads to no pane: it opens the overlay. */
export function resolveCoachNavFromMatchsLink(link?: MatchsLink): CoachNavId | null {
  // The order sets the priority: a link with both a view and `stats` gives `gestion`, not `forme`.
  if (!link || link.eventId) return null;
  if (link.view) return 'gestion';
  return link.homeTab ? coachNavFromMatchsHomeTab(link.homeTab) : 'match_center';
}

const PANES_THAT_LIST_EVENTS: readonly CoachNavId[] = ['match_center', 'entrainements', 'today'];

export const shouldKeepCoachMatchHubOverlay = (tab: MainTabKey): boolean => tab === 'matchs';

/**
 * Without a pane only the matchs tab keeps the overlay. Pane ids are canonicalized before the
 * lookup, so the list needs canonical ids.
 */
export const shouldKeepCoachEventHubOverlay = (tab: MainTabKey, navId?: CoachNavId): boolean =>
  shouldKeepCoachMatchHubOverlay(tab) ||
  (navId !== undefined && PANES_THAT_LIST_EVENTS.includes(canonicalizeCoachNav(navId)));
