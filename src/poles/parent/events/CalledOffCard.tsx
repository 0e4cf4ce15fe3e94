/*
 * Draws one called-off event: its title, then its type and start time on one line, then the notice
 * about the cancellation. It keeps no state and compares no dates itself, so how long the card
 * stays up depends on the list it is rendered from.
 */
import { StyleSheet } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { CalledOffNotice } from '@/features/events/components/CalledOffNotice';
import { useTranslation } from '@/i18n/LocaleProvider';
import { eventTypeIn } from '@/services/events/eventLabels';
import { formatParentEventWhen } from './parentEvents';

/** Where a child's event stood, until its day has passed. */
export function CalledOffCard({ event }: { event: TeamEvent }) {
  const { t } = useTranslation();
  // The group is named after the event, so that a screen reader can tell one card from the next.
  return (
    <KorvelSurface variant="module" role="group" aria-label={event.title} style={styles.card}>
      <KorvelText variant="section" numberOfLines={2}>
        {event.title}
      </KorvelText>
      <KorvelText variant="caption" muted>
        {`${eventTypeIn(t, event.event_type)} · ${formatParentEventWhen(event.starts_at)}`}
      </KorvelText>
      <CalledOffNotice event={event} />
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm, padding: spacing.lg } });
