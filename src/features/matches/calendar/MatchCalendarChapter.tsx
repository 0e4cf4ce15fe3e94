/*
 * Lays out the calendar tab as one list: an overview as its header, then one row per item, with a
 * month heading above the first row of each month. Data and filter state come in through props and
 * changes go out through callbacks, so nothing is loaded or filtered here. The month groups are
 * flattened into rows, and each row is a memoized card that opens its item or exports it. When no
 * rows are left, the empty state picks its words from the profile, the unfiltered items and the
 * right to propose.
 */
import { memo, type ReactNode, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useOnce } from '@/core/useOnce';
import { getCalendarKindFilters } from '@/design/chapters/chapters';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { STAGGERED_CARDS } from '@/kits/match/listEntrance';
import { MatchChapterIntro } from '@/kits/match/MatchChapterIntro';
import { MatchChapterList } from '@/kits/match/MatchChapterList';
import { MatchEmptyState } from '@/kits/match/MatchEmptyState';
import { MatchKpiRow } from '@/kits/match/MatchKpiRow';
import { MatchSearchFilter } from '@/kits/match/MatchSearchFilter';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { InteractiveListItem } from '@/motion/InteractiveListItem';
import { formatCalendarDate, type SeasonCalendarItem } from '@/services/seasonCalendar';
import type { CalendarKindFilter, WeekDayCount } from '../matchFilters';
import { calendarExportService } from './calendarExportService';
import { calendarKindLabel, calendarLinkLabel, toExportEvent } from './calendarItems';
import { MatchCalendarCard } from './MatchCalendarCard';
import { MatchNextUpCard } from './MatchNextUpCard';
import { MatchWeekStrip } from './MatchWeekStrip';

interface StaggeredItem {
  item: SeasonCalendarItem;
  /** The row's index, counted across all months. */
  index: number;
}

export interface StaggeredCalendarGroup {
  key: string;
  label: string;
  items: readonly StaggeredItem[];
}

export interface MatchCalendarChapterProps {
  /** Undefined for a guest. */
  profile: User | undefined;
  /** The whole season, unfiltered. */
  items: readonly SeasonCalendarItem[];
  /**
   * Drives both the card at the top and the "Prochain" figure, which is 1 or 0 rather than a
   * count.
   */
  nextItem: SeasonCalendarItem | undefined;
  /**
   * Counted by the caller. The "Semaine" figure adds these up, so it moves with the filters only
   * if the caller counts filtered items.
   */
  weekDays: readonly WeekDayCount[];
  selectedDay: Date | undefined;
  onSelectDay: (date: Date) => void;
  calendarSearch: string;
  onCalendarSearchChange: (text: string) => void;
  calendarKind: CalendarKindFilter;
  onCalendarKindChange: (kind: CalendarKindFilter) => void;
  /**
   * While true, the rows are held back even if the groups already have items.
   */
  loadingCalendar: boolean;
  /** The load error. With one, the chapter must not say that the calendar is empty. */
  loadError?: unknown;
  /**
   * Only its length is read, for "À venir"; the cards come from `staggeredCalendarGroups`. Build
   * both from the same list, or the figure and the cards will disagree.
   */
  filteredCalendar: readonly SeasonCalendarItem[];
  staggeredCalendarGroups: readonly StaggeredCalendarGroup[];
  refreshing: boolean;
  onRefresh: () => void;
  /** Keep it stable: a new function re-renders the cards. */
  onOpenCalendarItem: (item: SeasonCalendarItem) => void;
  /** Undefined for those who may not propose a friendly. */
  onPropose?: () => void;
  onLogin: () => void;
  geoMap: ReactNode;
  livePanel?: ReactNode;
}

/**
 * It scrolls with the list, as its header. The week's figure is a sum over the days: counts of 0,
 * 1, 0, 0, 0, 1, 0 give 2.
 */
function Overview(props: MatchCalendarChapterProps) {
  const { nextItem, weekDays } = props;
  const { t } = useTranslation();
  const skin = useMatchSkinTokens();
  return (
    <>
      <MatchChapterIntro
        kicker="Agenda"
        title={t('matchs.calendar.intro.title')}
        subtitle={t('matchs.calendar.intro.subtitle')}
      />
      {props.livePanel}
      <MatchKpiRow
        items={[
          { label: 'Semaine', value: weekDays.reduce((sum, { count }) => sum + count, 0) },
          { label: 'À venir', value: props.filteredCalendar.length },
          { label: 'Prochain', value: nextItem ? '1' : '0', tone: nextItem ? skin.warn : skin.muted },
        ]}
      />
      {nextItem && <MatchNextUpCard item={nextItem} onPress={() => props.onOpenCalendarItem(nextItem)} />}
      {props.geoMap}
      <MatchWeekStrip days={weekDays} selectedDate={props.selectedDay} onSelectDay={props.onSelectDay} />
      <MatchSearchFilter
        search={{
          placeholder: t('matchs.calendar.search'),
          value: props.calendarSearch,
          onChangeText: props.onCalendarSearchChange,
        }}
        select={{
          label: t('matchs.calendar.filter.type'),
          placeholder: t('matchs.filter.calendar.all'),
          options: getCalendarKindFilters(t),
          value: props.calendarKind,
          onChange: props.onCalendarKindChange,
        }}
      />
    </>
  );
}

/**
 * Fills the list's empty slot; the reason for the emptiness is worked out here, from props the
 * list itself does not know.
 */
function NothingListed({ profile, items, onLogin, onPropose }: MatchCalendarChapterProps) {
  const { t } = useTranslation();

  // The order of the checks matters. A guest is asked to log in whatever the season holds; a
  // season with items means that the filters hide them; only then does the right to propose
  // decide. The filtered and member cases return no `cta`, so those states come without a button.
  function offer() {
    if (!profile)
      return { body: t('matchs.calendar.empty.guest'), cta: t('matchs.calendar.cta.login'), onPress: onLogin };
    if (items.length > 0) return { body: t('matchs.calendar.empty.filtered') };
    if (!onPropose) return { body: t('matchs.calendar.empty.member') };
    return { body: t('matchs.calendar.empty.suggest'), cta: t('matchs.calendar.cta.propose'), onPress: onPropose };
  }
  return <MatchEmptyState title={t('matchs.calendar.empty.title')} {...offer()} />;
}

/**
 * Flattened form of a group's entry, so that headings and cards share one list.
 */
interface Row extends StaggeredItem {
  /** The month heading, set on the month's first row. */
  month?: string;
}

interface RowProps extends Row {
  onOpen: (item: SeasonCalendarItem) => void;
  onExport: (item: SeasonCalendarItem) => void;
}

/**
 * `memo` compares the props one by one, and the row is spread into them. A rebuilt row object
 * therefore costs no render as long as its item, index, month and both callbacks are the same.
 */
const CalendarRow = memo(function CalendarRow({ item, index, month, onOpen, onExport }: RowProps) {
  const { t } = useTranslation();
  // An item that is called off gets no export handler, and so no button, but it can still be
  // opened.
  const card = (
    <MatchCalendarCard
      kindLabel={calendarKindLabel(item, t)}
      dateLabel={formatCalendarDate(item.starts_at)}
      title={item.title}
      subtitle={item.subtitle}
      city={item.city}
      linkLabel={`${calendarLinkLabel(item, t)} →`}
      onPress={() => onOpen(item)}
      onExportCalendar={item.is_off ? undefined : () => onExport(item)}
    />
  );
  // Only rows with an index below `STAGGERED_CARDS` get the entrance animation; later ones are
  // drawn bare. As the index runs on across months, the first card of the second month does not
  // start the stagger again.
  return (
    <View style={styles.row}>
      {month && (
        <MatchText variant="caption" muted accessibilityRole="header" style={styles.month}>
          {month}
        </MatchText>
      )}
      {index < STAGGERED_CARDS ? <InteractiveListItem index={index}>{card}</InteractiveListItem> : card}
    </View>
  );
});

/**
 * March [a] and April [b, c] become a with "March", b with "April" and c without a month. A group
 * without items yields no row, and so no heading either.
 */
const rowsOf = (groups: readonly StaggeredCalendarGroup[]): Row[] =>
  groups.flatMap(({ label, items }) => items.map((entry, place) => (place === 0 ? { ...entry, month: label } : entry)));

/**
 * The id alone identifies a row, so it must be unique across the whole list and not just within a
 * month.
 */
const keyOf = ({ item }: Row) => item.id;

/** The season on one time line: the week at a glance, the surroundings, then all that is to come by month. */
export function MatchCalendarChapter(props: MatchCalendarChapterProps) {
  const { loadingCalendar, staggeredCalendarGroups: groups, onOpenCalendarItem } = props;
  // Kept between renders until the loading state or the groups change, so the list gets the same
  // array when only the header's props differ.
  const rows = useMemo(() => (loadingCalendar ? [] : rowsOf(groups)), [loadingCalendar, groups]);
  // One guarded function serves every card. A double tap would otherwise start two exports; the
  // second press is dropped while the first is pending. The item is turned into an export event
  // only when pressed.
  const [exportItem] = useOnce((item: SeasonCalendarItem) =>
    calendarExportService.exportEventToCalendar(toExportEvent(item)),
  );
  // A new function here would give every row new props, which is why it depends on nothing but the
  // two callbacks.
  const renderRow = useCallback(
    (row: Row) => <CalendarRow {...row} onOpen={onOpenCalendarItem} onExport={exportItem} />,
    [onOpenCalendarItem, exportItem],
  );
  return (
    <MatchChapterList
      source={{
        loading: loadingCalendar,
        error: props.loadError,
        refresh: props.onRefresh,
        refreshing: props.refreshing,
      }}
      rows={rows}
      keyOf={keyOf}
      renderRow={renderRow}
      header={<Overview {...props} />}
      loading={<SkeletonList count={4} variant="card" />}
      empty={<NothingListed {...props} />}
      // The overview fills the first screen by itself.
      firstRows={2}
    />
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  month: { marginTop: spacing.sm, fontWeight: '800', letterSpacing: 1.2, textTransform: 'uppercase' },
});
