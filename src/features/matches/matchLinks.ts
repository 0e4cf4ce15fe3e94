/** Links into the matchs tab. Shells read them too, so nothing of the tab itself is needed here. */
import type { MatchChapterId } from '@/design/chapters/chapters';
import type { MatchsLink } from '@/navigation/tabNavigation';
import type { TabNavigationActions } from '@/navigation/useTabNavigationActions';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';

const NAMED_ALIKE = ['convocations', 'centre', 'stats', 'tournois', 'competitions'] as const;

/** A link may come from a notification, which can say anything. */
export const chapterOfHomeTab = (homeTab: MatchsLink['homeTab']): MatchChapterId =>
  homeTab === 'matches' || homeTab === 'invitations'
    ? 'amicaux'
    : (NAMED_ALIKE.find(id => id === homeTab) ?? 'calendrier');

export function openSeasonCalendarItem(
  item: SeasonCalendarItem,
  actions: Pick<TabNavigationActions, 'openTeamEvent' | 'openMatchs'>,
): void {
  if (item.team_event_id) actions.openTeamEvent(item.team_event_id);
  else actions.openMatchs({ homeTab: item.friendly_match_id ? 'matches' : 'season' });
}
