/*
 * Shows one ride that belongs to no event and offers what its viewer can do with it. The card
 * works out from the offer and the viewer's uid whether they drive, ride or were refused, builds a
 * footer to match and hands it to CarpoolTripTicket with the trip's texts. Answers and withdrawals
 * go through the card's own command, while a new request goes through SeatRequest, which has
 * another. A successful write is followed by the parent's onUpdated, because the card keeps no
 * copy of the offer and shows a change only once new props arrive.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import type { GeoPoint } from '@/core/geo';
import { showDone } from '@/core/passingNotice';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { confirm, showMessage } from '@/platform/dialog';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { formatFrenchDepartureDate } from '@/services/carpool/departure';
import { canMinorBookCarpool, minorCarpoolBookingWarning } from '@/services/carpool/minorCarpoolRules';
import type { RidePickup } from '@/services/carpool/ridePickups';
import {
  driverCompletedTripsCount,
  isStandaloneConfirmedPassenger,
  isStandalonePassenger,
  standaloneAvailableSeats,
  standalonePassengerCount,
  standalonePendingCount,
  takesRequests,
} from '@/services/carpool/standaloneOfferRules';
import { isPassengerConfirmed, isPassengerPending } from '@/services/carpool/tripRules';
import { CarpoolLocationCapture } from '../inputs/CarpoolLocationCapture';
import { MapLink } from '../inputs/MapLink';
import { formatCarpoolDistance } from '../inputs/pickupDistance';
import { CarpoolText } from '../kit/CarpoolText';
import { CarpoolTripTicket } from './CarpoolTripTicket';
import { ContactDriver } from './ContactDriver';

/** After so many trips, a driver is shown as verified. */
const VERIFIED_TRIPS = 3;

/**
 * `waiting` is read with the ride's id, one space and the passenger's uid, so passenger "p2" of
 * ride "r1" is found under "r1 p2". Whoever builds the map must use exactly that key, or the
 * driver sees no pickup.
 */
interface Props {
  offer: StandaloneRide;
  profile: User;
  /** The rides that the viewer may see, to count those of this driver. */
  driverHistory?: StandaloneRide[];
  /** For the driver: where the passengers wait, by the ids of the ride and the passenger. */
  waiting?: ReadonlyMap<string, RidePickup>;
  onUpdated: () => unknown;
}

/** A ride without an event, with what its viewer can do: ask for a seat, give it up, or answer the requests. */
export function StandaloneCarpoolRideCard({ offer, profile, driverHistory = [], waiting, onUpdated }: Props) {
  const { t } = useTranslation();
  const { uid } = profile;
  const { run, isBusy } = useCommand();
  const isDriver = offer.driver_uid === uid;
  const isAboard = isStandalonePassenger(offer, uid);
  // A refusal is an entry of the viewer's that stays in the list with the status 'rejected'. The
  // driver's list in the footer keeps just pending and confirmed passengers.
  const isRefused = offer.passengers.some(passenger => passenger.uid === uid && passenger.status === 'rejected');
  // The count covers just the rides passed in as driverHistory: with two completed trips there the
  // driver stays unmarked, and a third adds the mark.
  const isVerified = driverCompletedTripsCount(driverHistory, offer.driver_uid) >= VERIFIED_TRIPS;
  // The async wrapper turns even a synchronous throw from onUpdated into a rejected promise, so
  // bestEffort gets a promise whatever the parent returns.
  const afterwards = () => bestEffort('[carpool] reload', async () => onUpdated());

  // Serves both buttons beside a pending passenger: true accepts, false declines. The reload waits
  // for the service, so a rejected call skips it.
  const answer = (passengerUid: string, accept: boolean) =>
    run(t('carpool.standalone.actionFailed'), async () => {
      await carpoolOffersService.respondToSeat(offer.id, uid, passengerUid, accept);
      await afterwards();
    });

  // Gives up a pending or a confirmed seat alike: the button that starts it depends on isAboard,
  // and the status changes only its icon and label.
  const withdraw = () =>
    run(t('carpool.standalone.cancel.failed'), async () => {
      const question = {
        title: t('carpool.standalone.cancel.title'),
        cancel: t('common.no'),
        confirm: t('common.yes'),
      };
      // A "no" ends the command here, with no write, no reload and no error.
      if (!(await confirm({ ...question, destructive: true }))) return;
      await carpoolOffersService.cancelSeat(offer.id, uid);
      await afterwards();
    });

  // The driver gets the counts and the passenger list, with answer buttons beside pending requests
  // only; contacting the driver and asking for a seat are for everybody else. The pending suffix
  // is added from one request up, so a ride with none shows the confirmed count alone.
  const footer = (
    <>
      {!isDriver && <ContactDriver profile={profile} uid={offer.driver_uid} name={offer.driver_name} />}
      {isRefused && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.standalone.refused')}
        </CarpoolText>
      )}
      {!isDriver && !isAboard && takesRequests(offer) && (
        <SeatRequest offer={offer} profile={profile} onUpdated={afterwards} />
      )}
      {isAboard && (
        <KorvelButton
          variant="ghost"
          icon={isStandaloneConfirmedPassenger(offer, uid) ? 'checkmark-circle' : 'time'}
          label={t(
            isStandaloneConfirmedPassenger(offer, uid) ? 'carpool.standalone.confirmed' : 'carpool.standalone.pending',
          )}
          disabled={isBusy}
          onPress={withdraw}
        />
      )}
      {isDriver && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.standalone.passengersConfirmed', { n: standalonePassengerCount(offer) }) +
            (standalonePendingCount(offer) > 0
              ? t('carpool.standalone.passengersPendingSuffix', { n: standalonePendingCount(offer) })
              : '')}
        </CarpoolText>
      )}
      {isDriver &&
        offer.passengers
          .filter(passenger => isPassengerPending(passenger) || isPassengerConfirmed(passenger))
          .map(passenger => (
            <View key={passenger.uid} style={styles.passenger}>
              <CarpoolText style={styles.name}>{passenger.name}</CarpoolText>
              <Pickup pickup={waiting?.get(`${offer.id} ${passenger.uid}`)} meeting={offer.meeting_location} />
              {isPassengerPending(passenger) && (
                <View style={styles.answers}>
                  <KorvelButton
                    size="sm"
                    label={t('carpool.standalone.accept')}
                    disabled={isBusy}
                    onPress={() => answer(passenger.uid, true)}
                  />
                  <KorvelButton
                    size="sm"
                    variant="secondary"
                    label={t('carpool.standalone.decline')}
                    disabled={isBusy}
                    onPress={() => answer(passenger.uid, false)}
                  />
                </View>
              )}
            </View>
          ))}
    </>
  );
  // Renamed because the departure text takes a placeholder called `time`. Without a time the meta
  // line is just the date. A blank meeting place falls back to a fixed text, and a blank
  // destination to the offer's title.
  const { meeting_time: time } = offer;
  return (
    <CarpoolTripTicket
      meta={formatFrenchDepartureDate(offer.departs_at) + (time ? t('carpool.standalone.departure', { time }) : '')}
      metaRight={t(offer.club_only ? 'carpool.standalone.clubOnly' : 'carpool.standalone.freeTrip')}
      from={offer.meeting_place?.trim() || t('carpool.ride.meetingTbd')}
      to={offer.destination_label?.trim() || offer.title}
      driver={offer.driver_name + (isVerified ? t('carpool.standalone.verified') : '')}
      seatsLabel={`${standaloneAvailableSeats(offer)}/${offer.seats}`}
      timeLabel={time}
      footer={footer}
    />
  );
}

function Pickup({ pickup, meeting }: { pickup?: RidePickup; meeting?: GeoPoint }) {
  // Covers both a passenger missing from `waiting` and a pickup with neither a place nor a point.
  if (!pickup?.pickup_place && !pickup?.pickup_location) return null;
  const distance = formatCarpoolDistance(meeting, pickup.pickup_location);
  // The filter drops a missing distance together with its separator: "Gare" at "2 km" gives "Gare
  // · 2 km du RDV", and without a distance just "Gare". A point without a place reads "Position
  // GPS".
  return (
    <>
      <CarpoolText variant="caption" ink="inkMuted">
        {[pickup.pickup_place || 'Position GPS', distance && `${distance} du RDV`].filter(Boolean).join(' · ')}
      </CarpoolText>
      {pickup.pickup_location && <MapLink point={pickup.pickup_location} place={pickup.pickup_place} />}
    </>
  );
}

/**
 * Mounted only while the viewer may ask for a seat, so the place and point typed here are lost
 * once the card stops showing it.
 */
function SeatRequest({ offer, profile, onUpdated }: Pick<Props, 'offer' | 'profile' | 'onUpdated'>) {
  const { t } = useTranslation();
  const [place, setPlace] = useState('');
  const [point, setPoint] = useState<GeoPoint>();
  const { run, isBusy } = useCommand();

  // Checks run from the strictest to the mildest: whether a minor may book at all, then the
  // consent to a warning, then the pickup. Each one that fails returns before the service is
  // called.
  const request = () =>
    run(t('carpool.ride.bookFailed'), async () => {
      const warning = minorCarpoolBookingWarning(profile);
      // `void` drops the dialog's result so that the command returns nothing, and `?? undefined`
      // turns a null warning into an absent message.
      if (!canMinorBookCarpool(profile)) return void showMessage(t('carpool.standalone.blocked'), warning ?? undefined);
      const question = { title: t('carpool.minor.title'), cancel: t('common.cancel'), confirm: t('common.continue') };
      // Reached only by users who may book, so a warning here is a question and not a refusal.
      // Without a warning no question is asked.
      if (warning && !(await confirm({ ...question, message: warning }))) return;
      // Either a place or a point is enough; a place made of spaces counts as empty.
      if (!place.trim() && !point)
        return void showMessage(t('carpool.standalone.form.pickupRequired'), t('carpool.ride.pickupRequired'));
      const pickup = { pickup_place: place, pickup_location: point };
      // The haptic, the reload and the notice come after this await, so none of them runs for a
      // request that failed.
      await carpoolOffersService.requestSeat(offer.id, profile.uid, profile.display_name, pickup);
      korvelHaptics.carpoolBook();
      await onUpdated();
      showDone(t('carpool.standalone.requestSent'), t('carpool.standalone.requestBody'));
    });

  return (
    <>
      <CarpoolLocationCapture
        compact
        label={t('carpool.standalone.pickupLabel')}
        place={place}
        location={point}
        onPlaceChange={setPlace}
        onLocationChange={setPoint}
        disabled={isBusy}
      />
      <KorvelButton label={t('carpool.standalone.requestSeat')} loading={isBusy} onPress={request} />
    </>
  );
}

const styles = StyleSheet.create({
  passenger: { gap: spacing.xs },
  name: { fontWeight: '700' },
  answers: { flexDirection: 'row', gap: spacing.sm },
});
