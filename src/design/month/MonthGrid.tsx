/*
 * Lays out a month as rows of seven equal columns under a bar with its name, and leaves the
 * content of each day to the caller. It keeps no state: `month` comes in, `monthWeeks` turns it
 * into dated cells, and `renderDay` fills them. The arrows only report the first day of the month
 * before or after, and the grid changes once the caller passes that back as `month`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, dayKey, startOfWeek } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { Icon } from '../Icon';
import { KorvelText } from '../KorvelText';
import { TOUCH_TARGET } from '../tokens';
import { firstOfMonth, monthWeeks } from './monthCells';

interface Props {
  /** Any day of the month to show. */
  month: Date;
  /** Left out where only this month is known. */
  onMonthChange?: (firstDay: Date) => void;
  /** It fills a page, with room for more than a letter above each column. */
  isWide?: boolean;
  /**
   * Also called for the days of neighbouring months that fill up the outer weeks. Returning false
   * leaves the cell empty but keeps its column.
   */
  renderDay: (date: Date, isInMonth: boolean) => ReactNode;
}

function nameOf(month: Date): string {
  const name = formatDate(month, 'month');
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/**
 * Only the names are used, so any week would do. `day` serves as the key because initials can
 * repeat, as with mardi and mercredi.
 */
function weekdays(isWide: boolean): { day: number; name: string }[] {
  const monday = startOfWeek();
  return Array.from({ length: 7 }, (_, day) => {
    const name = formatDate(addDays(monday, day), 'weekdayName');
    return { day, name: isWide ? name : name.charAt(0).toUpperCase() };
  });
}

/** A month as weeks from Monday to Sunday, with the way to the months around it. */
export function MonthGrid({ month, onMonthChange, isWide = false, renderDay }: Props) {
  // Stepping by `firstOfMonth` can't skip a short month: from 31 January, one month later is 1
  // February. From December it reaches January of the next year.
  return (
    <View style={isWide && styles.tall}>
      <View style={styles.head}>
        {onMonthChange && (
          <MonthButton
            icon="arrow-back"
            label="Mois précédent"
            onPress={() => onMonthChange(firstOfMonth(month, -1))}
          />
        )}
        <KorvelText variant="section" aria-live="polite" style={styles.name}>
          {nameOf(month)}
        </KorvelText>
        {onMonthChange && (
          <MonthButton
            icon="chevron-forward"
            label="Mois suivant"
            onPress={() => onMonthChange(firstOfMonth(month, 1))}
          />
        )}
      </View>
      <View aria-hidden style={styles.week}>
        {weekdays(isWide).map(({ day, name }) => (
          <KorvelText key={day} variant="caption" style={[styles.day, styles.weekday]}>
            {name}
          </KorvelText>
        ))}
      </View>
      {monthWeeks(month).map(week => (
        <View key={dayKey(week[0]?.date)} style={[styles.week, isWide && styles.tall]}>
          {week.map(({ date, isInMonth }) => (
            <View key={dayKey(date)} style={styles.day}>
              {renderDay(date, isInMonth)}
            </View>
          ))}
        </View>
      ))}
    </View>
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

/**
 * `day` styles both the weekday names and the cells, which keeps them aligned; `minWidth: 0` stops
 * a long title from widening its column.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_TARGET },
  name: { flex: 1, textAlign: 'center' },
  monthButton: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  week: { flexDirection: 'row' },
  tall: { flexGrow: 1 },
  day: { flex: 1, minWidth: 0 },
  weekday: { fontWeight: '700', textAlign: 'center' },
});
