/*
 * Lists the seasons of all competitions under a header with key figures, actions, a search field
 * and the next fixtures. useCompetitions supplies the data, and the lists and counts are derived
 * from it on each render. The search narrows the seasons only; fixtures and the live count ignore
 * it. Opening a season or fixture and founding a league are passed up to the parent, while the
 * tactics button navigates by itself.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { foldText } from '@/core/text';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { SearchBar } from '@/design/SearchBar';
import { spacing } from '@/design/tokens';
import { MatchActionRow } from '@/kits/match/MatchActionRow';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchChapterList } from '@/kits/match/MatchChapterList';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchFilterBar } from '@/kits/match/MatchFilterBar';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchHeading } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { MatchCompetitionFixtureCard } from './MatchCompetitionFixtureCard';
import { MatchCompetitionSeasonCard } from './MatchCompetitionSeasonCard';
import { useCompetitions } from './useCompetitions';

/**
 * Cuts the list after filtering, so with 12 fixtures still to play, the tile and the heading both
 * read 8.
 */
const SHOWN_FIXTURES = 8;
/**
 * A test built once from the list of roles; Actions applies it to the profile's role.
 */
const mayOrganize = roleAmong('organizer', 'club', 'coach', 'agent');

interface Props extends PullToRefresh {
  /** Undefined for a guest. */
  profile: User | undefined;
  onOpenSeason: (seasonId: string) => void;
  onOpenFixture: (fixtureId: string) => void;
  /**
   * Without it the organize button isn't offered, whatever the role.
   */
  onOrganize?: () => void;
}

/** The leagues: what is played next, and every season. They are read only once somebody looks at them. */
export function MatchCompetitionsChapter(props: Props) {
  const { refreshing, onRefresh, onOpenSeason } = props;
  // competitions serves only to choose the empty text: if there are some, the search found
  // nothing; if there are none, the user is invited to create one.
  const { competitions, seasons, fixtures, loading, error } = useCompetitions();
  const [search, setSearch] = useState('');
  // Folded in the same way as the texts it is compared with. A blank search becomes an empty
  // string, which every text includes, so all seasons stay listed.
  const wanted = foldText(search.trim());
  const found = seasons.filter(({ label, competition_name }) =>
    [label, competition_name].some(text => foldText(text).includes(wanted)),
  );
  // Keeps the order in which the fixtures arrive, so the first eight are the next ones only if
  // that list runs by date. A live match counts as coming too.
  const coming = fixtures.filter(({ status }) => status === 'scheduled' || status === 'live').slice(0, SHOWN_FIXTURES);
  const { accent, live, muted, foreground } = useMatchSkinTokens();
  // Counts over all fixtures rather than the shortened list, so it can exceed what is shown below.
  const liveCount = fixtures.filter(({ status }) => status === 'live').length;
  // Rows are held back while loading. The search field sits in the header, so it stays in place
  // when a search leaves no row and the empty state appears.
  return (
    <MatchChapterList
      source={{ loading, error, refresh: onRefresh, refreshing }}
      rows={loading ? [] : found}
      keyOf={({ id }) => id}
      renderRow={season => <MatchCompetitionSeasonCard season={season} onPress={() => onOpenSeason(season.id)} />}
      header={
        <>
          <MatchChapterIntro
            kicker="Compétitions"
            title="Compétitions"
            subtitle="Championnats, classements et résultats."
          />
          <MatchKpiRow
            items={[
              { label: 'Direct', value: liveCount, tone: liveCount > 0 ? live : muted },
              { label: 'Saisons', value: found.length, tone: accent },
              { label: 'À venir', value: coming.length, tone: foreground },
            ]}
          />
          <Actions {...props} />
          <MatchFilterBar>
            <View style={{ flexDirection: 'row' }}>
              <SearchBar embedded placeholder="Saison, compétition…" value={search} onChangeText={setSearch} />
            </View>
          </MatchFilterBar>
          {!loading && coming.length > 0 && <Coming fixtures={coming} onOpen={props.onOpenFixture} tone={live} />}
          {found.length > 0 && <MatchHeading tone={accent}>{`Saisons · ${found.length}`}</MatchHeading>}
        </>
      }
      empty={
        <MatchEmptyState
          title="Aucune compétition"
          body={
            competitions.length > 0
              ? 'Aucun résultat pour cette recherche.'
              : 'Créez une compétition pour générer calendrier et classements.'
          }
        />
      }
    />
  );
}

/**
 * Offers a guest nothing, an organizing role both actions, and anyone else the tactics alone. The
 * navigation hook stands before the early return because hooks must run in the same order on each
 * render.
 */
function Actions({ profile, onOrganize }: Props) {
  const { openDashboard } = useTabNavigationActions();
  const openTactics = () => openDashboard('smart_tactics');
  if (!profile) return null;
  // Two conditions count here: the parent must be able to open the form, and the role must be
  // among those that may organize. Tactics then move up to be the primary action.
  if (!onOrganize || !mayOrganize(profile.role))
    return <MatchActionRow primary="Tactique IA · prépa match" onPrimary={openTactics} />;
  return (
    <MatchActionRow
      primary="Organiser une compétition"
      onPrimary={onOrganize}
      secondary="Tactique IA"
      onSecondary={openTactics}
    />
  );
}

interface ComingProps {
  fixtures: readonly CompetitionFixture[];
  onOpen: (fixtureId: string) => void;
  tone: string;
}

/**
 * Expects at least one fixture, since the heading is drawn regardless; the chapter checks this
 * before using it.
 */
const Coming = ({ fixtures, onOpen, tone }: ComingProps) => (
  <View style={{ gap: spacing.md }}>
    <MatchHeading tone={tone}>{`Prochains matchs · ${fixtures.length}`}</MatchHeading>
    {fixtures.map(fixture => (
      <MatchCompetitionFixtureCard key={fixture.id} fixture={fixture} onPress={() => onOpen(fixture.id)} />
    ))}
  </View>
);
