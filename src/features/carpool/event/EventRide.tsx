/*
 * Shows one car of an event: driver, route, seats, passengers and notes, then what the viewer can
 * do about a seat. The rules on who sees a pickup and who may book come from eventRides, and the
 * writes go through `carpool`, which names the car by its driver's uid. The pickup being typed
 * also lives in `carpool`, so cars that are given the same object share one draft: a place entered
 * under one car shows under the others that can be booked.
 */
import { StyleSheet, View } from 'react-native';
import type { CarpoolPassenger, CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { openMap } from '@/platform/links';
import { carpoolAvailableSeats, isCarpoolPassenger } from '@/services/carpool/eventCarpoolRules';
import { CarpoolLocationCapture } from '../inputs/CarpoolLocationCapture';
import { pickupDistanceFromMeeting } from '../inputs/pickupDistance';
import { CarpoolCard } from '../kit/CarpoolCard';
import { destinationOf, isBookable, seatsOf, seesPickup } from './eventRides';
import type { EventCarpool } from './useEventCarpool';

/**
 * `isStaff` only widens who sees the pickups. Booking and cancelling go by the viewer's uid, so
 * staff get no button for somebody else's seat.
 */
interface Props {
  event: TeamEvent;
  slot: CarpoolSlot;
  viewer: { uid: string; isStaff: boolean };
  carpool: EventCarpool;
}

/**
 * The arrow around onPress drops the press event, so a caller's callback runs without arguments.
 */
const Link = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <PressableSpring accessibilityRole="link" haptic onPress={() => onPress()} style={styles.link}>
    <KorvelText variant="caption" accent style={styles.underlined}>
      {label}
    </KorvelText>
  </PressableSpring>
);

/**
 * Shows where one passenger waits. It does no check of its own on who is looking: EventRide
 * filters the passengers with seesPickup first, and any other use must do the same.
 */
function Pickup({ slot, passenger }: { slot: CarpoolSlot; passenger: CarpoolPassenger }) {
  const { pickup_place, pickup_location: point } = passenger;
  // A place made of spaces counts as none, but a point alone is enough and is then labelled
  // "Position GPS".
  if (!pickup_place?.trim() && !point) return null;
  const distance = pickupDistanceFromMeeting(slot, passenger);
  // For a passenger "Léa" at "Gare", "2 km" from the meeting point, the line reads "Léa. Gare · 2
  // km du RDV"; without a distance it ends after the place. The map link needs a point, so a typed
  // place alone has none.
  return (
    <View>
      <KorvelText variant="caption" muted>
        {`${passenger.name}. ${pickup_place?.trim() || 'Position GPS'}${distance ? ` · ${distance} du RDV` : ''}`}
      </KorvelText>
      {point && <Link label="Carte prise en charge" onPress={() => void openMap(point, pickup_place)} />}
    </View>
  );
}

/** One car that goes to the event. */
export function EventRide({ event, slot, viewer, carpool }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // A slot may come without a passenger list, and the default keeps the length check and the loops
  // below working.
  const { meeting_location: meeting, passengers = [], driver_uid } = slot;
  // The available seats are undefined when the driver gave no number, and the strict comparison
  // keeps such a car from counting as full. isBookable tests in the same way, so the car can still
  // show the booking form.
  const isFull = carpoolAvailableSeats(slot) === 0;
  // Passenger names are shown to whoever sees the card, while pickups are kept to staff, the
  // driver and the passenger concerned. The vehicle's label is looked up by its type, so a new
  // type needs its own `carpool.vehicle.` translation. Cancelling appears for a passenger of this
  // very car, whereas booking also requires that the viewer has no seat in another car of the
  // event.
  return (
    <View style={[styles.ride, { borderColor: colors.border, backgroundColor: colors.surfaceMuted }]}>
      <View style={styles.driver}>
        <View style={[styles.avatar, { backgroundColor: colors.brandSoft }]}>
          <Icon name="person" size={18} color={accentInk(colors.brand, colors)} />
        </View>
        <View style={styles.grow}>
          <KorvelText style={[styles.name, { color: colors.text }]}>{slot.driver_name}</KorvelText>
          <KorvelText variant="caption" muted>
            {slot.volunteered ? 'Proposition spontanée' : 'Assigné par le staff'}
          </KorvelText>
        </View>
      </View>
      <KorvelText>
        {`${slot.meeting_place?.trim() || 'Point RDV à préciser'} → ${destinationOf(event) || event.city}`}
      </KorvelText>
      {meeting && (
        <Link label="Voir le RDV conducteur sur la carte" onPress={() => void openMap(meeting, slot.meeting_place)} />
      )}
      {slot.meeting_time && <KorvelText variant="caption">{`Départ ${slot.meeting_time}`}</KorvelText>}
      {slot.vehicle_type && (
        <KorvelText variant="caption">
          {`${t('carpool.vehicle.label')} · ${t(`carpool.vehicle.${slot.vehicle_type}`)}`}
        </KorvelText>
      )}
      <KorvelText variant="caption" accent={!isFull} style={styles.name}>
        {seatsOf(slot)}
      </KorvelText>
      {passengers.length > 0 && (
        <KorvelText variant="caption">{`Passagers : ${passengers.map(({ name }) => name).join(', ')}`}</KorvelText>
      )}
      {passengers
        .filter(({ uid }) => seesPickup(slot, uid, viewer))
        .map(passenger => (
          <Pickup key={passenger.uid} slot={slot} passenger={passenger} />
        ))}
      {slot.notes && <KorvelText muted>{slot.notes}</KorvelText>}

      {isCarpoolPassenger(slot, viewer.uid) && (
        <KorvelButton
          variant="secondary"
          size="sm"
          label="Annuler ma réservation"
          disabled={carpool.isBusy}
          onPress={() => void carpool.cancelBooking(driver_uid)}
        />
      )}
      {isBookable(event, slot, viewer.uid) && (
        <CarpoolCard style={styles.booking}>
          <CarpoolLocationCapture
            compact
            label="Où souhaitez-vous être récupéré(e) ?"
            place={carpool.pickup.values.place}
            location={carpool.pickup.values.point}
            onPlaceChange={place => carpool.pickup.edit({ place })}
            onLocationChange={point => carpool.pickup.edit({ point })}
            disabled={carpool.isBusy}
          />
          <KorvelButton
            label="Réserver une place"
            disabled={carpool.isBusy}
            onPress={() => void carpool.bookSeat(driver_uid)}
          />
        </CarpoolCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ride: { gap: spacing.xs, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  driver: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18 },
  grow: { flex: 1 },
  name: { fontWeight: '700' },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  underlined: { textDecorationLine: 'underline' },
  booking: { gap: spacing.sm, marginTop: spacing.sm, padding: spacing.md },
});
