/*
 * Shows a season's table and, below it, one line and one bar per team with its share of wins. Both
 * parts come from the same standings, read by season id through useCompetitionSeason. SeasonPage
 * decides whether they appear at all or give way to a skeleton or the empty panel.
 */
import { StyleSheet, View } from 'react-native';
import type { StandingsRow } from '@/core/records/competitionResults';
import { spacing } from '@/design/tokens';
import { MatchLightPanel, MatchSectionCard } from '@/kits/match/MatchSectionCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { formatDifference } from './competitionLabels';
import { buildTeamSeasonAnalytics } from './leaderboards';
import { SeasonPage } from './SeasonPage';
import { useCompetitionSeason } from './useCompetitionSeason';

/**
 * `as const` keeps the icon a literal, which SeasonPage's icon type needs; a plain object would
 * widen it to string.
 */
const NO_TABLE = {
  icon: 'trophy',
  title: 'Classement vide',
  subtitle: 'Les points apparaissent après validation des résultats.',
} as const;

export function CompetitionStandingsScreen({ seasonId, onBack }: { seasonId: string; onBack: () => void }) {
  // The order of standings matters: the table derives each rank from a row's place in this list
  // and doesn't sort.
  const { season, standings, source } = useCompetitionSeason(seasonId);
  return (
    <SeasonPage
      title="Classement"
      season={season}
      source={source}
      onBack={onBack}
      empty={standings.length === 0 && NO_TABLE}
    >
      <Table rows={standings} />
      <MatchSectionCard title="Analyse équipes">
        {buildTeamSeasonAnalytics(standings).map(({ team_id, display_name, win_rate, form_label }) => (
          <View key={team_id} accessible style={styles.analysis}>
            <MatchText variant="caption">{`${display_name} · ${win_rate}% victoires · ${form_label}`}</MatchText>
            <WinBar percent={win_rate} />
          </View>
        ))}
      </MatchSectionCard>
    </SeasonPage>
  );
}

/**
 * Draws a track with a fill on top, whose width is a percentage of the track: 50 fills half.
 * Expects a figure from 0 to 100, since nothing here clamps it.
 */
function WinBar({ percent }: { percent: number }) {
  const { accent, border } = useMatchSkinTokens();
  return (
    <View style={[styles.bar, { backgroundColor: border }]}>
      <View style={[styles.bar, { width: `${percent}%`, backgroundColor: accent }]} />
    </View>
  );
}

function Table({ rows }: { rows: readonly StandingsRow[] }) {
  const { border } = useMatchSkinTokens();
  // Builds the cells for the heading and the team rows alike, so both get the same column widths.
  // Column 1 is the name, which takes the remaining room and may wrap to two lines; the others are
  // narrow figures.
  const line = (cells: readonly (string | number)[], isHeading = false) =>
    cells.map((cell, column) => (
      <MatchText
        // biome-ignore lint/suspicious/noArrayIndexKey: the columns never move
        key={column}
        variant="caption"
        muted={isHeading}
        numberOfLines={column === 1 ? 2 : 1}
        style={[column === 1 ? styles.team : styles.number, column === 0 && styles.rank]}
      >
        {cell}
      </MatchText>
    ));
  // The rank is the index plus one, so teams level on points still get different ranks. The five
  // cells of a row must keep the order of the five headings.
  return (
    <MatchLightPanel>
      <View style={styles.row}>{line(['#', 'Équipe', 'J', 'Diff', 'Pts'], true)}</View>
      {rows.map(({ team_id, display_name, played, goal_difference, points }, index) => (
        <View key={team_id} accessible style={[styles.row, styles.ruled, { borderColor: border }]}>
          {line([index + 1, display_name, played, formatDifference(goal_difference), points])}
        </View>
      ))}
    </MatchLightPanel>
  );
}

/**
 * rank comes after number in the cell's style list, so its width of 28 replaces 40 while the
 * centring stays. Tabular figures give all digits one width and keep the columns aligned.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  rank: { width: 28 },
  team: { flex: 1, fontWeight: '700' },
  number: { width: 40, textAlign: 'center', fontVariant: ['tabular-nums'] },
  analysis: { gap: spacing.xs, paddingVertical: spacing.xs },
  bar: { height: 4, borderRadius: 2 },
});
