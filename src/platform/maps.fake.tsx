import { Pressable, Text, View } from 'react-native';
import type { MapProps } from './maps.shared';

/** The markers as buttons with their names, whatever the size of the map. */
export function DeviceMap({ markers, onMarkerPress }: MapProps) {
  return (
    <View accessibilityLabel="Carte">
      {markers.map(({ id, name }) => (
        <Pressable key={id} accessibilityRole="button" onPress={() => onMarkerPress?.(id)}>
          <Text>{name}</Text>
        </Pressable>
      ))}
    </View>
  );
}
