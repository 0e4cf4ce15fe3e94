/*
 * Draws the small rounded bar of a sheet in the colour it is given.
 */
import { StyleSheet, View } from 'react-native';

export const SheetHandle = ({ color }: { color: string }) => (
  <View style={[styles.handle, { backgroundColor: color }]} />
);

const styles = StyleSheet.create({ handle: { width: 40, height: 4, borderRadius: 2 } });
