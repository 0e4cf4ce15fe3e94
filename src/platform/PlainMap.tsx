/*
 * Draws a map from plain views, for which no map package is needed. `PlainMap` measures its
 * surface, and `Drawing` then turns places into points of that surface with a single scale, which
 * the grid, the circle, the pins and the scale bar share. Street pictures are added when the
 * settings name a server for them.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/core/settings';
import {
  distanceText,
  type MapProps,
  type MapRegion,
  mapScale,
  mapTiles,
  placeNames,
  roundDistance,
  type Size,
} from './maps.shared';

/** Our own map: who is where, how far apart, and their names. Streets need a server of map pictures. */
export function PlainMap(props: MapProps) {
  // Unknown until the first layout. Nothing is drawn before that or on a side of zero, as the
  // scale is worked out from the size.
  const [size, setSize] = useState<Size>();
  return (
    <View style={styles.surface} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
      {size && size.width > 0 && size.height > 0 ? <Drawing {...props} size={size} /> : null}
    </View>
  );
}

/**
 * The order of the elements is the order of painting: grid, streets, circle, names, then pins. The
 * written names are hidden from screen readers because each pin already carries its name as a
 * label.
 */
function Drawing({ region, markers, circle, colour, onMarkerPress, size }: MapProps & { size: Size }) {
  const { metresPerPoint, place } = mapScale(region, size);
  // The rounded distance sets both the grid and the bar. At 8 metres per point, 100 points are 800
  // m; a step of 500 m would make both 62.5 points long.
  const step = roundDistance(LONGEST_SCALE * metresPerPoint);
  // A marker whose point lies outside the surface loses its pin and its name; one right on the
  // edge stays. The order is kept, since the rank decides which pin lies on top.
  const placed = markers
    .map(marker => ({ ...marker, ...place(marker.point) }))
    .filter(({ x, y }) => x >= 0 && x <= size.width && y >= 0 && y <= size.height);
  return (
    <>
      <Grid size={size} gap={step / metresPerPoint} />
      {settings.mapTilesUrl !== '' && <Streets region={region} size={size} />}
      {circle ? <Circle {...place(circle.centre)} radius={circle.radius / metresPerPoint} colour={colour} /> : null}
      {placeNames(placed, size).map(({ id, name, left, top, width }) => (
        <Text key={id} numberOfLines={1} aria-hidden style={[styles.name, { left, top, width }]}>
          {name}
        </Text>
      ))}
      {placed.map(({ id, name, pin, x, y }, rank) => (
        <Pressable
          key={id}
          accessibilityRole={onMarkerPress ? 'button' : 'image'}
          accessibilityLabel={name}
          disabled={!onMarkerPress}
          onPress={() => onMarkerPress?.(id)}
          style={[styles.marker, { left: x - TOUCH / 2, top: y - TOUCH, zIndex: placed.length - rank }]}
        >
          {pin}
        </Pressable>
      ))}
      <View aria-hidden style={[styles.scale, { width: step / metresPerPoint }]}>
        <Text style={styles.scaleText}>{distanceText(step)}</Text>
      </View>
    </>
  );
}

/** Dimmed, so that the pins and their names stand out. The grid shows through where a picture fails to load. */
const Streets = ({ region, size }: { region: MapRegion; size: Size }) => (
  <>
    {mapTiles(region, size).map(({ z, x, y, ...box }) => (
      <Image
        key={`${z}/${x}/${y}`}
        aria-hidden
        source={{ uri: settings.mapTilesUrl.replace('{z}', `${z}`).replace('{x}', `${x}`).replace('{y}', `${y}`) }}
        style={[styles.tile, box]}
      />
    ))}
    <Text style={styles.credit}>© OpenStreetMap</Text>
  </>
);

/** Faint grid lines, one scale length apart, for judging distances. */
function Grid({ size, gap }: { size: Size; gap: number }) {
  // The remainder puts a line through the middle. For a length of 350 and a gap of 60, the first
  // is at 175 % 60 = 55 and the third at 175; the sixth, at 355, is cut off by the surface. The
  // gap must be above zero, or the count becomes infinite.
  const lines = (length: number) =>
    Array.from({ length: Math.ceil(length / gap) }, (_, place) => ((length / 2) % gap) + place * gap);
  return (
    <>
      {lines(size.width).map(left => (
        <View key={`x${left}`} style={[styles.line, { left, width: 1, height: '100%' }]} />
      ))}
      {lines(size.height).map(top => (
        <View key={`y${top}`} style={[styles.line, { top, height: 1, width: '100%' }]} />
      ))}
    </>
  );
}

function Circle({ x, y, radius, colour }: { x: number; y: number; radius: number; colour: string }) {
  // A square with corners as round as half its side is a circle: around (100, 80) with radius 30
  // it starts at (70, 50) and is 60 wide.
  const ring = { left: x - radius, top: y - radius, width: radius * 2, height: radius * 2, borderRadius: radius };
  return (
    <>
      <View style={[styles.ring, ring, { borderColor: colour, backgroundColor: `${colour}18` }]} />
      <View style={[styles.ring, ring, styles.sheen]} />
      <View style={[styles.centre, { left: x - 5, top: y - 5, backgroundColor: colour }]} />
    </>
  );
}

/**
 * The side of a pin's touch area. It reaches 22 points to either side of the place and 44 above
 * it, and the pin sits at its bottom, so the foot of the pin marks the place.
 */
const TOUCH = 44;
/**
 * In points of the screen, before the distance is rounded.
 */
const LONGEST_SCALE = 100;

/**
 * On the web, the surface's `zIndex: 0` keeps the pins' own `zIndex` from lifting them over what
 * lies outside the map. Its hidden overflow cuts pictures, rings and lines at the edge.
 */
const styles = StyleSheet.create({
  surface: { flex: 1, zIndex: 0, overflow: 'hidden', backgroundColor: '#12181C' },
  tile: { position: 'absolute', opacity: 0.3 },
  credit: { position: 'absolute', top: 36, right: 12, color: '#D4D4D4', fontSize: 11, lineHeight: 14 },
  line: { position: 'absolute', backgroundColor: 'rgba(255, 255, 255, 0.05)' },
  ring: { position: 'absolute', borderWidth: 1.5 },
  // A club's colour may be as dark as the surface.
  sheen: { borderColor: 'rgba(255, 255, 255, 0.3)' },
  centre: { position: 'absolute', width: 10, height: 10, borderRadius: 5, borderWidth: 2, borderColor: '#FFFFFF' },
  marker: { position: 'absolute', width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'flex-end' },
  name: { position: 'absolute', color: '#E5E5E5', fontSize: 12, lineHeight: 18, textAlign: 'center' },
  scale: { position: 'absolute', top: 12, right: 12, borderBottomWidth: 2, borderColor: '#D4D4D4' },
  scaleText: { color: '#D4D4D4', fontSize: 11, lineHeight: 16, textAlign: 'center' },
});
