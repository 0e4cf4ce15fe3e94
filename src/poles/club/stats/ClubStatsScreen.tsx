/*
 * Sums up the club in four figures, teams, players, matches and training sessions, followed by two
 * sentences on missing coaches and pending memberships. Teams, players and the sentences come from
 * the workspace; the season's matches and sessions come from a count of their own. Until that
 * count arrives its two cards show '…', while the rest is drawn at once. The refresh restarts both
 * reads, and the banner prefers the workspace's error.
 */
import { StyleSheet, View } from 'react-native';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatCount } from '@/i18n/format';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubSmartCard } from '@/kits/club/components/ClubSmartCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { eventLists } from '@/services/events/eventLists';
import { MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES } from '@/services/events/eventRules';
import { clubPlaceholder } from '../components/clubPlaceholder';

/**
 * Runs the two season counts side by side. Without a club id it answers with zeros and makes no
 * request.
 */
async function countSeason(clubId: string | undefined) {
  if (!clubId) return { matches: 0, trainings: 0 };
  // Promise.all keeps the order of its input and not the order of arrival, so the match types must
  // stay first in the array for the names on the left to fit.
  const [matches, trainings] = await Promise.all(
    [MATCH_EVENT_TYPES, TRAINING_EVENT_TYPES].map(types => eventLists.countInSeason(clubId, types)),
  );
  return { matches, trainings };
}

/** The club in four figures. */
export function ClubStatsScreen() {
  const workspace = useClubWorkspace();
  const { clubId, teamRows, teamsWithoutCoach, pendingMemberships, refreshing } = workspace;
  const season = useLatest(countSeason, clubId);
  // The empty object lets the destructuring work before the count is loaded; both names are then
  // undefined, which the cards turn into '…'.
  const { matches, trainings } = loadedValue(season) ?? {};
  const { players } = workspace.counts;
  const refresh = () => void Promise.all([workspace.refresh(), season.reload()]);
  // The empty state needs a loaded match count: with no teams and no players, matches is still
  // undefined during loading, the comparison with 0 fails, and the cards appear with '…'. Once the
  // count is 0 the empty state takes over; with 3 matches the cards stay.
  return (
    clubPlaceholder(workspace) ?? (
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        <ClubBrandHeader isPaneTitle title="Statistiques" subtitle="L’essentiel de votre club, en quelques chiffres" />
        <ReadFailedBanner error={workspace.error ?? loadError(season)} onRetry={refresh} />
        {teamRows.length + players === 0 && matches === 0 ? (
          <ClubEmptyState
            icon="stats-chart"
            title="Pas encore de données"
            body="Vos chiffres apparaîtront ici dès que vos équipes auront des matchs et des présences."
          />
        ) : (
          <>
            <View style={styles.row}>
              <ClubSmartCard label="Équipes" value={teamRows.length} icon="football" tone="accent" index={0} />
              <ClubSmartCard label="Joueurs" value={players} icon="people" index={1} />
            </View>
            <View style={styles.row}>
              <ClubSmartCard
                label="Matchs"
                value={matches ?? '…'}
                hint={SEASON}
                icon="trophy"
                tone="accent"
                index={2}
              />
              <ClubSmartCard
                label="Séances"
                value={trainings ?? '…'}
                hint={SEASON}
                icon="time"
                tone="pitch"
                index={3}
              />
            </View>
            <ClubSectionCard title="Lecture">
              <ClubText muted>
                {teamsWithoutCoach > 0
                  ? `${formatCount(teamsWithoutCoach, 'équipe')} sans coach — priorité staff.`
                  : 'Couverture coachs OK.'}
              </ClubText>
              <ClubText muted>
                {pendingMemberships > 0
                  ? `${formatCount(pendingMemberships, 'adhésion')} en attente.`
                  : 'Aucune adhésion en attente.'}
              </ClubText>
            </ClubSectionCard>
          </>
        )}
      </ClubChapterScroll>
    )
  );
}

/**
 * May stand below the component because it is read when the component renders, after the module
 * has finished loading.
 */
const SEASON = 'Cette saison';

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: clubSpace.md } });
