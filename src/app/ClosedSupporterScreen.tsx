/*
 * Fills the window when the guard chain answers 'supporterClosed': the person belongs to the
 * supporter pole, but its flag is off. The panel is given that same flag.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { FeatureDisabledPanel } from '@/features/guards/lateGuards';

export function ClosedSupporterScreen() {
  const { rootStyle } = useThemedScreen();
  return (
    <SafeAreaView style={[rootStyle, styles.screen]}>
      <FeatureDisabledPanel flag="supporter" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { justifyContent: 'center', padding: spacing.lg } });
