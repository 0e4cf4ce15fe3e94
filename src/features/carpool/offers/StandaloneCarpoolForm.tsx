/*
 * Shows one ride without an event as a folding card whose body publishes, changes or deletes it.
 * The head reads the stored offer, while the body lays what is typed over it with useEdits. On
 * publishing, readStandaloneForm turns those values into a draft or a problem, and only a draft
 * reaches the service. Publishing and deleting share one useCommand, so its busy flag covers both,
 * and each ends by asking the parent to reload.
 */
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { SwitchRow } from '@/design/SwitchRow';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { confirm, showMessage } from '@/platform/dialog';
import { ridersIn } from '@/services/carpool/carNotices';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { formatFrenchDepartureDate } from '@/services/carpool/departure';
import { standaloneAvailableSeats, standalonePassengerCount } from '@/services/carpool/standaloneOfferRules';
import { defaultSeatsForVehicleType, seatPickerMaxForVehicleType } from '@/services/carpool/vehicles';
import { CarpoolLocationCapture } from '../inputs/CarpoolLocationCapture';
import { CarpoolVehicleTypePicker } from '../inputs/CarpoolVehicleTypePicker';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolField } from '../kit/CarpoolField';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { useEdits } from '../useEdits';
import { withdrawalText } from '../withdrawalText';
import { CarpoolSeatPicker } from './CarpoolSeatPicker';
import { formOfOffer, readStandaloneForm } from './rideForm';

interface Props {
  profile: User;
  /** The ride to edit; a new one without it. */
  offer?: StandaloneRide;
  /**
   * Owned by the parent, which can so keep a single form open.
   */
  expanded: boolean;
  onToggle: () => void;
  /**
   * May return a promise: FormBody waits for it through bestEffort before it goes on.
   */
  onSaved: () => unknown;
}

/** A ride without an event: published, changed or deleted by its driver. */
export function StandaloneCarpoolForm({ offer, expanded, onToggle, ...body }: Props) {
  const { t } = useTranslation();
  const { ink } = useCarpoolUi();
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
          <CarpoolText variant="eyebrow" ink="signalDeep">
            Trajet libre
          </CarpoolText>
          <CarpoolText variant="section">{offer?.title || t('carpool.standalone.form.editTitle')}</CarpoolText>
          <CarpoolText variant="caption" ink="inkMuted">
            {offer
              ? `${formatFrenchDepartureDate(offer.departs_at)} · ${formatCount(standaloneAvailableSeats(offer), 'place(s) restante(s)')}`
              : 'Places, horaire, RDV et destination. Sans convocation'}
          </CarpoolText>
        </View>
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} color={ink} />
      </PressableSpring>
      {expanded && <FormBody offer={offer} {...body} />}
    </CarpoolCard>
  );
}

/**
 * Mounted only while the card is expanded, so folding drops unsaved edits and the next unfolding
 * starts again from the stored ride.
 */
function FormBody({ profile, offer, onSaved }: Pick<Props, 'profile' | 'offer' | 'onSaved'>) {
  const { t } = useTranslation();
  // formOfOffer runs at each render, so when a reload brings a changed offer, the untouched fields
  // show it at once and the edited ones keep their text.
  const { values: form, edit, settle } = useEdits(formOfOffer(offer));
  const { run, isBusy } = useCommand();
  const { uid, display_name, city } = profile;
  // Without a club the visibility switch is not shown, and publish turns the restriction off.
  const clubId = profile.profile.club_id;
  // Passengers already on the ride, 0 for a new one. The default seat count, the picker's maximum
  // and its person marks all depend on it.
  const taken = offer ? standalonePassengerCount(offer) : 0;
  // The async wrapper turns a plain return value or a synchronous throw of onSaved into a promise,
  // so bestEffort has one kind of result to deal with.
  const afterwards = () => bestEffort('[carpool] reload', async () => onSaved());

  // The order matters: read, store, settle, reload, notify. When the service rejects, the later
  // steps are skipped, so the edits remain for another try and no success is announced.
  const publish = () =>
    run(t('common.publishFailed'), async () => {
      // An offer can be stored as club-only while the profile has no club. The switch is then
      // hidden, so the flag is cleared here and not left to the form.
      const read = readStandaloneForm({ ...form, clubOnly: form.clubOnly && Boolean(clubId) });
      // A problem is an ordinary return, not a throw: its message is shown, nothing is stored and
      // the edits stay. The void makes the callback return undefined whatever showMessage gives
      // back.
      if ('problem' in read) return void showMessage(t(read.problem[0]), t(read.problem[1]));
      // An update sends only the draft; the driver's city and club go along when the ride is
      // created.
      if (offer) await carpoolOffersService.update(offer.id, uid, read.draft);
      else await carpoolOffersService.create(uid, display_name, { ...read.draft, city, club_id: clubId });
      // This settle belongs to the render in which the button was pressed. If a field was edited
      // while the service worked, the edits are a new object by now and all of them stay,
      // including those just saved.
      settle(); // empties the form of a new ride, so that a second press makes no twin
      korvelHaptics.carpoolBook();
      // Waited for before the notice, so that the notice comes after the reload attempt.
      await afterwards();
      showDone(
        t(offer ? 'carpool.standalone.form.updated' : 'carpool.standalone.form.published'),
        t('carpool.standalone.form.publishedBody'),
      );
    });

  // The id is a parameter because the button exists only with an offer, while in this closure the
  // offer may still be undefined for TypeScript.
  const remove = (id: string) =>
    run(t('common.deleteFailed'), async () => {
      // The question says how many people will be told: with no riders it is the plain body, with
      // two riders a sentence with that number follows.
      const agreed = await confirm({
        title: t('carpool.standalone.form.delete.title'),
        message: withdrawalText(t('carpool.standalone.form.delete.body'), offer ? ridersIn(offer).length : 0, t),
        cancel: t('common.cancel'),
        confirm: t('common.delete'),
        destructive: true,
      });
      if (!agreed) return;
      // Nothing is settled afterwards: the card goes away once the parent's reloaded offers no
      // longer contain this ride.
      await carpoolOffersService.delete(id, uid);
      await afterwards();
    });

  // Choosing a vehicle also overwrites the seat count, in the same edit, and the picker's maximum
  // follows the vehicle. Both calculations receive the taken seats.
  return (
    <>
      <CarpoolField
        label={t('carpool.standalone.form.titleRequired')}
        placeholder={t('carpool.standalone.form.titlePlaceholder')}
        maxLength={120}
        value={form.title}
        onChangeText={title => edit({ title })}
      />
      <CarpoolField
        label={t('carpool.hub.destPin')}
        placeholder={t('carpool.standalone.form.destinationPlaceholder')}
        maxLength={120}
        value={form.destination}
        onChangeText={destination => edit({ destination })}
      />
      <View style={styles.pair}>
        <View style={styles.date}>
          <CarpoolField
            kind="date"
            label="Date"
            placeholder={t('carpool.standalone.form.datePlaceholder')}
            value={form.date}
            onChangeText={date => edit({ date })}
          />
        </View>
        <View style={styles.time}>
          <CarpoolField
            kind="time"
            label="Heure"
            placeholder={t('carpool.standalone.form.timePlaceholder')}
            value={form.time}
            onChangeText={time => edit({ time })}
          />
        </View>
      </View>
      <CarpoolVehicleTypePicker
        value={form.vehicle}
        disabled={isBusy}
        onChange={vehicle => edit({ vehicle, seats: defaultSeatsForVehicleType(vehicle, taken) })}
      />
      <CarpoolSeatPicker
        seats={form.seats}
        maxSeats={seatPickerMaxForVehicleType(form.vehicle, taken)}
        taken={taken}
        onChange={seats => edit({ seats })}
      />
      <CarpoolLocationCapture
        compact
        label={t('carpool.propose.meetingPlaceholder')}
        place={form.place}
        location={form.point}
        onPlaceChange={place => edit({ place })}
        onLocationChange={point => edit({ point })}
        disabled={isBusy}
      />
      <CarpoolField
        multiline
        label={t('carpool.standalone.form.detailsPlaceholder')}
        maxLength={1000}
        value={form.notes}
        onChangeText={notes => edit({ notes })}
      />
      {clubId && (
        <SwitchRow
          label="Trajet visible uniquement par mon club"
          value={form.clubOnly}
          onChange={clubOnly => edit({ clubOnly })}
        />
      )}
      <KorvelButton
        label={t(offer ? 'common.update' : 'carpool.standalone.form.publish')}
        loading={isBusy}
        onPress={publish}
      />
      {offer && (
        <KorvelButton
          variant="secondary"
          label="Supprimer ce trajet"
          disabled={isBusy}
          onPress={() => remove(offer.id)}
        />
      )}
    </>
  );
}

/**
 * Date and time share a row when it has room for 178 + 134 = 312 plus the gap; otherwise the time
 * wraps below, and flexGrow lets each fill its own row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  grow: { flex: 1 },
  // Each has room for its placeholder, on the smallest phone below each other.
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  date: { flexGrow: 1, flexBasis: 178 },
  time: { flexGrow: 1, flexBasis: 134 },
});
