/*
 * Shows a professional player the group events that concern them, as marks on a month calendar and
 * as a list of cards. The live team events are narrowed once to a sorted list, and both the marks
 * and the cards are drawn from it, so the two agree on what counts. Picking a day switches the
 * list from upcoming events to those of that day. The scroll and the error banner's retry share
 * one refresh, and the cards and links lead out through the tab navigation actions.
 */
import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { isSameCalendarDay } from '@/core/time';
import { useOnce } from '@/core/useOnce';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { firstOfMonth } from '@/design/month/monthCells';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { formatDate } from '@/i18n/format';
import { getUpcomingTeamEvents } from '@/kits/player/day/playerDay';
import { PressableSpring } from '@/motion/PressableSpring';
import { useMinute } from '@/motion/useMinute';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { eventTypeLabel } from '@/services/events/eventLabels';
import { concernsPerson } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { ConvocationsMiniCalendar } from './ConvocationsMiniCalendar';
import { buildConvocationMarks, groupEventsOf } from './convocationMonth';
import { ProPlayerShell } from './ProPlayerShell';

/** The staff's convocations of a professional player's group, on a month and as a list. */
export function ProPlayerGroupScreen() {
  // Group's hooks need the uid and club of a profile, and hooks can't be called conditionally, so
  // the check sits in this outer component. Without a session profile nothing is drawn.
  const profile = useSessionProfile();
  return profile ? <Group profile={profile} /> : null;
}

function Group({ profile }: { profile: User }) {
  const { openMatchs, openMercato } = useTabNavigationActions();
  const ink = useAccentInk();
  const calendar = useLiveTeamEvents(profile.uid, clubIdOf(profile));
  // The wrapped refresh serves both the scroll and the retry button, while refreshing tells the
  // scroll that one is under way.
  const [refresh, refreshing] = useOnce(calendar.refresh);
  // Stands for the current time in getUpcomingTeamEvents, so the upcoming list is worked out again
  // whenever it changes.
  const minute = useMinute();
  // The initializer runs on the first render only. After that the month moves through the
  // calendar's onMonthChange, not with the clock.
  const [month, setMonth] = useState(() => firstOfMonth(new Date(minute)));
  // Undefined means that no day is chosen, and the list then shows what is coming up.
  const [day, setDay] = useState<Date>();

  // groupEventsOf sorts by start and filter keeps that order, so the events of a chosen day also
  // come earliest first. The memo spares the marks below a rebuild when just the day, the month or
  // the minute changes.
  const events = useMemo(
    () => groupEventsOf(calendar.events).filter(event => concernsPerson(event, profile.uid)),
    [calendar.events, profile.uid],
  );
  // Counted from all the player's group events rather than from listed, so choosing a day leaves
  // the marks of the other days in place.
  const marks = useMemo(() => buildConvocationMarks(events), [events]);
  // A chosen day isn't compared with the clock: at 20:00, an event that started at 18:00 today is
  // still listed when today is selected.
  const listed = day
    ? events.filter(({ starts_at }) => isSameCalendarDay(starts_at, day))
    : getUpcomingTeamEvents(events, minute);
  // An empty list is not enough by itself. Until isKnown is set it may only mean that nothing has
  // been read yet, and the "Aucune convocation" text would be wrong.
  const isEmpty = listed.length === 0 && calendar.isKnown;

  return (
    <ProPlayerShell
      caption="Groupe"
      title="Convocations staff"
      subtitle="Entraînements, matchs officiels et transport groupe"
      profile={profile}
      refreshing={refreshing}
      onRefresh={refresh}
    >
      <ConvocationsMiniCalendar
        month={month}
        onMonthChange={setMonth}
        marks={marks}
        selectedDate={day}
        onSelectDate={setDay}
      />
      <KorvelSurface style={styles.banner}>
        <KorvelText muted>
          Logistique déplacement. Consultez le détail de chaque convocation pour le transport groupe.
        </KorvelText>
      </KorvelSurface>
      <KorvelText variant="section" accent accessibilityRole="header" style={styles.listTitle}>
        {day ? formatDate(day, 'longWeekday') : 'Prochaines convocations'}
      </KorvelText>
      <ReadFailedBanner error={calendar.error} onRetry={refresh} />
      {calendar.loading && <ActivityIndicator color={ink} />}
      {isEmpty && (
        <KorvelSurface style={styles.banner}>
          <KorvelText muted>{day ? 'Aucune convocation ce jour-là.' : 'Aucune convocation staff à venir.'}</KorvelText>
        </KorvelSurface>
      )}
      {listed.map(event => (
        <ConvocationCard key={event.id} event={event} />
      ))}
      <PressableSpring
        accessibilityRole="button"
        onPress={() => openMatchs({ homeTab: 'convocations' })}
        style={styles.link}
      >
        <Icon name="calendar" size={18} color={ink} />
        <KorvelText accent style={styles.linkLabel}>
          Voir le calendrier complet
        </KorvelText>
      </PressableSpring>
      <PressableSpring accessibilityRole="button" onPress={() => openMercato('home')} style={styles.link}>
        <Icon name="search" size={18} color={ink} />
        <KorvelText accent style={styles.linkLabel}>
          Ouvrir le Mercato
        </KorvelText>
      </PressableSpring>
    </ProPlayerShell>
  );
}

function ConvocationCard({ event }: { event: TeamEvent }) {
  const { openTeamEvent } = useTabNavigationActions();
  // The place line joins what there is: "Lyon" and "Stade" give "Lyon · Stade", and a city alone
  // gives "Lyon", because filter(Boolean) drops a missing part before the separator is added.
  const { id, title, event_type, starts_at, city, location_label } = event;
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => openTeamEvent(id)}>
      <KorvelSurface style={styles.card}>
        <View style={styles.texts}>
          <KorvelText variant="section">{title}</KorvelText>
          <KorvelText variant="caption">{`${eventTypeLabel(event_type)} · ${formatCalendarDate(starts_at)}`}</KorvelText>
          <KorvelText variant="caption">{[city, location_label].filter(Boolean).join(' · ')}</KorvelText>
        </View>
        <Icon name="chevron-forward" size={18} />
      </KorvelSurface>
    </PressableSpring>
  );
}

/**
 * In a card, texts takes the remaining width through flex: 1, which keeps the chevron at the right
 * edge however short the title is.
 */
const styles = StyleSheet.create({
  banner: { padding: spacing.lg },
  listTitle: { marginTop: spacing.sm, textTransform: 'capitalize' },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  texts: { flex: 1, gap: 2 },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  linkLabel: { fontWeight: '800' },
});
