/*
 * Lays out the friendlies board as one list: an intro with counts, actions and filters as its
 * header, a card per filtered match as its rows, and a message for when there are none. The
 * chapter holds no data of its own; matches, filters and commands come in as props and are passed
 * whole to the header and the empty state. Permissions are settled here before the cards are
 * built, partly from the club rules and partly from which callbacks were given. A card's command
 * is bound to its match, so the parent receives the whole record.
 */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { User } from '@/core/records/user';
import { getAmicauxStatusFilters } from '@/design/chapters/chapters';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { entranceTurn, STAGGERED_CARDS } from '@/kits/match/listEntrance';
import { MatchActionRow } from '@/kits/match/MatchActionRow';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchChapterList } from '@/kits/match/MatchChapterList';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchSearchFilter } from '@/kits/match/MatchSearchFilter';
import { MatchHeading } from '@/kits/match/MatchText';
import { MATCH_SITE } from '@/kits/match/matchSkin';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { actsForOwnClub, canCancel, concernsClub } from '@/services/friendlies/friendlyRules';
import type { FriendlyStatusFilter } from '../matchFilters';
import { MatchFriendlyCard } from './MatchFriendlyCard';

export interface MatchAmicauxChapterProps {
  /** Undefined for a guest. */
  profile: User | undefined;
  /**
   * The whole board, before search and filter. It supplies the count of open matches and tells an
   * empty board from one that is filtered away.
   */
  matches: readonly FriendlyMatch[];
  /**
   * The rows to show. The parent does the filtering; the chapter only reports changes of the
   * search and the status.
   */
  filteredMatches: readonly FriendlyMatch[];
  loadingMatches: boolean;
  /** The load error. With one, the chapter must not say that there are no friendlies. */
  loadError?: unknown;
  amicauxSearch: string;
  onAmicauxSearchChange: (text: string) => void;
  amicauxStatus: FriendlyStatusFilter;
  onAmicauxStatusChange: (status: FriendlyStatusFilter) => void;
  /**
   * Compared with a match's clubs to tell whether it is the user's own and can be cancelled.
   */
  myClubId: string | undefined;
  /**
   * One part of the decision: the user must also act for their own club before the button shows.
   */
  canAccept: (match: FriendlyMatch) => boolean;
  /** A command on a friendly is running, so the cards' buttons are disabled. */
  friendlyBusy?: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  /** Undefined for those who may not. */
  onPropose?: () => void;
  onSearch: () => void;
  /**
   * When given, it takes the place of `onSearch` as the second action, label included.
   */
  onOrganize?: () => void;
  onAcceptMatch: (match: FriendlyMatch) => void;
  onCancelMatch: (match: FriendlyMatch) => void;
  onMarkPlayed: (match: FriendlyMatch) => void;
  /**
   * Undefined means no score, and the card leaves it out; 0 is a real score.
   */
  getMatchIaScore?: (matchId: string) => number | undefined;
  getMatchHealthWarning?: (matchId: string) => string | undefined;
}

/** Nothing for those who leave friendlies to their club's staff. */
function Beginnings({ profile, onPropose, onOrganize, onSearch }: MatchAmicauxChapterProps) {
  const { t } = useTranslation();
  const next = t(onOrganize ? 'matchs.friendly.cta.organize' : 'matchs.friendly.cta.search');
  // Chosen by the same test as the label above, so the text and the action can't disagree.
  const openNext = onOrganize ?? onSearch;
  if (onPropose)
    return (
      <MatchActionRow
        primary={t('matchs.friendly.cta.proposeMatch')}
        onPrimary={onPropose}
        secondary={next}
        onSecondary={openNext}
      />
    );
  // Without the right to propose, the next step moves up to the primary button, but just for those
  // who act for their own club. A guest gets nothing.
  return profile && actsForOwnClub(profile) ? <MatchActionRow primary={next} onPrimary={openNext} /> : null;
}

/**
 * The two counts have different bases: open matches are counted on the whole board and the list
 * length after filtering. With five matches, one of them open, and a filter that matches none,
 * they read 1 and 0. The heading above the cards is left out while loading and when it would
 * announce zero offers.
 */
function Overview(props: MatchAmicauxChapterProps) {
  const { matches, filteredMatches } = props;
  const { t } = useTranslation();
  const { accent } = useThemeColors();
  return (
    <>
      <MatchChapterIntro
        kicker="Amicaux"
        title={t('matchs.friendly.intro.title')}
        subtitle={t('matchs.friendly.intro.subtitle')}
      />
      <MatchKpiRow
        items={[
          { label: 'Ouverts', value: matches.filter(({ status }) => status === 'OPEN').length, tone: MATCH_SITE.warn },
          { label: 'Liste', value: filteredMatches.length, tone: accent },
        ]}
      />
      <Beginnings {...props} />
      <MatchSearchFilter
        search={{
          placeholder: t('matchs.friendly.search'),
          value: props.amicauxSearch,
          onChangeText: props.onAmicauxSearchChange,
        }}
        select={{
          label: t('matchs.friendly.filter.status'),
          placeholder: t('matchs.filter.friendly.all'),
          options: getAmicauxStatusFilters(t),
          value: props.amicauxStatus,
          onChange: props.onAmicauxStatusChange,
        }}
      />
      {!props.loadingMatches && filteredMatches.length > 0 && (
        <MatchHeading tone={accent}>{`Offres · ${filteredMatches.length}`}</MatchHeading>
      )}
    </>
  );
}

/**
 * Tells two cases apart. If the board has matches, the filters hid them, so there is no call to
 * propose. If it is truly empty, the body depends on whether the user may propose.
 */
function NoMatches({ matches, onPropose }: MatchAmicauxChapterProps) {
  const { t } = useTranslation();
  const title = t('matchs.friendly.empty.title');
  if (matches.length > 0) return <MatchEmptyState title={title} body={t('matchs.friendly.empty.filtered')} />;
  return (
    <MatchEmptyState
      title={title}
      body={t(onPropose ? 'matchs.friendly.empty.default' : 'matchs.friendly.empty.member')}
      cta={t('matchs.friendly.cta.propose')}
      onPress={onPropose}
    />
  );
}

/**
 * The board of friendlies between clubs. The home keeps its search and status filter, so they
 * survive an unmount.
 */
export function MatchAmicauxChapter(props: MatchAmicauxChapterProps) {
  const { profile, myClubId, loadingMatches: loading, loadError: error, refreshing, onRefresh: refresh } = props;
  // A guest can't act, whatever callbacks the parent passes.
  const mayAct = profile !== undefined && actsForOwnClub(profile);

  // Without `mayAct` the card gets no command callbacks at all, and so shows no buttons.
  const renderCard = (match: FriendlyMatch, index: number) => (
    <InteractiveListItem index={entranceTurn(index)}>
      <MatchFriendlyCard
        match={match}
        isMine={concernsClub(match, myClubId)}
        showAccept={mayAct && props.canAccept(match)}
        iaScore={props.getMatchIaScore?.(match.id)}
        healthWarning={props.getMatchHealthWarning?.(match.id)}
        busy={props.friendlyBusy}
        {...(mayAct && {
          onAccept: () => props.onAcceptMatch(match),
          onCancel: canCancel(match, myClubId) ? () => props.onCancelMatch(match) : undefined,
          // Passed for matches in other states too; the card itself limits it to the club's own
          // accepted ones.
          onMarkPlayed: () => props.onMarkPlayed(match),
        })}
      />
    </InteractiveListItem>
  );

  // Rows are withheld while loading, so old cards don't stand under a loading state. A refresh has
  // its own flag and doesn't clear them.
  return (
    <MatchChapterList
      source={{ loading, error, refresh, refreshing }}
      rows={loading ? [] : props.filteredMatches}
      keyOf={({ id }) => id}
      renderRow={renderCard}
      header={<Overview {...props} />}
      empty={<NoMatches {...props} />}
      firstRows={STAGGERED_CARDS}
    />
  );
}
