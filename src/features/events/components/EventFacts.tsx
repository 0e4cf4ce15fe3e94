/*
 * Lists the facts of an event from top to bottom, starting with the notice that it is called off.
 * Each line goes through Fact, which draws nothing for an empty text, so most values are passed
 * without a check. The number of places and the description are tested here instead.
 */
import { StyleSheet, View } from 'react-native';
import { matchFactsOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { eventTypeIn } from '@/services/events/eventLabels';
import { countRsvpYes } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { formatEventPlace } from '../convocationTexts';
import { CalledOffNotice } from './CalledOffNotice';

/** What, when, where and by whom. */
export function EventFacts({ event }: { event: TeamEvent }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // Set only for a detection with a limit; a missing limit or 0 counts as no limit. The test on it
  // is a ternary because `0 && …` would yield the 0 itself, which React Native can't render
  // outside a text. With 8 confirmed and a limit of 20, the line reads "8 / 20 places confirmées".
  const places = event.event_type === 'detection' && event.max_participants;
  return (
    <View style={styles.facts}>
      <CalledOffNotice event={event} />
      <View style={[styles.badge, { backgroundColor: colors.brandSoft, borderColor: colors.accentMuted }]}>
        <KorvelText variant="caption" style={{ color: accentInk(colors.brand, colors) }}>
          {eventTypeIn(t, event.event_type)}
        </KorvelText>
      </View>
      <KorvelText variant="title" accessibilityRole="header">
        {event.title}
      </KorvelText>
      <Fact icon="calendar" text={formatCalendarDate(event.starts_at)} strong />
      <Fact icon="football" text={matchFactsOf(event)} />
      <Fact icon="location" text={formatEventPlace(event)} />
      <Fact icon="person" text={event.organizer_name && `Par ${event.organizer_name}`} />
      {places ? <Fact icon="people" text={`${countRsvpYes(event)} / ${places} places confirmées`} /> : null}
      <Fact icon="shirt" text={event.categories.join(' · ')} />
      {event.description ? <KorvelText style={styles.description}>{event.description}</KorvelText> : null}
    </View>
  );
}

/**
 * An icon with its text. With `strong`, as for the date, the text is bold and in the theme's main
 * text colour.
 */
function Fact({ icon, text, strong }: { icon: IconName; text: string; strong?: boolean }) {
  const colors = useThemeColors();
  // Callers rely on this: an event without categories joins to '', and an empty organizer_name
  // makes its && yield '', so neither leaves a lone icon behind.
  if (!text) return null;
  return (
    <View style={styles.fact}>
      <View style={styles.icon}>
        <Icon name={icon} size={18} color={colors.textMuted} />
      </View>
      <KorvelText style={[styles.text, strong && { color: colors.text, fontWeight: '700' }]}>{text}</KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: spacing.sm },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  fact: { flexDirection: 'row', gap: spacing.sm },
  icon: { paddingTop: 2 },
  text: { flex: 1 },
  description: { marginTop: spacing.xs },
});
