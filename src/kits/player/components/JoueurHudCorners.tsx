/*
 * Draws four small absolute squares, each with two of its borders removed so that an L-shaped
 * bracket remains.
 */
import { StyleSheet, View } from 'react-native';

/**
 * Each entry pins a square to one corner and zeroes the two borders that face inwards. It must
 * come last in the style list, after the shared `borderWidth`.
 */
const CORNERS = [
  { top: 0, left: 0, borderRightWidth: 0, borderBottomWidth: 0 },
  { top: 0, right: 0, borderLeftWidth: 0, borderBottomWidth: 0 },
  { bottom: 0, left: 0, borderRightWidth: 0, borderTopWidth: 0 },
  { bottom: 0, right: 0, borderLeftWidth: 0, borderTopWidth: 0 },
] as const;

interface Props {
  color: string;
  size?: number;
  thickness?: number;
}

/** Four brackets just inside the parent's corners. */
export const JoueurHudCorners = ({ color, size = 12, thickness = 2 }: Props) =>
  CORNERS.map((corner, index) => (
    <View
      // biome-ignore lint/suspicious/noArrayIndexKey: always the same four
      key={index}
      style={[styles.corner, { width: size, height: size, borderColor: color, borderWidth: thickness }, corner]}
    />
  ));

const styles = StyleSheet.create({ corner: { position: 'absolute', pointerEvents: 'none' } });
