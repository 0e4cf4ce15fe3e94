import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Sora_700Bold } from '@expo-google-fonts/sora/700Bold';
import { useFonts } from 'expo-font';
import { StatusBar } from 'expo-status-bar';
import { StyleSheet } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '@/design/tokens';
import { WelcomeScreen } from '@/features/welcome/WelcomeScreen';

export function App() {
  useFonts({ Inter_400Regular, Sora_700Bold }); // texts show in the system's own face until these have arrived
  return (
    <SafeAreaProvider>
      <StatusBar style="light" />
      <SafeAreaView style={styles.screen}>
        <WelcomeScreen />
      </SafeAreaView>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.background } });
