/*
 * Shows one event as a card: a badge, date and title that open it, above buttons for the roll call
 * and, for a match, the line-up. Whether the event counts as a match is decided once, and that
 * answer picks the badge, the second button and the hub chapter that the roll call opens on.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { readableOn, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { radius, spacing } from '@/design/tokens';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { eventTypeLabel } from '@/services/events/eventLabels';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { useCoachRoads } from '../useCoachRoads';

/**
 * Fixed, unlike the other colours of the card, which follow the coach's theme. It therefore goes
 * through readableOn before it serves as ink.
 */
const MATCH_GOLD = '#F5C518';

/** The next event, with the ways into its roll call and its line-up. */
export function NextEventCard({ event }: { event: TeamEvent }) {
  const { surface, accentInk, soft } = useCoachTokens();
  const { openEvent } = useCoachRoads();
  const isMatch = isCoachMatchEvent(event);
  // For a match, both colours derive from the gold: 16% opacity for the fill, and a version
  // readable on the surface for the icon and label. Other events take accentInk and soft as the
  // theme gives them, and their label from the event type.
  const badge = isMatch
    ? {
        icon: 'trophy' as const,
        label: 'Match',
        ink: readableOn(MATCH_GOLD, surface),
        fill: withAlpha(MATCH_GOLD, 0.16),
      }
    : { icon: 'football' as const, label: eventTypeLabel(event.event_type), ink: accentInk, fill: soft };
  // The buttons are siblings of the pressable area, not children of it, so each keeps its own
  // press. The roll call names the effectif chapter for a match only; for other events the chapter
  // stays undefined.
  return (
    <View style={[styles.card, { backgroundColor: surface }]}>
      <PressableSpring accessibilityRole="button" haptic onPress={() => openEvent(event.id)} style={styles.event}>
        <View style={styles.line}>
          <View style={[styles.badge, { backgroundColor: badge.fill }]}>
            <Icon name={badge.icon} size={14} color={badge.ink} />
            <CoachText variant="caption" style={[styles.kind, { color: badge.ink }]}>
              {badge.label}
            </CoachText>
          </View>
          <CoachText variant="caption" muted>
            {formatCalendarDate(event.starts_at)}
          </CoachText>
        </View>
        <CoachText variant="title" numberOfLines={3}>
          {event.title}
        </CoachText>
      </PressableSpring>
      <View style={styles.actions}>
        <CoachButton
          label="Pointer les présences"
          onPress={() => openEvent(event.id, isMatch ? 'effectif' : undefined)}
          style={styles.action}
        />
        {isMatch && (
          <CoachButton
            secondary
            label="Composition"
            onPress={() => openEvent(event.id, 'composition')}
            style={styles.action}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg, borderRadius: radius.lg },
  event: { gap: spacing.sm, borderRadius: radius.md },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 4,
    borderRadius: radius.pill,
  },
  kind: { fontWeight: '800', textTransform: 'uppercase' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1 },
});
