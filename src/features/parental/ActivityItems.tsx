/*
 * Renders activity items as rows with a dot, a title of at most two lines and a muted caption. It
 * returns the bare rows without a container, so the parent's gap sets the distance between them,
 * and an empty list renders nothing.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import type { ActivityItem } from '@/services/guardians/parentalActivityService';

/** What a minor has done, one line each. */
export function ActivityItems({ items }: { items: readonly ActivityItem[] }) {
  const { textMuted } = useThemeColors();
  return items.map(({ key, title, meta }) => (
    <View key={key} style={styles.row}>
      <View style={[styles.dot, { backgroundColor: textMuted }]} />
      <View style={styles.texts}>
        <KorvelText numberOfLines={2} style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {meta}
        </KorvelText>
      </View>
    </View>
  ));
}

/**
 * The texts take the width left by the dot, which makes long titles wrap inside the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  dot: { width: 8, height: 8, borderRadius: 4 },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
});
