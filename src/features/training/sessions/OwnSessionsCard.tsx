import { StyleSheet, View } from 'react-native';
import type { CoachSessionBooking } from '@/core/records/coachingSession';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDate, formatEuros } from '@/i18n/format';
import { sessionStatusLabel } from '@/services/coaching/sessionStatus';
import type { OwnSessions } from './useOwnSessions';

const MOST_SHOWN = 6;

/** The latest ones, and whatever waits to be paid. */
export const sessionsToShow = (bookings: readonly CoachSessionBooking[]): CoachSessionBooking[] =>
  bookings.filter(({ status }, index) => index < MOST_SHOWN || status === 'accepted');

export function OwnSessionsCard({ sessions }: { sessions: OwnSessions }) {
  const { bookings, error, reload, payBooking, isPaying } = sessions;
  if (bookings.length === 0) return <ReadFailedBanner error={error} onRetry={reload} />;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        Mes séances
      </KorvelText>
      <ReadFailedBanner error={error} onRetry={reload} />
      {sessionsToShow(bookings).map(({ id, coach_name, duration_min, price_eur, starts_at, status }) => (
        <View key={id} style={styles.row}>
          <View style={styles.texts}>
            <KorvelText variant="section" style={styles.name}>
              {`${coach_name} · ${duration_min} min · ${formatEuros(price_eur)}`}
            </KorvelText>
            <KorvelText variant="caption">
              {`${formatDate(starts_at, 'numeric')} · ${sessionStatusLabel(status)}`}
            </KorvelText>
          </View>
          {status === 'accepted' && (
            <KorvelButton
              size="sm"
              label={`Payer ${formatEuros(price_eur)}`}
              loading={isPaying(id)}
              onPress={() => payBooking(id)}
            />
          )}
        </View>
      ))}
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  name: { fontSize: 15, lineHeight: 20 },
});
