/*
 * Ranks a season's players on several boards and adds a talent list when there is one. All of it
 * is derived on each render from the same player rows, read through useCompetitionSeason. Board
 * numbers the rows of one ranking and Entry draws a line of either kind, while SeasonPage handles
 * loading, failure and the empty season.
 */
import { View } from 'react-native';
import type { PlayerCompetitionStats } from '@/core/records/competitionResults';
import { formatCount, formatNumber } from '@/i18n/format';
import { MatchSectionCard } from '@/kits/match/MatchSectionCard';
import { MatchText } from '@/kits/match/MatchText';
import { buildTalentRadar, type TalentTrajectory } from '@/services/competitions/talentSignals';
import { averageRating, buildCompetitionLeaderboards } from './leaderboards';
import { SeasonPage } from './SeasonPage';
import { useCompetitionSeason } from './useCompetitionSeason';

/**
 * Used only when the season has no player rows at all. When there are rows but none count for a
 * given board, that board alone disappears.
 */
const NO_STATS = {
  icon: 'trophy',
  title: 'Pas encore de stats',
  subtitle: 'Les stats apparaissent après validation des feuilles de match.',
} as const;

/**
 * The full Record, unlike a Partial one, makes the compiler ask for a word as soon as a trajectory
 * is added.
 */
const TRAJECTORIES: Record<TalentTrajectory, string> = { rising: 'En hausse', cooling: 'En baisse', stable: 'Stable' };

export function CompetitionStatsScreen({ seasonId, onBack }: { seasonId: string; onBack: () => void }) {
  const { season, playerStats, source } = useCompetitionSeason(seasonId);
  const boards = buildCompetitionLeaderboards(playerStats);
  // Takes the same rows as the boards but may come back empty, in which case the whole section is
  // left out, heading included.
  const radar = buildTalentRadar(playerStats, 90, 5);
  return (
    <SeasonPage
      title="Stats saison"
      season={season}
      source={source}
      onBack={onBack}
      empty={playerStats.length === 0 && NO_STATS}
    >
      <Board title="Buteurs" rows={boards.scorers} textOf={({ goals }) => formatCount(goals, 'but')} />
      <Board title="Passeurs" rows={boards.assists} textOf={({ assists }) => `${assists} PD`} />
      <Board title="Clean sheets" rows={boards.cleanSheets} textOf={({ clean_sheets }) => `${clean_sheets}`} />
      <Board
        title="Discipline"
        rows={boards.discipline}
        textOf={({ yellow_cards, red_cards }) => `${yellow_cards} J / ${red_cards} R`}
      />
      <Board title="Minutes" rows={boards.minutes} textOf={({ minutes }) => `${minutes}'`} />
      {radar.length > 0 && (
        <MatchSectionCard title="Talent radar">
          {radar.map(({ uid, display_name, score, trajectory, rating_avg }, index) => (
            <Entry
              key={uid}
              text={`${index + 1}. ${display_name} — ${formatNumber(score, 1)}`}
              detail={TRAJECTORIES[trajectory] + (rating_avg === null ? '' : ` · note ${formatNumber(rating_avg, 1)}`)}
            />
          ))}
        </MatchSectionCard>
      )}
    </SeasonPage>
  );
}

interface BoardProps {
  title: string;
  rows: readonly PlayerCompetitionStats[];
  /**
   * Turns a row into the figure its board is about, so a single component serves goals, cards and
   * minutes.
   */
  textOf: (row: PlayerCompetitionStats) => string;
}

/**
 * Expects rows already ranked, best first, because the position shown is only the index plus one.
 * An empty board renders nothing, which avoids a heading with no lines under it.
 */
function Board({ title, rows, textOf }: BoardProps) {
  if (rows.length === 0) return null;
  return (
    <MatchSectionCard title={title}>
      {rows.map((row, index) => {
        // Undefined for a player nobody has rated, and then the second line is dropped. A rating
        // sum of 23 over 3 ratings reads as 7.7.
        const rating = averageRating(row);
        return (
          <Entry
            key={row.id}
            text={`${index + 1}. ${row.display_name} — ${textOf(row)}`}
            detail={rating === undefined ? undefined : `Note moyenne ${formatNumber(rating, 1)}`}
          />
        );
      })}
    </MatchSectionCard>
  );
}

/**
 * `accessible` joins both texts into one element, so a screen reader announces the player and the
 * detail together.
 */
const Entry = ({ text, detail }: { text: string; detail?: string }) => (
  <View accessible>
    <MatchText>{text}</MatchText>
    {detail && (
      <MatchText variant="caption" muted>
        {detail}
      </MatchText>
    )}
  </View>
);
