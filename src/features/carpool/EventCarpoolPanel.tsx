import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { EventBox } from '@/kits/event/EventBox';
import { carpoolAvailableSeats } from '@/services/carpool/eventCarpoolRules';

interface Props {
  event: TeamEvent;
  profile: User;
  isStaff: boolean;
  /** After each change, for a screen that doesn't follow the event itself. */
  onUpdated?: () => void;
}

function seatsOf(slot: CarpoolSlot): string {
  const available = carpoolAvailableSeats(slot);
  if (available === undefined) return 'Places non renseignées par le conducteur';
  return available === 0 ? 'Complet' : `${available} place(s) restante(s) sur ${slot.seats}`;
}

/** The cars that go to an event. It only shows them. */
export const EventCarpoolPanel = ({ event }: Props) => (
  <EventBox icon="walk" title="Covoiturage équipe">
    {event.carpool_slots?.map(slot => (
      <KorvelText key={slot.driver_uid}>{`${slot.driver_name} · ${seatsOf(slot)}`}</KorvelText>
    ))}
    <KorvelText variant="caption">Les trajets ne se proposent et ne se réservent pas encore ici.</KorvelText>
  </EventBox>
);
