import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconPlate } from './IconPlate';
import type { IconName } from './iconNames';
import { KorvelText } from './KorvelText';
import { statusBarStyleOn } from './statusBarInset';
import { spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  icon?: IconName;
  title: string;
  message: string;
  /** What the person can do about it, one control below the other. */
  children?: ReactNode;
}

/** A notice that has the whole window to itself. */
export function MessageScreen({ icon, title, message, children }: Props) {
  const { background } = useThemeColors();
  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: background }]}>
      <StatusBar style={statusBarStyleOn(background)} />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <View style={styles.notice}>
          {icon ? <IconPlate name={icon} /> : null}
          <KorvelText variant="title" accessibilityRole="header" style={[styles.text, styles.title]}>
            {title}
          </KorvelText>
          <KorvelText muted style={styles.text}>
            {message}
          </KorvelText>
          {children ? <View style={styles.actions}>{children}</View> : null}
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl },
  notice: { width: '100%', maxWidth: 420, alignItems: 'center', gap: spacing.sm },
  title: { marginTop: spacing.sm },
  text: { alignSelf: 'stretch', textAlign: 'center' },
  actions: { alignSelf: 'stretch', gap: spacing.md, marginTop: spacing.lg },
});
