/*
 * Centres a large accent spinner, announced as "Chargement", in the space that its flex parent
 * leaves it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useClubTokens } from '../look/useClubTheme';

export const ClubLoading = () => (
  <View style={styles.space}>
    <ActivityIndicator size="large" color={useClubTokens().accent} accessibilityLabel="Chargement" />
  </View>
);

const styles = StyleSheet.create({ space: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
