/*
 * Shows one trip to its driver and its confirmed passengers, with a map, the crew, the progress
 * and the buttons each of them may use. `useCarpoolLiveTrip` supplies the car's position, the
 * sharing state and the start and end commands, while the trip rules decide whether those two
 * buttons appear. The status comes from the props, so the card changes stage when the parent
 * passes a new one. A completed trip shrinks to a short notice.
 */
import { StyleSheet, View } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { now } from '@/core/time';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { radius, spacing } from '@/design/tokens';
import { formatCoordinates } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import { KorvelLiveMap } from '@/kits/maps/KorvelLiveMap';
import { korvelHaptics } from '@/motion/haptics';
import { showMessage } from '@/platform/dialog';
import { share } from '@/platform/share';
import type { GeoMarker } from '@/services/brain/geoMarkers';
import { canEndCarpoolTrip, canStartCarpoolTrip, confirmedPassengerUids } from '@/services/carpool/tripRules';
import { MapLink } from '../inputs/MapLink';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolPalette, carpoolInks } from '../look/carpoolPalette';
import { TripTimeline } from './TripTimeline';
import { type LiveTripProps, useCarpoolLiveTrip } from './useCarpoolLiveTrip';

/**
 * The whole object also goes to the hook and to the trip rules. The fields added here only shape
 * what is drawn or shared.
 */
export interface LiveMissionProps extends LiveTripProps {
  /**
   * An empty title falls back to the translated one, just as a missing one does.
   */
  title?: string;
  /**
   * Shown only as the subtitle of the meeting marker, so it has no effect without
   * `meetingLocation`.
   */
  meetingPlace?: string;
  meetingLocation?: GeoPoint;
  /**
   * Subtitle of the destination marker, and also the place named in the arrival message, where it
   * needs no location.
   */
  destinationLabel?: string;
  destinationLocation?: GeoPoint;
  /**
   * Its button is drawn for passengers only, and only when this is given.
   */
  onContactDriver?: () => void;
  compact?: boolean;
}

/** The age of the last position, as it was when the card was drawn. */
function ageOf(updatedAt: Date, t: Translate): string {
  // The clocks of two phones can differ, so a position stamped in the future counts as 0 seconds
  // old. Rounding comes before the limit of 20: an age of 19.4 s becomes 19 and reads as just now,
  // 19.6 s becomes 20 and is shown as a number. Longer ages stay in seconds, so two minutes give
  // 120.
  const seconds = Math.max(0, Math.round((now().getTime() - updatedAt.getTime()) / 1000));
  return seconds < 20 ? t('carpool.live.justNow') : t('carpool.live.secondsAgo', { n: seconds });
}

/**
 * A failed share ends in a dialog instead of a rejection, which is why the button can drop the
 * promise. An empty destination gets the general wording too, because of `||`.
 */
async function tellArrival(destination?: string): Promise<void> {
  try {
    await share({
      title: 'Statut Covoiturage Korvel',
      message: `✅ Je suis bien arrivé(e) à destination (${destination || 'au stade / complexe'}) pour le match/entraînement avec Korvel Covoiturage !`,
    });
  } catch {
    void showMessage('Info', 'Le message n’a pas pu être envoyé depuis cet appareil.');
  }
}

function markersOf(props: LiveMissionProps, driverLocation: GeoPoint | undefined, t: Translate): GeoMarker[] {
  // Gives a list of one marker or none, so the spreads below need no filter. With a meeting place
  // and a car but no destination, the map gets two markers.
  const at = (location: GeoPoint | undefined, marker: Pick<GeoMarker, 'id' | 'kind' | 'title' | 'subtitle'>) =>
    location
      ? [{ ...marker, location, city: '', distanceKm: 0, tab: 'covoiturage' as const, entityId: props.tripId }]
      : [];
  return [
    ...at(props.meetingLocation, {
      id: 'meeting',
      kind: 'field',
      title: t('carpool.hub.meetingPin'),
      subtitle: props.meetingPlace ?? '',
    }),
    ...at(props.destinationLocation, {
      id: 'dest',
      kind: 'match',
      title: t('carpool.hub.destPin'),
      subtitle: props.destinationLabel ?? '',
    }),
    ...at(driverLocation, {
      id: `driver-${props.driverUid}`,
      kind: 'user',
      title: props.driverName,
      subtitle: t('carpool.live.driverPin'),
    }),
  ];
}

/** One trip for those aboard: the driver starts and ends it, and the others follow the car. */
export function CarpoolLiveMission(props: LiveMissionProps) {
  const { viewerUid, driverUid, driverName, passengers, tripStatus, compact = false } = props;
  const { t } = useTranslation();
  // Must stay above the early returns: a trip can become completed while the card is on screen,
  // and the same hooks have to run then too.
  const trip = useCarpoolLiveTrip({ ...props, t });
  const palette = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);

  // Comes before the check of who is aboard, so any viewer given a completed trip sees this
  // notice.
  if (tripStatus === 'completed')
    return (
      <CarpoolCard style={styles.completed}>
        <Icon name="checkmark-circle" size={18} color={carpoolInks(palette).signalDeep} />
        <CarpoolText variant="caption" style={styles.grow}>
          {t('carpool.live.completed')}
        </CarpoolText>
      </CarpoolCard>
    );

  // The driver is counted apart from these: two uids here make a crew of 3 and three avatars, the
  // driver's first. The uids are also React keys beside `driverUid`, so they have to be distinct
  // and must not contain it.
  const aboard = confirmedPassengerUids(passengers);
  const isDriver = viewerUid === driverUid;
  if (!isDriver && !aboard.includes(viewerUid)) return null;

  // These two can be set independently: the hook withholds the location while the live record is
  // inactive, but passes on the record's time regardless.
  const { active, driverLocation, lastUpdatedAt } = trip;
  const fixedPoint = props.meetingLocation ?? props.destinationLocation;
  // Set whenever the car's position is. With no car and no fixed point it is undefined: the map is
  // left out, and an active trip shows the waiting line to those who may view the position.
  const centre = driverLocation ?? fixedPoint;
  return (
    <CarpoolCard style={compact && styles.compact}>
      <View style={styles.head}>
        <View style={[styles.badge, active && styles.liveBadge]}>
          {active && <View style={styles.liveDot} />}
          <CarpoolText ink={active ? 'onSignal' : 'inkMuted'} style={styles.badgeText}>
            {t(active ? 'carpool.hub.liveNow' : 'carpool.hub.ready')}
          </CarpoolText>
        </View>
        <CarpoolText variant="section" numberOfLines={1} style={styles.grow}>
          {props.title || t('carpool.live.activeTitle')}
        </CarpoolText>
      </View>
      <CarpoolText variant="caption" ink="inkMuted">
        {isDriver ? t('carpool.hub.youDrive') : t('carpool.hub.youRide', { name: driverName })}
      </CarpoolText>

      <TripTimeline status={tripStatus} />

      <View style={styles.crew}>
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.hub.crew', { n: 1 + aboard.length })}
        </CarpoolText>
        {[driverUid, ...aboard].map(uid => (
          <View key={uid} style={styles.avatar}>
            <Icon name={uid === driverUid ? 'car' : 'person'} size={14} color={palette.onSignal} />
          </View>
        ))}
      </View>

      {centre && (
        <KorvelLiveMap
          center={centre}
          radiusKm={active ? 1 : 5}
          height={compact ? 200 : 260}
          markers={markersOf(props, driverLocation, t)}
          accent={palette.signal}
        />
      )}
      {centre && driverLocation && (
        <MapLink
          point={driverLocation}
          place={driverName}
          label={`${formatCoordinates(driverLocation)} · ${t('carpool.live.openMaps')}`}
        />
      )}
      {!centre && active && trip.canView && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.live.waitingFix')}
        </CarpoolText>
      )}
      {isDriver && trip.sharing && (
        <CarpoolText variant="caption" ink="signalDeep">
          {t('carpool.live.sharingHint')}
        </CarpoolText>
      )}
      {active && lastUpdatedAt && (
        <CarpoolText variant="caption" ink="inkMuted">
          {t('carpool.live.lastUpdate', { when: ageOf(lastUpdatedAt, t) })}
        </CarpoolText>
      )}

      {canStartCarpoolTrip(props) && (
        <KorvelButton
          icon="car"
          label={t('carpool.live.startCta')}
          loading={trip.busy}
          onPress={() => {
            // The haptic answers the press itself. `startTrip` asks for confirmation afterwards,
            // so it is felt even when the driver then cancels.
            korvelHaptics.confirm();
            void trip.startTrip();
          }}
        />
      )}
      {canEndCarpoolTrip(props) && (
        <KorvelButton
          variant="ghost"
          label={t('carpool.live.endCta')}
          loading={trip.busy}
          onPress={() => {
            korvelHaptics.confirm();
            // Both commands go through the same `run` in the hook, so one `busy` flag drives the
            // loading state of either button.
            void trip.endTrip();
          }}
        />
      )}
      <KorvelButton
        variant="secondary"
        size="sm"
        icon="checkmark-circle"
        label="Prévenir : « Je suis bien arrivé »"
        onPress={() => void tellArrival(props.destinationLabel)}
      />
      {!isDriver && props.onContactDriver && (
        <KorvelButton
          variant="ghost"
          size="sm"
          icon="chat"
          label={t('carpool.ride.contactDriver')}
          onPress={props.onContactDriver}
        />
      )}
      {!isDriver && !active && (
        <CarpoolText variant="caption" ink="inkMuted" style={styles.idle}>
          {t('carpool.live.passengerIdle')}
        </CarpoolText>
      )}
    </CarpoolCard>
  );
}

/**
 * `compact` comes after the spread, so it wins over a `compact: false` in the props. The map is
 * then 200 high instead of 260, and the card has tighter spacing.
 */
export const CarpoolLiveTripPanel = (props: LiveMissionProps) => <CarpoolLiveMission {...props} compact />;

/**
 * `liveBadge` is listed after `badge` and replaces its background. The badge has no vertical
 * padding: the line height of 22 in `badgeText` gives it its height, so changing one changes the
 * other.
 */
const stylesFor = ({ signal, onSignal, surfaceMuted }: CarpoolPalette) =>
  StyleSheet.create({
    compact: { gap: spacing.sm, padding: spacing.md },
    completed: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
    grow: { flex: 1 },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 5,
      paddingHorizontal: spacing.sm,
      borderRadius: radius.pill,
      backgroundColor: surfaceMuted,
    },
    liveBadge: { backgroundColor: signal },
    liveDot: { width: 6, height: 6, borderRadius: 3, backgroundColor: onSignal },
    badgeText: { fontSize: 11, lineHeight: 22, fontWeight: '800' },
    crew: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    avatar: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 26,
      height: 26,
      borderRadius: 13,
      backgroundColor: signal,
    },
    idle: { textAlign: 'center' },
  });
