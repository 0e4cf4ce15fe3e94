import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelText } from '@/design/KorvelText';
import { colors, spacing } from '@/design/tokens';

/** Shown above the application while an administrator previews it. */
export function AdminPreviewBanner({ onExitPreview }: { onExitPreview: () => void }) {
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onExitPreview()}
      style={[styles.banner, { paddingTop: top + spacing.sm }]}
    >
      <KorvelText variant="caption" style={[styles.text, styles.title]}>
        Mode prévisualisation · app utilisateur
      </KorvelText>
      <KorvelText variant="caption" style={styles.text}>
        Appuyez pour revenir au Control Center
      </KorvelText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', padding: spacing.sm, backgroundColor: colors.accent },
  text: { color: colors.background },
  title: { fontWeight: '700' },
});
