/*
 * Draws one card for each coming ride of the child, with its driver, time, state and meeting
 * point, and a button to refuse it. The hook supplies both the seats and the refusal.
 */
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { formatDate } from '@/i18n/format';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { type ChildSeat, useChildSeats } from './useChildSeats';

/**
 * A departure outranks the booking state, so even an unconfirmed seat reads "En route" once the
 * car has left.
 */
const stateOf = ({ isConfirmed, hasLeft }: ChildSeat) =>
  hasLeft ? 'En route' : isConfirmed ? 'Place réservée' : 'Place demandée';

/** Who drives the child next. */
export function ChildSeats({ child }: { child: LinkedChild }) {
  const { seats, refuse, isRefusing, error, reload } = useChildSeats(child);
  // The banner stands above the cards and does not replace them, so seats from one source remain
  // when the other fails. A meeting at "Gare" gives "Place réservée · rendez-vous Gare", and an
  // empty one drops out. Once the car has left, the refusal is no longer offered.
  return (
    <>
      <ReadFailedBanner error={error} onRetry={() => void reload()} />
      {seats.map(seat => (
        <ParentSectionCard
          key={seat.id}
          title={`${child.display_name} avec ${seat.driver}`}
          subtitle={`${seat.title} · ${formatDate(seat.at, 'weekdayTime')}`}
        >
          <KorvelText>
            {[stateOf(seat), seat.meeting && `rendez-vous ${seat.meeting}`].filter(Boolean).join(' · ')}
          </KorvelText>
          {!seat.hasLeft && (
            <ParentButtonRow>
              <ParentActionButton
                label="Refuser ce trajet"
                tone="danger"
                accessibilityLabel={`Refuser le trajet avec ${seat.driver}`}
                loading={isRefusing(seat.id)}
                onPress={() => void refuse(seat)}
              />
            </ParentButtonRow>
          )}
        </ParentSectionCard>
      ))}
    </>
  );
}
