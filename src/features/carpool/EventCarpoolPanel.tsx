/*
 * Puts together everything a viewer can do with the cars of one event. Driver names are filled in
 * first, then a called-off event ends in a notice, and otherwise the viewer's relation to the
 * event decides which parts appear. All parts share one carpool object, so the buttons, the pickup
 * draft and the busy state belong together. A viewer who rides or drives also gets the live trip
 * of that car, and the thread closes the panel.
 */
import { useMemo } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { EventBox } from '@/kits/event/EventBox';
import { carpoolSlotForDriver } from '@/services/carpool/eventCarpoolRules';
import { eventTripId, slotTripStatus, tripStatusAt } from '@/services/carpool/tripRules';
import { isCalledOff } from '@/services/events/comingEvents';
import { AssignDrivers } from './event/AssignDrivers';
import { CoordinationThread } from './event/CoordinationThread';
import { EventRide } from './event/EventRide';
import { destinationOf, isParticipant, ridesHeading } from './event/eventRides';
import { OwnRideForm } from './event/OwnRideForm';
import { type EventCarpool, useEventCarpool } from './event/useEventCarpool';
import { CarpoolLocationCapture } from './inputs/CarpoolLocationCapture';
import { CarpoolCard } from './kit/CarpoolCard';
import { CarpoolText } from './kit/CarpoolText';
import { CarpoolLiveTripPanel } from './live/CarpoolLiveMission';
import { useNamedDrivers } from './useNamedDrivers';

interface Props {
  event: TeamEvent;
  profile: User;
  isStaff: boolean;
  /** After each change, for a screen that doesn't follow the event itself. */
  onUpdated?: () => unknown;
}

/** The cars of one event: offering and assigning them, taking a seat, following the trip, and a thread. */
export function EventCarpoolPanel(props: Props) {
  // The memo keeps the one-element list the same between renders for as long as the event is the
  // same object.
  const shown = useNamedDrivers(useMemo(() => [props.event], [props.event]));
  // Falls back to the event as given if the naming returns an empty list.
  const [event = props.event] = shown;
  // The cars are a component of their own so that the carpool hook doesn't run for a called-off
  // event.
  if (!isCalledOff(event)) return <Cars {...props} event={event} />;
  return (
    <EventBox icon="walk" title="Covoiturage équipe">
      <KorvelText muted>L’événement est annulé : aucune voiture ne part.</KorvelText>
    </EventBox>
  );
}

function Cars({ event, profile, isStaff, onUpdated }: Props) {
  const { uid } = profile;
  const carpool = useEventCarpool({ event, profile, onUpdated });
  const { carpool_slots: slots = [] } = event;
  // The car the viewer drives, if there is one. It hides the offer button and brings up the form
  // for the ride.
  const own = carpoolSlotForDriver(event, uid);
  // The organizer may assign drivers like staff, and is passed to each ride as staff too.
  const mayAssign = isStaff || event.organizer_uid === uid;
  // Only a participant without a car of their own may offer one, and never a minor.
  const mayOffer = isParticipant(event, uid) && !own && !isMinorUser(profile);
  // A booking in the viewer's own car is no ride with someone else, so it brings up neither the
  // banner nor a second trip panel.
  const ridesWith = carpool.booking?.driverUid === uid ? undefined : carpool.booking?.slot;
  // Shared by both trip panels below; they differ only in the slot.
  const trip = { event, uid, carpool, onUpdated };
  // Someone who drives one car and has booked a seat in another sees both trips, each with its own
  // slot.
  return (
    <EventBox icon="walk" title="Covoiturage équipe">
      <KorvelText variant="caption" muted>
        Proposez un trajet ou réservez une place chez un coéquipier ou votre coach.
      </KorvelText>
      {mayOffer && (
        <KorvelButton
          variant="ghost"
          icon="add"
          label="Je peux emmener des coéquipiers"
          disabled={carpool.isBusy}
          onPress={() => void carpool.volunteerAsDriver()}
        />
      )}
      {ridesWith && (
        <>
          <BookingBanner slot={ridesWith} carpool={carpool} />
          <Trip {...trip} slot={ridesWith} />
        </>
      )}
      {slots.length > 0 ? (
        <KorvelText variant="section" accessibilityRole="header">
          {ridesHeading(slots)}
        </KorvelText>
      ) : (
        <KorvelText muted>Aucun trajet pour l’instant. Proposez le vôtre ou attendez les coéquipiers.</KorvelText>
      )}
      {slots.map(slot => (
        <EventRide
          key={slot.driver_uid}
          event={event}
          slot={slot}
          viewer={{ uid, isStaff: mayAssign }}
          carpool={carpool}
        />
      ))}
      {own && (
        <>
          <OwnRideForm slot={own} carpool={carpool} />
          <Trip {...trip} slot={own} />
        </>
      )}
      {mayAssign && <AssignDrivers event={event} viewerUid={uid} carpool={carpool} />}
      <CoordinationThread messages={event.carpool_messages} carpool={carpool} />
    </EventBox>
  );
}

/**
 * Edits go into the shared pickup draft and are sent only by the button, which names the driver so
 * that the right car is updated.
 */
function BookingBanner({ slot, carpool }: { slot: CarpoolSlot; carpool: EventCarpool }) {
  const { pickup, isBusy, updatePickup } = carpool;
  return (
    <CarpoolCard>
      <CarpoolText variant="section">{`✓ Vous montez avec ${slot.driver_name}`}</CarpoolText>
      <CarpoolLocationCapture
        compact
        label="Votre point de prise en charge"
        place={pickup.values.place}
        location={pickup.values.point}
        onPlaceChange={place => pickup.edit({ place })}
        onLocationChange={point => pickup.edit({ point })}
        disabled={isBusy}
      />
      <KorvelButton
        size="sm"
        label="Mettre à jour ma position"
        disabled={isBusy}
        onPress={() => void updatePickup(slot.driver_uid)}
      />
    </CarpoolCard>
  );
}

/**
 * The slot decides whose trip is shown: the viewer's own car or the one they ride in.
 */
interface TripProps extends Pick<Props, 'event' | 'onUpdated'> {
  slot: CarpoolSlot;
  uid: string;
  carpool: EventCarpool;
}

/**
 * The trip id is built from the event and the driver, so driver and passengers arrive at the same
 * trip without passing an id around. The status recorded on the slot is weighed against the start
 * of the event before it is shown.
 */
const Trip = ({ event, slot, uid, carpool, onUpdated }: TripProps) => (
  <CarpoolLiveTripPanel
    tripId={eventTripId(event.id, slot.driver_uid)}
    viewerUid={uid}
    driverUid={slot.driver_uid}
    driverName={slot.driver_name}
    passengers={slot.passengers}
    tripStatus={tripStatusAt(slotTripStatus(slot), event.starts_at)}
    title={event.title}
    meetingPlace={slot.meeting_place}
    meetingLocation={slot.meeting_location}
    destinationLabel={destinationOf(event)}
    onStartTrip={carpool.startTrip}
    onEndTrip={carpool.endTrip}
    onTripChanged={onUpdated}
  />
);
