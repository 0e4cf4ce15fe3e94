import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PressableSpring } from '@/motion/PressableSpring';
import { Icon } from './Icon';
import { KorvelText } from './KorvelText';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemedScreen } from './useThemedScreen';

interface Props {
  closeLabel?: string;
  onClose: () => void;
}

/** One centred column that scrolls clear of the keyboard, below the brand's name and a way out. */
export function ClosablePage({ closeLabel = 'Fermer', onClose, children }: PropsWithChildren<Props>) {
  const { colors, rootStyle } = useThemedScreen();
  return (
    <SafeAreaView style={rootStyle}>
      <View style={styles.bar}>
        <KorvelText variant="brand">KORVEL</KorvelText>
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={closeLabel}
          scaleTo={0.92}
          haptic
          onPress={onClose}
          style={[styles.close, { backgroundColor: colors.surface, borderColor: colors.border }]}
        >
          <Icon name="close" />
        </PressableSpring>
      </View>
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          <View style={styles.column}>{children}</View>
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.xl,
    paddingVertical: spacing.md,
  },
  close: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.xl, paddingTop: spacing.sm },
  column: { width: '100%', maxWidth: 420, gap: spacing.lg },
});
