/** The lists of the hub, from the events and rides that were loaded. */
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { foldText } from '@/core/text';
import { DAY_MS, HOUR_MS, now } from '@/core/time';
import {
  carpoolAvailableSeats,
  carpoolEventSummaryForUser,
  findCarpoolBooking,
  matchesCarpoolScopeFilter,
} from '@/services/carpool/eventCarpoolRules';
import {
  filterStandaloneOffers,
  isPastStandaloneOffer,
  isStandalonePassenger,
  isUpcomingStandaloneOffer,
  sortStandaloneByProximity,
  takesRequests,
} from '@/services/carpool/standaloneOfferRules';
import { clubIdOf } from '@/services/dashboard/dashboardRules';
import { byStart, isAhead } from '@/services/events/comingEvents';
import { isParticipant } from '../event/eventRides';
import { findActiveCarpoolTripsForUser } from './carpoolTrips';
import { buildCarpoolRideRecommendations, sortCarpoolRides } from './rideRecommendations';

/**
 * The two narrower scopes act on different lists: `club` narrows the standalone rides, `match`
 * narrows the events.
 */
export type HubScope = 'all' | 'club' | 'match';
export type TripsFilter = 'upcoming' | 'past';

interface Inputs {
  profile: User;
  events: readonly TeamEvent[];
  offers: readonly StandaloneRide[];
  search: string;
  scope: HubScope;
  trips: TripsFilter;
}

/**
 * True for a driver and for someone with a booking in another's car: either way the user has a
 * ride to the event.
 */
const isBound = (event: TeamEvent, uid: string) => {
  const { isDriver, myBookingDriverUid } = carpoolEventSummaryForUser(event, uid);
  return isDriver || myBookingDriverUid !== undefined;
};

/**
 * The time is read once and handed on, so that the time checks of one call judge the same moment.
 */
export function hubLists({ profile, events, offers, search, scope, trips }: Inputs, time = now()) {
  const { uid, location } = profile;
  const wanted = foldText(search);
  // People still ride home when the event is over.
  const upcoming = events
    .filter(event => isParticipant(event, uid) && event.starts_at.getTime() >= time.getTime() - 6 * HOUR_MS)
    .sort(byStart);
  // The scope `club` is passed on as `all`, since it has no effect on events.
  const inScope = upcoming.filter(event => matchesCarpoolScopeFilter(event, scope === 'match' ? 'match' : 'all'));

  // Joining turns an undefined text into an empty one, so optional fields need no check. Both
  // sides are folded alike before they are compared.
  const isWanted = (...texts: (string | undefined)[]) => foldText(texts.join(' ')).includes(wanted);
  const filter = { viewerClubId: clubIdOf(profile), clubOnly: scope === 'club' };
  // Leaves out the user's own rides, those that take no requests now and those the user already
  // sits in, then applies the club filter and sorts what remains by proximity.
  const bookable = sortStandaloneByProximity(
    filterStandaloneOffers(
      offers.filter(
        offer =>
          offer.driver_uid !== uid &&
          takesRequests(offer, time) &&
          !isStandalonePassenger(offer, uid) &&
          isWanted(offer.title, offer.destination_label, offer.meeting_place, offer.city),
      ),
      filter,
    ),
    location,
  );
  // A booking hides all cars of that event, whereas driving hides just the user's own car. A car
  // is dropped when its free seats are exactly 0.
  const rides = inScope
    .filter(event => !findCarpoolBooking(event, uid) && isWanted(event.title, event.city, event.location_label))
    .flatMap(event =>
      (event.carpool_slots ?? [])
        .filter(slot => slot.driver_uid !== uid && carpoolAvailableSeats(slot) !== 0)
        .map(slot => ({ event, slot })),
    );
  // Built from the filtered rides, so that the sort below finds a recommendation for each of them.
  const recommendations = buildCarpoolRideRecommendations({ rides, userLocation: location }, time);
  const withoutRide = inScope.filter(event => !isBound(event, uid));
  // The choice between past and upcoming touches `myOffers` alone; the event lists don't depend on
  // it.
  const isShown = (offer: StandaloneRide) =>
    trips === 'past' ? isPastStandaloneOffer(offer, time) : isUpcomingStandaloneOffer(offer, undefined, time);
  // Search and scope leave `upcoming`, `tomorrow`, `myEvents`, `myOffers` and `active` as they
  // are. `tomorrow` counts the next 24 hours: at 20:00 on Monday it reaches to 20:00 on Tuesday.
  // `active` starts from the full events and offers, because a trip under way must not vanish
  // behind a filter.
  return {
    upcoming,
    bookable,
    rides: sortCarpoolRides(rides, recommendations, true),
    withoutRide,
    tomorrow: upcoming.filter(
      event => isAhead(event, time) && event.starts_at.getTime() <= time.getTime() + DAY_MS && !isBound(event, uid),
    ).length,
    myEvents: upcoming.filter(event => isBound(event, uid)),
    myOffers: offers.filter(offer => offer.driver_uid === uid || isStandalonePassenger(offer, uid)).filter(isShown),
    active: findActiveCarpoolTripsForUser(uid, events, offers, time),
  };
}

export type HubLists = ReturnType<typeof hubLists>;
