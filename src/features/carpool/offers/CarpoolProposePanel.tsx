/*
 * Lets an adult offer a car, either on a ride of their own or for an event they take part in, and
 * shows a minor a notice instead. The panel holds which ride form and which event card is open, in
 * two separate states, so unfolding one folds the other of its kind. The events and offers come in
 * as props: after a save the panel calls onRefresh, and its lists change once the parent passes
 * new ones.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isMinorUser } from '@/core/accounts/minors';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { carpoolSlotForDriver, findCarpoolBooking, isCarpoolDriver } from '@/services/carpool/eventCarpoolRules';
import { isUpcomingStandaloneOffer } from '@/services/carpool/standaloneOfferRules';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { destinationOf, isParticipant } from '../event/eventRides';
import { OwnRideForm } from '../event/OwnRideForm';
import { useEventCarpool } from '../event/useEventCarpool';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';
import { CarpoolSectionIntro } from '../kit/CarpoolSectionIntro';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { StandaloneCarpoolForm } from './StandaloneCarpoolForm';

const NEW = 'new';

interface Props {
  profile: User;
  /** The soonest first. */
  events: readonly TeamEvent[];
  /**
   * May hold rides of other drivers and past ones: the panel keeps only this user's upcoming
   * rides.
   */
  offers: readonly StandaloneRide[];
  onRefresh: () => unknown;
  onOpenEvent: (eventId: string) => void;
  /**
   * Leaves out the intro at the top; it has no say in the colours here.
   */
  coachShell: boolean;
}

/** Where somebody offers a car: on a ride of their own, or to an event. */
export function CarpoolProposePanel({ profile, events, offers, onRefresh, onOpenEvent, coachShell }: Props) {
  const { t } = useTranslation();
  // The form for a new ride starts unfolded, while the event cards start folded.
  const [openForm, setOpenForm] = useState<string | undefined>(NEW);
  const [openEvent, setOpenEvent] = useState<string>();
  const { uid } = profile;
  // This return must stay below the hooks: React needs the same hooks in the same order at each
  // render, also when the profile changes from a minor's to an adult's.
  if (isMinorUser(profile))
    return (
      <CarpoolEmptyState
        icon="car"
        title="Les trajets sont proposés par des adultes"
        subtitle="Réservez une place dans la voiture d’un parent ou d’un coach de votre club."
      />
    );

  // Builds an updater for either state. With 'new' open, toggling 'new' gives undefined and folds
  // it, while toggling 'a1' gives 'a1', which folds 'new' and unfolds the other.
  const toggled = (id: string) => (open: string | undefined) => (open === id ? undefined : id);
  // The id serves both as the React key and as the value compared with openForm, so a stored
  // ride's id must differ from NEW. The key also keeps a form's state with its ride when the list
  // gains or loses entries.
  const form = (id: string, offer?: StandaloneRide) => (
    <StandaloneCarpoolForm
      key={id}
      profile={profile}
      offer={offer}
      expanded={openForm === id}
      onToggle={() => setOpenForm(toggled(id))}
      onSaved={onRefresh}
    />
  );
  // Each event the user takes part in lands in exactly one of driving and toPropose, and filtering
  // keeps the order of events, so both lists stay sorted by date.
  const eligible = events.filter(event => isParticipant(event, uid));
  const driving = eligible.filter(event => isCarpoolDriver(event, uid));
  const toPropose = eligible.filter(event => !isCarpoolDriver(event, uid));
  // Only a number for the caption: events where the user has booked a seat stay in toPropose. With
  // five eligible events, two of them driven and one of the others booked, the captions count 2
  // and 3, and the note counts 1.
  const booked = toPropose.filter(event => findCarpoolBooking(event, uid)).length;
  const card = (event: TeamEvent) => (
    <CarpoolProposeCard
      key={event.id}
      event={event}
      profile={profile}
      expanded={openEvent === event.id}
      onToggle={() => setOpenEvent(toggled(event.id))}
      onPublished={onRefresh}
      onOpenDetail={() => onOpenEvent(event.id)}
    />
  );
  const label = t(driving.length > 0 ? 'carpool.propose.upcomingNew' : 'carpool.propose.upcomingEvents');
  return (
    <>
      {!coachShell && (
        <CarpoolSectionIntro title={t('carpool.hub.driveTitle')} subtitle={t('carpool.hub.driveSupport')} />
      )}
      <CarpoolText variant="section">{t('carpool.propose.freeTrips')}</CarpoolText>
      {form(NEW)}
      {offers
        .filter(offer => offer.driver_uid === uid && isUpcomingStandaloneOffer(offer))
        .map(offer => form(offer.id, offer))}
      <CarpoolText variant="section">{t('carpool.propose.onConvocations')}</CarpoolText>
      {booked > 0 && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.propose.bookedElsewhere', { n: booked })}
        </CarpoolText>
      )}
      {eligible.length === 0 && (
        <CarpoolEmptyState
          icon="calendar"
          title={t('carpool.propose.noConvocation')}
          subtitle={t('carpool.propose.noMatchSub')}
        />
      )}
      {driving.length > 0 && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.propose.publishedTrips', { n: driving.length })}
        </CarpoolText>
      )}
      {driving.map(card)}
      {toPropose.length > 0 && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.propose.upcoming', { label, n: toPropose.length })}
        </CarpoolText>
      )}
      {toPropose.map(card)}
    </>
  );
}

interface CardProps {
  event: TeamEvent;
  profile: User;
  expanded: boolean;
  onToggle: () => void;
  onPublished: () => unknown;
  onOpenDetail: () => void;
}

/**
 * The head sums up the user's own ride and folds the card. OwnRideForm is mounted only while the
 * card is expanded, so state kept inside that form ends when the card folds.
 */
function CarpoolProposeCard({ event, profile, expanded, onToggle, onPublished, onOpenDetail }: CardProps) {
  const { t } = useTranslation();
  const { ink } = useCarpoolUi();
  // Called for folded cards too, so the state of this hook outlives the folding, unlike that of
  // the form it is passed to.
  const carpool = useEventCarpool({ event, profile, onUpdated: onPublished });
  // Looked up in the event at each render, so the caption and the form follow the event that the
  // parent passes. A slot without a seat count shows "?" in the caption.
  const own = carpoolSlotForDriver(event, profile.uid);
  return (
    <CarpoolCard>
      <PressableSpring
        accessibilityRole="button"
        aria-expanded={expanded}
        haptic
        onPress={() => onToggle()}
        style={styles.head}
      >
        <View style={styles.grow}>
          <CarpoolText style={styles.title}>{event.title}</CarpoolText>
          <CarpoolText variant="caption" ink="inkMuted">
            {[formatCalendarDate(event.starts_at), destinationOf(event)].filter(Boolean).join(' · ')}
          </CarpoolText>
          {own && (
            <CarpoolText variant="caption" ink="signalDeep">
              {t('carpool.propose.activeTrip', { n: own.seats ?? '?' })}
            </CarpoolText>
          )}
        </View>
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} color={ink} />
      </PressableSpring>
      {expanded && (
        <>
          <OwnRideForm slot={own} carpool={carpool} />
          <KorvelButton variant="ghost" size="sm" label={t('carpool.propose.viewEvent')} onPress={onOpenDetail} />
        </>
      )}
    </CarpoolCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  grow: { flex: 1 },
  title: { fontWeight: '700' },
});
