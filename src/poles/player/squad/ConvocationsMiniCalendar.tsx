/*
 * Shows a month in which days with convocations carry a dot and one day can be picked as a filter.
 * The component keeps no state: the month, the marks and the selected day come from the parent,
 * and each tap is reported back through the two callbacks. `MonthGrid` lays out the days and calls
 * `renderDay`, which joins a date with its count and selection for `DayCell` to draw.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { dayKey, isSameCalendarDay } from '@/core/time';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, readableInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { MonthGrid } from '@/design/month/MonthGrid';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ConvocationMarks } from './convocationMonth';

interface Props {
  /** Any day of the month to show. */
  month: Date;
  onMonthChange: (firstDay: Date) => void;
  /**
   * Looked up by `dayKey`; a day without an entry counts as zero.
   */
  marks: ConvocationMarks;
  /**
   * Undefined means that no day filters the list. The foot then explains the dots instead of
   * offering to show everything.
   */
  selectedDate: Date | undefined;
  onSelectDate: (date: Date | undefined) => void;
}

export function ConvocationsMiniCalendar({ month, onMonthChange, marks, selectedDate, onSelectDate }: Props) {
  // Changing the month also drops the selection; otherwise the list would stay filtered by a day
  // that is no longer in view.
  const move = (firstDay: Date) => {
    onMonthChange(firstDay);
    onSelectDate(undefined);
    korvelHaptics.tabSwitch();
  };
  // A second tap undoes the first: tapping the 12th selects it, and tapping it again reports
  // undefined.
  const select = (date: Date, isSelected: boolean) => {
    korvelHaptics.tabSwitch();
    onSelectDate(isSelected ? undefined : date);
  };
  return (
    <KorvelSurface style={styles.calendar}>
      <MonthGrid
        month={month}
        onMonthChange={move}
        renderDay={(date, isInMonth) => {
          // Days of the neighbouring months stay blank, so they can't be picked from this month.
          if (!isInMonth) return null;
          const isSelected = selectedDate !== undefined && isSameCalendarDay(date, selectedDate);
          return (
            <DayCell
              date={date}
              count={marks.get(dayKey(date)) ?? 0}
              isSelected={isSelected}
              onPress={() => select(date, isSelected)}
            />
          );
        }}
      />
      {selectedDate ? (
        <Pressable accessibilityRole="button" onPress={() => onSelectDate(undefined)} style={styles.foot}>
          <KorvelText variant="caption" accent style={styles.all}>
            Afficher toutes les convocations
          </KorvelText>
        </Pressable>
      ) : (
        <View style={styles.foot}>
          <KorvelText variant="caption">Les points marquent les jours avec convocation</KorvelText>
        </View>
      )}
    </KorvelSurface>
  );
}

interface DayProps {
  date: Date;
  count: number;
  isSelected: boolean;
  onPress: () => void;
}

function DayCell({ date, count, isSelected, onPress }: DayProps) {
  const { accent, text, textMuted } = usePlayerThemeColors();
  const hasAny = count > 0;
  // Without a second date, the comparison is with today.
  const isToday = isSameCalendarDay(date);
  const plainInk = hasAny ? text : textMuted;
  // A selected day is filled with the accent, so its number and dot both take an ink readable on
  // it. For instance, an unselected day with 2 convocations has the plain text colour and an
  // accent dot; once selected, both switch to that ink. An unselected day with none is muted.
  const ink = isSelected ? readableInk(accent) : plainInk;
  const dot = isSelected ? ink : accentInk(accent);
  return (
    <PressableSpring
      {...choiceTraits('checkbox', isSelected, onPress)}
      accessibilityLabel={`${formatDate(date, 'longWeekday')}, ${formatCount(count, 'convocation')}`}
      haptic
      style={styles.cell}
    >
      <View
        style={[
          styles.day,
          isToday && { borderColor: accent },
          isSelected && { borderColor: accent, backgroundColor: accent },
        ]}
      >
        <KorvelText variant="caption" style={[styles.number, hasAny && styles.marked, { color: ink }]}>
          {date.getDate()}
        </KorvelText>
        <View style={[styles.dot, hasAny && { backgroundColor: dot }]} />
      </View>
    </PressableSpring>
  );
}

/**
 * The day's border is always 1.5 wide, transparent by default, and the dot keeps its 5 by 5 space
 * even without a colour. Marking today, a selection or a convocation therefore doesn't shift the
 * number.
 */
const styles = StyleSheet.create({
  calendar: { gap: spacing.xs, padding: spacing.md },
  cell: { ...FOCUS_RING_INSIDE, alignItems: 'center', minHeight: TOUCH_TARGET, borderRadius: 14 },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 42,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: 14,
  },
  number: { fontSize: 14, fontWeight: '600' },
  marked: { fontWeight: '800' },
  dot: { width: 5, height: 5, borderRadius: 3 },
  foot: { alignItems: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET },
  all: { fontWeight: '800' },
});
