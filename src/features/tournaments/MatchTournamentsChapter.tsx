/*
 * Lists tournaments with a search that runs on the device over the rows it was given. The search
 * text is the only state here: typing filters the list again, and the counts in the header follow
 * from the result. Loading, errors and refreshing are the parent's and pass straight to the list.
 * Opening and creating a tournament are callbacks, so this code doesn't navigate.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Tournament } from '@/core/records/tournament';
import type { User } from '@/core/records/user';
import { isOrganizerCapable } from '@/core/roles';
import { foldText } from '@/core/text';
import type { PullToRefresh } from '@/design/list/RefreshableScroll';
import { SearchBar } from '@/design/SearchBar';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { entranceTurn, STAGGERED_CARDS } from '@/kits/match/listEntrance';
import { MatchActionRow } from '@/kits/match/MatchActionRow';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchChapterList } from '@/kits/match/MatchChapterList';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchFilterBar } from '@/kits/match/MatchFilterBar';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchHeading } from '@/kits/match/MatchText';
import { MATCH_SITE } from '@/kits/match/matchSkin';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { MatchTournamentCard } from './MatchTournamentCard';

interface Props extends PullToRefresh {
  /** Undefined for a guest. */
  profile: User | undefined;
  tournaments: readonly Tournament[];
  loading: boolean;
  /** Why the tournaments couldn't be read. */
  error?: unknown;
  onOpenTournament: (tournamentId: string) => void;
  /**
   * Without it the create button is left out, even for a profile whose role may organize.
   */
  onCreateTournament?: () => void;
  /**
   * Compared with the `club_id` of the registrations to mark the cards of tournaments that the
   * user's club has entered.
   */
  myClubId?: string;
}

/**
 * The search must fit inside one text: with the title "Coupe" and the city "Bron", "bron" can
 * match but "coupe bron" can't, because the texts are tested one by one and not joined.
 */
function matchesSearch({ title, city, categories }: Tournament, search: string): boolean {
  // Both sides go through the same folding. If only one did, texts that differ just by what the
  // folding removes would stop matching.
  const wanted = foldText(search);
  return [title, city, ...categories].some(text => foldText(text).includes(wanted));
}

/** The open tournaments, to come and past. */
export function MatchTournamentsChapter(props: Props) {
  const { profile, tournaments, loading, error, refreshing, onRefresh, myClubId, onCreateTournament } = props;
  const { t } = useTranslation();
  const colors = useThemeColors();
  const [search, setSearch] = useState('');
  // Filtered on each render from the full list, so clearing the search brings back the rows
  // without another read.
  const found = tournaments.filter(tournament => matchesSearch(tournament, search));

  // "Total" ignores the search and "Liste" follows it: with 8 tournaments of which 3 match, the
  // row shows 8 and 3 and the heading "Tournois · 3". The heading waits until loading ends and is
  // absent when nothing matches, so it doesn't stand above an empty list.
  const header = (
    <>
      <MatchChapterIntro
        kicker="Tournois"
        title={t('tournament.intro.title')}
        subtitle={t('tournament.intro.subtitle')}
      />
      <MatchKpiRow
        items={[
          { label: 'Total', value: tournaments.length, tone: colors.accent },
          { label: 'Liste', value: found.length, tone: MATCH_SITE.foreground },
        ]}
      />
      {isOrganizerCapable(profile?.role) && onCreateTournament && (
        <MatchActionRow primary={t('tournament.create.cta')} onPrimary={onCreateTournament} />
      )}
      <MatchFilterBar>
        <View style={{ flexDirection: 'row' }}>
          <SearchBar embedded placeholder={t('tournament.search')} value={search} onChangeText={setSearch} />
        </View>
      </MatchFilterBar>
      {!loading && found.length > 0 && <MatchHeading tone={colors.accent}>{`Tournois · ${found.length}`}</MatchHeading>}
    </>
  );
  // While loading, the rows are held back even if tournaments are already at hand, in step with
  // the hidden heading. Rows are keyed by tournament id, so filtering keeps the identity of the
  // cards that stay.
  return (
    <MatchChapterList
      source={{ loading, error, refresh: onRefresh, refreshing }}
      rows={loading ? [] : found}
      keyOf={({ id }) => id}
      renderRow={(tournament, index) => (
        <InteractiveListItem index={entranceTurn(index)}>
          <MatchTournamentCard
            tournament={tournament}
            colors={colors}
            registered={tournament.registrations.some(({ club_id }) => club_id === myClubId)}
            onPress={() => props.onOpenTournament(tournament.id)}
          />
        </InteractiveListItem>
      )}
      header={header}
      empty={<MatchEmptyState title={t('tournament.empty.title')} body={t('tournament.empty.body')} />}
      firstRows={STAGGERED_CARDS}
    />
  );
}
