/*
 * Lays out the carpool hub and switches between three modes: finding a seat, offering a ride, and
 * the user's own trips. `hubLists` derives all the lists from the events and offers passed in, and
 * the chrome, the badges and the chapters draw from that one result. The mode belongs to the
 * parent, while the search and the filters are kept here. In the trips mode, active trips become
 * live missions: a standalone ride follows its own record, an event trip uses the event it was
 * given.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useLive } from '@/core/useLive';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { useTranslation } from '@/i18n/LocaleProvider';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import type { RidePickup } from '@/services/carpool/ridePickups';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { CarpoolEventCard } from '../cards/CarpoolEventCard';
import { StandaloneCarpoolRideCard } from '../cards/StandaloneCarpoolRideCard';
import { destinationOf } from '../event/eventRides';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';
import { CarpoolFilterChips } from '../kit/CarpoolFilterChips';
import { CarpoolHubChrome } from '../kit/CarpoolHubChrome';
import { CarpoolSectionIntro } from '../kit/CarpoolSectionIntro';
import { CarpoolText } from '../kit/CarpoolText';
import { CoachCarpoolModeBar, CoachCarpoolReminder } from '../kit/CoachCarpoolModeBar';
import type { CarpoolHubMode } from '../kit/hubModes';
import { CarpoolLiveMission } from '../live/CarpoolLiveMission';
import { CarpoolProposePanel } from '../offers/CarpoolProposePanel';
import { CarpoolBalancePanel } from './CarpoolBalancePanel';
import { type ActiveCarpoolTrip, type RideTrip, tripOfRide } from './carpoolTrips';
import { type HubScope, hubLists, type TripsFilter } from './hubLists';
import { RideChapter } from './RideChapter';

interface Props {
  profile: User;
  events: readonly TeamEvent[];
  offers: StandaloneRide[];
  /**
   * Handed unchanged to each offer card; this screen doesn't read it.
   */
  waiting?: ReadonlyMap<string, RidePickup>;
  loading: boolean;
  /**
   * Shown in a banner with a retry, and it also holds back the empty states, since a failed read
   * doesn't prove that there is nothing.
   */
  error: unknown;
  mode: CarpoolHubMode;
  onModeChange: (mode: CarpoolHubMode) => void;
  onOpenEvent: (eventId: string) => void;
  onRefresh: () => unknown;
  hideHero: boolean;
  coachShell: boolean;
}

/** Seats to book, rides to offer, and the user's own trips. */
export function CarpoolHomeScreen(props: Props) {
  const { profile, events, offers, loading, error, mode, onModeChange, onOpenEvent, onRefresh } = props;
  const { t } = useTranslation();
  // Kept here and not in `RideChapter`, which is unmounted when the mode changes. The search and
  // the scope are therefore still set when the user comes back.
  const [search, setSearch] = useState('');
  const [scope, setScope] = useState<HubScope>('all');
  const [trips, setTrips] = useState<TripsFilter>('upcoming');
  // The lists are worked out again only when one of these inputs changes. A parent that builds new
  // `events` or `offers` arrays on each render would defeat this.
  const lists = useMemo(
    () => hubLists({ profile, events, offers, search, scope, trips }),
    [profile, events, offers, search, scope, trips],
  );
  const { bookable, rides, myEvents, myOffers, active } = lists;
  // Both headers take the same values, so the coach shell and the normal hub agree on them. With 2
  // bookable offers and 3 event rides the ride badge shows 5; active missions aren't added to the
  // trips badge.
  const bar = {
    mode,
    liveActive: active.some(({ tripStatus }) => tripStatus === 'in_progress'),
    badges: { ride: bookable.length + rides.length, trips: myEvents.length + myOffers.length },
  };
  const find = () => onModeChange('ride');
  const propose = () => onModeChange('drive');
  // Used by both the ride and the trips mode. `driverHistory` gets the full list of offers, not
  // the filtered one, so a search doesn't shorten it.
  const offerCard = (offer: StandaloneRide) => (
    <StandaloneCarpoolRideCard
      key={offer.id}
      offer={offer}
      profile={profile}
      driverHistory={offers}
      waiting={props.waiting}
      onUpdated={onRefresh}
    />
  );
  // The key is set in here, so callers can pass the function straight to `map`.
  const eventCard = (event: TeamEvent) => (
    <CarpoolEventCard key={event.id} event={event} uid={profile.uid} onPress={() => onOpenEvent(event.id)} />
  );

  // Skeletons appear only while loading with no events and no offers at all, so a refresh leaves
  // the present cards in place. The trips mode calls itself empty only when nothing is loading, no
  // error is set, and missions, offers and events add up to 0. The balance stays below in either
  // case. Players get no club id for it; other roles pass the one from their profile.
  return (
    <RefreshableScroll refreshing={loading} onRefresh={() => void onRefresh()}>
      {props.coachShell ? (
        <>
          <CoachCarpoolModeBar {...bar} onChange={onModeChange} />
          <CoachCarpoolReminder count={lists.tomorrow} onPress={find} />
        </>
      ) : (
        <CarpoolHubChrome
          {...bar}
          subtitle={t(profile.role === 'player' ? 'carpool.subtitle.player' : 'carpool.subtitle.staff')}
          onModeChange={onModeChange}
          reminderCount={lists.tomorrow}
          onReminderPress={find}
          hideHero={props.hideHero}
        />
      )}
      <ReadFailedBanner error={error} onRetry={() => void onRefresh()} />
      {loading && events.length + offers.length === 0 && <SkeletonList count={3} variant="card" />}

      {mode === 'ride' && (
        <RideChapter
          profile={profile}
          lists={lists}
          search={search}
          onSearch={setSearch}
          scope={scope}
          onScope={setScope}
          isRead={!loading && !error}
          coachShell={props.coachShell}
          offerCard={offerCard}
          eventCard={eventCard}
          onOpenEvent={onOpenEvent}
          onUpdated={onRefresh}
          onPropose={propose}
        />
      )}

      {mode === 'drive' && (
        <CarpoolProposePanel
          profile={profile}
          events={lists.upcoming}
          offers={offers}
          onRefresh={onRefresh}
          onOpenEvent={onOpenEvent}
          coachShell={props.coachShell}
        />
      )}

      {mode === 'trips' && (
        <>
          {!props.coachShell && (
            <CarpoolSectionIntro title={t('carpool.hub.tripsTitle')} subtitle={t('carpool.hub.tripsSupport')} />
          )}
          {active.length > 0 && (
            <CarpoolText variant="section">{t('carpool.hub.activeSection', { n: active.length })}</CarpoolText>
          )}
          {active.map(trip => (
            <Mission key={trip.tripId} trip={trip} uid={profile.uid} onRefresh={onRefresh} />
          ))}
          <CarpoolFilterChips
            options={[
              { id: 'upcoming', label: t('carpool.trips.tab.upcoming') },
              { id: 'past', label: t('carpool.trips.tab.past') },
            ]}
            value={trips}
            onChange={setTrips}
          />
          {myOffers.map(offerCard)}
          {trips === 'upcoming' && myEvents.map(eventCard)}
          {!loading && !error && active.length + myOffers.length + myEvents.length === 0 && (
            <CarpoolEmptyState
              icon="car"
              title={t('carpool.trips.empty.title')}
              subtitle={t('carpool.trips.empty.subtitle')}
              ctaLabel={t('carpool.cta.viewSeats')}
              onCta={find}
            />
          )}
          <View>
            <CarpoolText variant="section">{t('carpool.hub.teamBalance')}</CarpoolText>
          </View>
          <CarpoolBalancePanel
            uid={profile.uid}
            clubId={profile.role === 'player' ? undefined : clubIdOf(profile)}
            coming={lists.upcoming}
            onPropose={propose}
          />
        </>
      )}
    </RefreshableScroll>
  );
}

/**
 * Generic so that `RideMission` can demand a standalone trip while `Mission` takes either kind.
 */
interface MissionProps<Trip> {
  trip: Trip;
  uid: string;
  onRefresh: () => unknown;
}

/** The list of rides is read once, but passengers wait here for the driver to start. */
function RideMission({ trip, uid, onRefresh }: MissionProps<RideTrip>) {
  // Subscribes to this one ride by its id, apart from the list that the parent loaded.
  const ride = useLive(carpoolOffersService.follow, trip.offer.id);
  // While the subscription is loading or has failed, the copy from the list stands in, so the
  // mission doesn't vanish. Once it is ready the live value wins, even if it is empty.
  const offer = ride.status === 'ready' ? ride.value : trip.offer;
  // The ride no longer exists, so its mission disappears although the parent's list may still hold
  // it.
  if (!offer) return null;
  // The trip's state is derived again from the followed offer and not taken from `trip`. That is
  // how passengers see the driver's start without a refresh. The named props come after the spread
  // and win over any of the same name.
  return (
    <CarpoolLiveMission
      {...tripOfRide(offer)}
      viewerUid={uid}
      onTripChanged={onRefresh}
      passengers={offer.passengers}
      title={offer.title}
      meetingPlace={offer.meeting_place}
      meetingLocation={offer.meeting_location}
      destinationLabel={offer.destination_label}
      destinationLocation={offer.destination_location}
      onStartTrip={() => carpoolOffersService.startTrip(offer.id, uid)}
      onEndTrip={() => carpoolOffersService.endTrip(offer.id, uid)}
    />
  );
}

/**
 * Checking `kind` first narrows the type: after the return only an event trip is left, with its
 * `event` and `slot`. The standalone case needs its own component because it calls a hook, which
 * mustn't be called conditionally in here.
 */
function Mission({ trip, uid, onRefresh }: MissionProps<ActiveCarpoolTrip>) {
  if (trip.kind === 'standalone') return <RideMission trip={trip} uid={uid} onRefresh={onRefresh} />;
  const { event, slot } = trip;
  // Nothing is followed here, so what is shown is as fresh as the events passed to the screen. The
  // meeting point comes from the driver's slot, but the destination from the event, as a label
  // without a location.
  return (
    <CarpoolLiveMission
      {...trip}
      viewerUid={uid}
      onTripChanged={onRefresh}
      passengers={slot.passengers}
      title={event.title}
      meetingPlace={slot.meeting_place}
      meetingLocation={slot.meeting_location}
      destinationLabel={destinationOf(event)}
      onStartTrip={() => teamEventsService.startCarpoolTrip(event.id, uid)}
      onEndTrip={() => teamEventsService.endCarpoolTrip(event.id, uid)}
    />
  );
}
