/*
 * Draws a strip that leaves the preview wherever it is pressed, and makes room for itself among
 * the notices. Its measured height goes from onLayout into state, and from there to
 * keepNoticesBelow.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/design/Icon';
import { keepNoticesBelow } from '@/platform/pageTraits';
import { AdminText } from './kit/AdminText';
import { ADMIN_TOKENS, adminRadius, adminSpace } from './kit/adminTokens';

/** Shown above the application while an administrator previews it. */
export function AdminPreviewBanner({ onExitPreview }: { onExitPreview: () => void }) {
  // The inset is used when it is larger than 4: 47 stays 47, while 0 becomes 4, so the text never
  // touches the top edge.
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  // Runs with 0 until the first layout, then again whenever the height changes. What
  // keepNoticesBelow returns is handed to React as the effect's cleanup.
  useEffect(() => keepNoticesBelow(height), [height]);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onExitPreview()}
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
      style={({ pressed }) => [styles.banner, { paddingTop: Math.max(top, 4) }, pressed && styles.pressed]}
    >
      <View style={styles.mark}>
        <Icon name="shield" size={16} color={ADMIN_TOKENS.accentText} />
      </View>
      <View style={styles.texts}>
        <AdminText variant="caption" champagne style={styles.bold}>
          Mode prévisualisation · app utilisateur
        </AdminText>
        <AdminText variant="caption" muted>
          Appuyez pour revenir à la console
        </AdminText>
      </View>
      <Icon name="chevron-forward" size={18} color={ADMIN_TOKENS.muted} />
    </Pressable>
  );
}

/**
 * A minimum height, not a fixed one: the top inset and wrapped text can make the strip taller, and
 * onLayout then reports the new height.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: adminSpace.md,
    minHeight: 48,
    paddingHorizontal: adminSpace.lg,
    paddingBottom: adminSpace.xs,
    backgroundColor: ADMIN_TOKENS.bgElevated,
  },
  pressed: { opacity: 0.9 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: adminRadius.sm,
    backgroundColor: ADMIN_TOKENS.accent,
  },
  texts: { flex: 1 },
  bold: { fontWeight: '700' },
});
