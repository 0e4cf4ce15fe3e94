import { Pressable, StyleSheet, View } from 'react-native';
import { dayKey, isSameCalendarDay } from '@/core/time';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, readableInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount, formatDate } from '@/i18n/format';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { type ConvocationMarks, firstOfMonth, monthCells } from './convocationMonth';

const WEEKDAYS = [
  ['lundi', 'L'],
  ['mardi', 'M'],
  ['mercredi', 'M'],
  ['jeudi', 'J'],
  ['vendredi', 'V'],
  ['samedi', 'S'],
  ['dimanche', 'D'],
] as const;

interface Props {
  /** Any day of the month to show. */
  month: Date;
  onMonthChange: (firstDay: Date) => void;
  marks: ConvocationMarks;
  selectedDate: Date | undefined;
  onSelectDate: (date: Date | undefined) => void;
}

function monthName(month: Date): string {
  const name = formatDate(month, 'month');
  return name.charAt(0).toUpperCase() + name.slice(1);
}

export function ConvocationsMiniCalendar({ month, onMonthChange, marks, selectedDate, onSelectDate }: Props) {
  const move = (months: 1 | -1) => {
    onMonthChange(firstOfMonth(month, months));
    onSelectDate(undefined);
    korvelHaptics.tabSwitch();
  };
  const select = (date: Date, isSelected: boolean) => {
    korvelHaptics.tabSwitch();
    onSelectDate(isSelected ? undefined : date);
  };
  return (
    <KorvelSurface style={styles.calendar}>
      <View style={styles.head}>
        <MonthButton icon="arrow-back" label="Mois précédent" onPress={() => move(-1)} />
        <KorvelText variant="section" aria-live="polite">
          {monthName(month)}
        </KorvelText>
        <MonthButton icon="chevron-forward" label="Mois suivant" onPress={() => move(1)} />
      </View>
      <View aria-hidden style={styles.grid}>
        {WEEKDAYS.map(([name, letter]) => (
          <KorvelText key={name} variant="caption" style={styles.weekday}>
            {letter}
          </KorvelText>
        ))}
      </View>
      <View style={styles.grid}>
        {monthCells(month).map(({ date, isInMonth }) => {
          const day = dayKey(date);
          if (!isInMonth) return <View key={day} style={styles.cell} />;
          const isSelected = selectedDate !== undefined && isSameCalendarDay(date, selectedDate);
          return (
            <DayCell
              key={day}
              date={date}
              count={marks.get(day) ?? 0}
              isSelected={isSelected}
              onPress={() => select(date, isSelected)}
            />
          );
        })}
      </View>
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

function MonthButton(props: { icon: 'arrow-back' | 'chevron-forward'; label: string; onPress: () => void }) {
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={props.label}
      onPress={props.onPress}
      style={styles.monthButton}
    >
      <Icon name={props.icon} size={20} />
    </PressableSpring>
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
  const isToday = isSameCalendarDay(date);
  const plainInk = hasAny ? text : textMuted;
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

const styles = StyleSheet.create({
  calendar: { gap: spacing.xs, padding: spacing.md },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  monthButton: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, fontWeight: '700', textAlign: 'center' },
  cell: { ...FOCUS_RING_INSIDE, alignItems: 'center', width: `${100 / 7}%`, minHeight: TOUCH_TARGET, borderRadius: 14 },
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
