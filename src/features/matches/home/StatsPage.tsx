/*
 * Shows the season's figures in a scrolling chapter that can be pulled to refresh.
 * `WithSeasonEvents` receives the team events and hands a season's worth to the panel, which the
 * current skin selects.
 */
import { MatchChapterScroll } from '@/kits/match/MatchChapterScroll';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { CoachSeasonStatsPanel } from '../stats/CoachSeasonStatsPanel';
import { MatchSeasonStatsPanel } from '../stats/MatchSeasonStatsPanel';
import { WithSeasonEvents } from '../stats/WithSeasonEvents';
import type { MatchPageProps } from './matchHomeProps';

/** A coach's figures are those of the squads; everybody else's are their own. */
export function StatsPage({ profile, teamEvents, refreshing, onRefresh }: MatchPageProps) {
  // The choice follows the skin's `coachSkin` and not the role in `profile`.
  const Panel = useMatchSkinTokens().coachSkin ? CoachSeasonStatsPanel : MatchSeasonStatsPanel;
  return (
    <MatchChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <WithSeasonEvents profile={profile} events={teamEvents} refreshing={refreshing}>
        {season => <Panel profile={profile} events={season} />}
      </WithSeasonEvents>
    </MatchChapterScroll>
  );
}
