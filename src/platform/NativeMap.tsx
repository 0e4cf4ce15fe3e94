/*
 * Draws a map by react-native-maps from its props alone: scrolling, zooming, turning and tilting
 * are off, so `region` decides what is seen. A press on a marker hands its id to `onMarkerPress`,
 * if there is one.
 */
import { StyleSheet } from 'react-native';
import MapView, { Circle, Marker } from 'react-native-maps';
import type { MapProps } from './maps.shared';

/** The map of the phone's own system, held still on its region. */
export default function NativeMap({ region, markers, circle, colour, onMarkerPress }: MapProps) {
  // Earlier markers lie on top: three of them get the `zIndex` 3, 2 and 1. The anchor puts the
  // bottom middle of a pin on its point. `18` is appended as the alpha digits, so `colour` has to
  // be in the form `#RRGGBB`.
  return (
    <MapView
      style={StyleSheet.absoluteFill}
      region={region}
      scrollEnabled={false}
      zoomEnabled={false}
      rotateEnabled={false}
      pitchEnabled={false}
      showsUserLocation
      showsMyLocationButton={false}
      showsCompass={false}
      toolbarEnabled={false}
      loadingEnabled
      loadingIndicatorColor={colour}
    >
      {circle ? (
        <Circle
          center={circle.centre}
          radius={circle.radius}
          fillColor={`${colour}18`}
          strokeColor={colour}
          strokeWidth={1.5}
        />
      ) : null}
      {markers.map(({ id, name, point, pin }, rank) => (
        <Marker
          key={id}
          coordinate={point}
          anchor={{ x: 0.5, y: 1 }}
          accessibilityLabel={name}
          zIndex={markers.length - rank}
          tracksViewChanges={false}
          onPress={() => onMarkerPress?.(id)}
        >
          {pin}
        </Marker>
      ))}
    </MapView>
  );
}
