/*
 * Centres a large spinner in all the space its parent gives it, in theme colours unless the caller
 * passes its own.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { accentInk } from './colour';
import { useThemeColors } from './useThemedScreen';

interface Props {
  background?: string;
  /**
   * Drawn as given: only the default, the theme's accent, goes through `accentInk`.
   */
  color?: string;
}

/** A spinner that fills its area while the content loads. */
export function LoadingScreen({ background, color }: Props) {
  const colors = useThemeColors();
  return (
    <View style={[styles.area, { backgroundColor: background ?? colors.background }]}>
      <ActivityIndicator
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel="Chargement"
        size="large"
        color={color ?? accentInk(colors.accent, colors)}
      />
    </View>
  );
}

/**
 * `flex: 1` takes its height from the parent, which must have some to give.
 */
const styles = StyleSheet.create({ area: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
