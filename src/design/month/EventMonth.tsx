/*
 * Draws one month of events as a calendar and opens an event when its chip is pressed.
 * `EventMonth` holds the month on show and groups `items` by day; `MonthGrid` lays out the dates
 * and calls back for each cell, where the day's events are looked up and drawn. Pressing an arrow
 * in the grid sets the month here, which renders the grid again with other dates from the same
 * grouping.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dayKey, isSameCalendarDay, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { readableInk } from '../colour';
import { FOCUS_RING_INSIDE } from '../focusRing';
import { KorvelText } from '../KorvelText';
import { desktopShellChrome } from '../page/layoutInsets';
import { PageScroll } from '../page/PageScroll';
import { radius, spacing, TOUCH_TARGET } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { MonthGrid } from './MonthGrid';
import { firstOfMonth } from './monthCells';

/**
 * The least an item needs. `id` becomes the React key of a chip, so it must be unique within a
 * day.
 */
interface Entry {
  id: string;
  title: string;
  starts_at: Date;
}

interface Props<Item extends Entry> {
  /** The earliest first. */
  items: readonly Item[];
  /**
   * Receives the same object that was in `items`, with the caller's own type and fields.
   */
  onOpen: (item: Item) => void;
  /** It was called off. */
  isOff?: (item: Item) => boolean | undefined;
  /** Only the present month was read. */
  isPresentOnly?: boolean;
}

/** A page beside a list: what happens in a month, each event on its day. */
export function EventMonth<Item extends Entry>({ items, onOpen, isOff, isPresentOnly = false }: Props<Item>) {
  // The initialiser runs only on mount, so later renders keep the month that the reader has moved
  // to.
  const [month, setMonth] = useState(() => firstOfMonth(now()));
  // Regrouped only when `items` is another array, not when the month changes; the map covers every
  // month in `items`.
  const byDay = useMemo(() => {
    const days = new Map<string, Item[]>();
    for (const item of items) {
      const day = dayKey(item.starts_at);
      // Appending keeps the order of `items`, so a day lists its earliest event first only if the
      // caller has sorted them.
      days.set(day, [...(days.get(day) ?? []), item]);
    }
    return days;
  }, [items]);
  // With `isPresentOnly` the arrows go, and days of neighbouring months stay blank, since a bare
  // number there would look like a day without events.
  return (
    <PageScroll contentContainerStyle={styles.page}>
      <MonthGrid
        isWide
        month={month}
        onMonthChange={isPresentOnly ? undefined : setMonth}
        renderDay={(date, isInMonth) =>
          (isInMonth || !isPresentOnly) && (
            <Day date={date} isDim={!isInMonth}>
              {byDay.get(dayKey(date))?.map(item => (
                <EventChip key={item.id} {...item} isOff={isOff?.(item)} onPress={() => onOpen(item)} />
              ))}
            </Day>
          )
        }
      />
    </PageScroll>
  );
}

function Day({ date, isDim, children }: { date: Date; isDim: boolean; children: ReactNode }) {
  const { accent, border } = useThemeColors();
  // Independent of `isDim`: today keeps its filled circle even when it is shown at the edge of a
  // neighbouring month.
  const isToday = isSameCalendarDay(date);
  return (
    <View style={[styles.day, { borderColor: border }]}>
      <View style={[styles.number, isToday && { backgroundColor: accent }]}>
        <KorvelText
          variant="caption"
          muted={isDim}
          style={[!isDim && styles.strong, isToday && { color: readableInk(accent) }]}
        >
          {date.getDate()}
        </KorvelText>
      </View>
      {children}
    </View>
  );
}

/**
 * The caller spreads the item first, so `isOff` and `onPress` win over item fields of the same
 * name. The strike-through can't be heard, hence the extra word in the label; `filter(Boolean)`
 * drops it for other events.
 */
function EventChip({ title, starts_at, isOff, onPress }: Entry & { isOff?: boolean; onPress: () => void }) {
  const colors = useThemeColors();
  return (
    <PressableSpring
      haptic
      accessibilityRole="button"
      accessibilityLabel={[formatDate(starts_at, 'longWeekdayTime'), title, isOff && 'annulé']
        .filter(Boolean)
        .join(', ')}
      onPress={onPress}
      style={[
        styles.event,
        { backgroundColor: colors.surface, borderLeftColor: isOff ? colors.border : colors.accent },
      ]}
    >
      <KorvelText variant="caption" accent={!isOff} style={styles.strong}>
        {formatDate(starts_at, 'time')}
      </KorvelText>
      <KorvelText variant="caption" numberOfLines={4} style={[styles.title, isOff && styles.off]}>
        {title}
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, maxWidth: desktopShellChrome.contentMaxWidth },
  day: { flex: 1, gap: spacing.xs, minHeight: 92, padding: 2, borderTopWidth: StyleSheet.hairlineWidth },
  number: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 24,
    borderRadius: 12,
  },
  strong: { fontWeight: '800' },
  event: {
    ...FOCUS_RING_INSIDE,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 3,
    paddingVertical: 2,
    borderLeftWidth: 3,
    borderRadius: radius.sm,
  },
  title: { fontSize: 11, fontWeight: '500', lineHeight: 14 },
  off: { textDecorationLine: 'line-through' },
});
