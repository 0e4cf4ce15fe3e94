import { StyleSheet } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { CalledOffNotice } from '@/features/events/components/CalledOffNotice';
import { formatParentEventType, formatParentEventWhen } from './parentEvents';

/** Where a child's event stood, until its day has passed. */
export const CalledOffCard = ({ event }: { event: TeamEvent }) => (
  <KorvelSurface variant="module" role="group" aria-label={event.title} style={styles.card}>
    <KorvelText variant="section" numberOfLines={2}>
      {event.title}
    </KorvelText>
    <KorvelText variant="caption" muted>
      {`${formatParentEventType(event)} · ${formatParentEventWhen(event.starts_at)}`}
    </KorvelText>
    <CalledOffNotice event={event} />
  </KorvelSurface>
);

const styles = StyleSheet.create({ card: { gap: spacing.sm, padding: spacing.lg } });
