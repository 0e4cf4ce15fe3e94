/*
 * Fills the page with a centred spinner on the player's dark background, in an accent colour that
 * the caller passes in.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PLAYER_DARK } from '@/design/playerThemeColors';

/** While the portal loads a player's events and squad. */
export const SmartTacticsPlayerHomeLoading = ({ accent }: { accent: string }) => (
  <View style={styles.page}>
    <ActivityIndicator color={accent} accessibilityLabel="Chargement" />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: PLAYER_DARK.bg },
});
