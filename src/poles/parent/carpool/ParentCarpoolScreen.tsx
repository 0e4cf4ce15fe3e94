/*
 * Shows a parent who drives the selected child, whether live positions are shared, and the live
 * trips while they are. The sharing setting on the child decides which layout is mounted, and the
 * live subscription exists in just one of them. The permission card sits in both layouts and
 * writes the opposite setting, so the page switches layout once the shell hands down the updated
 * child.
 */
import { StyleSheet, View } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { round } from '@/core/numbers';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import { useCommand } from '@/core/useCommand';
import { loadError } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { KorvelText } from '@/design/KorvelText';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildSwitch } from '@/kits/parent/ChildSwitch';
import { ParentActionButton, ParentButtonRow, ParentSectionCard } from '@/kits/parent/ParentCards';
import { NoChildSelected, ParentPageFrame } from '@/kits/parent/ParentPageFrame';
import { ParentScroll } from '@/kits/parent/ParentScroll';
import { useParentShell } from '@/kits/parent/ParentShell';
import { PARENT_PAGES } from '@/kits/parent/parentNav';
import { openLink } from '@/platform/links';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import { parentPortalService } from '@/services/guardians/parentPortalService';
import { ChildSeats } from './ChildSeats';

/**
 * Latitude comes first, as the ll parameter expects: 48.85 and 2.35 give ll=48.85,2.35. The link
 * carries the full coordinates, not the rounded ones on the card.
 */
const mapOf = ({ latitude, longitude }: GeoPoint) => `https://maps.apple.com/?ll=${latitude},${longitude}&q=Position`;

function TripCard({ trip }: { trip: CarpoolLiveTrip }) {
  const { t } = useTranslation();
  // The state in the subtitle follows `active`, while the arrival line follows `ended_at`; neither
  // is worked out from the other.
  const { active, kind, started_at, ended_at, updated_at, location, accuracy_m } = trip;
  // Tested against undefined, so an accuracy of 0 is still shown. A value of 12 gives " (±12 m)",
  // which appears just behind a known position.
  const accuracy = accuracy_m === undefined ? '' : ` (±${round(accuracy_m)} m)`;
  const state = t(active ? 'parent.carpool.enRoute' : 'parent.carpool.finished');
  // Each missing field has its own wording, so a trip that has not sent a position yet still makes
  // a full card. Five decimals place a latitude to about a metre. The map button needs a location
  // and is left out without one.
  return (
    <ParentSectionCard
      title={t('parent.carpool.departure')}
      subtitle={`${state} · ${t(kind === 'event' ? 'parent.carpool.kindEvent' : 'parent.carpool.kindFree')}`}
    >
      <KorvelText>{started_at ? formatDate(started_at, 'dayTime') : t('parent.carpool.waiting')}</KorvelText>
      <View style={styles.part}>
        <KorvelText style={styles.heading}>{t('parent.carpool.position')}</KorvelText>
        <KorvelText muted>
          {location
            ? `${location.latitude.toFixed(5)}, ${location.longitude.toFixed(5)}${accuracy}`
            : t('parent.carpool.noLocation')}
        </KorvelText>
      </View>
      {location && (
        <ParentButtonRow>
          <ParentActionButton
            label={t('parent.carpool.openMaps')}
            icon="location"
            onPress={() => void openLink(mapOf(location))}
          />
        </ParentButtonRow>
      )}
      <KorvelText variant="caption" muted>
        {ended_at
          ? `${t('parent.carpool.arrival')} · ${formatDate(ended_at, 'dayTime')}`
          : t('parent.carpool.arrivalInProgress')}
      </KorvelText>
      <KorvelText variant="caption" muted>
        {t('parent.carpool.updatedAt', { time: updated_at ? formatDate(updated_at, 'time') : '—' })}
      </KorvelText>
    </ParentSectionCard>
  );
}

/**
 * A component of its own because a hook cannot be called conditionally: mounting this one is what
 * starts following the trips, so it must be rendered only for a child whose sharing is on.
 */
function LiveTrips({ child }: { child: LinkedChild }) {
  const { t } = useTranslation();
  const trips = useLive(parentPortalService.followCarpoolTripsOfChild, child.uid);
  // The seats and the permission do not wait for the trips and stay on screen while these load or
  // fail. The value is read only once the status is ready, where an empty list gets an explanation
  // and a refresh button in place of cards.
  return (
    <ParentScroll onRefresh={trips.reload} error={loadError(trips)}>
      <ChildSwitch />
      <ChildSeats child={child} />
      <Permission child={child} />
      {trips.status === 'loading' && <SkeletonList count={1} variant="card" />}
      {trips.status === 'ready' && trips.value.map(trip => <TripCard key={trip.trip_id} trip={trip} />)}
      {trips.status === 'ready' && trips.value.length === 0 && (
        <ParentSectionCard title={t('parent.carpool.empty')}>
          <KorvelText variant="caption" muted>
            {`Dès qu’un trajet live démarre pour ${child.display_name}, la position apparaît ici.`}
          </KorvelText>
          <ParentButtonRow>
            <ParentActionButton label={t('parent.home.refresh')} tone="ghost" icon="refresh" onPress={trips.reload} />
          </ParentButtonRow>
        </ParentSectionCard>
      )}
    </ParentScroll>
  );
}

/**
 * Sharing is on unless it was switched off: a missing privacy block or a missing flag counts as
 * shared, and just an explicit false stops it.
 */
const isShared = ({ settings }: LinkedChild) => settings.privacy?.share_live_carpool !== false;

function Permission({ child }: { child: LinkedChild }) {
  const { t } = useTranslation();
  const { guardianEmail } = useParentShell();
  const { run, isBusy } = useCommand();
  // Taken from the child passed in and not from local state, so the button turns over when the
  // updated settings arrive, not at the press.
  const isOn = isShared(child);
  // Writes the opposite of what is shown: while sharing is on, a press sends share_live_carpool:
  // false.
  const toggle = () =>
    run('Échec', () => parentPortalService.updatePrivacy(child.uid, guardianEmail, { share_live_carpool: !isOn }));
  // Common to both buttons. The update is made in the name of the guardian's email, so without one
  // the button is disabled.
  const button = { onPress: toggle, loading: isBusy, disabled: guardianEmail === '' };
  return (
    <ParentSectionCard
      title={t('parent.carpool.title', { name: child.display_name })}
      subtitle={t('parent.carpool.subtitle')}
    >
      {!isOn && <KorvelText muted>{t('parent.carpool.privacyDisabled')}</KorvelText>}
      <ParentButtonRow>
        {isOn ? (
          <ParentActionButton {...button} label={t('control.stopSharing')} tone="ghost" />
        ) : (
          <ParentActionButton {...button} label={t('control.startSharing')} icon="checkmark-circle" />
        )}
      </ParentButtonRow>
    </ParentSectionCard>
  );
}

/** Who drives the child, and where that car is. Without the permission, no position is even read. */
export function ParentCarpoolScreen() {
  const { t } = useTranslation();
  const { selected } = useParentShell();
  // The three conditions exclude one another, so one branch is drawn at a time. Turning sharing
  // off replaces LiveTrips and so unmounts its subscription, while the seats and the permission
  // remain. The keys give each child a fresh scroll and fresh state.
  return (
    <ParentPageFrame identity={PARENT_PAGES.trajet}>
      {!selected && <NoChildSelected text={t('parent.selectChild')} />}
      {selected && isShared(selected) && <LiveTrips key={selected.uid} child={selected} />}
      {selected && !isShared(selected) && (
        <ParentScroll key={selected.uid}>
          <ChildSwitch />
          <ChildSeats child={selected} />
          <Permission child={selected} />
        </ParentScroll>
      )}
    </ParentPageFrame>
  );
}

const styles = StyleSheet.create({ part: { gap: spacing.xs }, heading: { fontWeight: '700' } });
