/*
 * Draws a player's own coaching sessions as a card of rows, each with its price, day, state and
 * the buttons that still apply. The list, the read error and the commands arrive together in
 * `sessions` from `useOwnSessions`; the card keeps no state of its own. `sessionsToShow` picks the
 * rows, and `SessionRow` decides from status and date which buttons appear. A press goes back to
 * the hook, and the changed list returns through the props.
 */
import { StyleSheet, View } from 'react-native';
import type { CoachSessionBooking, CoachSessionStatus } from '@/core/records/coachingSession';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { formatDayOrHour, formatEuros } from '@/i18n/format';
import { isProposal, isSessionPast, PROPOSED_BY_COACH, sessionStatusLabel } from '@/services/coaching/sessionStatus';
import { leaveLabelOf, type OwnSessions } from './useOwnSessions';

/**
 * The cut follows the order in which the list arrives. With nine bookings and an accepted,
 * upcoming one at index 7, seven rows appear: indexes 0 to 5, and 7.
 */
const MOST_SHOWN = 6;

/**
 * The status alone is not enough: an accepted session whose day has passed counts as closed, so it
 * can be neither paid nor cancelled here.
 */
const isOpen = (booking: CoachSessionBooking, ...statuses: CoachSessionStatus[]) =>
  statuses.includes(booking.status) && !isSessionPast(booking);
const isPayable = (booking: CoachSessionBooking) => isOpen(booking, 'accepted');

/** The latest ones, and whatever waits to be paid. */
export const sessionsToShow = (bookings: readonly CoachSessionBooking[]): CoachSessionBooking[] =>
  bookings.filter((booking, index) => index < MOST_SHOWN || isPayable(booking));

export function OwnSessionsCard({ sessions }: { sessions: OwnSessions }) {
  const { bookings, error, reload } = sessions;
  // Without bookings there is no heading, but a failed read must still be reported and retried.
  if (bookings.length === 0) return <ReadFailedBanner error={error} onRetry={reload} />;
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        Mes séances
      </KorvelText>
      <ReadFailedBanner error={error} onRetry={reload} />
      {sessionsToShow(bookings).map(booking => (
        <SessionRow key={booking.id} booking={booking} sessions={sessions} />
      ))}
    </KorvelSurface>
  );
}

function SessionRow({ booking, sessions }: { booking: CoachSessionBooking; sessions: OwnSessions }) {
  // Each button is disabled while the other's action runs on this row, so that paying and leaving
  // the same booking can't be started side by side.
  const { payBooking, leave, isRowBusy } = sessions;
  const { id, coach_name, duration_min, price_eur, starts_at, status } = booking;
  // The wording for a proposal goes before the status label, since its status may equal that of a
  // session the player asked for.
  const state = isProposal(booking) ? PROPOSED_BY_COACH : sessionStatusLabel(status);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <KorvelText variant="section" style={styles.name}>
          {`${coach_name} · ${duration_min} min · ${formatEuros(price_eur)}`}
        </KorvelText>
        <KorvelText variant="caption">{`${formatDayOrHour(starts_at)} · ${state}`}</KorvelText>
      </View>
      {isOpen(booking, 'requested', 'accepted') && (
        <View style={styles.buttons}>
          {isPayable(booking) && (
            <KorvelButton
              size="sm"
              label={`Payer ${formatEuros(price_eur)}`}
              disabled={isRowBusy(id, 'leave')}
              loading={isRowBusy(id, 'pay')}
              onPress={() => payBooking(id)}
            />
          )}
          <KorvelButton
            size="sm"
            variant="ghost"
            label={leaveLabelOf(booking)}
            disabled={isRowBusy(id, 'pay')}
            loading={isRowBusy(id, 'leave')}
            onPress={() => leave(booking)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 180 },
  name: { fontSize: 15, lineHeight: 20 },
});
