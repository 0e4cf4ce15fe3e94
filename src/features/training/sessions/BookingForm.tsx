/*
 * Collects a date and a duration for one coach and sends the request. The values live in the
 * parent's draft store, so they do not depend on this page staying mounted. Each change goes
 * through the draft, from which the problems and the displayed price are worked out again;
 * submitting checks the problems and then passes the booking on with the profile and the coach.
 * The coach's heading is shared with the list of coaches.
 */
import { StyleSheet, View } from 'react-native';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import type { User } from '@/core/records/user';
import type { Store } from '@/core/store';
import { Field, FieldLabel } from '@/design/field/Field';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { formatEuros } from '@/i18n/format';
import { ChoicePills } from '@/kits/player/components/ChoicePills';
import { sessionPrice } from '@/services/coaching/coachingPrice';
import { useDraft } from '../useDraft';
import { type BookingDraft, bookingProblems, SESSION_MINUTES } from './bookingDraft';
import { CoachHeading } from './CoachList';
import { isDemoCoach } from './demoCoaches';
import { useBooking } from './useBooking';

/**
 * The coach is required, so one must have been chosen before this page is shown.
 */
interface Props {
  profile: User | null | undefined;
  coach: CoachHourlyProfile;
  draft: Store<BookingDraft>;
  /**
   * Goes to the booking hook and is not called in this component.
   */
  onDone: () => void;
  onBack: () => void;
}

/** Asks one coach for a session. */
export function BookingForm({ profile, coach, draft, onDone, onBack }: Props) {
  const [booking, change] = useDraft(draft);
  // Worked out from the current booking at each render, so the messages match what is in the
  // fields.
  const errors = useFieldErrors(bookingProblems(booking));
  const { request, isSending } = useBooking({ profile, coach, onDone });
  const submit = () => {
    // For a demo coach the check is short-circuited, so the request is made even with an
    // incomplete form. For other coaches a failed check stops it here. The promise is not awaited;
    // isSending drives the button meanwhile.
    if (isDemoCoach(coach) || errors.check()) void request(booking);
  };
  // The club's id decides, not its name: a coach with a name but no id is shown as 'Indépendant'.
  const club = coach.club_id ? coach.club_name : 'Indépendant';
  // Drops what is undefined, so a coach without a city gets the rate and the club, with no gap
  // between the separators. An id without a club name loses the club in the same way.
  const facts = [`${formatEuros(coach.hourly_rate_eur)}/h`, coach.city, club].filter(text => text !== undefined);
  // The price under the button is computed from the hourly rate and the chosen minutes while
  // rendering, so it changes along with the duration.
  return (
    <Page title="Réserver" onBack={onBack}>
      <CoachHeading coach={coach} facts={facts} />
      <Field
        label="Date (jj/mm/aaaa)"
        kind="date"
        placeholder="12/09/2026"
        value={booking.date}
        onChangeText={date => change({ date })}
        {...errors.at('date')}
      />
      <View style={styles.durations}>
        <FieldLabel>Durée</FieldLabel>
        <ChoicePills
          label="Durée"
          options={SESSION_MINUTES}
          labelOf={minutes => `${minutes} min`}
          chosen={booking.minutes}
          onChoose={minutes => change({ minutes })}
        />
      </View>
      <View style={styles.submit}>
        <KorvelButton label="Demander la séance" loading={isSending} onPress={submit} />
        <KorvelText variant="caption" style={styles.price}>
          {`${formatEuros(sessionPrice(coach.hourly_rate_eur, booking.minutes))} · à payer quand le coach a accepté`}
        </KorvelText>
      </View>
    </Page>
  );
}

/**
 * The price is centred below the button and shares its group, apart from the duration block.
 */
const styles = StyleSheet.create({
  durations: { gap: spacing.sm },
  submit: { gap: spacing.sm },
  price: { textAlign: 'center' },
});
