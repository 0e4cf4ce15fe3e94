/*
 * Draws a card around a map, with counts, an optional location error and a short list under it.
 * The caller owns the radius, the position and the markers; the card holds no state and reports
 * presses through callbacks. Markers are filtered by the radius once, and that one result feeds
 * the pins, the empty message and the list, so these agree. The counts come separately, from the
 * density the caller passes. The variant picks the texts, the icons and the list's length, and
 * decides whether the staff's details appear.
 */
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GeoPoint } from '@/core/geo';
import { accentInk } from '@/design/colour';
import { GlassCard } from '@/design/GlassCard';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatCount, formatDistanceKm } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import { filterByRadius, type GeoDensity, type GeoMarker } from '@/services/brain/geoMarkers';
import { MARKER_ICONS } from './GeoMapPin';
import { KorvelLiveMap } from './KorvelLiveMap';
import { MapControls, StatPill } from './MapControls';

/**
 * The list's length is set per variant: with 9 markers in the radius, "nearby" lists 4 and
 * "network" 6, while the map still receives the 9. `as const` keeps the icon names as literals, so
 * they can be passed where an icon name is expected.
 */
const VARIANTS = {
  nearby: {
    badge: 'Autour de vous',
    badgeIcon: 'location',
    rows: 4,
    empty: "Rien à proximité pour l'instant. Élargissez le rayon ou revenez plus tard.",
    emptyIcon: 'football-outline',
  },
  network: {
    badge: 'Réseau régional',
    badgeIcon: 'people',
    rows: 6,
    empty: 'Aucun signal dans ce rayon. Passez à 10 km pour élargir le scouting local.',
    emptyIcon: 'people',
  },
} as const;

export interface KorvelGeoMapCardProps {
  /**
   * Without it the map is centred on the default of `mapCenter`.
   */
  userLocation?: GeoPoint;
  /** All that are known, nearest first; the card keeps those within the radius. */
  markers: readonly GeoMarker[];
  /**
   * Counted by the caller, not from `markers`. Its own `radiusKm` labels the counts and marks the
   * selected choice in the controls, while the prop below filters the markers and sizes the
   * circle, so both should describe the same radius.
   */
  density: GeoDensity;
  radiusKm: number;
  /**
   * Receives the radius that was pressed. Nothing changes on the card until the caller passes new
   * props.
   */
  onRadiusChange: (km: number) => void;
  /**
   * Called by the map's locate button and by the retry row under a location error.
   */
  onRefreshLocation: () => void;
  onMarkerPress: (marker: GeoMarker) => void;
  locating?: boolean;
  locError?: string;
  /**
   * Comes last, under the list, and is shown even when the list is empty.
   */
  footer?: ReactNode;
  /** "network" is the staff's, which counts people and pitches too. */
  variant?: keyof typeof VARIANTS;
  accent?: string;
  accentSoft?: string;
}

/**
 * Spread as a whole into the counts and the rows, so that they share one set of colours and one
 * test for the staff's variant.
 */
interface Look {
  accent: string;
  fill: string;
  isNetwork: boolean;
}

/**
 * Matches and events are shown even at 0, whereas people and pitches need both the staff's variant
 * and a count above 0. The comparison with 0 matters: a bare `usersNearby &&` would yield the
 * number 0, which React Native can't render outside a text. What remains in `colours`, accent and
 * fill, goes to the pills unchanged.
 */
function Counts({ density, isNetwork, ...colours }: Look & { density: GeoDensity }) {
  const { usersNearby, matchesNearby, eventsNearby, fieldsNearby, radiusKm } = density;
  return (
    <View style={styles.counts}>
      {isNetwork && usersNearby > 0 && (
        <StatPill {...colours} icon="people" label={formatCount(usersNearby, 'profil')} />
      )}
      <StatPill {...colours} icon="football" label={formatCount(matchesNearby, 'match')} />
      <StatPill {...colours} icon="calendar" label={formatCount(eventsNearby, 'événement')} />
      {isNetwork && fieldsNearby > 0 && (
        <StatPill {...colours} icon="location" label={formatCount(fieldsNearby, 'terrain')} />
      )}
      <KorvelText variant="caption" muted style={styles.radius}>{`Rayon ${radiusKm} km`}</KorvelText>
    </View>
  );
}

/**
 * The whole row is the button. Its label replaces the visible texts for a screen reader, so the
 * reason for the failure is passed on as the hint.
 */
function LocationFailure({ text, accent, onRetry }: { text: string; accent: string; onRetry: () => void }) {
  const colors = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Réessayer la géolocalisation"
      accessibilityHint={text}
      onPress={() => onRetry()}
      style={styles.row}
    >
      <Icon name="location" size={16} color={colors.textMuted} />
      <KorvelText variant="caption" muted style={styles.texts}>
        {text}
      </KorvelText>
      <KorvelText variant="caption" style={{ fontWeight: '800', color: accentInk(accent, colors) }}>
        Réessayer
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * A pitch borrows the match icon; other kinds look up their own.
 */
function MarkerRow({ marker, onPress, accent, fill, isNetwork }: Look & { marker: GeoMarker; onPress: () => void }) {
  const colors = useThemeColors();
  // Parts that are missing or false are dropped before joining, so no stray separator is left.
  // Without a city, "nearby" shows the distance alone; "network" adds the subtitle after it when
  // there is one.
  const details = [marker.city, formatDistanceKm(marker.distanceKm), isNetwork && marker.subtitle];
  return (
    <PressableSpring accessibilityRole="button" onPress={onPress} style={styles.row}>
      <View style={[styles.tile, { backgroundColor: fill }]}>
        <Icon
          name={MARKER_ICONS[marker.kind === 'field' ? 'match' : marker.kind]}
          size={16}
          color={accentInk(accent, colors)}
        />
      </View>
      <View style={styles.texts}>
        <KorvelText numberOfLines={1} style={{ fontWeight: '700', color: colors.text }}>
          {marker.title}
        </KorvelText>
        <KorvelText variant="caption" muted numberOfLines={1}>
          {details.filter(Boolean).join(' · ')}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={16} color={colors.textMuted} />
    </PressableSpring>
  );
}

/** Shows what is within a radius of the user: a map, counts, and a list of the nearest. */
export function KorvelGeoMapCard(props: KorvelGeoMapCardProps) {
  const theme = useThemeColors();
  const { markers, density, radiusKm, onMarkerPress, onRefreshLocation, locError } = props;
  // These defaults replace only `undefined`. They are read after the theme because the accent
  // colours fall back to it.
  const { variant = 'nearby', accent = theme.accent, accentSoft = theme.accentSoft, locating = false } = props;
  const { badge, badgeIcon, rows, empty, emptyIcon } = VARIANTS[variant];
  const look = { accent, fill: accentSoft, isNetwork: variant === 'network' };
  // Memoised because `KorvelLiveMap` rebuilds its pins whenever it gets a new array. This helps
  // only while the caller keeps the same `markers` array between renders.
  const visible = useMemo(() => filterByRadius(markers, radiusKm), [markers, radiusKm]);

  // The map knows its pins by id alone, so the marker is looked up again here. An id that is no
  // longer within the radius is ignored. Rows in the list pass their marker directly.
  function pressPin(markerId: string) {
    const marker = visible.find(({ id }) => id === markerId);
    if (marker) onMarkerPress(marker);
  }

  // The location error and the empty message don't exclude each other: a failed location with no
  // markers shows both. The list takes the first rows of `visible`, which are the nearest because
  // of the order required of `markers`.
  return (
    <GlassCard>
      {/* The glass is dark in every look, while text colours follow the shell's look, which may be light. */}
      <View style={{ backgroundColor: theme.surface }}>
        <KorvelLiveMap
          center={props.userLocation}
          radiusKm={radiusKm}
          markers={visible}
          accent={accent}
          onMarkerPress={pressPin}
          style={styles.map}
          overlay={
            <>
              <StatPill icon={badgeIcon} label={badge} accent={accent} fill={theme.surface} />
              <MapControls
                radiusKm={density.radiusKm}
                onRadiusChange={props.onRadiusChange}
                locating={locating}
                onLocate={onRefreshLocation}
                accent={accent}
              />
            </>
          }
        />
        <View style={styles.body}>
          {look.isNetwork && (
            <View>
              <KorvelText variant="section" accessibilityRole="header">
                Activité près de votre club
              </KorvelText>
              <KorvelText variant="caption" muted>
                {'Matchs amicaux, convocations et signaux locaux pour scouting & logistique.'}
              </KorvelText>
            </View>
          )}
          <Counts {...look} density={density} />
          {locError ? <LocationFailure text={locError} accent={accent} onRetry={onRefreshLocation} /> : null}
          {visible.length === 0 && (
            <View style={styles.row}>
              <Icon name={emptyIcon} size={16} color={theme.textMuted} />
              <KorvelText variant="caption" muted style={styles.texts}>
                {empty}
              </KorvelText>
            </View>
          )}
          {visible.slice(0, rows).map(marker => (
            <MarkerRow {...look} key={marker.id} marker={marker} onPress={() => onMarkerPress(marker)} />
          ))}
          {props.footer}
        </View>
      </View>
    </GlassCard>
  );
}

/**
 * `marginLeft: 'auto'` pushes the radius label to the end of its line, also after the pills wrap.
 * `texts` takes the width left between the icons, which lets long titles be cut instead of pushing
 * the chevron out.
 */
const styles = StyleSheet.create({
  map: { borderRadius: 0 },
  body: { gap: spacing.sm, padding: spacing.md },
  counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  radius: { marginLeft: 'auto' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: TOUCH_TARGET },
  tile: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  texts: { flex: 1 },
});
