import type { CoachSessionBooking } from '@/core/records/coachingSession';
import type { IconName } from '@/design/iconNames';
import { CoachSettingsGroup, CoachSettingsRow } from '@/kits/coach/components/CoachSettingsGroup';
import { CoachText } from '@/kits/coach/components/CoachText';

interface Props {
  title: string;
  icon: IconName;
  /** Undefined until they are loaded. */
  bookings: readonly CoachSessionBooking[] | undefined;
  empty: string;
  labelOf: (booking: CoachSessionBooking) => string;
  onPress: (booking: CoachSessionBooking) => void;
}

/** One of the two lists of the pane, below its caption. */
export const BookingRows = ({ title, icon, bookings, empty, labelOf, onPress }: Props) => (
  <>
    <CoachText variant="section" accessibilityRole="header">
      {title}
    </CoachText>
    {bookings?.length === 0 && <CoachText muted>{empty}</CoachText>}
    {bookings && bookings.length > 0 && (
      <CoachSettingsGroup>
        {bookings.map((booking, index) => (
          <CoachSettingsRow
            key={booking.id}
            icon={icon}
            label={labelOf(booking)}
            lines={3} // a long name must not push the status and the price out
            last={index === bookings.length - 1}
            onPress={() => onPress(booking)}
          />
        ))}
      </CoachSettingsGroup>
    )}
  </>
);
