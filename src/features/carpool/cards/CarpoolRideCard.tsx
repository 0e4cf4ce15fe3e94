/*
 * Turns one car of an event into a ticket and adds what the viewer can do below it: contact the
 * driver, cancel a seat or book one. Whether each action appears depends on the slot and the
 * viewer, and bookings go through the event's carpool hook, which reports changes through
 * onUpdated.
 */
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelButton } from '@/design/KorvelButton';
import { formatDistanceKm, plural } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { carpoolAvailableSeats, isCarpoolPassenger } from '@/services/carpool/eventCarpoolRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { destinationOf, isBookable } from '../event/eventRides';
import { useEventCarpool } from '../event/useEventCarpool';
import { CarpoolLocationCapture } from '../inputs/CarpoolLocationCapture';
import { CarpoolTripTicket } from './CarpoolTripTicket';
import { ContactDriver } from './ContactDriver';

interface Props {
  event: TeamEvent;
  slot: CarpoolSlot;
  profile: User;
  onUpdated: () => unknown;
  onOpenDetail: () => void;
  distanceKm?: number;
  etaLabel?: string;
}

/** One car that goes to an event, with its booking. */
export function CarpoolRideCard({ event, slot, profile, onUpdated, onOpenDetail, distanceKm, etaLabel }: Props) {
  const { t } = useTranslation();
  // Its busy state holds back booking and cancelling alike, so a second tap can't start another
  // change while one is running.
  const carpool = useEventCarpool({ event, profile, onUpdated });
  const { pickup, isBusy } = carpool;
  // May be undefined, and then the ticket shows no seat label; a count of 0 is still shown.
  const free = carpoolAvailableSeats(slot);
  // Compared with undefined so that a distance of 0 km isn't dropped as falsy.
  const way = [distanceKm === undefined ? undefined : formatDistanceKm(distanceKm), etaLabel].filter(Boolean);
  // The driver's own card has no footer. For others, cancelling needs a seat in this car and
  // booking a bookable slot. The quick button sends the viewer's city, or a fixed text without
  // one, while the GPS button sends no place of its own.
  const footer = slot.driver_uid !== profile.uid && (
    <>
      <ContactDriver profile={profile} uid={slot.driver_uid} name={slot.driver_name} />
      {isCarpoolPassenger(slot, profile.uid) && (
        <KorvelButton
          variant="ghost"
          label="Annuler ma place"
          loading={isBusy}
          onPress={() => void carpool.cancelBooking(slot.driver_uid)}
        />
      )}
      {isBookable(event, slot, profile.uid) && (
        <>
          <CarpoolLocationCapture
            compact
            label={t('carpool.standalone.pickupPoint')}
            place={pickup.values.place}
            location={pickup.values.point}
            onPlaceChange={place => pickup.edit({ place })}
            onLocationChange={point => pickup.edit({ point })}
            disabled={isBusy}
          />
          <KorvelButton
            icon="star-four-points"
            label="Réserver en 1 tap"
            loading={isBusy}
            onPress={() => void carpool.bookSeat(slot.driver_uid, profile.city || 'Point de RDV par défaut')}
          />
          <KorvelButton
            variant="secondary"
            label="Confirmer avec GPS"
            disabled={isBusy}
            onPress={() => void carpool.bookSeat(slot.driver_uid)}
          />
        </>
      )}
    </>
  );
  // Every stop needs a text: a blank meeting place becomes the note that it is still open, and an
  // event without a destination shows its title. Without a meeting time no label is passed, and
  // the ticket fills in dashes.
  return (
    <CarpoolTripTicket
      meta={`${formatCalendarDate(event.starts_at)} · ${event.title}`}
      metaRight={way.join(' · ')}
      from={slot.meeting_place?.trim() || t('carpool.ride.meetingTbd')}
      to={destinationOf(event) || event.title}
      driver={slot.driver_name}
      seatsLabel={free === undefined ? undefined : `${free} ${plural(free, 'place')}`}
      timeLabel={slot.meeting_time && `Départ ${slot.meeting_time}`}
      onPress={onOpenDetail}
      footer={footer}
    />
  );
}
