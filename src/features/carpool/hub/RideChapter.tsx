/*
 * Builds the list of seats on offer, with search, scope filter and the events that still lack a
 * car. Standalone offers and event rides are joined into one list, offers first, so that a single
 * limit and a single count cover both. The coach shell uses the same pieces in another order: the
 * filter is folded away, events without a car come before the seats, and the seats are cut short.
 * The lists arrive already filtered; only the folding and the expansion are kept here.
 */
import { type ReactNode, useState } from 'react';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { KorvelButton } from '@/design/KorvelButton';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CarpoolRideCard } from '../cards/CarpoolRideCard';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';
import { CarpoolField } from '../kit/CarpoolField';
import { CarpoolFilterChips } from '../kit/CarpoolFilterChips';
import { CarpoolSectionIntro } from '../kit/CarpoolSectionIntro';
import { CarpoolText } from '../kit/CarpoolText';
import type { HubLists, HubScope } from './hubLists';
import { type CarpoolEventRide, carpoolRideKey, summarizeCarpoolTrip } from './rideRecommendations';

const MAX_WITHOUT_RIDE = 4;
const MAX_WITHOUT_RIDE_COACH = 6;
/**
 * Counts offers and event rides together. Outside the coach shell there is no such limit.
 */
const MAX_SEATS_COACH = 5;

interface Props {
  profile: User;
  lists: HubLists;
  search: string;
  onSearch: (search: string) => void;
  scope: HubScope;
  onScope: (scope: HubScope) => void;
  /** Everything has been read, so an empty list means that there is no ride. */
  isRead: boolean;
  coachShell: boolean;
  offerCard: (offer: StandaloneRide) => ReactNode;
  eventCard: (event: TeamEvent) => ReactNode;
  onOpenEvent: (eventId: string) => void;
  onUpdated: () => unknown;
  onPropose: () => void;
}

/** The seats that the user can book. A coach sees first which events lack a car, and a short list of seats. */
export function RideChapter({ profile, lists, coachShell, ...props }: Props) {
  const { t } = useTranslation();
  // Folding hides the chips but doesn't reset the scope, so a chosen filter still applies while it
  // is out of sight.
  const [isFilterOpen, setFilterOpen] = useState(false);
  const [isExpanded, setExpanded] = useState(false);
  const { bookable, rides, withoutRide } = lists;

  // The distance and arrival label are worked out for this user from the location in their profile
  // and the slot.
  const rideCard = ({ event, slot }: CarpoolEventRide) => {
    const { distanceKm, etaLabel } = summarizeCarpoolTrip({ userLocation: profile.location, slot });
    return (
      <CarpoolRideCard
        key={carpoolRideKey(event.id, slot.driver_uid)}
        event={event}
        slot={slot}
        profile={profile}
        distanceKm={distanceKm}
        etaLabel={etaLabel}
        onUpdated={props.onUpdated}
        onOpenDetail={() => props.onOpenEvent(event.id)}
      />
    );
  };
  // Each entry is a function that builds its card, so cards beyond the cut are never created.
  const seats = [...bookable.map(offer => () => props.offerCard(offer)), ...rides.map(ride => () => rideCard(ride))];
  // Exactly 5 seats are shown whole. With 2 offers and 6 rides a coach sees both offers and the
  // first 3 rides, and the button gives the full count of 8. Expanding lasts until the chapter is
  // unmounted.
  const isCut = coachShell && !isExpanded && seats.length > MAX_SEATS_COACH;
  const seatCards = (isCut ? seats.slice(0, MAX_SEATS_COACH) : seats).map(card => card());
  // With no such events this is `false`, which React renders as nothing, so the heading never
  // stands alone. It is built once and placed above or below the seats depending on the shell.
  const lacking = withoutRide.length > 0 && (
    <>
      <CarpoolText variant="section">{t('carpool.hub.eventsWithoutRide')}</CarpoolText>
      {withoutRide.slice(0, coachShell ? MAX_WITHOUT_RIDE_COACH : MAX_WITHOUT_RIDE).map(props.eventCard)}
    </>
  );

  // The empty state needs both lists to be empty and `isRead` to be true. Events that lack a car
  // are enough to keep it away, even with no seat to book.
  return (
    <>
      {!coachShell && (
        <CarpoolSectionIntro title={t('carpool.hub.rideTitle')} subtitle={t('carpool.hub.rideSupport')} />
      )}
      <CarpoolField
        kind="search"
        icon="search"
        label="Où allez-vous ?"
        placeholder="Stade, club, match..."
        value={props.search}
        onChangeText={props.onSearch}
      />
      {coachShell && (
        <KorvelButton
          variant="secondary"
          size="sm"
          icon={isFilterOpen ? 'chevron-up' : 'tune'}
          label={t('coach.portal.carpool.filterToggle')}
          onPress={() => setFilterOpen(!isFilterOpen)}
        />
      )}
      {(!coachShell || isFilterOpen) && (
        <CarpoolFilterChips
          options={[
            { id: 'all', label: t('carpool.reserve.filter.all') },
            { id: 'club', label: t('carpool.reserve.filter.club') },
            { id: 'match', label: t('carpool.hub.filter.match') },
          ]}
          value={props.scope}
          onChange={props.onScope}
        />
      )}
      {coachShell && lacking}
      {coachShell && seats.length > 0 && (
        <CarpoolText variant="section">{t('coach.portal.carpool.availableSeats')}</CarpoolText>
      )}
      {seatCards}
      {isCut && (
        <KorvelButton
          variant="secondary"
          label={t('coach.portal.carpool.seeAllSeats', { n: seats.length })}
          onPress={() => setExpanded(true)}
        />
      )}
      {!coachShell && lacking}
      {props.isRead && seats.length + withoutRide.length === 0 && (
        <CarpoolEmptyState
          icon="car"
          title={t('carpool.reserve.empty.title')}
          subtitle={t('carpool.reserve.empty.subtitle')}
          ctaLabel={t('carpool.cta.proposeTrip')}
          onCta={props.onPropose}
        />
      )}
    </>
  );
}
