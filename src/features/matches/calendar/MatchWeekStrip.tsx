/*
 * Shows the days it is given as a scrolling row of chips, each with its weekday, date and number
 * of appointments. The selection belongs to the caller: the strip compares each day with
 * `selectedDate`, and a press gives a haptic tick and passes the day's date up. Nothing changes on
 * screen until the caller sends a new `selectedDate`.
 */
import { StyleSheet } from 'react-native';
import { dayKey, isSameCalendarDay } from '@/core/time';
import { ChipStrip } from '@/design/Chip';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, readableInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDate } from '@/i18n/format';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import type { WeekDayCount } from '../matchFilters';

/**
 * Selected and today are separate states: a selected day is filled with the accent, while today,
 * when not selected, only gets the marked border.
 */
function DayChip({ day, selected, onPress }: { day: WeekDayCount; selected: boolean; onPress: () => void }) {
  const { date, count, isToday } = day;
  const { accent, border, elevated, foreground, muted, cardRadius } = useMatchSkinTokens();
  // The border lies against the theme's background rather than on the accent, so it uses the
  // accent as `accentInk` fits it to the theme's colours.
  const marked = accentInk(accent, useThemeColors());
  // On the accent fill, the three texts share one readable ink; otherwise each keeps the colour
  // passed in.
  const ink = (color: string) => ({ color: selected ? readableInk(accent) : color });
  // The skin's card radius is capped at `radius.md`, since a radius meant for large cards would be
  // too round on a chip 48 wide.
  const look = {
    backgroundColor: selected ? accent : elevated,
    borderColor: selected || isToday ? marked : border,
    borderRadius: Math.min(cardRadius, radius.md),
  };
  // The label speaks the full date and the count, as in "samedi 4 avril, 1 rendez-vous". Zero is
  // spoken too, though the chip leaves that line blank. `formatCount` gets the same word twice
  // because its singular and plural are alike.
  return (
    <PressableSpring
      {...choiceTraits('checkbox', selected, onPress)}
      accessibilityLabel={`${formatDate(date, 'longWeekday')}, ${formatCount(count, 'rendez-vous', 'rendez-vous')}`}
      style={[styles.chip, look]}
    >
      <KorvelText variant="caption" style={ink(muted)}>
        {formatDate(date, 'weekdayName')}
      </KorvelText>
      <KorvelText variant="section" style={ink(foreground)}>
        {date.getDate()}
      </KorvelText>
      <KorvelText variant="caption" style={[styles.count, ink(foreground)]}>
        {count > 0 ? count : ''}
      </KorvelText>
    </PressableSpring>
  );
}

interface Props {
  days: readonly WeekDayCount[];
  /**
   * Undefined leaves every chip unselected. Otherwise only the calendar day counts: a date at
   * 09:00 still matches its chip.
   */
  selectedDate: Date | undefined;
  onSelectDay: (date: Date) => void;
}

export function MatchWeekStrip({ days, selectedDate, onSelectDay }: Props) {
  // It treats the selected day like the others, so whether a second press clears the choice is up
  // to the caller.
  function select(date: Date) {
    korvelHaptics.tabSwitch();
    onSelectDay(date);
  }
  return (
    <MatchLightPanel style={styles.panel}>
      <MatchText variant="eyebrow" muted accessibilityRole="header">
        Cette semaine
      </MatchText>
      <ChipStrip nestedScrollEnabled contentContainerStyle={styles.days}>
        {days.map(day => (
          <DayChip
            key={dayKey(day.date)}
            day={day}
            selected={selectedDate !== undefined && isSameCalendarDay(day.date, selectedDate)}
            onPress={() => select(day.date)}
          />
        ))}
      </ChipStrip>
    </MatchLightPanel>
  );
}

/**
 * `minHeight` keeps the count's line open when it is blank, so days with and without appointments
 * have chips of equal height.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.sm },
  days: { gap: spacing.xs },
  chip: { ...FOCUS_RING_INSIDE, alignItems: 'center', width: 48, paddingVertical: spacing.xs, borderWidth: 1 },
  count: { minHeight: 18, fontWeight: '800' },
});
