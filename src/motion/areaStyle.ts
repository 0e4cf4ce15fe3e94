import { StyleSheet } from 'react-native';

const styles = StyleSheet.create({
  fill: { flex: 1 },
  stretch: { alignSelf: 'stretch' },
  clipped: { overflow: 'hidden' },
});

/** An area fills its parent, or takes its parent's width and its content's height. */
export const areaStyle = (fill: boolean) => (fill ? styles.fill : styles.stretch);

export const clippedAreaStyle = (fill: boolean) => [areaStyle(fill), styles.clipped];
