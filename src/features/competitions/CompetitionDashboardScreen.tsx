/*
 * Shows a season as one scrolling list: the fixtures are its rows, and the label, shortcuts, top
 * three and best scorer form the header above them. The data comes from one hook keyed by the
 * season id, and every move to another page is left to a callback. While the source is loading the
 * list is given no rows, even if fixtures are at hand. The cards for the top three and the scorer
 * are left out when there is nothing to put in them.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { MatchPage } from '@/kits/match/MatchPage';
import { MatchSectionCard } from '@/kits/match/MatchSectionCard';
import { MatchHeading, MatchText } from '@/kits/match/MatchText';
import { buildCompetitionLeaderboards } from './leaderboards';
import { MatchCompetitionFixtureCard } from './MatchCompetitionFixtureCard';
import { useCompetitionSeason } from './useCompetitionSeason';

/**
 * The page knows no routes. A tapped row hands its fixture's id to `onOpenFixture`, and the other
 * callbacks carry no data.
 */
interface Props {
  seasonId: string;
  onBack: () => void;
  onOpenStandings: () => void;
  onOpenFixture: (fixtureId: string) => void;
  onOpenStats: () => void;
}

/** A season at a glance, and its whole calendar. */
export function CompetitionDashboardScreen(props: Props) {
  const { seasonId, onBack, onOpenStandings, onOpenFixture, onOpenStats } = props;
  // `season` can be missing, in which case the title falls back to 'Compétition'. `standings` must
  // arrive already ranked, because the header numbers the first three by position: two teams give
  // '1.' and '2.', and teams level on points still get different numbers.
  const { season, fixtures, standings, playerStats, source } = useCompetitionSeason(seasonId);
  // Asks for boards of one entry and takes the first scorer. If the board is empty, `scorer` is
  // undefined and its card is left out.
  const [scorer] = buildCompetitionLeaderboards(playerStats, 1).scorers;
  return (
    <MatchPage title={season?.competition_name ?? 'Compétition'} onBack={onBack}>
      <List
        refreshInCorner
        source={source}
        rows={source.loading ? [] : fixtures}
        keyOf={({ id }) => id}
        renderRow={fixture => (
          <MatchCompetitionFixtureCard fixture={fixture} onPress={() => onOpenFixture(fixture.id)} />
        )}
        contentStyle={styles.column}
        empty={
          <ListEmptyPanel
            icon="calendar"
            title="Aucun match"
            subtitle="Générez un calendrier depuis l’organisation de saison."
          />
        }
        header={
          <>
            <KorvelText muted style={styles.label}>
              {season?.label}
            </KorvelText>
            <View style={styles.shortcuts}>
              <KorvelButton label="Classement" onPress={onOpenStandings} style={styles.shortcut} />
              <KorvelButton variant="ghost" label="Stats" onPress={onOpenStats} style={styles.shortcut} />
            </View>
            {standings.length > 0 && (
              <MatchSectionCard title="Top 3">
                {standings.slice(0, 3).map(({ team_id, display_name, points }, index) => (
                  <MatchText key={team_id}>{`${index + 1}. ${display_name} — ${points} pts`}</MatchText>
                ))}
              </MatchSectionCard>
            )}
            {scorer && (
              <MatchSectionCard
                title="Meilleur buteur"
                body={`${scorer.display_name} · ${formatCount(scorer.goals, 'but')}`}
              />
            )}
            <MatchHeading>Calendrier</MatchHeading>
          </>
        }
      />
    </MatchPage>
  );
}

/**
 * The bottom padding leaves room for the tab bar below the last fixture. Each shortcut starts at
 * 40% of the row and grows, so the two share its width evenly.
 */
const styles = StyleSheet.create({
  column: { ...PAGE_COLUMN, paddingBottom: TAB_BAR_CONTENT_INSET },
  label: { textAlign: 'center' },
  shortcuts: { flexDirection: 'row', gap: spacing.md },
  shortcut: { flexGrow: 1, flexBasis: '40%' },
});
