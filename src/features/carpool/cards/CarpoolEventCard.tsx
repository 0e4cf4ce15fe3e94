/*
 * Sums up an event for the carpool list: its time and type, title, destination, and where the user
 * stands with its cars. The status text and the number of drivers come from the same summary of
 * the event, so they agree with each other.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatDate, plural } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import { PressableSpring } from '@/motion/PressableSpring';
import { carpoolEventSummaryForUser } from '@/services/carpool/eventCarpoolRules';
import { EVENT_TYPE_LABELS } from '@/services/events/eventLabels';
import { destinationOf } from '../event/eventRides';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolText } from '../kit/CarpoolText';

/** Where the user stands with the cars of an event. */
export function carpoolStatusLabel(event: TeamEvent, uid: string, t: Translate): string {
  // The order of the checks matters, as the first match wins. A driver with three free seats reads
  // that they offer a ride, not that three seats are left, and someone with a booking reads that
  // before any count.
  const { isDriver, myBookingDriverUid, driverCount, availableTotal } = carpoolEventSummaryForUser(event, uid);
  if (isDriver) return t('carpool.event.youOffer');
  if (myBookingDriverUid) return t('carpool.event.booked');
  // Has to come before the seats, or an event without drivers would be announced as having offers.
  if (driverCount === 0) return t('carpool.event.none');
  // A total of 0 or an unknown one gives the general text without a number.
  return availableTotal ? t('carpool.event.seats', { n: availableTotal }) : t('carpool.event.offers');
}

/** An event and its cars; it opens the event's carpool page. */
export function CarpoolEventCard({ event, uid, onPress }: { event: TeamEvent; uid: string; onPress: () => void }) {
  const { t } = useTranslation();
  // Worked out again here because the label returns only its text, and the card also shows the
  // count.
  const { driverCount } = carpoolEventSummaryForUser(event, uid);
  return (
    <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onPress()}>
      <CarpoolCard style={styles.card}>
        <CarpoolText variant="eyebrow" ink="signalDeep">
          {`${formatDate(event.starts_at, 'weekdayTime')} · ${EVENT_TYPE_LABELS[event.event_type]}`}
        </CarpoolText>
        <CarpoolText variant="section" numberOfLines={2}>
          {event.title}
        </CarpoolText>
        <CarpoolText variant="caption" ink="inkMuted" numberOfLines={1}>
          {destinationOf(event)}
        </CarpoolText>
        <View style={styles.state}>
          <CarpoolText variant="caption" style={styles.status}>
            {carpoolStatusLabel(event, uid, t)}
          </CarpoolText>
          <CarpoolText variant="caption" ink="inkMuted">
            {`${driverCount} ${plural(driverCount, 'conducteur')}`}
          </CarpoolText>
        </View>
      </CarpoolCard>
    </PressableSpring>
  );
}

/**
 * The state row wraps, so a long status pushes the number of drivers onto a line of its own.
 */
const styles = StyleSheet.create({
  card: { gap: 4 },
  state: { flexDirection: 'row', justifyContent: 'space-between', flexWrap: 'wrap' },
  status: { fontWeight: '700' },
});
