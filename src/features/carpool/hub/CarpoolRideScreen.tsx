/*
 * Loads a single ride by its id and shows its card, or an empty state that leads to the free seats
 * if the ride is gone. For the driver, the same load also fetches who is waiting. A change made on
 * the card reloads both.
 */
import type { User } from '@/core/records/user';
import { loadError, useLatest } from '@/core/useLatest';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useTranslation } from '@/i18n/LocaleProvider';
import { EventPageFailed, EventPageLoading } from '@/kits/event/EventPage';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { StandaloneCarpoolRideCard } from '../cards/StandaloneCarpoolRideCard';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';

async function load(rideId: string, uid: string) {
  const ride = await carpoolOffersService.getById(rideId);
  // Needs the ride first, to know whether the user drives it. Others get undefined without a
  // second request, and so does a missing ride, whose driver is undefined. If this second read
  // fails, the whole load fails.
  const waiting = ride?.driver_uid === uid ? await carpoolOffersService.listWaiting(uid, [ride]) : undefined;
  return { ride, waiting };
}

interface Props {
  rideId: string;
  profile: User;
  onBack: () => void;
  onFindSeat: () => void;
}

/** The one ride that a notice is about. It may be gone: then the way leads to the seats that are free. */
export function CarpoolRideScreen({ rideId, profile, onBack, onFindSeat }: Props) {
  const { t } = useTranslation();
  const answer = useLatest(load, rideId, profile.uid);
  const heading = { title: t('carpool.standalone.freeTrip'), onBack };
  if (answer.status === 'loading') return <EventPageLoading {...heading} />;
  if (answer.status === 'failed') return <EventPageFailed {...heading} error={answer.error} onRetry={answer.reload} />;
  // A missing ride arrives here as a successful answer, so it gets the empty state and not the
  // failure page.
  const { ride, waiting } = answer.value;
  return (
    <Page {...heading} notice={<ReadFailedBanner error={loadError(answer)} onRetry={answer.reload} />}>
      {ride ? (
        <StandaloneCarpoolRideCard offer={ride} profile={profile} waiting={waiting} onUpdated={answer.reload} />
      ) : (
        <CarpoolEmptyState
          icon="car"
          title={t('carpool.ride.gone')}
          subtitle={t('carpool.hub.rideSupport')}
          ctaLabel={t('carpool.cta.viewSeats')}
          onCta={onFindSeat}
        />
      )}
    </Page>
  );
}
