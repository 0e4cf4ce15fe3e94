/*
 * Edits the viewer's own car for an event, whether it is new, volunteered or assigned by the
 * staff. The slot is turned into form texts by formOfRide, edited through useEdits, and turned
 * back by rideOfForm when publishing. The checks in `publish` are stricter for a new car than for
 * an existing one, and the write itself goes through `carpool`.
 */
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import { KorvelButton } from '@/design/KorvelButton';
import { useTranslation } from '@/i18n/LocaleProvider';
import { showMessage } from '@/platform/dialog';
import { carpoolPassengerCount } from '@/services/carpool/eventCarpoolRules';
import { defaultSeatsForVehicleType } from '@/services/carpool/vehicles';
import { CarpoolLocationCapture } from '../inputs/CarpoolLocationCapture';
import { CarpoolVehicleTypePicker } from '../inputs/CarpoolVehicleTypePicker';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolField } from '../kit/CarpoolField';
import { CarpoolText } from '../kit/CarpoolText';
import { useEdits } from '../useEdits';
import { formOfRide, parseSeats, rideOfForm } from './eventRides';
import type { EventCarpool } from './useEventCarpool';

/** The user's own car: seats, vehicle, departure and meeting point. Without a slot, publishing offers a new one. */
export function OwnRideForm({ slot, carpool }: { slot?: CarpoolSlot; carpool: EventCarpool }) {
  const { t } = useTranslation();
  // A new car starts with the default seats of a 'berline', the type formOfRide also picks. An
  // existing slot without seats starts empty, so that no number is suggested that its driver never
  // gave.
  const form = useEdits(formOfRide(slot, slot ? '' : String(defaultSeatsForVehicleType('berline'))));
  const { seats, vehicle, time, place, point, notes } = form.values;

  async function publish(): Promise<void> {
    const count = parseSeats(seats);
    // A new car needs a valid number. An existing one may leave the field empty, which saves it
    // without a number, but text such as "0", "120" or "abc" is refused and not silently dropped.
    if (count === undefined && (!slot || seats.trim() !== ''))
      return showMessage(t('carpool.propose.seatsRequired'), t('carpool.propose.seatsRequiredBody'));
    // Only a new car must say where it leaves from, by a place or a point; an existing one can be
    // saved with both empty.
    if (!slot && !place.trim() && !point)
      return showMessage(t('carpool.standalone.form.pickupRequired'), t('carpool.propose.meetingRequired'));
    // The checked count is passed apart because the form holds the seats as raw text: "3 places"
    // is saved as 3.
    await carpool.saveMySlot(rideOfForm(form.values, count), form.settle);
  }

  // Picking a vehicle replaces the seats with that type's default, worked out with the passengers
  // already aboard, so a number typed before is overwritten. The main button says "publish" until
  // the slot has seats, even for an assigned driver. Withdrawing is offered for volunteered cars
  // only.
  return (
    <CarpoolCard>
      <CarpoolText variant="section" accessibilityRole="header">
        {t(slot ? 'carpool.event.youOffer' : 'carpool.propose.title')}
      </CarpoolText>
      <CarpoolVehicleTypePicker
        value={vehicle}
        disabled={carpool.isBusy}
        onChange={type =>
          form.edit({
            vehicle: type,
            seats: String(defaultSeatsForVehicleType(type, slot ? carpoolPassengerCount(slot) : 0)),
          })
        }
      />
      <CarpoolField
        kind="count"
        label={t('carpool.propose.seatsRequired')}
        placeholder={t('carpool.propose.seatsPlaceholder')}
        value={seats}
        onChangeText={text => form.edit({ seats: text })}
      />
      <CarpoolField
        label={t('carpool.propose.departurePlaceholder')}
        maxLength={40}
        value={time}
        onChangeText={text => form.edit({ time: text })}
      />
      <CarpoolLocationCapture
        compact
        label={t('carpool.propose.meetingPlaceholder')}
        place={place}
        location={point}
        onPlaceChange={text => form.edit({ place: text })}
        onLocationChange={found => form.edit({ point: found })}
        disabled={carpool.isBusy}
      />
      <CarpoolField
        multiline
        label={t('carpool.propose.notesPlaceholder')}
        maxLength={1000}
        value={notes}
        onChangeText={text => form.edit({ notes: text })}
      />
      <KorvelButton
        label={t(slot?.seats ? 'carpool.propose.updateTrip' : 'carpool.propose.publishTrip')}
        loading={carpool.isBusy}
        onPress={() => void publish()}
      />
      {slot?.volunteered && (
        <KorvelButton
          variant="secondary"
          label={t('carpool.propose.withdraw')}
          disabled={carpool.isBusy}
          onPress={() => void carpool.withdrawOffer()}
        />
      )}
    </CarpoolCard>
  );
}
