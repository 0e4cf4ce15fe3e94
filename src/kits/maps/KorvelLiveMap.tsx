/*
 * Turns a centre, a radius and markers into what `DeviceMap` draws: a region, pins and a circle.
 * Region and circle both get their centre from `mapCenter`, so they stay aligned even without a
 * position. A fade and the caller's overlay are stacked above the map, arranged so that touches
 * between the controls still reach it.
 */
import { type ReactNode, useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type GeoPoint, knownPosition } from '@/core/geo';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { DeviceMap } from '@/platform/maps';
import type { GeoMarker } from '@/services/brain/geoMarkers';
import { GeoMapPin } from './GeoMapPin';
import { GEO_MAP_HEIGHT, mapCenter, regionForRadius } from './mapGeometry';

/**
 * Darkens the map's lower edge, behind the last element of the overlay.
 */
const FADE = ['transparent', 'rgba(0, 0, 0, 0.35)'];

interface Props {
  center?: GeoPoint;
  radiusKm: number;
  markers: readonly GeoMarker[];
  height?: number;
  /**
   * Gets the pin's id, which is the marker's own.
   */
  onMarkerPress?: (markerId: string) => void;
  style?: StyleProp<ViewStyle>;
  /** Above the map: its first element at the top, its last at the bottom. */
  overlay?: ReactNode;
  accent?: string;
}

/** A still map of a circle and what lies in it. */
export function KorvelLiveMap(props: Props) {
  const theme = useThemeColors();
  const { center, radiusKm, markers, height = GEO_MAP_HEIGHT, accent = theme.accent } = props;
  const region = useMemo(() => regionForRadius(center, radiusKm), [center, radiusKm]);
  // Markers without a known position get no pin, though a caller may still list them. The pins
  // hold rendered elements, so they are rebuilt only when the markers or the accent change.
  const pins = useMemo(
    () =>
      markers
        .filter(({ location }) => knownPosition(location))
        .map(({ id, kind, title, location }) => ({
          id,
          name: title,
          point: location,
          pin: <GeoMapPin kind={kind} accent={accent} />,
        })),
    [markers, accent],
  );
  // The circle's radius is in metres: 5 km becomes 5,000. The caller's style comes last, so it can
  // override the frame's height and corners.
  return (
    <View style={[styles.frame, { height }, props.style]}>
      <DeviceMap
        region={region}
        markers={pins}
        circle={{ centre: mapCenter(center), radius: radiusKm * 1_000 }}
        colour={accent}
        onMarkerPress={props.onMarkerPress}
      />
      <KorvelGradient {...DOWNWARD} colors={FADE} style={styles.fade} />
      <View style={styles.overlay}>{props.overlay}</View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the map to the rounded corners. The fade ignores touches altogether,
 * while `box-none` lets the overlay's children be pressed but not the empty space around them.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', overflow: 'hidden', borderRadius: radius.lg, backgroundColor: '#e8edf2' },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 72, pointerEvents: 'none' },
  overlay: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'space-between',
    padding: spacing.md,
    pointerEvents: 'box-none',
  },
});
